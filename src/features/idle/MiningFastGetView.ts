/*
 * Shows what a quick gain has brought and offers another, for an ad or for a price. The window's
 * data hold the first awards and the type, which picks the entry of `quickGains` that supplies
 * counts, price and purchase. That entry is called anew at each use, so presses and refreshes do
 * not work on numbers kept from the opening. Later awards come by event and replace the list in
 * the open window, while two other events refresh the buttons.
 */
import { GameEvent, Language } from "../../base";
import { UiButton, UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { Adaptive, CommonBtn, type LoopList, TcBaseView } from "../../ui";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { GetMoneyIcon } from "../common/itemImages";
import { CheckConsume } from "../common/MoneyHelp";
import { IsShieldAd, IsShieldAdAndRecharge } from "../common/unlocks";
import type { ItemIconData } from "../goods/ItemIconData";
import { GSdk } from "../platform/GSdk";
import { type QuickGain, quickGains } from "./QuickGain";
import { QuickGainType } from "./QuickGainType";

/**
 * Ties the window's name to its data. The order matters, as `OnInitData` unpacks them by position.
 */
declare module "../../ui/windows" {
  interface WindowArgs {
    MiningFastGetView: readonly [awards: readonly ItemIconData[], type: QuickGainType];
  }
}
declare module "../../base/EventSystem" {
  interface EventArgs {
    /** What a quick gain brings now. */
    Event_Mining_UpAwardList: ItemIconData[];
  }
}

/** Place of the price beside the ad's button, and alone. */
const costBtnX = { beside: 407, alone: 248 };
/** From the middle: the idle window comes back behind it. */
const aboveIdle = -100;

/** Some hours of gold at once, for an ad or for diamonds: of idle time, or of the mine. */
export class MiningFastGetView extends TcBaseView {
  private awards: readonly ItemIconData[] = [];
  private type = QuickGainType.Minimg;
  private loop!: LoopList<ItemIconData>;

  override OnInitData(): void {
    // The assertion relies on the opener to pass both values, as `HangModel` does with `[awards,
    // QuickGainType.Hang]`.
    [this.awards, this.type] = this.GetViewData<[readonly ItemIconData[], QuickGainType]>()!;
  }

  override InitCell(): void {
    const node = this._animNode!;
    this.loop = this.MakeList(node.child("ItemList", UiList), ItemIconLoop);
    this.loop.SetData(this.awards);
    this.loop.StartCreate();
    node.child("Desc", UiObject).text = Language.GetStr("l44");
    this.SetTitleTxt(Language.GetStr("l127"));
    // The effect is for `Minimg` alone; for another type the node is moved instead. The shift adds
    // to the present `y`, so running it twice on one node would move it twice.
    if (this.type === QuickGainType.Minimg)
      this.CreateSp(effectNumbers.quickGain, node.child("EffectPatent", UiComponent).node);
    else node.y += aboveIdle + Adaptive.GetAdaptOff();
    // Whether the ad button is there at all is settled once, here; the events refresh just the
    // counts, price and states.
    this.SetADBtnVisible();
    this.UpdateBtnInfo();
  }

  override OnBtnClick(): void {
    this._animNode!.child("ADBtn", UiButton).onClick(this, () => {
      const { ad } = this.gain;
      // Compared with `undefined`, so that an id of 0 would still count; without an ad the press
      // does nothing.
      if (ad !== undefined) GSdk.GSDKAd(ad);
    });
    this._animNode!.child("CostBtn", UiButton).onClick(this, this.Buy);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Mining_UpdatePos, this, this.UpdateBtnInfo);
    this.AddEvent(GameEvent.Event_Hang_BaseInfoUpdate, this, this.UpdateBtnInfo);
    // The awards come as one argument per item and are gathered into the array that the list
    // needs.
    this.AddEvent(GameEvent.Event_Mining_UpAwardList, this, (...awards) => {
      this.loop.SetData(awards);
      this.loop.RefreshVirtualList();
    });
  }

  private get gain(): QuickGain {
    return quickGains[this.type]();
  }

  /** Without a limit the server decides also for who cannot pay. */
  private Buy(): void {
    // Read at the press, so price and limit are the present ones. `CheckConsume` stands first in
    // the `||` and therefore runs for unlimited gains too.
    const { price, isUnlimited, buy } = this.gain;
    if (CheckConsume(price, true) || isUnlimited) buy();
  }

  private SetADBtnVisible(): void {
    // The same two checks make `HangModel.CheckRed` give 0, so a change here concerns that count
    // as well.
    const isShown = !IsShieldAdAndRecharge(1) && !IsShieldAd();
    this._animNode!.child("ADBtn", UiButton).visible = isShown;
    this._animNode!.child("CostBtn", UiButton).x = isShown ? costBtnX.beside : costBtnX.alone;
  }

  private UpdateBtnInfo(): void {
    const { adsLeft, boughtLeft, price, isUnlimited } = this.gain;
    const adBtn = this._animNode!.child("ADBtn", UiButton);
    CommonBtn.SetBtnState(adBtn, adsLeft > 0);
    ShowBadge(adBtn.child("red1", UiComponent), adsLeft);
    const costBtn = this._animNode!.child("CostBtn", UiButton);
    // An unlimited gain keeps its button on even with `boughtLeft` at 0. Its badge is given 0 and
    // so stays hidden, since there is no remaining number to tell.
    CommonBtn.SetBtnState(costBtn, boughtLeft > 0 || isUnlimited);
    ShowBadge(costBtn.child("red", UiComponent), isUnlimited ? 0 : boughtLeft);
    costBtn.child("BtnIconImg", UiLoader).url = GetMoneyIcon(price.type) ?? "";
    costBtn.child("NumTxt", UiObject).text = `X${price.count}`;
  }
}

/**
 * Shows a count on a badge and hides the whole badge at 0 or below. The plain dot is switched off
 * in favour of the one with a number, so both have to be set for the digits to stand on the right
 * image.
 */
function ShowBadge(badge: UiComponent, count: number): void {
  badge.visible = count > 0;
  badge.child("RedImg", UiObject).visible = false;
  badge.child("RedImgWithNum", UiObject).visible = true;
  const number = badge.child("RedNum", UiObject);
  number.visible = true;
  number.text = `${count}`;
}
