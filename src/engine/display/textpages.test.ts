import { expect, test } from "vitest";
import { TextPage, type TextPlace } from "./textpages";

/** Takes places until there is no room for another. */
function fill(page: TextPage, width: number, height: number): TextPlace[] {
  const places: TextPlace[] = [];
  for (let place = page.take(width, height); place; place = page.take(width, height)) places.push(place);
  return places;
}

const apart = ({ box: a }: TextPlace, { box: b }: TextPlace) =>
  a.right < b.left || b.right < a.left || a.bottom < b.top || b.bottom < a.top;

test("texts on a page never touch, and what one leaves serves the next of its size", () => {
  const page = new TextPage();
  const places = [page.take(64, 32)!, page.take(128, 64)!, ...fill(page, 256, 32)];
  const [, left] = places;
  page.give(left);
  page.give(left);
  expect([page.take(128, 64), page.take(256, 32)]).toEqual([left, null]);
  for (const [index, place] of places.entries()) {
    expect(place.box.right <= page.width && place.box.bottom <= page.height).toBe(true);
    expect(places.slice(index + 1).every((other) => apart(place, other))).toBe(true);
  }
});

test("an empty page has room for any size again and keeps nothing of its former texts", () => {
  const page = new TextPage();
  for (const place of fill(page, 256, 32)) page.give(place);
  expect(page.listenerCount("resize")).toBe(0);
  expect(fill(page, 512, 512)).toHaveLength(4);
});
