import { UiLoader, UiObject } from "../../engine";
import { GetImageUrl, LoopItemBase } from "../../ui";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { CarnivalModel } from "./CarnivalModel";
import { Reddot_CarnivalView } from "./Reddot_CarnivalView";

/** A day of the carnival. */
export class CarnivalTabItem extends LoopItemBase<number> {
  override RefreshDataInfo(index: number, data: number): void {
    super.RefreshDataInfo(index, data);
    this.com.child("tabNumTxt", UiObject).text = `${index + 1}`;
    this.com.child("red", UiObject).visible =
      RedDotMgr.Ins.GetRedDotNum(Reddot_CarnivalView.DayTabRedName(index)) > 0;
    this.com.child("sliderImg", UiLoader).url =
      GetImageUrl(`qtjnh_img_jingdu_03_0${CarnivalModel.Ins.Gear}`) ?? "";
  }

  SetSelect(day: number): void {
    const isOpen = this.index < CarnivalModel.Ins.openDays;
    this.com.child("lockImg", UiObject).visible = !isOpen;
    this.com.child("sliderImg", UiObject).alpha = isOpen ? 1 : 0.65;
    const ground = this.index === day ? "xuanzhong" : `weixuanzhong_0${CarnivalModel.Ins.Gear}`;
    this.com.child("normalImg", UiLoader).url = GetImageUrl(`qtjnh_btn_${ground}`) ?? "";
  }
}
