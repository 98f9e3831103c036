import { AttrID } from "../../src/shared/attributes";
import type { Feature } from "../feature";

/** Everybody has the first commander, at level 1. */
export const commanders: Feature = {
  bonuses: ({ game }) => [[AttrID.Atk, game.tables.commanderupConfig[1]?.[1]?.atkUp ?? 0]],
};
