import { MsgId } from "../../src/net/schema/ProtoDict";
import { AttrID, SystemAttrType } from "../../src/shared/attributes";
import { CondType } from "../../src/shared/conditions";
import { System } from "../../src/shared/systems";
import type { Feature } from "../feature";
import { holds } from "../goods";
import type { Player } from "../player";

const jobs = 6;
/** Ten-thousandths. */
const value = 1000;

/** Each day the heroes of one job attack a tenth harder, in turn. */
const attributeOf = ({ state }: Player): AttrID => AttrID.AtkRate_Job_1 + (state.day % jobs);

export const blessing: Feature = {
  views: {
    [MsgId.dailyBlessInfo]: (player) => ({ attrType: attributeOf(player), attrValue: value }),
  },
  bonuses: {
    [SystemAttrType.TodayBless]: (player) =>
      holds(player, [[CondType.System, System.Blessing, 0]]) ? [[attributeOf(player), value]] : [],
  },
  daily: {
    // At once: the first battle of the day would else be another one for the page.
    reset: (player) => player.push(MsgId.dailyBlessInfo),
    views: [],
  },
};
