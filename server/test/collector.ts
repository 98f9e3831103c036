import { MsgId, type Request } from "../../src/net/schema/ProtoDict";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord, Tables } from "../../src/shared/tables";
import { grant } from "../goods";
import { paid } from "../payments";
import type { Player } from "../player";

/** As if the page had asked; what is refused changes nothing. */
export function ask<Id extends MsgId>(player: Player, id: Id, message: Partial<Request<Id>>): void {
  player.run(() => void player.game.requests.get(id)!(player, message));
}

const ids = (rows: object) => Object.keys(rows).map(Number);

/** All goods that any table names. */
function everyAward(tables: Tables): AwardRecord[] {
  const found = new Map<string, AwardRecord>();
  const look = (value: unknown) => {
    if (typeof value !== "object" || value === null) return;
    const { type, id, count } = value as Partial<AwardRecord>;
    if ([type, id, count].every((part) => typeof part === "number"))
      found.set(`${type} ${id}`, { type: type!, id: id!, count: 1000 });
    else for (const part of Object.values(value)) look(part);
  };
  look(tables);
  return [...found.values()];
}

/** Owns one of everything, and wears, lights and sets in what he can. */
export function collect(player: Player): void {
  const { tables } = player.game;
  player.run(() => void Object.assign(player.state, { chapter: 30, chapterDays: 8, level: 60 }));
  for (const award of everyAward(tables))
    player.run(() => {
      // Of equipment so many that some rise in quality.
      grant(player, [award.type === MoneyType.AWARD_ITEM ? { ...award, count: 30 } : award]);
    });
  for (const product of ids(tables.zhigouRechargeConfig)) player.run(() => paid(player, product));
  for (const id of ids(tables.heroConfig)) ask(player, MsgId.heroSummon, { id });
  // Those who fight stand in the spring.
  player.run(() => {
    for (const id of [2, 3, 5, 6]) player.state.heroes[id].level = 25;
  });
  for (const [place, id] of player.state.lineUp.entries())
    ask(player, MsgId.heroHallHero, { index: place + 1, id });
  for (const index of ids(tables.talentConfig))
    for (const flag of [0, 1]) ask(player, MsgId.talentActive, { index, flag });
  for (const id of ids(tables.avatarConfig)) ask(player, MsgId.actorAvatarUnlock, { id });
  for (const id of ids(tables.commanderConfig)) ask(player, MsgId.commanderActive, { id });
  for (const id of ids(tables.toyConfig)) {
    ask(player, MsgId.toyActive, { id });
    ask(player, MsgId.toyLevel, { id });
  }
  for (let quality = 1; quality < 12; quality++) ask(player, MsgId.bagOneKeyQuality, {});
  for (const { series } of Object.values(player.state.bags).flat()) ask(player, MsgId.bagTakeOn, { series });
  for (const flag of [1, 2] as const)
    for (const [index, id] of ids(tables.commanderSkillConfig[flag]).entries()) {
      ask(player, MsgId.commanderSkillAct, { id, flag });
      ask(player, MsgId.commanderSkillUpdate, { id, flag, index: 1 + (index % 3) });
    }
}
