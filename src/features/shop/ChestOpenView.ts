import { CFG, glog } from "../../base";
import { UiComponent, UiLoader, UiObject } from "../../engine";
import { soundNumbers } from "../../shared/soundNumbers";
import { BaseView, SoundMgr, SpineAnimMgr, UIMgr } from "../../ui";
import { GetShangDianImgBx } from "../common/itemImages";
import type { HeroAward } from "./HeroCardGoods";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** `way` as the server's award show has it. */
    ChestOpenView: ChestOpening;
  }
}

export type ChestOpening = readonly [chest: number, heroes: HeroAward[], way: number];

/** A chest that was won waits for the player to open it. */
export class ChestOpenView extends BaseView {
  private chest = 0;
  private heroes: HeroAward[] = [];
  /** The first tap opens it. */
  private isWaiting = false;
  /** Effects of all chests that have stood here: they stay for the next one of their kind. */
  private readonly effects = new Set<number | undefined>();

  private part(name: string): UiComponent {
    return this._animNode!.child(name, UiComponent);
  }

  override OnInitData(): void {
    [this.chest, this.heroes] = this.GetViewData<ChestOpening>()!;
  }

  override InitCell(): void {
    const row = CFG.chestConfig[this.chest];
    if (!row) glog.Error("chestConfig不存在ID", this.chest);
    this._animNode!.child("ChestImg", UiLoader).url = GetShangDianImgBx(this.chest) ?? "";
    this.isWaiting = true;
    this.Show(row?.standEffectId ? "SpAnimIdle" : "ChestImg");
    this._viewIns.child("Tips", UiObject).visible = true;
    this._viewIns.getTransition("TipAni")?.play();
    if (row?.standEffectId) this.Play("SpAnimIdle", row.standEffectId);
  }

  override OnBtnClick(): void {
    this._viewIns.child("OpenBtn", UiObject).onClick(this, this.Open);
  }

  private Show(shown: string): void {
    for (const name of ["ChestImg", "SpAnimIdle", "SpAnim"])
      this._animNode!.child(name, UiObject).visible = name === shown;
  }

  private Play(holder: string, effect: number, over: (() => void) | null = null): void {
    const id = this.CreateSp(effect, this.part(holder).node, null, over);
    this.effects.add(id);
    for (const other of this.effects) SpineAnimMgr.SetActive(other, other === id);
  }

  private Open(): void {
    if (!this.isWaiting) return;
    this.isWaiting = false;
    SoundMgr.PlaySound(soundNumbers.chestOpens);
    this._viewIns.child("Tips", UiObject).visible = false;
    this.Show("SpAnim");
    const effect = CFG.chestConfig[this.chest]?.effectId;
    if (effect) this.Play("SpAnim", effect, () => this.ShowHeroes());
    else this.ShowHeroes();
  }

  private ShowHeroes(): void {
    UIMgr.Instance.OpenWin("ChestAwardsGetShowView", this.heroes);
  }

  override OnReleaseUI(): void {
    this.effects.clear();
  }
}
