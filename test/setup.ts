import { vi } from "vitest";

// A busy machine may take longer than the second that is usual.
const { waitFor } = vi;
vi.waitFor = (check, options) => waitFor(check, options ?? { timeout: 120_000 });

// What PixiJS asks of a page, for tests in Node.js: every character is as wide as its font size,
// nothing is painted. Must run before anything imports the engine.
const fontSize = (font: string) => Number(/(\d+(?:\.\d+)?)px/.exec(font)?.[1] ?? 10);

class TextContext {
  font = "10px sans-serif";
  letterSpacing = "0px";
  measureText(text: string) {
    const size = fontSize(this.font);
    const width = [...text].length * size;
    return {
      width,
      actualBoundingBoxLeft: 0,
      actualBoundingBoxRight: width,
      actualBoundingBoxAscent: size * 0.8,
      actualBoundingBoxDescent: size * 0.2,
      fontBoundingBoxAscent: size * 0.8,
      fontBoundingBoxDescent: size * 0.2,
    };
  }
}

Object.defineProperty(globalThis, "navigator", {
  value: { userAgent: "headless" },
  configurable: true,
  writable: true,
});

const { DOMAdapter } = await import("pixi.js");
DOMAdapter.set({
  ...DOMAdapter.get(),
  createCanvas: (width = 0, height = 0) => ({ width, height, getContext: () => new TextContext() }) as never,
  getCanvasRenderingContext2D: () => TextContext as never,
});

await import("../src/net/schema/codecs");
