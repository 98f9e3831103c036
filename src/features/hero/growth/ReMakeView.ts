import { CFG, CLanguage, GameEvent, Language } from "../../../base";
import { UiComponent, UiList, UiLoader, UiObject, UiText } from "../../../engine";
import { MoneyType } from "../../../shared/money";
import type { AwardRecord } from "../../../shared/tables";
import { format } from "../../../shared/text";
import { AddNotify_C, CommonBtn, CommonBtnBg, TcBaseView } from "../../../ui";
import { ItemIconLoop } from "../../common/ItemIconLoop";
import { GetItemIconUrl } from "../../common/itemImages";
import { ItemSort } from "../../common/itemSort";
import { CheckConsume } from "../../common/MoneyHelp";
import { GetItemData, GetItemDatas } from "../../goods/awards";
import { PlayerModel } from "../../player/PlayerModel";
import type { HeroData } from "../HeroData";
import { HeroModel } from "../HeroModel";

export enum Remake {
  /** Back to the first level. */
  resetLv = 0,
  /** Back to the first star. */
  resetQuality = 1,
}

declare module "../../../ui/windows" {
  interface WindowArgs {
    ReMakeView: readonly [hero: HeroData, kind: Remake];
  }
}

/** Turns what a hero has become back into what it took. */
export class ReMakeView extends TcBaseView {
  private hero!: HeroData;
  private kind = Remake.resetLv;

  private get isRebirth(): boolean {
    return this.kind === Remake.resetLv;
  }

  override OnInitData(): void {
    [this.hero, this.kind] = this.GetViewData<readonly [HeroData, Remake]>()!;
  }

  override InitCell(): void {
    this.ShowHero();
  }

  override OnEvent(): void {
    this.Follow(GameEvent.Event_Player_Init, () => {
      this.hero = HeroModel.Ins.GetHeroData(this.hero.heroCon.id)!;
      this.ShowHero();
    });
  }

  private ShowHero(): void {
    const frame = this._animNode!;
    const { name, defaultLevel } = this.hero.heroCon;
    const text = CLanguage.GetText(this.isRebirth ? "c310" : "c311");
    frame.child("DesTxt", UiText).text = format(text, name, defaultLevel);
    this.SetTitleTxt(this.isRebirth ? Language.GetStr("l214") : CLanguage.GetText("c307"));
    const ok = frame.child("OkBtn", UiComponent);
    const caption = this.isRebirth ? Language.GetStr("l213") : CLanguage.GetText("c307");
    CommonBtn.SetBtn(ok, CommonBtnBg.midG, caption);
    ok.onClick(this, this.OnOk);
    const loop = this.MakeList(frame.child("consumeList", UiList), ItemIconLoop);
    loop.SetData(ItemSort(GetItemDatas(this.Refund()), MoneyType.AWARD_HERO));
    loop.StartCreate(false);
    this.ShowPrice(this.Price());
  }

  private Refund(): AwardRecord[] {
    const levels = this.hero.GetReMakeAward() ?? [];
    return this.isRebirth ? levels : [...this.hero.GetDemoteAward().sort(byHero), ...levels];
  }

  /** Nothing when it is free, -1 when it cannot be done. */
  private Price(): AwardRecord | undefined | -1 {
    if (!this.isRebirth) return HeroModel.Ins.GetCurDemotionCost(this.hero.heroCon.quality, this.hero.star);
    const { dailyFreeCount, rebornConsume } = CFG.heroGlobalConfig;
    return HeroModel.Ins.rebornTimes < dailyFreeCount ? undefined : rebornConsume[0];
  }

  private ShowPrice(price: AwardRecord | undefined | -1): void {
    const frame = this._animNode!;
    const block = frame.child("eranNode", UiComponent);
    const icon = block.child("btnIcon", UiLoader);
    const count = block.child("btnNumTxt", UiText);
    const award = price === -1 ? undefined : price;
    frame.child("freeNode", UiObject).visible = price === undefined;
    block.visible = !this.isRebirth || price !== undefined;
    for (const part of [icon, count]) part.visible = award !== undefined;
    if (!award) return;
    icon.url = GetItemIconUrl(GetItemData(award)) ?? "";
    count.text = `${award.count}`;
  }

  private OnOk(): void {
    const { id } = this.hero.heroCon;
    const price = this.Price();
    if (price === -1) return;
    if (this.isRebirth) {
      if (price && !((PlayerModel.Ins.GetMoney_Type(price.type) ?? 0) > 0)) {
        AddNotify_C(Language.GetStr("l25"));
        return;
      }
      HeroModel.Ins.CReBorn(id);
    } else {
      if (price && !CheckConsume(price, true)) return;
      HeroModel.Ins.CHeroDemote(id);
    }
    this.CloseWin();
  }
}

/** Fragments of better heroes first. */
function byHero(a: AwardRecord, b: AwardRecord): number {
  const [first, second] = [a, b].map(({ id }) => HeroModel.Ins.GetHeroData(id)?.heroCon);
  return (second?.quality ?? 0) - (first?.quality ?? 0) || (second?.sort ?? 0) - (first?.sort ?? 0);
}
