/** UI packages that mini-game hosts load as sub-packages; each lies in a folder of its own. */
export const subPackages: readonly string[] = [
  "ChapterBox",
  "CommanderNew",
  "Equip",
  "Guide",
  "Lottery",
  "Main",
  "MainHero",
  "MainLevel",
  "MainShop",
  "SevenDayCarnival",
  "Task",
];

/** Address of a UI package's file. */
export const packageAddress = (name: string): string =>
  `resources/UI/fui/${subPackages.includes(name) ? `${name}/` : ""}${name}.fui`;

/** Address of a page of its pictures. */
export const atlasAddress = (name: string, page: number): string =>
  packageAddress(name).replace(".fui", `_${page}.webp`);

/** Address of a moving picture that shows behind windows. */
export const backdropAddress = (name: string): string => `resources/UI/3DBg/${name}.lh`;
