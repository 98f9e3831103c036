import { MsgId } from "../../../src/net/schema/ProtoDict";
import { PlayType, Rebattle } from "../../../src/shared/battle";
import type { Feature } from "../../feature";
import { pay } from "../../goods";
import { type Player, refuse } from "../../player";
import { canPlay, cleared } from "../chapters";
import { lineUp } from "../heroes";
import { mainline } from "./awards";
import { begin, dealDay, finish, isPaid, leave } from "./begin";
import { drop, replayOf } from "./live";
import { takeStep } from "./log";
import { offer, refresh } from "./offers";
import { type BattleRecord, running } from "./record";
import { askRevive, watchedForRevive } from "./revives";
import { settleReply } from "./settle";

const LineUpSize = 4;

/** Last upload of a battle that is over: whoever still has a save of it is not asked to go on. */
const Over = -1;

/** So many helpers who were called may still come: news of them may be late. */
const MostCalled = 10;

/** The battle that each player was told of after the last login. */
const told = new WeakMap<Player, number>();

const battleOf = ({ state }: Player): BattleRecord => state.battle ?? refuse("没有战斗");

export const battle: Feature = {
  start: () => ({ battle: null, lastWin: 0 }),

  requests: {
    [MsgId.fubenBattle](player, { id, isNew }) {
      const { startConsume, newPlayerGuide } = player.game.tables.mainlineGlobalConfig;
      const isFirst = isNew === 1 && player.state.settings[`GuideKey${newPlayerGuide}`] !== "1";
      if (!canPlay(player, id)) refuse("请先通关上一章");
      if (lineUp(player).length < LineUpSize) refuse("请先上阵四名英雄");
      // Who has won a day pays, whatever the page says of the tutorial.
      const isFree = isFirst && player.state.chapter === 0;
      const isAgain = isPaid(player, PlayType.Mainline, id);
      const isNext = id > cleared(player);
      if (!isAgain) finish(player);
      if (isNext && id <= cleared(player)) {
        // The last battle was won only now. Refusing would take that back.
        player.tell("这一章已经通关了");
        return;
      }
      if (!isFree && !isAgain) pay(player, [startConsume]);
      begin(player, PlayType.Mainline, id, isFirst);
    },

    [MsgId.fubenOpenBox]: (player, { pos }) => offer(player, pos),

    [MsgId.fubendayInit](player) {
      const battle = running(player);
      const { data } = replayOf(player, battle).battle;
      const board = battle.boards[data.day] ?? dealDay(player, battle);
      // The log that leads there is still on its way: the client asks again.
      if (!board) return undefined;
      battle.boards[data.day] = board;
      return { dayIdx: data.day, board };
    },

    [MsgId.fubenRelive]: (player, { flag }) => askRevive(player, flag !== 0),

    [MsgId.fubenSettlement]: (player) => settleReply(player, battleOf(player)),
    [MsgId.skytowerSettlement]: (player) => settleReply(player, battleOf(player)),
    [MsgId.floatTowerSettlement]: (player) => settleReply(player, battleOf(player)),
    [MsgId.lostRelicSettlement]: (player) => settleReply(player, battleOf(player)),

    [MsgId.fubenRebattle](player, { flag }) {
      const { battle } = player.state;
      // The answer may come late: another battle may have begun.
      if (!battle || battle.result || battle.uid !== told.get(player)) return;
      if (flag === Rebattle.Resumed) {
        battle.isResumed = true;
        drop(player);
      }
      if (flag === Rebattle.None) leave(player);
    },
  },

  modes: { [PlayType.Mainline]: mainline },

  streams: {
    [MsgId.fubenStep]: takeStep,
  },

  watched(player, ad) {
    const { tables } = player.game;
    const { ad: refreshAd, freeReviveCons } = tables.mainlineGlobalConfig;
    const help = tables.skillBaseCnf.helpSkillCons.findIndex(({ id }) => id === ad);
    if (ad === refreshAd.id) player.send(MsgId.fubenOpenBox, refresh(player));
    else if (ad === freeReviveCons.id) watchedForRevive(player);
    else if (help >= 0) giveHelp(player, help);
    else return false;
    return true;
  },

  views: {
    [MsgId.fubenLastBattle](player) {
      const { battle } = player.state;
      told.set(player, battle?.uid ?? 0);
      // What was not kept comes again.
      drop(player);
      const isOver = battle !== null && (battle.end ?? battle.result) !== null;
      return { bId: battle?.uid ?? 0, step: isOver ? Over : (battle?.step ?? 0) };
    },
  },
};

function giveHelp(player: Player, index: number): void {
  const battle = running(player);
  const { helpSkillCount, helpSkillId } = player.game.tables.skillBaseCnf;
  const { answers, battle: own } = replayOf(player, battle);
  const { HelpSkillUsed } = own.actions;
  if (HelpSkillUsed >= helpSkillCount) refuse("帮手今天已经来过了");
  // Those that the log has not brought yet count too. But one may have been lost with the line: then another may come.
  const ts = Math.min(helpSkillCount, HelpSkillUsed + battle.helps.length - answers.helps + 1);
  const skillId = helpSkillId[index];
  battle.helps.splice(answers.helps, battle.helps.length - answers.helps - MostCalled + 1);
  battle.helps.push(skillId);
  player.send(MsgId.fubenHelpSkill, { ts, skillId });
}
