/** Makes a font known to the page under its address. */
export async function installFont(url: string, bytes: ArrayBuffer): Promise<string> {
  const font = new FontFace(url, bytes);
  document.fonts.add(await font.load());
  return url;
}
