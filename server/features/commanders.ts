import { AttrID, SystemAttrType } from "../../src/shared/attributes";
import { BroughtBy } from "../../src/shared/brought";
import { defaultCommanderSkills } from "../../src/shared/commanderSkills";
import type { Feature } from "../feature";
import { cleared } from "./chapters";

/** Everybody has the first commander, at level 1. */
export const commanders: Feature = {
  bonuses: {
    [SystemAttrType.Commander]: ({ game }) => [
      [AttrID.Atk, game.tables.commanderupConfig[1]?.[1]?.atkUp ?? 0],
    ],
  },
  battle: {
    [BroughtBy.Commanders]: (player) => ({
      mixSkill: defaultCommanderSkills(player.game.tables, cleared(player)),
    }),
  },
};
