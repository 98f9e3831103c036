import { glog, LogTag } from "../../base";
import type { UiText } from "../../engine";
import type { Align, VAlign } from "../../shared/layout/format";

/** Texts with colour tags. What players type, their names above all, belongs into fields that are not rich. */
export class TextHelp {
  static readonly alignType = { Left: "left", Center: "center", right: "right" } as const;
  static readonly valignType = { Top: "top", Middle: "middle", Bottom: "bottom" } as const;

  static SetRichTextTotal(
    field: UiText,
    text: string,
    lineSpacing = 0,
    letterSpacing = 0,
    align: Align = this.alignType.Left,
    vAlign: VAlign = this.valignType.Top,
  ): void {
    this.SetRichText(field, text, lineSpacing);
    field.align = align;
    field.vAlign = vAlign;
    field.letterSpacing = letterSpacing;
    glog.Log(LogTag.Debug, "Spacing:", letterSpacing);
  }

  static SetRichText(field: UiText, text: string, lineSpacing = 0): void {
    field.text = text;
    field.leading = lineSpacing;
  }

  static GetRichTextStr(text: string, colour: string): string {
    return `[color=${colour}]${text}[/color]`;
  }

  /** The text without the tags of its spans. */
  static RidStyle(text: string): string {
    return text.replace(/<\/?span\b[^<>]*>/g, "");
  }

  /** A gap that keeps its width. */
  static GetSpaceBar(): string {
    return "<span>&nbsp;</span>".repeat(3);
  }

  /** Every text is a bitmap here already, painted anew only when it changes. */
  static TextBitMap(_field: UiText): void {}
}
