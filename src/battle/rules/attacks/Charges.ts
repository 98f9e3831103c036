import type { Battle } from "../types";

/** The charges of the commander's and the toys' skills. */
export class Charges {
  constructor(readonly battle: Battle) {}

  addExp(_bar: "mix" | "toy", _exp: number): boolean {
    return false;
  }

  useSkill(_bar: "mix" | "toy", _slot: number): boolean {
    return false;
  }
}
