import { join } from "node:path";
import { build, type Rolldown } from "vite";
import { expect, it } from "vitest";
import { content } from "../../server/test/content";
import { root } from "../../tools/project";
import { playFights } from "./fights";
import { GamePage } from "./page";

/** The module as a script that a page can take. */
async function bundle(): Promise<string> {
  const [{ output }] = (await build({
    root,
    configFile: false,
    publicDir: false,
    logLevel: "silent",
    build: {
      write: false,
      minify: false,
      lib: { entry: join(import.meta.dirname, "fights.ts"), formats: ["iife"], name: "fights" },
    },
  })) as Rolldown.RolldownOutput[];
  return output[0].code;
}

it("fights the same in the browser as on the server, to the last point of damage", async () => {
  const { tables, num } = content;
  const game = await GamePage.open("gallery.html");
  await game.page.addScriptTag({ content: await bundle() });
  const inPage = await game.page.evaluate(
    (content) => (globalThis as unknown as { fights: typeof import("./fights") }).fights.playFights(content),
    { tables, num },
  );
  await game.close();
  expect(inPage).toEqual(playFights(content));
});
