import { Signal } from "./types";

/** The board's measures. */
export class Grid {
  size = 100;
  column = 0;
  row = 0;
  width = 0;
  height = 0;
  bottomY = 0;
  offsetY = 0;
  readonly GridCount = new Signal();
}
