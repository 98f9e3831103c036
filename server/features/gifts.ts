import { sumAwards } from "../../src/shared/award";
import { giftFactor } from "../../src/shared/gifts";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord } from "../../src/shared/tables";
import type { Feature } from "../feature";
import { grant } from "../goods";
import { type Player, refuse } from "../player";
import { draw } from "../random";
import { cleared, idleGold } from "./chapters";

/** A gift that holds as much gold as so many minutes of rest. */
const restGift = { id: 9, minutes: 120 };

/** What so many gifts hold for a player who has come so far. */
function contents(player: Player, id: number, count: number): AwardRecord[] {
  const { awards } = player.game.tables.giftAwardConfig[id] ?? refuse("礼包不存在");
  const chapter = cleared(player);
  if (id === restGift.id) {
    const gold = Math.floor(idleGold(player, chapter) * restGift.minutes);
    return [{ type: MoneyType.AWARD_GOLD, id: 0, count: gold * count }];
  }
  // Of a list of heroes each gift is a fragment, and all gifts are for the same hero: one whom the player has met.
  const isForOneHero = awards.every(({ type }) => type === MoneyType.AWARD_HERO);
  const met = awards.filter(({ id }) => player.state.heroes[id]);
  const opened = isForOneHero ? [draw(met.length > 0 ? met : awards)] : awards;
  return opened.map((award) => ({ ...award, count: award.count * count * giftFactor(id, chapter) }));
}

export const gifts: Feature = {
  goods: {
    [MoneyType.AWARD_GIFT]: {
      open: (player, { id, count }) => sumAwards(grant(player, contents(player, id, count))),
    },
  },
};
