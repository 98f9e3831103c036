import { MsgId } from "../../src/net/schema/ProtoDict";
import { PlayType } from "../../src/shared/battle";
import { MoneyType } from "../../src/shared/money";
import { watched } from "../ads";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { paid } from "../payments";
import { type Player, refuse } from "../player";
import { begin } from "./battle/begin";
import { winDays } from "./chapters";

const MaxCount = 1_000_000_000;

/** By their first word; what follows are whole numbers. */
const commands: Record<string, (player: Player, ...numbers: number[]) => void> = {
  "@award"(player, type = 0, id = 0, count = 1) {
    if (count < 1 || count > MaxCount) refuse("数量无效");
    const awards = [{ type, id, count }];
    showAwards(player, grant(player, awards));
  },

  /** As if all days of the chapter had been won. */
  "@chapter"(player, chapter = 1) {
    winDays(player, chapter, player.game.tables.mainlineconfig[chapter]?.chaptMaxNum ?? refuse("章节不存在"));
  },

  /** Of any mode, with the player's line-up: 0 main line, 1 golden temple, 2 floating tower, 3 lost relic. */
  "@battle"(player, playType = 0, id = 1) {
    if (!PlayType[playType]) refuse("模式不存在");
    begin(player, playType, id);
  },
};

export const developer: Feature = {
  requests: {
    [MsgId.commGM](player, { msg }) {
      const { isForDevelopers, settings } = player.game;
      const [word = "", ...values] = msg.trim().split(/\s+/);
      const numbers = values.map(Number);
      // The test platform shows no ads and takes no money: its players claim both at once.
      if (word === "@award" && numbers[0] === MoneyType.AWARD_AD) {
        watched(player, numbers[1] ?? 0);
        return;
      }
      if (word === "@recharge") {
        paid(player, numbers[0] ?? 0);
        return;
      }
      const isDeveloper = isForDevelopers || settings.developers.includes(player.state.account);
      if (!isDeveloper) refuse("没有开发者权限");
      if (!Object.hasOwn(commands, word) || !numbers.every(Number.isSafeInteger)) refuse("命令无效");
      commands[word](player, ...numbers);
    },
  },
};
