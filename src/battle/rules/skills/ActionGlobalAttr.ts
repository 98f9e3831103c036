import type { ID } from "../../../shared/battle";
import { Signal } from "../types";
import { ActionBase } from "./ActionBase";

/** The battle-wide attributes, each under its name. */
export interface ActionGlobalAttr extends Record<keyof typeof ID, number> {}

// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the accessors are defined below
export class ActionGlobalAttr extends ActionBase {
  lastValue: number[] = [];
  readonly GlobalAttr = new Signal<ID>();
}
