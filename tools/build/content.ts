// Where the game's content lies. This file is bundled and run anew for each build (see load.ts).

export const art = import.meta.glob(["/content/art/*.ts", "!**/*.test.ts"], { import: "default" });
export const layouts = import.meta.glob(["/src/**/*.ui.tsx", "/content/**/*.ui.tsx"], { import: "default" });
export const galleries = import.meta.glob("/test/gallery/*.ui.tsx", { import: "default" });
export const prefabs = import.meta.glob(["/src/**/*.prefab.tsx", "/content/**/*.prefab.tsx"], {
  import: "default",
});
export const skeletons = import.meta.glob(["/content/skeletons/*.ts", "!**/*.test.ts"], {
  import: "default",
});
export const clips = import.meta.glob(["/content/clips/*.ts", "!**/*.test.ts"], { import: "default" });
export const sounds = import.meta.glob(["/content/sounds/*.ts", "!**/*.test.ts"], { import: "default" });
export const settings = import.meta.glob(["/content/config/*.ts", "!**/*.test.ts"], { import: "default" });
/** Long texts that players read as they stand. */
export const texts = import.meta.glob("/content/config/*.txt", { query: "?raw", import: "default" });
export const tables = import.meta.glob(["/content/tables/*.ts", "!**/*.test.ts"], { import: "default" });
export const references = import.meta.glob(["/src/shared/tables/*.ts", "!**/*.test.ts"], {
  import: "references",
});
