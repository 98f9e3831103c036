import { drawOffer, groupOf, situationOf } from "../../../src/battle/rules/offers/offers";
import { OfferKind, PlayType } from "../../../src/shared/battle";
import { luck } from "../../../src/shared/chance";
import { type Player, refuse } from "../../player";
import { cleared } from "../chapters";
import { withFirstCards } from "./firstSteps";
import { replayOf } from "./live";
import { keep } from "./log";
import { type BattleRecord, type OfferRecord, running } from "./record";
import { secretSeed } from "./seeds";

/** Cards that the roulette brings. */
const Granted = 2;
/** An ad draws an offer anew, once each, and so often in a battle. */
const RefreshesOfOne = 1;
const RefreshesInAll = 5;

/** The offer that the player's own moves have opened; asked for again it stays the same. */
export function offer(player: Player, pos: number) {
  const battle = running(player);
  const replay = replayOf(player, battle);
  if (!replay.opens(pos)) {
    // The page's battle would wait for ever.
    player.tell("现在没有可选的技能");
    return { pos, skill: [], selectSkill: [], curTimes: 0, allTimes: 0 };
  }
  const at = replay.answers.offers - 1;
  const known = battle.offers[at];
  // A player who has gone back to a save may come to another occasion next.
  const open =
    known && groupOf(known.pos) === groupOf(pos) ? { ...known, pos } : draw(player, battle, at, pos);
  battle.offers[at] = open;
  keep(player);
  return message(battle, open);
}

const situationIn = (player: Player) => situationOf(replayOf(player, running(player)).battle);

function draw(player: Player, battle: BattleRecord, at: number, pos: number): OfferRecord {
  const { playType, id, offers } = battle;
  const boxes = offers.filter((offer) => offer?.pos >= 0).length;
  const situation = situationIn(player);
  const random = luck(secretSeed(player, battle.luck ?? battle.uid, `offer ${at}`));
  const drawn = drawOffer(situation, pos, random);
  const isFirstTime = playType === PlayType.Mainline && cleared(player) < id && pos >= 0;
  const skill = isFirstTime ? withFirstCards(situation, pos, boxes, drawn) : drawn;
  const selectSkill = pos === OfferKind.Roulette ? granted(skill, random) : [];
  return { pos, skill, selectSkill, refreshed: 0, earlier: [] };
}

function granted(wheel: readonly number[], random: () => number): number[] {
  const left = [...wheel];
  return Array.from(
    { length: Math.min(Granted, left.length) },
    () => left.splice(Math.floor(random() * left.length), 1)[0],
  );
}

const message = (battle: BattleRecord, { pos, skill, selectSkill, refreshed }: OfferRecord) => {
  const used = battle.offers.reduce((sum, one) => sum + (one?.refreshed ?? 0), 0);
  const allTimes = RefreshesInAll - used;
  const curTimes = pos === OfferKind.Roulette ? 0 : Math.min(allTimes, RefreshesOfOne - refreshed);
  return { pos, skill, selectSkill, curTimes, allTimes };
};

/** An ad was watched for other cards. */
export function refresh(player: Player) {
  const battle = running(player);
  const replay = replayOf(player, battle);
  const open = replay.answers.asked === null ? undefined : battle.offers[replay.answers.offers - 1];
  if (!open || message(battle, open).curTimes <= 0) refuse("现在不能刷新技能");
  open.refreshed += 1;
  open.earlier.push(...open.skill);
  // Nothing that was planned for another box.
  open.skill = drawOffer(situationIn(player), open.pos, Math.random);
  return message(battle, open);
}
