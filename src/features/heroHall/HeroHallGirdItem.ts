/*
 * Draws one cell from a HeroHallGridData: a lock, a plus sign, a countdown or a hero, according to
 * its state. RefreshDataInfo switches the parts and fills the hero only when one is there, while a
 * resting place gets a timer that rewrites the remaining time. The cell only reads the data; the
 * place itself changes state elsewhere. Init must come before the first refresh.
 */
import { CFG, CLanguage, TimeMgr, TimeUtil } from "../../base";
import { UiComponent, UiList, UiLoader, UiObject, UiText } from "../../engine";
import { IconName } from "../../shared/icons";
import { format } from "../../shared/text";
import { GetImageUrl, GetJobImage, LoopItemBase } from "../../ui";
import { HeroState } from "../hero/HeroData";
import { showStars } from "../hero/stars";
import { HallState, type HeroHallGridData } from "./HeroHallGridData";

const lent = "#45EB25";
const own = "#FFFFFF";
const chosen = "#808080";

/** A place of the spring, or a hero of a list that can be chosen. */
export class HeroHallGirdItem extends LoopItemBase<HeroHallGridData> {
  private place!: HeroHallGridData;
  private heroNode!: UiComponent;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.heroNode = com.child("HeroNode", UiComponent);
    this.heroNode.child("StarList", UiList).bounce = false;
  }

  override RefreshDataInfo(index: number, place: HeroHallGridData): void {
    super.RefreshDataInfo(index, place);
    this.place = place;
    const show = (name: string, shown: boolean) => {
      this.com.child(name, UiObject).visible = shown;
    };
    show("MidLock", place.state === HallState.State_Lock);
    // Runs for every state, as it also stops the countdown of whatever the cell showed before.
    this.ShowRest();
    show("RedNode", place.bShowRed);
    show("AddImg", place.state === HallState.State_No);
    show("HeroNode", place.state === HallState.State_Yes);
    if (place.state === HallState.State_Yes) this.ShowHero();
  }

  private ShowRest(): void {
    const isResting = this.place.state === HallState.State_CD;
    this.com.child("CDNode", UiObject).visible = isResting;
    TimeMgr.clearAll(this);
    if (!isResting) return;
    TimeMgr.loop(1, this, this.CountDown);
    // Writes the time within this refresh, without waiting for the timer.
    this.CountDown();
  }

  private CountDown(): void {
    // Taken from the end time on each run and not counted down, so late runs cannot make it drift.
    // With an end of 2000 and a server time of 1940, 60 is left.
    const left = this.place.cdEndTime - TimeUtil.GetServerTime();
    const text = left > 0 ? TimeUtil.GetDownTime(left) : CLanguage.GetText("c220");
    this.com.child("CDNode", UiComponent).child("CDTime", UiText).text = text;
    if (left <= 0) TimeMgr.clearAll(this);
  }

  private ShowHero(): void {
    const { place, heroNode } = this;
    const hero = place.GetHeroData();
    const row = CFG.heroConfig[place.battleHero];
    const picture = (name: string, url: string | undefined) => {
      heroNode.child(name, UiLoader).url = url ?? "";
    };
    // Without a config row the frame stays undefined, and the pictures that depend on it are
    // emptied, so nothing of an earlier hero remains.
    const frame = row && format(IconName.yxpy_img_k, row.quality);
    picture("Quality", frame && GetImageUrl(frame));
    picture("JobBg", frame && GetImageUrl(`${frame}_02`));
    const level = heroNode.child("LevelTxt", UiText);
    level.text = `Lv.${place.GetLevel()}`;
    level.color = hero?.CheckHasHall ? lent : own;
    picture("Icon", format(IconName.hero_maxmodel, place.battleHero, place.GetStarCon()?.heroImg ?? ""));
    heroNode.child("SelectNode", UiObject).visible = place.isSel;
    // White is set too, to undo the grey of an earlier selection.
    tint(this.com, place.isSel ? chosen : own);
    picture("JobImg", row && GetJobImage(row.job));
    // A hero in another state than Lock_4 passes 0, which hides the list.
    showStars(heroNode.child("StarList", UiList), hero?.state === HeroState.Lock_4 ? hero.star : 0);
  }

  override OnReleaseUI(): void {
    TimeMgr.clearAll(this);
  }
}

/** Texts keep their colours, and the tick stays bright. */
function tint(node: UiObject, color: string): void {
  // Returning here also spares the children of Hook, as the recursion comes after it.
  if (node instanceof UiText || node.name === "Hook") return;
  node.color = color;
  if (node instanceof UiComponent) for (const child of node.children) tint(child, color);
}
