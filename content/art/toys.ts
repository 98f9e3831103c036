import type { ArtFile } from "#layout";
import { numbered, thing } from "./draw/pen";
import { toys } from "./draw/toys";

export default [
  { package: "Icon", images: numbered("toy_icon_", toys, (toy) => thing(toy), 1) },
] satisfies ArtFile;
