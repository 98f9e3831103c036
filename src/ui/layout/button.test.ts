import { expect, it } from "vitest";
import { tones } from "../../../content/art/palette";
import { inkOn } from "../widgets/CommonBtn";
import { grounds } from "./button";

it.each(Object.values(grounds))(
  "outlines what code writes on %s as the layout does",
  (image, _w, _h, color) => {
    expect(inkOn(`ui://Comm/${image}`)).toBe(tones(color).deep);
  },
);
