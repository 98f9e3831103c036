import { Address } from "./address";

/** Called when a font has come: texts that were made before it look wrong. */
export const fontListeners = new Set<() => void>();

const tell = () => {
  for (const listener of fontListeners) listener();
};

/** The game's faces are the heaviest of all, and so is what stands in for them. */
export const fontWeight = "900";

/** Makes a font known to the page under its address. */
export async function installFont(url: string, bytes: ArrayBuffer): Promise<string> {
  const font = new FontFace(url, bytes, { weight: fontWeight });
  document.fonts.add(await font.load());
  tell();
  return url;
}

/** Milliseconds after which a font that did not come may be asked for again. */
const pause = 10_000;

/** Makes a font known that the browser brings as soon as a text needs it, or at once where one does already. */
export function offerFont(url: string, isNeeded = false): void {
  if (typeof document === "undefined") return;
  const font = new FontFace(url, `url("${Address.format(url)}")`, { weight: fontWeight });
  document.fonts.add(font);
  font.loaded.then(tell, () => {
    document.fonts.delete(font);
    setTimeout(offerFont, pause, url, true);
  });
  if (isNeeded) void font.load();
}
