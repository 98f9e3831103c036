import { UiList } from "../../../engine";
import { TcBaseView } from "../../../ui";
import type { HeroData } from "../HeroData";
import { HeroInfoModel } from "../HeroInfoModel";
import { HeroModel } from "../HeroModel";
import { HeroSkillItem } from "./HeroSkillItem";
import type { HeroSkillItemData } from "./HeroSkillItemData";

declare module "../../../ui/windows" {
  interface WindowArgs {
    HeroSelectSkillWin: readonly [hero: HeroData, slot: number];
  }
}

/** Which skill does the hero show? */
export class HeroSelectSkillWin extends TcBaseView {
  override InitCell(): void {
    const [{ heroCon }, slot] = this.GetViewData<readonly [HeroData, number]>()!;
    const skills: HeroSkillItemData[] = [];
    HeroInfoModel.Ins.GetSelectBuffList(heroCon.id, skills);
    const loop = this.MakeList(this._animNode!.child("SkillNode", UiList), HeroSkillItem);
    loop.SetItemClick((index) => {
      HeroModel.Ins.CSetBuff(heroCon.id, slot, skills[index].skillId);
      this.CloseWin();
    });
    loop.SetData(skills);
    loop.StartCreate(false);
  }
}
