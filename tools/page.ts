import type { InlineConfig, Plugin } from "vite";
import { brand } from "../content/art/brand";
import { colors, ink } from "../content/art/palette";

const texts: Record<string, string> = {
  name: brand.name,
  title: `${brand.name} ${brand.shortName}`,
  slogan: brand.slogan,
  colors: `--ink:${ink};--honey:${colors.honey}`,
};

/** Fills "{{name}}", "{{colors}}" ... in the pages. */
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
    rolldownOptions: {
      input: developer ? ["index.html", "gallery.html", "bench.html"] : ["index.html"],
    },
  },
});
