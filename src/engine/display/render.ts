import type { Renderer } from "pixi.js";

let current: Renderer | null = null;

/** The page's renderer; null in headless use, where nothing is drawn. */
export const renderer = (): Renderer | null => current;

export function useRenderer(renderer: Renderer): void {
  current = renderer;
}
