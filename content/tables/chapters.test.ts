import { expect, it } from "vitest";
import chapters from "./chapters";
import maps from "./maps";

const rows = Object.values(chapters.mainlineconfig);

it("introduces each bug of a chapter once, and no land under the name of a chapter", () => {
  const twice = rows.filter(({ intro }) => new Set(intro.flat()).size < intro.flat().length);
  const lands = Object.values(maps.mapConfig).filter(({ name }) => rows.some((row) => row.name === name));
  expect([twice, lands]).toEqual([[], []]);
});
