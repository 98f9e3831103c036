import { Graphics } from "pixi.js";
import type { GraphProps } from "../../shared/layout/format";
import { Node2D } from "../display/node";
import { UiObject } from "./object";
import type { UiPackage } from "./package";
import { dropRefresh, refreshLater } from "./refresh";

type Look = Pick<GraphProps, "fillColor" | "lineColor" | "lineSize" | "corner" | "shape">;

/** A plain area, or an empty holder; its node carries what code puts there. */
export class UiGraph extends UiObject {
  #look: Look | null = null;
  #drawing: Graphics | null = null;

  constructor() {
    super();
    this.node.hitMode = "children";
  }

  /** Colours are "#rrggbb" or "#aarrggbb". */
  drawRect(colour: string, lineSize = 0, lineColour = "#000000", corner = 0): void {
    this.#draw({ fillColor: colour, lineSize, lineColor: lineColour, corner });
  }

  override setup(props: GraphProps, home: UiPackage | null): void {
    super.setup(props, home);
    if (props.fillColor || props.lineColor) this.#draw(props);
  }

  override resized(): void {
    super.resized();
    if (this.#look) refreshLater(this);
  }

  refresh(): void {
    this.#drawing?.clear();
    if (!this.#look || this.disposed) return;
    if (!this.#drawing) {
      this.#drawing = new Graphics();
      const drawing = new Node2D(this.#drawing);
      drawing.mouseEnabled = false;
      this.node.addChildAt(drawing, 0);
    }
    const { fillColor, lineColor, lineSize = lineColor ? 1 : 0, corner = 0, shape } = this.#look;
    const { width, height } = this.node;
    const drawing = this.#drawing;
    if (shape === "ellipse") drawing.ellipse(width / 2, height / 2, width / 2, height / 2);
    else if (corner > 0) drawing.roundRect(0, 0, width, height, corner);
    else drawing.rect(0, 0, width, height);
    if (fillColor) drawing.fill(readColour(fillColor));
    if (lineSize > 0)
      drawing.stroke({ ...readColour(lineColor ?? "#000000"), width: lineSize, alignment: 1 });
  }

  protected override released(): void {
    dropRefresh(this);
    super.released();
  }

  #draw(look: Look): void {
    this.#look = look;
    this.node.hitMode = "box";
    refreshLater(this);
  }
}

function readColour(colour: string): { color: string; alpha: number } {
  if (colour.length < 9) return { color: colour, alpha: 1 };
  return { color: `#${colour.slice(3)}`, alpha: Number.parseInt(colour.slice(1, 3), 16) / 255 };
}
