import { join } from "node:path";
import sharp from "sharp";
import type { InlineConfig, Plugin } from "vite";
import { brand } from "../content/art/brand";
import { colors, ink } from "../content/art/palette";
import { startFiles } from "../src/shared/startFiles";

/** What a build for players or tests knows of itself. */
export interface Edition {
  /** Changes with the content, so that browsers may keep the files of one edition for good. */
  content: string;
  /** Grows from build to build; error reports name it. */
  number: number;
}

/** The garden in a few hundred bytes, without any edge that would show when it is stretched. */
async function previewOf(picture: string): Promise<string> {
  const small = await sharp(picture).resize(64).blur(2.5).webp({ quality: 20 }).toBuffer();
  return `data:image/webp;base64,${small.toString("base64")}`;
}

async function textsOf(root: string, { content }: Edition): Promise<Record<string, string>> {
  const version = content && `?v=${content}`;
  const garden = await previewOf(join(root, "generated/resources/UI/Image/BigTexture/login_bg.png"));
  return {
    name: brand.name,
    title: `${brand.name} ${brand.shortName}`,
    slogan: brand.slogan,
    paints: `--ink:${ink};--honey:${colors.honey};--garden:url(${garden})`,
    version,
    files: startFiles.map((file) => file + version).join(" "),
  };
}

/** Fills "{{name}}", "{{colors}}" ... in the pages, and the number in the script. */
function editionPlugin(root: string, edition: Edition): Plugin {
  return {
    name: "edition",
    transformIndexHtml: {
      order: "pre",
      async handler(html) {
        const texts = await textsOf(root, edition);
        return html.replace(/\{\{(\w+)\}\}/g, (_, key: string) => texts[key] ?? "");
      },
    },
    transform: (code, id) =>
      id.endsWith("/GameConfig.ts") ? code.replace("xxCode=0", `xxCode=${edition.number}`) : null,
  };
}

/** The splash pictures come before the scripts: players see them sooner, and wait no longer for the login. */
const picturesFirst: Plugin = {
  name: "pictures-first",
  transformIndexHtml: {
    order: "post",
    handler: (html) => html.replace(/type="module"|rel="modulepreload"/g, '$& fetchpriority="low"'),
  },
};

/** Browsers keep a script that has a single Chinese character with two bytes for each of all its characters. */
const plainScripts: Plugin = {
  name: "plain-scripts",
  generateBundle(_options, files) {
    for (const file of Object.values(files)) if (file.type === "chunk") file.code = escaped(file.code);
  },
};

const escaped = (code: string) =>
  code.replace(/[^\0-~]/g, (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, "0")}`);

/** Whom a page is for. Only players do without what tests look through; measurements need the players' game with it. */
export type Audience = "players" | "developers" | "measurements";

/** Pages that are bundled together share files: the game then comes in more pieces than players load. */
export const pages: Readonly<Record<Audience, string[][]>> = {
  players: [["index.html"]],
  developers: [["index.html", "gallery.html"]],
  measurements: [["index.html"], ["bench.html"]],
};

/** How the page is bundled and served. */
export const pageConfig = (
  root: string,
  audience: Audience,
  edition: Edition = { content: "", number: 0 },
): InlineConfig => ({
  root,
  configFile: false,
  mode: audience === "players" ? "production" : audience,
  logLevel: "warn",
  base: "./",
  appType: "mpa",
  publicDir: "generated",
  plugins: [editionPlugin(root, edition), picturesFirst, plainScripts],
  build: {
    target: "es2022",
    chunkSizeWarningLimit: 2000,
  },
});
