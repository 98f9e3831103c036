import type { FightState, ID } from "../shared/battle";
import type { Monster, Offer } from "./rules/types";

declare module "../base/EventSystem" {
  /** What `GameCtrl` passes on from the parts of the battle, and what screens and tutorial tell it. */
  interface EventArgs {
    /** The attribute that has changed. */
    GlobalAttr: [id: ID];
    FightState: [state: FightState];
    MonsterKill: [monster: Monster];
    /** A monster has left the battle. */
    MonsterDie: [uid: number];
    BossEntrance: [uid: number];
    /** 16 x the horizontal run + the vertical one. */
    MixCount: [runs: number];
    /** Nothing merged, or a piece was thrown out. */
    MoveWasted: [];
    /** A skill to be played by the commander. */
    MixSkill: [id: number];
    CommanderTip: [id: number];
    /** The skill that was played; null when none is left. */
    CommanderAction: [id: number | null];
    SelectSkill: [id: number];
    /** The cards that the server offers. */
    SkillOption: [offer: Offer];
    StatsDamage: [heroType: number];
    WaitingMask: [show: boolean];
  }
}
