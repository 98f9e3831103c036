import { expect, test, vi } from "vitest";
import { RenderTexture } from "./rendertexture";

test("the renderer forgets a texture that is gone, and with it the graphics memory", () => {
  const texture = new RenderTexture(8, 8);
  const forget = vi.fn();
  texture.pixi.source.on("destroy", forget);
  texture.destroy();
  texture.destroy();
  expect(forget).toHaveBeenCalledOnce();
});
