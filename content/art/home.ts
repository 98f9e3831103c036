import type { ArtFile } from "#layout";
import { thing } from "./draw/pen";
import { cog } from "./draw/things";

export default [{ package: "Main", images: { main_btn_set: thing(cog, 84) } }] satisfies ArtFile;
