import { GameEvent, Language } from "../../base";
import { UiComponent, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { ToyPool } from "../../shared/tables/lottery";
import { AddNotify_C, BaseView, SpineAnimMgr, UIMgr } from "../../ui";
import { GSdk } from "../platform/GSdk";
import { BlessingWishSelectItem } from "./BlessingWishSelectItem";
import { SetDrawBtn } from "./drawButton";
import { LotteryBtn, type LotteryData } from "./LotteryData";
import { LotteryModel } from "./LotteryModel";
import { PoolClock } from "./PoolClock";

/** Bags with fragments of toys: a tab of the toys. */
export class ToyLotteryView extends BaseView {
  private clock!: PoolClock;
  private readonly wish = new BlessingWishSelectItem();
  /** The panel has room for the line that tells how long the pool stays. */
  private hasEndLine = true;
  private hasGlitter = false;
  /** The bag that waits to be opened. */
  private bag: number | undefined;

  /** A new login makes it anew. */
  private get pool(): LotteryData {
    return LotteryModel.Ins.GetLotteryData(ToyPool)!;
  }

  private part(name: string): UiObject {
    return this.panel.child(name, UiObject);
  }

  private get panel(): UiComponent {
    return this._node!.child("Panel", UiComponent);
  }

  override InitCell(): void {
    this.clock = new PoolClock(this.panel);
    this.wish.Init(this.panel.child("BlessingWishItem", UiComponent));
    this.Refresh();
    this.ShowBag(true);
  }

  override OnBtnClick(): void {
    const click = (name: string, act: () => void) => this.part(name).onClick(this, act);
    click("lotteryBtn1", this.DrawOne);
    click("lotteryBtn2", this.DrawTen);
    click("helpBtn", () => UIMgr.Instance.OpenWin("HelpTipView", this.pool.GetCons().rule));
    click("BlessingWishItem", () => UIMgr.Instance.OpenWin("BlessingWishView", ToyPool));
  }

  override OnEvent(): void {
    this.Follow(GameEvent.Event_Player_Init, this.OnEnable);
    this.Follow(GameEvent.Event_Lottery, this.OnEnable);
    // The next bag, also when the server has refused this one.
    this.Follow(GameEvent.Event_ViewClose, (name) => {
      if (name === "ToySkillEffView") this.ShowBag(true);
    });
  }

  override OnEnable(): void {
    this.Refresh();
    this.ShowBag(true);
  }

  override OnHide(): void {
    this.clock.Stop();
    this.ShowBag(false);
  }

  private Refresh(): void {
    const { openId, timeDec, diamondOneComsume, diamondTenComsume } = this.pool.GetCons();
    this.part("desc").text = this.pool.GetAwardDec();
    const isFree = this.pool.HaveAD();
    const one = this.SetButton("lotteryBtn1", LotteryBtn.left, "common_btn_tc_lv", diamondOneComsume?.count);
    one.child("FreeTxt", UiObject).visible = isFree;
    one.child("EarnNode", UiObject).visible = !isFree;
    if (isFree) one.child("RedNode", UiObject).visible = true;
    this.SetButton("lotteryBtn2", LotteryBtn.right, "common_btn_tc_huang", diamondTenComsume?.count);
    this.clock.Show(this.pool);
    this.ShowEndLine(openId !== undefined);
    const note = this.panel.child("descNode", UiComponent);
    note.visible = timeDec !== undefined;
    note.child("descTxt", UiObject).text = timeDec ?? "";
    if (timeDec && !this.hasGlitter) {
      this.hasGlitter = true;
      this.CreateSp(effectNumbers.guestPool, this.part("EffectParent").node);
    }
    this.wish.Refresh(ToyPool);
  }

  /** The panel gives its room back, whatever height the screen has given it. */
  private ShowEndLine(show: boolean): void {
    if (show === this.hasEndLine) return;
    this.hasEndLine = show;
    this.panel.height += (show ? 1 : -1) * 1.6 * this.part("endTimeTxt").height;
  }

  /** Keys as long as they pay, else the price in diamonds. */
  private SetButton(name: string, button: LotteryBtn, ground: string, price = 0): UiComponent {
    const btn = this.panel.child(name, UiComponent);
    SetDrawBtn(btn, this.pool, button, ground);
    if (!this.pool.HaveDiaLott(button)) btn.child("btnNumTxt", UiObject).text = `${price}`;
    btn.child("RedNode", UiObject).visible = this.pool.HaveKey(button);
    return btn;
  }

  private ShowBag(show: boolean): void {
    const holder = this.part("BagNode");
    holder.visible = show;
    if (!show) SpineAnimMgr.StopAnim(this.bag);
    else if (this.bag) SpineAnimMgr.Replay(this.bag);
    else this.bag = this.CreateSp(effectNumbers.toyBag, holder.node);
  }

  private DrawOne(): void {
    if (!LotteryModel.Ins.CanDraw()) return;
    if (this.pool.HaveAD()) GSdk.GSDKAd(this.pool.GetCons().adComsume.id);
    else this.Draw(LotteryBtn.left);
  }

  private DrawTen(): void {
    if (LotteryModel.Ins.CanDraw()) this.Draw(LotteryBtn.right);
  }

  /** Bags only: diamonds for missing ones are asked for where heroes are drawn. */
  private Draw(button: LotteryBtn): void {
    if (!this.pool.HaveDiaLott(button, true)) {
      AddNotify_C(Language.GetStr("l191"));
      return;
    }
    this.ShowBag(false);
    UIMgr.Instance.OpenWin("ToySkillEffView", [this.pool.GetTimes(button), 0]);
  }

  override OnReleaseUI(): void {
    this.clock?.Stop();
    this.bag = undefined;
    this.hasEndLine = true;
    this.hasGlitter = false;
  }
}
