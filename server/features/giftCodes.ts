import { MsgId } from "../../src/net/schema/ProtoDict";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord } from "../../src/shared/tables";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";

declare module "../player" {
  interface PlayerState {
    /** Gift codes that the player has used. */
    giftCodes: string[];
  }
}

/** What a code brings, once to each player. */
const codes: Record<string, AwardRecord[]> = {
  三豆成兵: [
    { type: MoneyType.AWARD_DIAMOND, id: 0, count: 100 },
    { type: MoneyType.AWARD_ITEM, id: 10002, count: 1 },
  ],
  早睡早起: [{ type: MoneyType.AWARD_ENERGY, id: 0, count: 60 }],
};

/** Answers to a code. */
const Status = { accepted: 0, refused: 1 };

export const giftCodes: Feature = {
  start: () => ({ giftCodes: [] }),

  requests: {
    [MsgId.commCdkey](player, { cdkey }) {
      const code = cdkey.trim();
      const used = player.state.giftCodes;
      if (!Object.hasOwn(codes, code) || used.includes(code)) {
        player.tell(used.includes(code) ? "这个兑换码已经用过了" : "没有这个兑换码");
        return { status: Status.refused };
      }
      used.push(code);
      showAwards(player, grant(player, codes[code]));
      return { status: Status.accepted };
    },
  },
};
