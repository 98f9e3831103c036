import { ImageSource, Texture as PixiTexture } from "pixi.js";
import { fetchBytes, Loader, loader } from "../io/loader";
import { renderer } from "./render";
import { Texture } from "./texture";

/** The size that a PNG or WebP file tells in its head. */
function sizeOf(bytes: Uint8Array): readonly [width: number, height: number] {
  const data = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const text = (at: number, length: number) => String.fromCharCode(...bytes.subarray(at, at + length));
  if (text(1, 3) === "PNG") return [data.getUint32(16), data.getUint32(20)];
  if (text(8, 4) === "WEBP") {
    const kind = text(12, 4);
    if (kind === "VP8 ") return [data.getUint16(26, true) & 0x3fff, data.getUint16(28, true) & 0x3fff];
    if (kind === "VP8X")
      return [(data.getUint32(24, true) & 0xffffff) + 1, (data.getUint32(26, true) >>> 8) + 1];
    const bits = data.getUint32(21, true);
    return [(bits & 0x3fff) + 1, ((bits >>> 14) & 0x3fff) + 1];
  }
  throw new Error("no picture");
}

async function loadPicture(url: string, fullUrl: string): Promise<Texture> {
  const bytes = await fetchBytes(fullUrl);
  // Without a page there are no pixels, only sizes.
  if (typeof createImageBitmap === "undefined") return Texture.blank(...sizeOf(bytes), { url });
  const resource = await createImageBitmap(new Blob([bytes]));
  const source = new ImageSource({ resource, autoGarbageCollect: true });
  // To the graphics memory while the game still loads, not all at once in the first frame of a window.
  if (!loader.isAhead(fullUrl)) renderer()?.texture.initSource(source);
  return new Texture(new PixiTexture({ source }), { url });
}

Loader.register("texture", ["png", "webp", "jpg", "jpeg"], loadPicture);
