import { Language } from "../../../base";
import { type Point, UiComponent, UiList, UiLoader, UiObject, UiText } from "../../../engine";
import { IconName } from "../../../shared/icons";
import type { HeroRow } from "../../../shared/tables/heroes";
import { format } from "../../../shared/text";
import { BaseView, GetImageUrl, LoopItemBase } from "../../../ui";
import { GetHeroHeadImage } from "../../common/itemImages";
import { HeroInfoModel } from "../HeroInfoModel";
import { HeroModel } from "../HeroModel";
import type { HeroSkillItemData } from "./HeroSkillItemData";

type Arg = readonly [skill: HeroSkillItemData, point: Point];

declare module "../../../ui/windows" {
  interface WindowArgs {
    /** A place on the stage. */
    BuffTips: Arg;
  }
}

const bubble = { height: 130, forText: 0.7, forHeads: 52, gap: 4 };
const headsInRow = 6;
/** Heroes look as at this star. */
const star = 5;
/** Where the screen's edge moves the bubble aside: limits on the stage, and the share of its width at the point. */
const sides = { left: 150, right: 550, pivot: 0.3 };

class HeroHeadMin extends LoopItemBase<HeroRow> {
  override RefreshDataInfo(index: number, hero: HeroRow): void {
    super.RefreshDataInfo(index, hero);
    const { id, quality, defaultImg } = hero;
    this.com.child("Bg", UiLoader).url = GetImageUrl(format(IconName.hero_img_touxiangk, quality)) ?? "";
    const image = HeroModel.Ins.GetStarConfig(id, star)?.heroImg ?? defaultImg;
    this.com.child("HeadNode", UiComponent).child("HeadIcon", UiLoader).url = GetHeroHeadImage(id, image);
  }
}

/** A bubble beside a skill: what it does, and for whom. */
export class BuffTips extends BaseView {
  override InitCell(): void {
    const [skill, point] = this.GetViewData<Arg>()!;
    this._viewIns.child("CloseBtnBom", UiObject).onClick(this, this.CloseWin);
    const row = skill.GetSkillConfig();
    if (!row) return;
    const root = this._viewIns.child("RootNode", UiComponent);
    const content = root.child("ParentList", UiComponent);
    this.ShowState(content.child("BuffTipsUnLockTxt", UiComponent), skill);
    const text = content.child("BuffTipsTxt", UiComponent);
    const words = text.child("DecTxt", UiText);
    words.text = row.desc;
    const list = content.child("BuffTipsList", UiComponent);
    list.y = text.y + words.height + bubble.gap;
    const heads = HeroInfoModel.Ins.GetHeroHeadMinBuff(row, []);
    const loop = this.MakeList(list.child("HeadIconList", UiList), HeroHeadMin);
    loop.SetData(heads);
    loop.StartCreate(false);
    const rows = Math.ceil(heads.length / headsInRow);
    const height = bubble.height + bubble.forText * words.height + bubble.forHeads * rows;
    this.Place(root, point, height);
  }

  private ShowState(line: UiComponent, { isGrey, openLevel }: HeroSkillItemData): void {
    const ready = line.child("DecTxtComm", UiText);
    const locked = line.child("DecTxtRed", UiText);
    ready.visible = !isGrey;
    locked.visible = isGrey;
    ready.text = Language.GetStr("l2");
    locked.text = format(Language.GetStr("l16"), openLevel);
  }

  private Place(root: UiComponent, { x, y }: Point, height: number): void {
    const ground = root.child("Bg", UiLoader);
    const isLeft = x < sides.left;
    const isRight = x > sides.right;
    if (isLeft || isRight) {
      root.setPivot(isLeft ? sides.pivot : 1 - sides.pivot, 1, true);
      ground.url = GetImageUrl("common_img_tips01") ?? "";
      ground.skewY = isRight ? 180 : 0;
      // This picture has its beak in itself.
      root.child("Beak", UiObject).visible = false;
    }
    root.height = height;
    ground.height = height;
    const place = this._viewIns.globalToLocal(x, y);
    root.setXY(place.x + 5, place.y - 5);
  }
}
