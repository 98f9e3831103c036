import type { Samples } from "../samples";

const commander = () => models.CommanderModel!.Ins.GetCommData(1);

export default {
  CommUpStarView: () => 1,
  CommUpSuccessView: () => [commander(), 0],
  ToySkillTipView: () => {
    const skill = models.CommanderModel!.Ins.GetSkillData(1, 13101);
    const offers: unknown[] = [];
    models.CommanderModel!.Ins.GetTipData(1, offers, skill);
    return offers;
  },
  ToyDetailView: () => [1, undefined],
  ToySkillDetailView: () => 14010,
  ToySkillToyView: () => 14010,
  AttrLockView: () => ["attack +1"],
} satisfies Samples;
