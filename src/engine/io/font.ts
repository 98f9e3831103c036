/** Called when a font has come: texts that were made before it look wrong. */
export const fontListeners = new Set<() => void>();

/** Makes a font known to the page under its address. */
export async function installFont(url: string, bytes: ArrayBuffer): Promise<string> {
  const font = new FontFace(url, bytes);
  document.fonts.add(await font.load());
  for (const listener of fontListeners) listener();
  return url;
}
