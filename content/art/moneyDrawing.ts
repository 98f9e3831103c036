import type { Art, ArtFile } from "#layout";
import { all, at, box, fill, numbered, oval, picture, stroke, within } from "./draw/pen";
import { beanMark, book, coins, potion } from "./draw/things";
import { type Color, glow, ink, mix, tones } from "./palette";

const [width, height] = [650, 880];

/** Of the frame around the room. */
const edge = 26;

/** A room with a lamp, two shelves and a floor, in which something goes on. */
const room = (color: Color, wall: string, ...things: string[]): Art => {
  const tone = tones(color);
  const size = [width - 2 * edge, height - 2 * edge - 20] as const;
  const face = box(0, 0, ...size, 26);
  const shelf = (x: number, y: number, content: string) =>
    all(
      at(x + 22, y - 64, content, 0.66),
      fill(box(x, y, 124, 16, 6), tone.dark),
      fill(box(x, y, 124, 6, 3), tone.light),
    );
  const stripes = Array.from({ length: 9 }, (_, index) => `M${24 + index * 76} 0V${height}`).join("");
  return picture(
    ...size,
    within(
      face,
      all(
        `<radialGradient id="air" cx="0.5" cy="0.34" r="0.75"><stop offset="0" stop-color="${mix(wall, glow, 0.35)}"/><stop offset="0.5" stop-color="${wall}"/><stop offset="1" stop-color="${mix(wall, "#1c0d33", 0.6)}"/></radialGradient>`,
        fill(face, "url(#air)"),
        at(
          -edge,
          -edge,
          all(
            stroke(stripes, mix(wall, "#1c0d33", 0.5), 5, 0.22),
            shelf(58, 214, things[0]),
            shelf(width - 182, 214, things[1] ?? things[0]),
            fill(box(0, 520, width, 400, 0), mix(wall, "#1c0d33", 0.45)),
            fill(box(0, 520, width, 9, 0), glow, 0.18),
            fill(oval(width / 2, 530, 200, 26), "#1c0d33", 0.4),
          ),
        ),
      ),
    ),
    stroke(box(2, 2, size[0] - 4, size[1] - 4, 24), ink, 5),
  );
};

const panel = (color: string): Art =>
  picture(
    570,
    142,
    fill(box(0, 0, 570, 142, 28), "#1c0d33", 0.62),
    stroke(box(3, 3, 564, 136, 26), color, 4, 0.6),
    at(32, 102, beanMark(color, 0.5)),
    at(538, 102, beanMark(color, 0.5)),
  );

export default [
  {
    package: "MoneyDrawing",
    images: {
      ...numbered(
        "zc_img_bg_0",
        [room("honey", "#a3562c", coins), room("grape", "#5a3492", potion("leaf"), book("tomato"))],
        (art) => art,
        1,
      ),
      ...numbered("zc_img_shuoming_di_0", ["#ffc15c", "#c99bff"], panel, 1),
    },
  },
] satisfies ArtFile;
