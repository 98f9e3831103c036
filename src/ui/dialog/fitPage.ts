import type { UiComponent, UiList, UiText } from "../../engine";

/** Makes a window as high as the text on its page needs, within bounds: a longer text scrolls. */
export function fitPage(frame: UiComponent, page: UiList, text: UiText, least: number, most: number): void {
  const needed = page.topMargin + text.height + page.bottomMargin;
  frame.height += Math.min(Math.max(needed, least), most) - page.height;
}
