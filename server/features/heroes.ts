/*
 * Holds the player's heroes: finding and summoning them with fragments, raising and resetting
 * levels and stars, choosing skills, and the line-up that fights. The requests check, pay, change
 * the hero and then tell the client, mostly through pushHero. Two levels have to be kept apart:
 * the stored one, which is paid for and refunded, and fightLevel, which includes what the spring
 * lends and counts for skills, battle and power. settle derives the player's power from the
 * line-up, so the requests don't set it themselves.
 */
import { MsgId } from "../../src/net/schema/ProtoDict";
import type { Fields, hero } from "../../src/net/schema/schema.js";
import { costsBelow, sumAwards } from "../../src/shared/award";
import { BroughtBy } from "../../src/shared/brought";
import { CondType } from "../../src/shared/conditions";
import { Deed } from "../../src/shared/deeds";
import { fightPower, heroAttack, heroSkills, levelSkills, starSkills } from "../../src/shared/heroPower";
import { MoneyType } from "../../src/shared/money";
import { starters } from "../../src/shared/starters";
import type { AwardRecord } from "../../src/shared/tables";
import { type HeroRow, HeroStatus, ResolvedQuality } from "../../src/shared/tables/heroes";
import { bonuses } from "../bonuses";
import { did } from "../deeds";
import type { Feature } from "../feature";
import { canPay, grant, pay, refund, showAwards } from "../goods";
import { type Player, type PlayerState, refuse } from "../player";
import { fightLevel, standsInSpring } from "../spring";
import { setPower } from "./level";

declare module "../player" {
  interface PlayerState {
    /** By id; those that are neither found nor summoned are missing. */
    heroes: Record<number, HeroState>;
    /**
     * By hero id. Counted for heroes who aren't summoned too, since summoning is paid with them.
     */
    fragments: Record<number, number>;
    /** The four who fight; 0 = empty. */
    lineUp: number[];
    /** Today's. */
    rebirths: number;
  }
}

export interface HeroState {
  status: HeroStatus;
  level: number;
  star: number;
  /**
   * The highest star so far. Lowering the star leaves it, so stars that are bought again count as
   * no new deed.
   */
  maxStar: number;
  /** Of a hero who was reborn: the highest level before. */
  maxLevel?: number;
  /** Battle skills in the two slots. */
  buff: number[];
}

/**
 * Ends the request for an id that isn't in the table, so callers can use the row without a check.
 */
const rowOf = ({ game }: Player, id: number) => game.tables.heroConfig[id] ?? refuse("英雄不存在");

const newHero = (player: Player, id: number, status: HeroStatus): HeroState => {
  const star = rowOf(player, id).defaultLevel;
  return { status, level: 1, star, maxStar: star, buff: [0, 0] };
};

export const isSummoned = ({ state }: Player, id: number): boolean =>
  state.heroes[id]?.status === HeroStatus.Summoned;

export function summoned({ state }: Player, id: number): HeroState {
  const hero = state.heroes[id];
  return hero?.status === HeroStatus.Summoned ? hero : refuse("尚未召唤该英雄");
}

/** One whose level may change: the spring keeps the levels of those who stand in it. */
function outsideSpring(player: Player, id: number): HeroState {
  if (standsInSpring(player, id)) refuse("该英雄在共鸣之泉中，不可进行升级、重生操作!");
  return summoned(player, id);
}

const summonedHeroes = ({ heroes }: Pick<PlayerState, "heroes">) =>
  Object.values(heroes).filter(({ status }) => status === HeroStatus.Summoned);

/**
 * Pairs of a level and the skill that applies from it, in ascending order of level: skillAt takes
 * the last pair that fits. With pairs for levels 1 and 50, level 40 gives the first skill and
 * level 50 the second.
 */
type Chain = HeroRow["skillId"][number];

const has = (chain: Chain, skill: number) => chain.some(([, other]) => other === skill);
/** What a chain of skills has come to. */
const skillAt = (level: number, chain: Chain = []) => chain.findLast(([from]) => from <= level)?.[1];

