import { ColorMatrixFilter } from "pixi.js";

/** Red, green and blue of the result from red, green, blue and one. */
type Rows = readonly (readonly [number, number, number, number])[];

/** How much each colour adds to what the eye takes for brightness. */
const weight = [0.299, 0.587, 0.114] as const;

/** Changes the colours of a node and all below it: first the hue, then saturation, contrast, brightness and tint. */
export class ColorFilter {
  /** The renderer's own filter; only this layer touches it. */
  readonly pixi = new ColorMatrixFilter({ resolution: "inherit" });
  #tint = "#ffffff";
  #brightness = 0;
  #contrast = 0;
  #saturation = 0;
  #hue = 0;

  /** "#rrggbb": each colour is multiplied by it. */
  get tint(): string {
    return this.#tint;
  }
  set tint(value: string) {
    this.#tint = value;
    this.#update();
  }

  /** -100 (black) to 100 (white). */
  get brightness(): number {
    return this.#brightness;
  }
  set brightness(value: number) {
    this.#brightness = value;
    this.#update();
  }

  /** -100 (all grey) to 100 (twice the contrast). */
  get contrast(): number {
    return this.#contrast;
  }
  set contrast(value: number) {
    this.#contrast = value;
    this.#update();
  }

  /** -100 (no colours) to 100 (twice as strong). */
  get saturation(): number {
    return this.#saturation;
  }
  set saturation(value: number) {
    this.#saturation = value;
    this.#update();
  }

  /** Degrees around the circle of colours. */
  get hue(): number {
    return this.#hue;
  }
  set hue(value: number) {
    this.#hue = value;
    this.#update();
  }

  #update(): void {
    const light = this.#brightness / 100;
    const spread = 1 + this.#contrast / 100;
    const middle = (1 - spread) / 2;
    const strength = 1 + this.#saturation / 100;
    const colour = Number.parseInt(this.#tint.slice(1), 16);
    const steps: Rows[] = [
      turned(this.#hue),
      weight.map((_, row) => mixed(row, strength)),
      plain(spread, spread, spread, middle),
      plain(1, 1, 1, light),
      plain(((colour >> 16) & 255) / 255, ((colour >> 8) & 255) / 255, (colour & 255) / 255, 0),
    ];
    const rows = steps.reduce((before, step) => step.map((row) => after(row, before)));
    this.pixi.matrix = [...rows.flatMap(([r, g, b, one]) => [r, g, b, 0, one]), 0, 0, 0, 1, 0] as never;
  }
}

type Row = Rows[number];

const plain = (red: number, green: number, blue: number, more: number): Rows => [
  [red, 0, 0, more],
  [0, green, 0, more],
  [0, 0, blue, more],
];

/** One colour between its own value (1) and the grey of all three (0). */
function mixed(row: number, strength: number): Row {
  const part = (column: number) => weight[column] * (1 - strength) + (row === column ? strength : 0);
  return [part(0), part(1), part(2), 0];
}

/** Turns the colours about the grey axis. */
function turned(degrees: number): Rows {
  const cos = Math.cos((degrees * Math.PI) / 180);
  const sin = Math.sin((degrees * Math.PI) / 180) / Math.sqrt(3);
  const same = cos + (1 - cos) / 3;
  const next = (1 - cos) / 3 - sin;
  const last = (1 - cos) / 3 + sin;
  return [
    [same, next, last, 0],
    [last, same, next, 0],
    [next, last, same, 0],
  ];
}

function after(row: Row, before: Rows): Row {
  const sum = (column: number) =>
    row[0] * before[0][column] + row[1] * before[1][column] + row[2] * before[2][column];
  return [sum(0), sum(1), sum(2), sum(3) + row[3]];
}
