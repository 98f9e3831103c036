import { MoneyType } from "../../src/shared/money";
import type { TablePart } from "../../src/shared/tables";

const price = (type: MoneyType, count: number) => ({ type, id: 0, count });

/** What a battle costs, and what picks it up again. */
export default {
  mainlineGlobalConfig: {
    startConsume: price(MoneyType.AWARD_ENERGY, 10),
    ad: { id: 2 },
    reviveCons: price(MoneyType.AWARD_DIAMOND, 30),
    diamondReviveReply: 1,
    freeReviveCons: { id: 3 },
    freeReviveReply: 0.5,
    newPlayerGuide: 1,
  },
} satisfies TablePart;