/** Chosen skills grow, and fall back, with their hero. */
function heroMessage(player: Player, id: number): Fields<hero.Hero> {
  const hero = player.state.heroes[id];
  const level = fightLevel(player, id);
  const chains = player.game.tables.heroConfig[id]?.skillId ?? [];
  const chainOf = (skill: number) => chains.find((chain) => has(chain, skill));
  // buff comes after the spread and replaces the stored choice in the message only. An empty slot
  // belongs to no chain and stays 0. The level is the hero's own here, while the skills follow
  // fightLevel.
  return { id, ...hero, buff: hero.buff.map((skill) => skillAt(level, chainOf(skill)) ?? 0) };
}

/** A hero as it goes into battle: with the level that the spring lends it. */
export const fighter = (player: Player, id: number): Fields<hero.Hero> => ({
  ...heroMessage(player, id),
  level: fightLevel(player, id),
});

/** The heroes that go into battle, as messages carry them. */
export const lineUp = (player: Player): Fields<hero.Hero>[] =>
  player.state.lineUp.filter(Boolean).map((id) => fighter(player, id));

/**
 * The bonuses can be passed in, so that a caller with several heroes works them out once. An empty
 * slot of the line-up has id 0, finds no hero and adds 0.
 */
export function heroPower(player: Player, id: number, sums = bonuses(player)): number {
  const { heroUpConfig, heroStarConfig } = player.game.tables;
  const hero = player.state.heroes[id];
  if (!hero) return 0;
  const attack = heroAttack(heroUpConfig[id]?.[fightLevel(player, id)], heroStarConfig[id]?.[hero.star]);
  return fightPower(attack, rowOf(player, id).job, sums);
}

function pushHero(player: Player, id: number): void {
  player.send(MsgId.heroHeroUpdate, heroMessage(player, id));
}

/**
 * Changes the stock and tells the client; a negative count takes fragments away. The first
 * fragments of a hero whose row has isOpen 1 also make him known, with a record that still has to
 * be summoned. A hero who has a record already keeps it untouched.
 */
function addFragments(player: Player, id: number, count: number): void {
  const { fragments, heroes } = player.state;
  const row = rowOf(player, id);
  fragments[id] = (fragments[id] ?? 0) + count;
  player.send(MsgId.heroFragUpdate, { id, count: fragments[id] });
  if (heroes[id] || row.isOpen !== 1) return;
  heroes[id] = newHero(player, id, HeroStatus.Unlocked);
  pushHero(player, id);
}

/**
 * One level, or all that can be paid up to the next breakthrough; the first one has to be. A second tap that was
 * under way when the hero got there must not pay for the breakthrough.
 */
function rise(player: Player, id: number, isAll: boolean): void {
  // Refused before anything is paid if the hero stands in the spring: the levels bought here are
  // his own, not the lent ones.
  const hero = outsideSpring(player, id);
  const rows = player.game.tables.heroUpConfig[id] ?? {};
  const limit = player.game.tables.heroStarConfig[id]?.[hero.star]?.lvlimit ?? 0;
  const first = hero.level;
  for (;;) {
    const row = rows[hero.level];
    // The row of a level holds the price of leaving it. The top is reached when there is no price,
    // no next level, or the limit of the present star.
    const isTop = !row?.comsume || !rows[hero.level + 1] || hero.level >= limit;
    // With isAll, a breakthrough row ends the loop even in the first round, without payment.
    // Otherwise the first level is always tried, so that the player hears why it fails, and later
    // ones only while they can be paid. From level 8 with a breakthrough at 10, the prices of 8
    // and 9 are paid and the loop ends at 10.
    const isEnough = isAll
      ? row?.evolution === 1 || (hero.level > first && (isTop || !canPay(player, row.comsume)))
      : hero.level > first;
    // Must come before the test for the top. A hero who has just got there with this request has
    // succeeded and mustn't be refused.
    if (isEnough) break;
    if (isTop) refuse("已达到等级上限");
    pay(player, row.comsume!);
    hero.level += 1;
    // Only levels beyond the highest one so far count. A hero reborn at 12 counts nothing until he
    // reaches 13.
    if (hero.level > (hero.maxLevel ?? 0)) did(player, Deed.HeroLevel);
  }
  pushHero(player, id);
}

/** Levels and stars that are reached again are no new deeds. */
function fall(hero: HeroState, star: number): void {
  // The new values are worked out before they are assigned, so hero.level is still the old level
  // here. From level 12 with maxLevel 10, maxLevel becomes 12 and level 1.
  Object.assign(hero, { level: 1, star, maxLevel: Math.max(hero.level, hero.maxLevel ?? 0) });
}

