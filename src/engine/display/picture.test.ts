/*
 * Pictures made in memory by sharp go through the real loader, whose fetcher is swapped for one
 * that looks them up by url. Importing ./picture for its side effect registers the loading of png
 * and webp. Without createImageBitmap the textures hold no pixels, so the tests check sizes,
 * texture counts, failure and late arrival.
 */
import sharp from "sharp";
import { afterAll, expect, test, vi } from "vitest";
import { Callback } from "../core/callback";
import { loader, setFetcher } from "../io/loader";
import { DrawList } from "./drawlist";
import "./picture";
import { Texture } from "./texture";

const drawing = (alpha: number) =>
  sharp({ create: { width: 300, height: 70, channels: 4, background: { r: 9, g: 99, b: 199, alpha } } });

/**
 * The WebP kinds keep their size in different places: lossy data with transparency needs the
 * extended VP8X head, and lossless packs each side less one into 14 bits, so 300 is stored as 299.
 */
const files: Record<string, Promise<Buffer>> = {
  "a.png": drawing(1).png().toBuffer(),
  "lossy.webp": drawing(1).webp({ quality: 80 }).toBuffer(),
  "seen-through.webp": drawing(0.5).webp({ quality: 80 }).toBuffer(),
  "lossless.webp": drawing(0.5).webp({ lossless: true }).toBuffer(),
  "broken.png": Promise.resolve(Buffer.from("<html>not here</html>")),
};
setFetcher(async (url) => new Uint8Array(await files[url]));
afterAll(() => setFetcher(null));

/**
 * A failed load resolves with null instead of rejecting.
 */
const load = (url: string) =>
  new Promise<Texture | null>((done) => loader.load(url, Callback.make(null, done)));

test.each(Object.keys(files).filter((url) => url !== "broken.png"))(
  "%s has its size without a page",
  async (url) => {
    const before = Texture.count;
    const texture = await load(url);
    expect([texture?.width, texture?.height, texture?.url]).toEqual([300, 70, url]);
    // Compared with the count before, as other textures may already exist.
    expect(Texture.count).toBe(before + 1);
    loader.clearRes(url);
    expect(Texture.count).toBe(before);
  },
);

test("a file that is no picture loads as nothing, with one console line", async () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  expect(await load("broken.png")).toBe(null);
  expect(warn).toHaveBeenCalledTimes(1);
  warn.mockRestore();
});

test("a list that shows a picture still to come is drawn again when it is there", async () => {
  const late = Texture.from("a.png");
  const list = new DrawList();
  list.drawImage(late, 0, 0, 50, 50);
  list.seen();
  const viewer = { listChanged: vi.fn() };
  list.addViewer(viewer);
  await vi.waitFor(() => expect(viewer.listChanged).toHaveBeenCalled());
  expect(late.width).toBe(300);
});
