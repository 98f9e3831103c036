import { ID } from "../../src/shared/battle";
import type { TablePart } from "../../src/shared/tables";
import { Attributes, type BuffRow } from "../../src/shared/tables/skills";
import { cardOdds, challenges, mainLine } from "./battle/start";
import { Buff, CellTime, Offers, Stops } from "./skills/ids";
import { give, judge, lacks, list, main, run, type Skill, skillRows } from "./skills/rows";

/** Starts of a mode as a row: a number for each `ID`. */
const attributes = (differs: typeof mainLine): Skill => {
  const values = { ...mainLine, ...differs };
  const names = Object.values(ID).filter((name) => typeof name === "string");
  return { ...list(...names.map((name) => values[name as keyof typeof ID] ?? 0)), op: 99 };
};

/** Held up for a second, and then spared, so that no bug is held for ever. */
const stop = (id: number, buff: Buff, value: number): Record<number, Skill> => ({
  [id]: judge(id + 10, lacks(Buff.Spared)),
  [id + 10]: run(id + 20, id + 30),
  [id + 20]: give(buff, value, 1),
  [id + 30]: give(Buff.Spared, 0, 4),
});

const Bugs = { Speed: 1, Takes: 2, Pushed: 3 };
const Heroes = { Speed: 1, Damage: 2, Attack: 3, BossDamage: 6 };
/** `mark`: what its bearer shows, see `content/skeletons/shots/marks`. */
const buff = (target: 0 | 1) => (attr: number, type: number, mark?: number) =>
  ({
    attr,
    type,
    target,
    ...(mark && { effect: `resources/prefab/effect/mark_${mark}.lh` }),
  }) satisfies BuffRow;
const onBug = buff(0);
const onHero = buff(1);

export default {
  skillBaseCnf: {
    globalAttr: Attributes,
    playInit: [0, 0, 0, 0],
    playGroupBase: [
      [Offers.box, Offers.level, 0, 0, Offers.roulette],
      [Offers.box, Offers.level, 0, Offers.box, Offers.roulette],
      [],
      [],
    ],
    critChanceMax: 8000,
    cardOdds,
    heroCount: 4,
  },
  skillCnf: skillRows({
    // Casts the toys' skills
    1: main({ range: 0, cast: 0, skills: 0 }),
    ...Object.fromEntries(
      [{}, ...challenges].map((differs, playType) => [Attributes + playType, attributes(differs)]),
    ),
    ...stop(Stops.freeze, Buff.Frozen, 0),
    ...stop(Stops.stun, Buff.Stunned, 0),
    ...stop(Stops.throwBack, Buff.ThrownBack, CellTime),
  }),
  buffCnf: {
    [Buff.Spores]: onBug(0, Buff.Spores, 1),
    [Buff.Wet]: onBug(Bugs.Speed, Buff.Wet, 2),
    [Buff.Cracked]: onBug(Bugs.Takes, Buff.Cracked, 3),
    [Buff.PassedSpores]: onBug(0, Buff.Spores, 4),
    [Buff.Frozen]: onBug(Bugs.Speed, Buff.Frozen, 5),
    [Buff.Stunned]: onBug(Bugs.Speed, Buff.Stunned, 6),
    [Buff.ThrownBack]: onBug(Bugs.Pushed, Buff.ThrownBack),
    [Buff.Spared]: onBug(Bugs.Takes, Buff.Spared),
    [Buff.ExtraHit]: onBug(0, Buff.ExtraHit),
    [Buff.BugPushed]: onBug(Bugs.Pushed, Buff.BugPushed),
    [Buff.BugTakes]: onBug(Bugs.Takes, Buff.BugPushed),
    [Buff.BugTakesToo]: onBug(Bugs.Takes, Buff.BugPushed),
    [Buff.BugSpeed]: onBug(Bugs.Speed, Buff.BugPushed),
    [Buff.BugSpeedToo]: onBug(Bugs.Speed, Buff.BugPushed),
    [Buff.BugSpeedThree]: onBug(Bugs.Speed, Buff.BugPushed),
    [Buff.Guarded]: onBug(Bugs.Takes, Buff.BugPushed),
    [Buff.Hurried]: onBug(Bugs.Speed, Buff.BugPushed),
    [Buff.HurriedToo]: onBug(Bugs.Speed, Buff.BugPushed),
    [Buff.Pulled]: onBug(Bugs.Pushed, Buff.BugPushed),
    [Buff.HeroSpeed]: onHero(Heroes.Speed, Buff.HeroSpeed, 10),
    [Buff.HeroAttack]: onHero(Heroes.Attack, Buff.HeroAttack, 11),
    [Buff.HeroDamage]: onHero(Heroes.Damage, Buff.HeroDamage, 11),
    [Buff.HeroBossDamage]: onHero(Heroes.BossDamage, Buff.HeroBossDamage),
    [Buff.HeroCharm]: onHero(Heroes.BossDamage, Buff.HeroCharm),
    [Buff.Dazzled]: onBug(Bugs.Takes, Buff.Dazzled),
    [Buff.Brittle]: onBug(Bugs.Takes, Buff.Brittle),
  },
} satisfies TablePart;
