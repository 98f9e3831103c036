import type { Tables } from "../../src/shared/tables";
import { type PrivilegeRow, PrivilegeType } from "../../src/shared/tables/privileges";

/** What a privilege tells of itself, and the steps in which it is granted. */
interface Plan {
  text: string;
  /** The steps are ten-thousandths. */
  isRate?: true;
  steps: number[];
}

const plans: Partial<Record<PrivilegeType, Plan>> = {
  [PrivilegeType.GameSpeed]: { text: "战斗可以开启3倍速度", steps: [1] },
  [PrivilegeType.NoAd]: { text: "不用观看视频，直接领取奖励", steps: [1] },
  [PrivilegeType.Hang]: { text: "挂机收益提高{0}", isRate: true, steps: [500, 1000, 1500, 2000, 3000] },
  [PrivilegeType.EnergyBuyTimes]: { text: "每天可以多购买{0}次体力", steps: [1, 2, 3, 5] },
  [PrivilegeType.EnergyMax]: { text: "体力上限提高{0}点", steps: [10, 20, 30, 50] },
  [PrivilegeType.HangGold]: { text: "挂机金币提高{0}", isRate: true, steps: [1000, 2000, 3000, 5000] },
  [PrivilegeType.HangMaxTime]: { text: "最长挂机时间延长{0}小时", steps: [1, 2, 4] },
  [PrivilegeType.BlackShopRefTimes]: { text: "每天可以多刷新{0}次特惠商品", steps: [1, 2, 3] },
  [PrivilegeType.FortuneDraws]: { text: "每天可以多炼金{0}次", steps: [1, 2, 3] },
  [PrivilegeType.AlchemyDraws]: { text: "每天可以多炼药{0}次", steps: [1, 2, 3] },
  [PrivilegeType.UnlimitedHangBuyTimes]: { text: "快速挂机不限次数", steps: [1] },
  [PrivilegeType.BlackMarketDiscount]: { text: "特惠商品再减{0}", isRate: true, steps: [500, 1000, 1500] },
  [PrivilegeType.PassAward]: { text: "战斗中每天获得更强的技能", steps: [1] },
};

const row = (priType: PrivilegeType, step: number, isImportPri: 0 | 1 = 0): PrivilegeRow => {
  const { text, isRate, steps } = plans[priType]!;
  return { priType, paramsType: isRate ? 1 : 2, priParams: steps[step], priResult: text, isImportPri };
};

/** Hundreds are the type, the rest counts its steps from 1 on: VIP levels name them. */
const steps = Object.keys(plans)
  .map(Number)
  .flatMap((type) =>
    plans[type as PrivilegeType]!.steps.map((_, step): [number, PrivilegeRow] => [
      type * 100 + step + 1,
      row(type, step),
    ]),
  );

export default {
  privilegeConfig: {
    // The weekly card
    1: row(PrivilegeType.GameSpeed, 0, 1),
    2: row(PrivilegeType.EnergyMax, 1),
    3: row(PrivilegeType.Hang, 1),
    // The monthly card
    5: row(PrivilegeType.NoAd, 0, 1),
    6: row(PrivilegeType.HangMaxTime, 2),
    7: row(PrivilegeType.BlackMarketDiscount, 1),
    ...Object.fromEntries(steps),
  },
} satisfies Partial<Tables>;
