import { mkdir, readFile, writeFile } from "node:fs/promises";
import { createRequire } from "node:module";
import { join } from "node:path";
import subsetFont from "subset-font";
import { sourceText } from "./sources";
import type { Store } from "./store";

/** Weight of each face by its address. */
const faces = {
  "resources/fonts/WebFont/TITLE.ttf": 900,
  "resources/fonts/WebFont/HYlinLiangHei.ttf": 700,
};

/** The most frequent characters: names and chats have them even where the game's own texts do not. */
const common =
  "的一是在不了有和人这中大为上个国我以要他时来用们生到作地于出就分对成会可主发年动同工也能下过子说产种面而方后多定行学法所民得经十三之进着等部度家电力里如水化高自二理起小物现实加量都两体制机当使点从业本去把性好应开它合还因由其些然前外天政四日那社义事平形相全表间样与关各重新线内数正心反你明看原又么利比或但质气第向道命此变条只没结解问意建月公无系军很情者最立代想已通并提直题党程展五果料象员革位入常文总次品式活设及管特件长求老头基资边流路级少图山统接知较将组见计别她手角期根论运农指几九区强放决西被干做必战先回则任取据处队南给色光门即保治北造百规热领七海口东导器压志世金增争济阶油思术极交受联什认六共权收证改清己美再采转更单风切打白教速花带安场身车例真务具万每目至达走积示议声报斗完类八离华名确才科张信马节话米整空元况今集温传土许步群广石记需段研界拉林律叫且究观越织装影算低持音众书布复容儿须际商非验连断深难近矿千周委素技备半办青省列习响约支般史感劳便团往酸历市克何除消构府称太准精值号率族维划选标写存候毛亲快效斯院查江型眼王按格养易置派层片始却专状育厂京识适属圆包火住调满县局照参红细引听该铁价严";

const typed = Array.from({ length: 95 }, (_, index) => String.fromCharCode(32 + index)).join("");

/** Every character that the sources in these folders can show, sorted. */
export async function usedCharacters(folders: string[]): Promise<string> {
  const texts = await Promise.all(folders.map(sourceText));
  const shown = texts.join("").match(/[^\0-~]/gu) ?? [];
  return [...new Set([...typed, ...common, ...shown])].sort().join("");
}

const subset = async (weight: number, characters: string, targetFormat: "woff2" | "sfnt") => {
  const file = `@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-${weight}-normal.woff2`;
  const source = await readFile(createRequire(import.meta.url).resolve(file));
  return subsetFont(source, characters, { targetFormat, noLayoutClosure: true });
};

/** The page's fonts with no more than these characters. */
export const makeFonts = (store: Store, characters: string): Promise<unknown>[] =>
  Object.entries(faces).map(([address, weight]) =>
    store.step(address, characters, async () => ({
      files: { [address]: await subset(weight, characters, "woff2") },
      value: null,
    })),
  );

/**
 * Lettering in pictures is set in the game's own face, whatever fonts the machine has.
 * Must run before the first picture is drawn.
 */
export async function setArtFont(folder: string, characters: string): Promise<void> {
  const [config, face, known] = ["fonts.conf", "lettering.ttf", "lettering.txt"].map((file) =>
    join(folder, file),
  );
  process.env.FONTCONFIG_FILE = config;
  if ((await readFile(known, "utf8").catch(() => "")) === characters) return;
  await mkdir(folder, { recursive: true });
  await writeFile(face, await subset(900, characters, "sfnt"));
  const family = "<string>Noto Sans SC Thin Black</string>";
  const always = `<match target="pattern"><edit name="family" mode="assign" binding="strong">${family}</edit></match>`;
  const folders = `<dir>${folder}</dir><cachedir>${folder}</cachedir>`;
  await writeFile(
    config,
    `<?xml version="1.0"?><!DOCTYPE fontconfig SYSTEM "fonts.dtd"><fontconfig>${folders}${always}</fontconfig>`,
  );
  await writeFile(known, characters);
}
