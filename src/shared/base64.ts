/** An image address that holds the image itself. */
export function arrayBufferToBase64Img(bytes: ArrayBuffer): string {
  const text = Array.from(new Uint8Array(bytes), (byte) => String.fromCharCode(byte)).join("");
  return `data:image/jpeg;base64,${btoa(text)}`;
}
