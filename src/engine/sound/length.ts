/** How long a sound file plays, read from the file alone: WAV, Ogg Vorbis, else taken for an MP3 of 128 kbit/s. */
export function secondsOf(file: Uint8Array): number {
  const view = new DataView(file.buffer, file.byteOffset, file.byteLength);
  const textAt = (at: number) => String.fromCharCode(...file.subarray(at, at + 4));
  if (textAt(0) === "RIFF") {
    const bytesPerSecond = view.getUint32(28, true);
    return view.getUint32(40, true) / bytesPerSecond;
  }
  if (textAt(0) === "OggS") {
    // The last page tells how many samples come before its end.
    let page = file.length - 14;
    while (textAt(page) !== "OggS") page--;
    const sampleRate = view.getUint32(40, true);
    return view.getUint32(page + 6, true) / sampleRate;
  }
  return file.length / 16_000;
}
