/** Lines as [start, end) of the text. */
export type Line = [start: number, end: number];

/**
 * What stays together on a line: a Latin word or number, or one Chinese character,
 * each with the punctuation that may not start or end a line.
 */
const PIECE =
  /\n|[ \t\u3000]+|[（《「『“‘【([{]*(?:[\p{Script=Latin}\p{Nd}\u00a0.,:'%+\-_/#@&*$￥]+|[^\s])[，。！？、；：）》」』”’】…—)\]},.!?;:%]*/gu;

/** Tells the words of a Chinese text. It takes a while to make: none of the first texts needs it. */
let dictionary: Intl.Segmenter | undefined;

/** Breaks a text into lines no wider than asked; what is too wide for any line breaks inside. */
export function wrapText(text: string, width: number, measure: (text: string) => number): Line[] {
  const lines: Line[] = [];
  let paragraph = 0;
  for (const part of text.split("\n")) {
    const end = paragraph + part.length;
    if (measure(part) <= width) {
      lines.push([paragraph, end]);
    } else {
      const pieces = [...part.matchAll(PIECE)].map(
        ({ 0: piece, index }): Line => [index, index + piece.length],
      );
      const packed = wrapParagraph(text, paragraph, pieces, width, measure);
      const whole = wrapParagraph(text, paragraph, joinWords(part, pieces), width, measure);
      // No word is worth a line of its own.
      lines.push(...(whole.length > packed.length ? packed : whole));
    }
    paragraph = end + 1;
  }
  return lines;
}

/** Puts together what the dictionary knows as one word. Old browsers have none. */
function joinWords(text: string, pieces: readonly Line[]): readonly Line[] {
  if (!Intl.Segmenter) return pieces;
  dictionary ??= new Intl.Segmenter("zh", { granularity: "word" });
  const starts = new Set(Array.from(dictionary.segment(text), ({ index }) => index));
  const words: Line[] = [];
  for (const [start, end] of pieces) {
    const last = words.at(-1);
    if (last && !starts.has(start)) last[1] = end;
    else words.push([start, end]);
  }
  return words;
}

/** `pieces` are those of the paragraph that begins at `start`. */
function wrapParagraph(
  text: string,
  start: number,
  pieces: readonly Line[],
  width: number,
  measure: (text: string) => number,
): Line[] {
  const lines: Line[] = [];
  let from = start;
  let to = start;
  let filled = 0;
  const endLine = (next: number) => {
    lines.push([from, from + text.slice(from, to).trimEnd().length]);
    from = next;
    to = next;
    filled = 0;
  };

  for (const [index, end] of pieces) {
    const at = start + index;
    const piece = text.slice(at, start + end);
    const pieceWidth = measure(piece);
    const blank = piece.trim() === "";
    if (filled + pieceWidth <= width) {
      // A blank that would start a wrapped line is dropped.
      if (blank && to === from && from > start) from = at + piece.length;
      else filled += pieceWidth;
      to = at + piece.length;
      continue;
    }
    if (blank) {
      endLine(at + piece.length);
      continue;
    }
    if (to > from) endLine(at);
    if (pieceWidth <= width) {
      filled = pieceWidth;
      to = at + piece.length;
      continue;
    }
    for (const character of piece) {
      const characterWidth = measure(character);
      if (to > from && filled + characterWidth > width) endLine(to);
      filled += characterWidth;
      to += character.length;
    }
  }
  if (to > from) endLine(to);
  return lines;
}

/** The longest start of the text that is no wider than asked. */
export function cutText(text: string, width: number, measure: (text: string) => number): string {
  const characters = [...text];
  let low = 0;
  let high = characters.length;
  while (low < high) {
    const middle = (low + high + 1) >> 1;
    if (measure(characters.slice(0, middle).join("")) <= width) low = middle;
    else high = middle - 1;
  }
  return characters.slice(0, low).join("").trimEnd();
}
