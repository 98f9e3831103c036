import type { Tables } from "../../src/shared/tables";

/** Marks the words that matter in a help text. */
const mark = (text: string) => `[color=#E57B14]${text}[/color]`;

const tables: Partial<Tables> = {
  ruleTextConfig: {
    2: {
      title: "每日特惠",
      content: [
        `1. 每日特惠在每天 ${mark("00:00")} 刷新，当天没有买走的商品不会保留。`,
        `2. 每件商品都有限购次数，价格旁会标出剩余次数。`,
        `3. ${mark("免费商品")}每天可以领取一次，别忘了来看看。`,
      ].join("\n"),
    },
    24: {
      title: "冒险战令",
      content: [
        `1. 完成战令任务可以获得战令经验，每升一级可以领取该等级的奖励。`,
        `2. 购买黄金战令后，可以领取${mark("黄金奖励")}；之前等级的黄金奖励也会一并开放。`,
        `3. 达到最高等级后，多余的经验会存入宝箱，存满即可开启，开启次数不限。`,
        `4. 战令结束后任务与等级都会重置，尚未领取的奖励会通过${mark("邮件")}发放。`,
        `5. 战令等级也可以用钻石购买，购买后立即生效。`,
      ].join("\n"),
    },
    26: {
      title: "兑换商店",
      content: [
        `1. 多余的英雄碎片可以分解为${mark("英雄兑换币")}，在这里兑换想要的英雄碎片。`,
        `2. 商品每周一 ${mark("00:00")} 刷新，限购次数随之恢复。`,
        `3. 尚未召唤的英雄，碎片也可以兑换。`,
      ].join("\n"),
    },
  },
};

export default tables;
