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

const texts = ({ content }: Edition): Record<string, string> => {
  const version = content && `?v=${content}`;
  return {
    name: brand.name,
    title: `${brand.name} ${brand.shortName}`,
    slogan: brand.slogan,
    colors: `--ink:${ink};--honey:${colors.honey}`,
    version,
    files: startFiles.map((file) => file + version).join(" "),
  };
};

/** Fills "{{name}}", "{{colors}}" ... in the pages, and the number in the script. */
function editionPlugin(edition: Edition): Plugin {
  const known = texts(edition);
  return {
    name: "edition",
    transformIndexHtml: {
      order: "pre",
      handler: (html) => html.replace(/\{\{(\w+)\}\}/g, (_, key: string) => known[key] ?? ""),
    },
    transform: (code, id) =>
      id.endsWith("/GameConfig.ts") ? code.replace("xxCode=0", `xxCode=${edition.number}`) : null,
  };
}

/** How the page is bundled and served. Developers also get the gallery and what tests look through. */
export const pageConfig = (
  root: string,
  developer: boolean,
  edition: Edition = { content: "", number: 0 },
): InlineConfig => ({
  root,
  configFile: false,
  mode: developer ? "developer" : "production",
  logLevel: "warn",
  base: "./",
  appType: "mpa",
  publicDir: "generated",
  plugins: [editionPlugin(edition)],
  build: {
    target: "es2022",
    chunkSizeWarningLimit: 2000,
    emptyOutDir: true,
    rolldownOptions: {
      input: developer ? ["index.html", "gallery.html", "bench.html"] : ["index.html"],
    },
  },
});
