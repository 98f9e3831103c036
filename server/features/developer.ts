import { MsgId } from "../../src/net/schema/ProtoDict";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { type Player, refuse } from "../player";

const MaxCount = 1_000_000_000;

/** By their first word; what follows are whole numbers. */
const commands: Record<string, (player: Player, ...numbers: number[]) => void> = {
  "@award"(player, type = 0, id = 0, count = 1) {
    if (count < 1 || count > MaxCount) refuse("数量无效");
    const awards = [{ type, id, count }];
    grant(player, awards);
    showAwards(player, awards);
  },
};

export const developer: Feature = {
  requests: {
    [MsgId.commGM](player, { msg }) {
      const { isForDevelopers, settings } = player.game;
      const isDeveloper = isForDevelopers || settings.developers.includes(player.state.account);
      if (!isDeveloper) refuse("没有开发者权限");
      const [word = "", ...values] = msg.trim().split(/\s+/);
      const numbers = values.map(Number);
      if (!Object.hasOwn(commands, word) || !numbers.every(Number.isSafeInteger)) refuse("命令无效");
      commands[word]!(player, ...numbers);
    },
  },
};
