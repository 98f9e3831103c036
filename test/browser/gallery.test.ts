import sharp from "sharp";
import { afterAll, beforeAll, expect, it } from "vitest";
import { GamePage } from "./page";

const size = { width: 375, height: 667 };
let game: GamePage;
beforeAll(async () => {
  game = await GamePage.open("gallery.html", size);
});
afterAll(() => game.close());

/** A room is made anew each time its tab is tapped. */
const openRoom = async (name: string) => {
  await game.tap(`Tab${name}`);
  await game.find(name);
};

it("shows every widget without an error", async () => {
  for (const name of ["Texts", "Buttons", "Pictures", "Items", "Parts", "Rows", "Lists", "Motion"]) {
    await openRoom(name);
    await game.frame(3);
  }
  expect(game.errors).toEqual([]);
});

it("clicks the button under the finger, unless it is off", async () => {
  await openRoom("Buttons");
  await game.tap("yes");
  await game.find("tapped", "yes");
  await game.tap("greyed");
  await game.frame(2);
  await game.find("tapped", "yes");
});

it("scrolls a list by a drag, which chooses no row", async () => {
  await openRoom("Lists");
  const before = await game.find("rows8");
  await game.drag("rows5", 0, -150);
  const after = await game.find("rows8");
  expect(before.y - after.y).toBeGreaterThan(100);
  expect((await game.find("chosen")).text).toBe("");
  await game.tap("rows8");
  await game.find("chosen", "rows 8");
});

it("takes what is typed, as far as the field allows it", async () => {
  await openRoom("Texts");
  await game.type("account", "三颗小豆abc");
  await game.find("typed", "三颗小豆abc");
  await game.tap("account"); // only moves the cursor
  await game.page.keyboard.press("End");
  await game.page.keyboard.type("d");
  await game.find("typed", "三颗小豆abcd");
  await game.type("digits", "1a2b3");
  await game.find("digits", "123");
});

it("masks and filters within one another, and fades what is masked once", async () => {
  await openRoom("Masks");
  await game.frame(3);
  const picture = sharp(await game.page.screenshot());
  const cases = ["maskPlain", "maskFaded", "maskInFaded", "maskInMask", "maskInFilter", "filterInMask"];
  for (const name of [...cases, "filterInFilter", "maskDeep"]) {
    const { x, y, width, height, text: colour } = await game.find(name);
    const spot = { left: Math.round(x + width / 2), top: Math.round(y + height / 2), width: 1, height: 1 };
    const [red, green, blue] = await picture.clone().extract(spot).removeAlpha().raw().toBuffer();
    const seen = [red, green, blue].map((part) => Math.round(part! / 64) * 64);
    const wanted = [1, 3, 5].map((at) => Math.round(Number.parseInt(colour.slice(at, at + 2), 16) / 64) * 64);
    expect(seen, name).toEqual(wanted);
  }
});

it("follows the size of the window", async () => {
  await openRoom("Buttons");
  const before = await game.find("yes");
  await game.page.setViewportSize({ width: size.width * 2, height: size.height * 2 });
  await expect.poll(async () => (await game.find("yes")).width).toBeCloseTo(before.width * 2, 0);
  await game.tap("yes");
  await game.find("tapped", "yes");
});
