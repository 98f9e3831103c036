import type { Buff } from "../types";

/** x to the right from the board's middle line, y up, the board's bottom edge at `bottomY`; masks in half cells. */
export class Entity {
  uid = 0;
  x = 0;
  y = 0;
  maskX = 0;
  maskY = 0;
  jobMask = 0;
  readonly attr: number[] = [];
  readonly buff = new Map<number, Buff>();

  updateAttr(_buff: Buff, _enable: boolean): void {}

  playEffect(_url: string, _fix?: boolean, _scale?: number): void {}

  removeEffect(_url: string): void {}
}
