/** A text without its markup, and where its colours end. */
export interface MarkedText {
  plain: string;
  /** In order; null is the text's own colour. The last one ends with the text. */
  colours: { end: number; colour: string | null }[];
}

const MARKUP = /\[color=([^\]]*)\]|(\[\/color\])|<\/?span\b[^>]*>|(&nbsp;)/g;
const COLOUR = /^#(?:[0-9a-f]{3}|[0-9a-f]{6})$/i;

/** Reads "[color=#rrggbb]...[/color]", "&nbsp;" and spans; all else stays as it is written. */
export function readMarkup(text: string): MarkedText {
  const colours: MarkedText["colours"] = [];
  const open: (string | null)[] = [null];
  let plain = "";
  let from = 0;

  const endColour = () => {
    if (plain.length > (colours.at(-1)?.end ?? 0)) colours.push({ end: plain.length, colour: open.at(-1)! });
  };

  for (const match of text.matchAll(MARKUP)) {
    const [tag, opened, closed, space] = match;
    plain += text.slice(from, match.index);
    from = match.index + tag.length;
    if (space) plain += "\u00a0";
    if (opened === undefined && !closed) continue;
    endColour();
    if (closed) open.length > 1 && open.pop();
    else open.push(COLOUR.test(opened!) ? opened! : open.at(-1)!);
  }
  plain += text.slice(from);
  endColour();
  return { plain, colours };
}
