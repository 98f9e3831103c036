import type { TablePart } from "../../src/shared/tables";
import { bugs } from "./battle/bugs";
import { effect } from "./effects";

/** A bug as windows show it, on its way and never arriving. */
export const bugEffect = (kind: number): number => 3100 + kind;

export default {
  effectConfig: Object.fromEntries(
    Object.entries(bugs).map(([kind, { skel }]) => [bugEffect(Number(kind)), effect(`monster/${skel}`)]),
  ),
} satisfies TablePart;
