import type { InlineConfig, Plugin } from "vite";
import backdrops from "../content/art/backdrops";
import { brand } from "../content/art/brand";
import { colors, ink } from "../content/art/palette";

/** The splash stands in the page itself: the login screen's own backdrop and logo, which weigh less as text. */
const drawing = (name: string, fit: "slice" | "meet") => {
  const art = backdrops
    .flatMap(({ images }) => Object.entries(images))
    .find(([image]) => image === name)?.[1];
  if (!art) throw new Error(`The splash needs the picture "${name}"`);
  return `<svg viewBox="0 0 ${art.width} ${art.height}" preserveAspectRatio="xMidYMid ${fit}">${art.svg}</svg>`;
};

const texts: Record<string, string> = {
  name: brand.name,
  title: `${brand.name} ${brand.shortName}`,
  slogan: brand.slogan,
  colors: `--ink:${ink};--honey:${colors.honey};--paper:${colors.paper}`,
  backdrop: drawing("login_bg", "slice"),
  logo: drawing("logo", "meet"),
};

/** Fills "{{name}}", "{{splash}}" ... in the pages from the game's brand and art. */
const brandPage: Plugin = {
  name: "brand-page",
  transformIndexHtml: (html) => html.replace(/\{\{(\w+)\}\}/g, (_, key: string) => texts[key] ?? ""),
};

/** How the page is bundled and served. Developers also get the gallery and what tests look through. */
export const pageConfig = (root: string, developer: boolean): InlineConfig => ({
  root,
  configFile: false,
  mode: developer ? "developer" : "production",
  logLevel: "warn",
  base: "./",
  appType: "mpa",
  publicDir: "generated",
  plugins: [brandPage],
  build: {
    target: "es2022",
    chunkSizeWarningLimit: 2000,
    emptyOutDir: true,
    rolldownOptions: { input: developer ? ["index.html", "gallery.html", "bench.html"] : ["index.html"] },
  },
});
