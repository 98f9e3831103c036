/*
 * Shows the talent list, a bubble for the clicked node and a cover over the rows above the
 * farthest lit talent. A click event runs through CheckBubble, ScrollToClick and ShowBubble, so
 * the bubble appears after the list has come to rest. An activation runs through PlayUpgrade,
 * Flash and UpgradeOver. Two flags tie these paths together: hasScrolled asks FollowScroll to
 * place the cover at the next frame, and isAnimated holds back both that and list refreshes until
 * UpgradeOver.
 */
import { GameEvent, TimeMgr } from "../../base";
import { Ease, Events, KitTween, UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { SeedBook } from "../../shared/items";
import { MoneyType } from "../../shared/money";
import { soundNumbers } from "../../shared/soundNumbers";
import { Branch } from "../../shared/talents";
import { BaseView, BottomNode, type LoopList, SoundMgr } from "../../ui";
import { SpriteFilter } from "../../ui/effects/SpriteFilter";
import { Balances } from "../common/Balances";
import { TalentBubble } from "./TalentBubble";
import { type ClickedNode, TalentListItem } from "./TalentListItem";
import { type TalentData, TalentModel } from "./TalentModel";

/** Between the bubble and the upper edge of the list. */
const margin = 100;
/** Seconds. */
const [lineGrows, flashes, scrolls] = [0.1, 0.15, 0.2];
const effects = {
  [Branch.Normal]: effectNumbers.talentLit,
  [Branch.Extra]: effectNumbers.extraTalentLit,
};

/** The ladder of talents. It grows upwards, and what is not lit yet lies in the dark. */
export class TalentView extends BaseView {
  private loop!: LoopList<TalentData>;
  private bubble!: TalentBubble;
  /**
   * Measured once in InitCell. Row positions are computed from it, so all rows must have the same
   * height.
   */
  private rowHeight = 0;
  /** The node whose bubble waits for the list to rest. */
  private waiting: ClickedNode | null = null;
  private shown: UiObject | null = null;
  /**
   * Starts true so that the cover is placed without any scrolling.
   */
  private hasScrolled = true;
  private isAnimated = false;
  /**
   * Tweens still running, kept so that OnReleaseUI can kill them.
   */
  private readonly tweens = new Set<KitTween>();

  private get model(): TalentModel {
    return TalentModel.Ins;
  }

  private get list(): UiList {
    return this.loop.list;
  }

  private part(name: string): UiObject {
    return this._node!.child(name, UiObject);
  }

  override InitCell(): void {
    const node = this._node!;
    this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns).CellRefresh(
      this.winName,
    );
    this.MakeCell(Balances, node.child("Balances", UiComponent), this._viewIns).Show(
      { type: MoneyType.AWARD_GOLD, id: 0 },
      { type: MoneyType.AWARD_ITEM, id: SeedBook },
    );
    this.loop = this.MakeList(node.child("TalentList", UiList), TalentListItem);
    this.loop.SetData(this.model.talentDatas);
    this.loop.StartCreate();
    // ScrollToClick does its own scrolling, which also leaves room for the bubble.
    this.list.scrollItemToViewOnClick = false;
    // Must follow StartCreate, since the content has its height from the created list.
    this.rowHeight = this.list.contentHeight / this.rows;
    this.bubble = this.MakeCell(TalentBubble, node.child("Bubble", UiComponent), this._viewIns);
    this.list.on(Events.Scroll, this, this.Scrolled);
    TimeMgr.frameOnce(1, this, this.ShowProgress);
    TimeMgr.frameLoop(1, this, this.FollowScroll);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_TalentBubble_Show, this, this.CheckBubble);
    this.AddEvent(GameEvent.Event_TalentBubble_Hide, this, this.HideBubble);
    this.AddEvent(GameEvent.Event_TalentActive, this, this.PlayUpgrade);
    this.AddEvent(GameEvent.Event_Update_Money, this, this.Redraw);
    this.Follow(GameEvent.Event_Player_Init, this.ShowAnew);
  }

  private get rows(): number {
    return this.model.talentDatas.length;
  }

  private Redraw(): void {
    // A refresh would redraw the rows whose lines are still growing. UpgradeOver makes up for what
    // is skipped here.
    if (!this.isAnimated) this.loop.RefreshVirtualList();
  }

  private ShowAnew(): void {
    this.ShowProgress();
    this.Redraw();
  }

  /** The next node comes into the middle. */
  private ShowProgress(): void {
    const next = this.model.curIndex + 1;
    // Row 1 is the lowest, so the middle of row n lies at (rows - n + 0.5) row heights. With 10
    // rows of 100, a list 600 high and curIndex 3, next is 4: its middle is at 650 and scrollY
    // becomes 350.
    this.list.scrollY = (this.rows - next + 0.5) * this.rowHeight - this.list.height / 2;
    this.hasScrolled = true;
  }

  // The dark above what is lit

  private Scrolled(): void {
    this.hasScrolled = true;
    // The bubble has a fixed place in the window and would lose its node when the list moves.
    this.HideBubble();
  }

  private FollowScroll(): void {
    if (!this.hasScrolled || this.isAnimated) return;
    this.hasScrolled = false;
    // The branch that has come farther decides where the dark begins.
    this.SetCover(this.coverOf(Math.max(...this.model.progress)));
  }

  /** How far the dark reaches down: to the middle of a row. */
  private coverOf(index: number): number {
    // Nothing is lit yet, so the whole list is covered.
    if (index <= 0) return this.list.height;
    // contentY turns a place in the content into one in the visible list. With 10 rows of 100,
    // index 3 and contentY -350, the cover is 750 - 350 = 400 high.
    return (this.rows - index + 0.5) * this.rowHeight + this.list.contentY;
  }

  private SetCover(height: number): void {
    const whole = this.list.height;
    // A boundary scrolled out of view gives a height below 0 or above the list's own. The edge is
    // then hidden, as there is no border to draw.
    const visible = Math.min(whole, Math.max(0, height));
    this.part("Cover").height = visible;
    const edge = this.part("CoverEdge");
    edge.y = this.list.y + visible;
    edge.visible = visible > 0 && visible < whole;
  }

  // The bubble

  private HideBubble(): void {
    this.shown = null;
    this.bubble.HideSlowly();
  }

  private CheckBubble(node: ClickedNode): void {
    // While the list scrolls to another node, shown can still name the earlier one with its bubble
    // already hidden. Hence isShown is checked too.
    const isSame = this.bubble.isShown && this.shown === node.button;
    if (isSame) {
      this.HideBubble();
      return;
    }
    this.bubble.HideNow();
    this.waiting = node;
    // Filled before scrolling, because ScrollToClick reckons with the bubble's height.
    this.bubble.Fill(node);
    this.ScrollToClick(node);
  }

  /** Makes room for the bubble above its node, and brings the node itself into view. */
  private ScrollToClick({ button }: ClickedNode): void {
    const { list } = this;
    const { y } = this.placeOf(button);
    // Negative when room is lacking. A list at y 200, a node at 350 and a bubble 180 high give 350
    // - 200 - 180 - 100 = -130, so the list scrolls back by 130. Room above goes before what
    // sticks out below.
    const above = y - list.y - this.bubble.height - margin;
    const below = y - list.y + button.height - list.height;
    const by = above < 0 ? above : Math.max(0, below);
    // Kept within the scroll range; the inner maximum covers content that is shorter than the
    // list.
    const target = Math.min(Math.max(0, list.scrollY + by), Math.max(0, list.contentHeight - list.height));
    if (target === list.scrollY) {
      this.ShowBubble();
      return;
    }
    this.Run(
      KitTween.to(list.scrollY, target, scrolls)
        .setEase(Ease.quadOut)
        .onUpdate(null, ({ x }) => {
          list.scrollY = x;
        }),
      () => this.ShowBubble(),
    );
  }

  /** Upper edge and middle of a node, as the window sees it. */
  private placeOf(button: UiObject): { x: number; y: number } {
    // The button lies inside the scrolling list and the bubble in the window, so global
    // coordinates link the two.
    const { x, y } = button.localToGlobal(button.width / 2, 0);
    return this._node!.globalToLocal(x, y);
  }

  private ShowBubble(): void {
    const { waiting } = this;
    // Taken out before use, so one request shows its bubble at most once.
    this.waiting = null;
    if (!waiting) return;
    this.shown = waiting.button;
    const { x, y } = this.placeOf(waiting.button);
    this.bubble.Show(x, y);
  }

  // A node lights up

  private rowOf(index: number): TalentListItem | undefined {
    const rows = this.loop.GetItemList() as readonly TalentListItem[];
    // An item off the display may still carry the index in its data; the parent check passes over
    // it.
    return rows.find(({ data, com }) => data.realIndex === index && com.parent !== null);
  }

  private PlayUpgrade({ index, flag }: { index: number; flag: Branch }): void {
    this.bubble.HideNow();
    this.shown = null;
    const row = this.rowOf(index);
    if (!row) {
      // The row is not on display, so there is nothing to animate and the list is just refreshed.
      this.UpgradeOver();
      return;
    }
    this.isAnimated = true;
    // Scrolling by hand could give the animated row to another talent. UpgradeOver allows touch
    // again.
    this.list.touchable = false;
    const before = this.model.GetData(index)!.before(flag);
    // Without an earlier node on the branch there is no line to grow.
    const lights = before > 0 ? this.lightsBetween(before, index, flag) : [];
    // The halves share the time and grow one after another. From node 3 to 5 there are four, each
    // taking 0.1 / 4 = 0.025 seconds, and the third starts at 0.05.
    const step = lineGrows / Math.max(1, lights.length);
    for (const [place, light] of lights.entries()) this.Grow(light, place * step, step);
    const other = this.model.progress[flag === Branch.Normal ? Branch.Extra : Branch.Normal];
    const end = this.coverOf(Math.max(index, other));
    // If the other branch is already as far, the cover stays where it is. Otherwise it moves from
    // the farther of the two old places: with before 3, other 4 and index 5 it goes from row 4 to
    // row 5.
    const start = index <= other ? end : this.coverOf(Math.max(before, other));
    this.Run(
      KitTween.to(start, end, lineGrows)
        .setEase(Ease.linear)
        .onUpdate(null, ({ x }) => this.SetCover(x)),
      () => this.Flash(row, flag),
    );
  }

  /** The halves of the branch's line from one node up to another, as far as they are in view. */
  private lightsBetween(from: number, to: number, branch: Branch): UiObject[] {
    const lights: UiObject[] = [];
    for (let index = from; index <= to; index++) {
      const row = this.rowOf(index);
      // The first row gives just its upper half and the last just its lower one; rows between give
      // both, from the bottom up.
      if (row && index > from) lights.push(row.Light(branch, "lower"));
      if (row && index < to) lights.push(row.Light(branch, "upper"));
    }
    return lights;
  }

  private Grow(light: UiObject, delay: number, seconds: number): void {
    const full = light.height;
    light.visible = true;
    // Set at once, so that the line does not show at full height during its delay.
    light.height = 0;
    this.Run(
      KitTween.to(0, full, seconds).setDelay(delay).setEase(Ease.linear).setTarget(light, "height"),
      () => {
        light.height = full;
      },
    );
  }

  private Flash(row: TalentListItem, branch: Branch): void {
    const button = row.Node(branch);
    const icon = button.child("Icon", UiLoader);
    SoundMgr.PlaySound(soundNumbers.heroChanged);
    this.CreateSp(effects[branch], button.child("EffectNode", UiObject).node);
    icon.color = "#FFFFFF";
    this.Run(
      KitTween.to(0, 100, flashes)
        .setRepeat(1, true)
        .onUpdate(null, ({ x }) => SpriteFilter.SetBrightness(icon.node, x)),
      () => {
        // The filter must not stay on an icon that the list goes on using.
        icon.node.filters = null;
        this.UpgradeOver();
      },
    );
  }

  private UpgradeOver(): void {
    this.isAnimated = false;
    // Lets FollowScroll place the cover anew from the model's progress.
    this.hasScrolled = true;
    this.list.touchable = true;
    this.loop.RefreshVirtualList();
  }

  /** Stops with the window. */
  private Run(tween: KitTween, done: () => void): void {
    this.tweens.add(tween);
    tween.onComplete(null, () => {
      // Removed before done runs, since done may start the next tween through Run.
      this.tweens.delete(tween);
      done();
    });
  }

  override OnReleaseUI(): void {
    for (const tween of this.tweens) tween.kill();
    this.tweens.clear();
    this.waiting = null;
    this.shown = null;
    // A killed animation does not get to UpgradeOver, so the flag is reset here.
    this.isAnimated = false;
    this.hasScrolled = true;
  }
}
