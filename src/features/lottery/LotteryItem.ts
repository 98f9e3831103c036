import { Language } from "../../base";
import { UiComponent, UiLoader, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { AddNotify_C, LoopItemBase, UIMgr } from "../../ui";
import { GSdk } from "../platform/GSdk";
import { ShowPrice } from "../shop/price";
import { BlessingWishSelectItem } from "./BlessingWishSelectItem";
import { SetDrawBtn } from "./drawButton";
import { LotteryBtn, type LotteryData } from "./LotteryData";
import { LotteryModel } from "./LotteryModel";
import { PoolClock } from "./PoolClock";

/** Without draws for ads the two buttons stand in the middle: so far to the right. */
const noAdShift = 112;

/** A summon pool on the summon page. */
export class LotteryItem extends LoopItemBase<LotteryData> {
  private pool!: LotteryData;
  /** With the line that tells how long the pool stays. */
  private fullHeight = 0;
  private hasEffect = false;
  private isShifted = false;
  private clock!: PoolClock;
  private readonly wish = new BlessingWishSelectItem();

  override Init(com: UiComponent): void {
    super.Init(com);
    this.fullHeight = com.height;
    this.clock = new PoolClock(com);
    this.wish.Init(com.child("BlessingWishItem", UiComponent));
    const click = (name: string, act: () => void) => this.part(name).onClick(this, act);
    click("lotteryBtn1", this.ReqLotteryLeft);
    click("lotteryBtn2", this.ReqLotteryRight);
    click("ADBtn", this.ReqAd);
    click("helpBtn", () => UIMgr.Instance.OpenWin("HelpTipView", this.pool.GetCons().rule));
    click("BlessingWishItem", () => UIMgr.Instance.OpenWin("BlessingWishView", this.pool.Id));
  }

  private part(name: string): UiObject {
    return this.com.child(name, UiObject);
  }

  override RefreshDataInfo(index: number, pool: LotteryData): void {
    super.RefreshDataInfo(index, pool);
    this.pool = pool;
    const { openId, timeDec } = pool.GetCons();
    this.SetBG();
    this.SetButton();
    this.clock.Show(pool);
    this.com.height = this.fullHeight - (openId ? 0 : 1.6 * this.part("endTimeTxt").height);
    this.part("descNode").visible = timeDec !== undefined;
    (this.com.getChildByPath("descNode.descTxt") as UiObject).text = timeDec ?? "";
    this.CreateEff(timeDec !== undefined);
    this.wish.Refresh(pool.Id);
  }

  private SetBG(): void {
    this.com.child("bg", UiLoader).url = this.pool.GetLotteryBgUrl();
    this.part("desc").text = this.pool.GetAwardDec();
  }

  private SetButton(): void {
    const { pool } = this;
    const [one, ten] = ["lotteryBtn1", "lotteryBtn2"].map((name) => this.com.child(name, UiComponent));
    SetDrawBtn(one, pool, LotteryBtn.left, "common_btn_mini_175_71");
    SetDrawBtn(ten, pool, LotteryBtn.right, "common_btn_mini_lv_175_71");
    one.child("redFree", UiObject).visible = pool.HaveKey(LotteryBtn.left);
    ten.child("redEarn", UiObject).visible = pool.HaveKey(LotteryBtn.right);
    const isShifted = !pool.GetCons().limit;
    if (isShifted !== this.isShifted)
      for (const button of [one, ten]) button.x += isShifted ? noAdShift : -noAdShift;
    this.isShifted = isShifted;
    const ad = this.com.child("ADBtn", UiComponent);
    ad.visible = pool.HaveAD();
    ShowPrice(ad, { ad: pool.GetCons().adComsume });
  }

  /** A guest brings some glitter. */
  private CreateEff(shown: boolean): void {
    const holder = this.part("EffectParent");
    holder.visible = shown;
    if (!shown || this.hasEffect) return;
    this.hasEffect = true;
    this.CreateSp(this.com.insId, effectNumbers.guestPool, holder.node);
  }

  // Draws

  private ReqLotteryLeft(): void {
    this.Draw(LotteryBtn.left);
  }

  private ReqLotteryRight(): void {
    this.Draw(LotteryBtn.right);
  }

  private Draw(button: LotteryBtn): void {
    if (LotteryModel.Ins.CanDraw()) this.pool.Draw(button);
  }

  private ReqAd(): void {
    if (!LotteryModel.Ins.CanDraw()) return;
    if (this.pool.HaveAD()) GSdk.GSDKAd(this.pool.GetCons().adComsume.id);
    else AddNotify_C(Language.GetStr("l246"));
  }

  /** Each return to the page shows the pool anew. */
  override OnHide(): void {
    this.clock.Stop();
  }

  override OnReleaseUI(): void {
    this.clock.Stop();
    this.RemoveComSp(this.com.insId);
  }
}
