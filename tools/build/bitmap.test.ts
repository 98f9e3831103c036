import { expect, it } from "vitest";
import { type Bitmap, cutOut, emptyBitmap, paintedArea, paste } from "./bitmap";

/** One digit for each pixel; 0 is empty. */
const bitmap = (...rows: string[]): Bitmap => ({
  pixels: Buffer.from([...rows.join("")].flatMap((digit) => Array(4).fill(Number(digit)))),
  width: rows[0].length,
  height: rows.length,
});

const rowsOf = ({ pixels, width, height }: Bitmap) =>
  Array.from({ length: height }, (_, y) =>
    Array.from({ length: width }, (_, x) => pixels[(y * width + x) * 4 + 3]).join(""),
  );

it.each([
  { rows: ["00000", "00100", "02003", "00000"], painted: ["0100", "2003"] },
  { rows: ["1000", "0000", "0002"], painted: ["1000", "0000", "0002"] },
  { rows: ["000", "000"], painted: [] },
])("cuts $painted out of $rows", ({ rows, painted }) => {
  const whole = bitmap(...rows);
  expect(rowsOf(cutOut(whole, paintedArea(whole)))).toEqual(painted);
});

it("repeats a picture's edge around it", () => {
  const page = emptyBitmap(6, 5);
  paste(page, bitmap("12", "34"), 2, 1, 1);
  expect(rowsOf(page)).toEqual(["011220", "011220", "033440", "033440", "000000"]);
});
