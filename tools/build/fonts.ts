import { mkdir, readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { Assistant } from "./Assistant";
import { sourceText } from "./sources";
import type { Store } from "./store";

/** Characters that names have and hardly any other text. */
const names = [
  "婷琪璐妍淇瑜瑾钰鑫煜睿萱薇昊晟楠雯倩茜媛嫣婧彤璇珺宸梓怡岚曦淼炜烨珂玥珊菲莹昕晗钧琛霏",
  "沐奕皓祺懿闫昱晔琰璟珩珞玮瑄瑛璨璞瓒骁骞骅翊翀熠焱煊煦炫灏澍漪潇泓湉濡茉芷芮芸苒荞茗莞蓓蕙蘅菡葳妤姝姗娅娴嬿婕婳婵媞榕桉",
  "栩梵樾桦赟勖劼昶晖晞暄旻昀曜奚郜郗闵阙覃谌臧蔺佟仝邬琚晁逄亓璩隗缪邝郦祎祯祾禧禛玺珅琮琨瑀瑗璎瑢璜璠珣珙珑玟玢恺愫愔慜懋",
  "炀炘炅烜焯焜燊燚燨昉晏晢晧暎暘骐骥骢麒麟鹭鸢鸾钊锴锶镕镒铎铮铄颢颀馥馨淏淦淙淞滢漩潆瀚瀛沅泠泱洵浠涓涔谙谕谧诩贻邈桢槿蓁",
  "莜荃苓芃芊芙筠箐箬筱笙绮缇缦翎胤菁葶蓼藜霁霆靓韬飒奂妘嫒嬅宥岑岱峥崴嵘嵩彧怿攸斐斓",
].join("");

const typed = Array.from({ length: 95 }, (_, index) => String.fromCharCode(32 + index)).join("");

/** The renderer takes the height of a line from these. */
const measured = "ÉÅ";

/** Every character that the sources in these folders can show, sorted. */
export async function usedCharacters(folders: string[]): Promise<string> {
  return shownCharacters(await Promise.all(folders.map(sourceText)));
}

function shownCharacters(texts: readonly string[]): string {
  const shown = texts.join("").match(/[^\0-~]/gu) ?? [];
  return [...new Set([...typed, ...measured, ...shown])].sort().join("");
}

const assistant = new Assistant();

/** What the start shows: the texts in its sources, and the tips that it names ("c437"). */
async function startCharacters(root: string): Promise<string> {
  const folders = ["src/features/login", "src/features/film", "src/main"].map((folder) => join(root, folder));
  const read = (file: string) => readFile(join(root, file), "utf8").catch(() => "");
  const bar = await read("src/features/login/gamePackages.ts");
  const texts = (await read("content/config/CLanguage.ts")).split("\n");
  const tips = texts.filter((line) => {
    const [, key] = /^ *(c\d+):/.exec(line) ?? [];
    return key && bar.includes(`"${key}"`);
  });
  return shownCharacters([...(await Promise.all(folders.map(sourceText))), ...tips]);
}

/**
 * The page's fonts. The heavy face comes in three parts, of which each later one helps out where the earlier ones lack a
 * character: what the start shows, what the game shows, and what else players write.
 */
export async function makeFonts(store: Store, root: string, characters: string): Promise<unknown> {
  const start = await startCharacters(root);
  const rest = (all: string, known: string) => [...all].filter((each) => !known.includes(each)).join("");
  const faces: [name: string, weight: number, characters: string][] = [
    ["WebFont/TITLE", 900, start],
    // Phones look for it there.
    ["AndroidAndIosFont/TITLE", 900, start],
    ["WebFont/GAME", 900, rest(characters, start)],
    ["WebFont/COMMON", 900, rest(written(), characters)],
    ["WebFont/HYlinLiangHei", 700, characters],
  ];
  return Promise.all(
    faces.map(([name, weight, shown]) => {
      const address = `resources/fonts/${name}.ttf`;
      return store.leave(address, shown, () => assistant.ask("font", address, weight, "woff2", shown));
    }),
  );
}

/** The 3,755 characters that the older Chinese standard sorts by sound, and some that only names have. */
function written(): string {
  const codes: number[] = [];
  for (let row = 0xb0; row <= 0xd7; row++) for (let cell = 0xa1; cell <= 0xfe; cell++) codes.push(row, cell);
  const common = new TextDecoder("gb18030").decode(Uint8Array.from(codes)).match(/[\u4e00-\u9fff]/g) ?? [];
  return common.join("") + names;
}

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
  const { lettering } = await assistant.ask("font", "lettering", 900, "sfnt", characters);
  await writeFile(face, lettering!);
  const family = "<string>Noto Sans SC Thin Black</string>";
  const always = `<match target="pattern"><edit name="family" mode="assign" binding="strong">${family}</edit></match>`;
  const folders = `<dir>${folder}</dir><cachedir>${folder}</cachedir>`;
  await writeFile(
    config,
    `<?xml version="1.0"?><!DOCTYPE fontconfig SYSTEM "fonts.dtd"><fontconfig>${folders}${always}</fontconfig>`,
  );
  await writeFile(known, characters);
}
