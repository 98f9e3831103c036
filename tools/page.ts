import type { InlineConfig, Plugin } from "vite";
import backdrops from "../content/art/backdrops";
import { brand } from "../content/art/brand";
import { colors, ink } from "../content/art/palette";
import type { Art } from "../src/shared/layout/elements";

const drawn = (name: string): Art => {
  const art = backdrops
    .flatMap(({ images }) => Object.entries(images))
    .find(([image]) => image === name)?.[1];
  if (!art) throw new Error(`The splash needs the picture "${name}"`);
  return art;
};

/** Stands in the page itself, as text: it shows at once. The name has its place of the login window. */
function splash(): string {
  const backdrop = drawn("login_bg");
  const logo = drawn("logo");
  const place = `x="115" y="191" width="520" height="501" viewBox="0 0 ${logo.width} ${logo.height}"`;
  return `<svg viewBox="0 0 ${backdrop.width} ${backdrop.height}" preserveAspectRatio="xMidYMid slice">${backdrop.svg}<svg ${place}>${logo.svg}</svg></svg>`;
}

const texts: Record<string, string> = {
  name: brand.name,
  title: `${brand.name} ${brand.shortName}`,
  slogan: brand.slogan,
  colors: `--ink:${ink};--honey:${colors.honey};--paper:${colors.paper}`,
  splash: splash(),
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
