import { Node2D, Sprite, stage } from "../../../engine";

export interface Hole {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Four dark sheets around a hole. Taps on them end there, those in the hole reach what lies below. */
export class Darkness extends Node2D {
  private readonly sheets = ["upMaskArea", "downMaskArea", "letfMaskArea", "rightMaskArea"].map((name) => {
    const sheet = this.addChild(new Sprite());
    sheet.name = name;
    sheet.size(1, 1);
    sheet.graphics.drawRect(0, 0, 1, 1, "#000000");
    return sheet;
  });

  constructor(alpha: number) {
    super();
    this.hitMode = "children";
    this.alpha = alpha;
  }

  /** Darkens all but the hole, which is measured on the stage. */
  leave({ x, y, width, height }: Hole): void {
    const [right, bottom] = [x + width, y + height];
    const [up, down, left, other] = this.sheets;
    lay(up, 0, 0, stage.width, y);
    lay(down, 0, bottom, stage.width, stage.height - bottom);
    lay(left, 0, y, x, height);
    lay(other, right, y, stage.width - right, height);
  }
}

const lay = (sheet: Sprite, x: number, y: number, width: number, height: number) =>
  sheet.pos(x, y).scale(Math.max(0, width), Math.max(0, height));