export const heroes: Feature = {
  start(player) {
    const own = starters.map((id) => [id, newHero(player, id, HeroStatus.Summoned)]);
    // The line-up is a copy, because heroBattle writes into it and the shared list of starters
    // must stay as it is.
    return { heroes: Object.fromEntries(own), fragments: {}, lineUp: [...starters], rebirths: 0 };
  },

  requests: {
    [MsgId.heroLevelUp](player, { id, flag }) {
      rise(player, id, flag === 1);
    },

    [MsgId.heroSummon](player, { id }) {
      const { actConsume } = rowOf(player, id);
      const hero = player.state.heroes[id];
      // The hero needs a record, which his first fragments give him, and must not be summoned yet.
      if (!hero || hero.status === HeroStatus.Summoned || !actConsume) refuse("无法召唤该英雄");
      pay(player, [actConsume]);
      hero.status = HeroStatus.Summoned;
      pushHero(player, id);
    },

    [MsgId.heroBattle]({ state }, { pos, id }) {
      const slot = pos - 1;
      // An empty slot holds 0, which passes the ?? and is reported as offId. Only a position
      // outside the line-up is refused.
      const offId = state.lineUp[slot] ?? refuse("阵位不存在");
      if (id !== 0 && state.heroes[id]?.status !== HeroStatus.Summoned) refuse("尚未召唤该英雄");
      if (id !== 0 && state.lineUp.includes(id)) refuse("英雄已上阵");
      state.lineUp[slot] = id;
      return { pos, id, offId };
    },

    [MsgId.heroSetBuff](player, { id, pos, buffId }) {
      const hero = summoned(player, id);
      const reached = fightLevel(player, id);
      const { skillId, startSkillCond } = rowOf(player, id);
      // The skill must be exactly what its chain has come to at this level. An earlier skill of
      // the same chain is refused as well as a later one.
      const chain = skillId.find((chain) => skillAt(reached, chain) === buffId);
      // A slot without a condition in the table counts as never reached.
      if (!chain || !(reached >= (startSkillCond[pos - 1] ?? Number.POSITIVE_INFINITY)))
        refuse("技能尚未解锁");
      // Besides filling the chosen slot, this empties another one that holds any skill of the same
      // chain, so no chain is used twice. If the second slot holds the older skill of a chain and
      // the newer one goes into the first, the second becomes 0.
      hero.buff = hero.buff.map((skill, slot) => (slot === pos - 1 ? buffId : has(chain, skill) ? 0 : skill));
      pushHero(player, id);
    },

    [MsgId.heroReborn](player, { id }) {
      const hero = outsideSpring(player, id);
      const { dailyFreeCount, rebornConsume } = player.game.tables.heroGlobalConfig;
      if (hero.level === 1) refuse("英雄还没有升级");
      // The count includes paid rebirths, and the daily reset sets it back to 0.
      if (player.state.rebirths >= dailyFreeCount) pay(player, rebornConsume.slice(0, 1));
      // Has to be added up before fall, which sets the level to 1 and would leave nothing to give
      // back.
      const costs = costsBelow(player.game.tables.heroUpConfig[id], hero.level);
      fall(hero, hero.star);
      player.state.rebirths += 1;
      // The hero comes last: with it the page shows what the next level asks for, and what the player has of it.
      showAwards(player, refund(player, costs));
      player.push(MsgId.heroSRebornUpdate);
      pushHero(player, id);
    },

    [MsgId.heroStarUp](player, { id }) {
      const hero = summoned(player, id);
      // The row of the present star holds the price of the next one. At the highest star there is
      // none.
      const { comsume } = player.game.tables.heroStarConfig[id]?.[hero.star] ?? {};
      if (!comsume) refuse("已达到最高星级");
      pay(player, comsume);
      hero.star += 1;
      // Compared before maxStar is raised in the next line; the other way round no star would ever
      // count.
      if (hero.star > hero.maxStar) did(player, Deed.HeroStar);
      hero.maxStar = Math.max(hero.maxStar, hero.star);
      return { id, star: hero.star, maxStar: hero.maxStar };
    },

    // Takes the hero back to his first star and to level 1 in one go, not down by a single star.
    // The fee depends on his quality and present star, and both the stars and the levels are
    // refunded.
    [MsgId.heroStarDown](player, { id }) {
      const hero = outsideSpring(player, id);
      const { quality, defaultLevel } = rowOf(player, id);
      const { heroDemoteConfig, heroStarConfig, heroUpConfig } = player.game.tables;
      const prices = heroDemoteConfig[quality] ?? refuse("该英雄无法降星");
      if (hero.star <= defaultLevel) refuse("已是最低星级");
      // Not each star has a fee; without one the step down is free.
      const { consume } = prices[hero.star] ?? {};
      if (consume) pay(player, [consume]);
      // Both sums need the old star and level, so they are taken before fall.
      const costs = [
        ...costsBelow(heroStarConfig[id], hero.star),
        ...costsBelow(heroUpConfig[id], hero.level),
      ];
      fall(hero, defaultLevel);
      showAwards(player, refund(player, costs));
      pushHero(player, id);
      return { id, star: hero.star, level: hero.level };
    },

    [MsgId.heroDisassembly](player) {
      const { heroConfig, heroStarConfig, heroDisassemblyConfig } = player.game.tables;
      const { fragments } = player.state;
      const goods: AwardRecord[] = [];
      for (const [key, hero] of Object.entries(player.state.heroes)) {
        const id = Number(key);
        const count = fragments[id] ?? 0;
        // The top star is recognised by the lack of a row for the next one. Below it the fragments
        // are still needed for stars.
        const isSurplus = heroConfig[id]?.quality === ResolvedQuality && !heroStarConfig[id]?.[hero.star + 1];
        if (!isSurplus || count === 0) continue;
        // The table gives the goods for one fragment: an award of 2 with 7 fragments makes 14.
        goods.push(
          ...(heroDisassemblyConfig[id]?.count ?? []).map((award) => ({
            ...award,
            count: award.count * count,
          })),
        );
        // The hero has a record, so this only lowers the stock to 0 and sends it. The goods of all
        // heroes are added up and granted together after the loop.
        addFragments(player, id, -count);
      }
      showAwards(player, grant(player, sumAwards(goods)));
    },
  },

  views: {
    [MsgId.heroList]: (player) => ({
      battle: player.state.lineUp,
      list: Object.keys(player.state.heroes).map((id) => heroMessage(player, Number(id))),
      reborn: player.state.rebirths,
    }),
    [MsgId.heroFragList]: ({ state }) => ({
      list: Object.entries(state.fragments).map(([id, count]) => ({ id: Number(id), count })),
    }),
    [MsgId.heroSRebornUpdate]: ({ state }) => ({ reborn: state.rebirths }),
  },

  goods: {
    [MoneyType.AWARD_HERO]: {
      count: ({ state }, id) => state.fragments[id] ?? 0,
      add: (player, { id, count }) => addFragments(player, id, count),
    },
  },

  battle: {
    [BroughtBy.Heroes](player, heroes) {
      const display = Object.fromEntries(
        heroes.flatMap(({ id, level }) => levelSkills(rowOf(player, id), level)),
      );
      return heroSkills(
        display,
        heroes.flatMap(({ id, star }) => starSkills(rowOf(player, id), star)),
      );
    },
  },

  standings: {
    // Goes by the heroes' own levels; a level lent by the spring doesn't count.
    [Deed.HeroesOfLevel]: ({ state }, level) =>
      summonedHeroes(state).filter((hero) => hero.level >= level).length,
    [Deed.Heroes]: ({ state }) => summonedHeroes(state).length,
    [Deed.Power]: ({ state }) => state.power,
  },

  conditions: {
    [CondType.Hero]: ({ state }, id) => state.heroes[id]?.status === HeroStatus.Summoned,
    [CondType.HeroStar]: ({ state }, id, star) => (state.heroes[id]?.star ?? 0) >= star,
  },

  // Recomputes the power from scratch out of the line-up, with one set of bonuses for all four
  // slots. Starting from 0 keeps it right even when all slots are empty.
  settle(player) {
    const sums = bonuses(player);
    const { lineUp } = player.state;
    setPower(
      player,
      lineUp.reduce((power, id) => power + heroPower(player, id, sums), 0),
    );
  },

  daily: {
    reset({ state }) {
      state.rebirths = 0;
    },
    views: [MsgId.heroSRebornUpdate],
  },
};
