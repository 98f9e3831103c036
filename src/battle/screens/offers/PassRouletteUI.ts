import { EventSystem, GameEvent } from "../../../base";
import {
  engineTimer,
  KitTween,
  type Point,
  registerScript,
  UiButton,
  UiComponent,
  UiList,
  UiLoader,
  UiObject,
  UiPackage,
} from "../../../engine";
import { OfferKind } from "../../../shared/battle";
import { soundNumbers } from "../../../shared/soundNumbers";
import { LoopList, SoundMgr } from "../../../ui";
import { Unread } from "../../../ui/Unread";
import { GameCtrl } from "../../GameCtrl";
import { grant } from "../../rules/progress/Awards";
import { ChoiceView } from "./ChoiceView";
import { landing } from "./landing";
import { PassAwardItem } from "./PassAwardItem";

/** Of the wheel's cells from its middle: also those that stand slantwise keep clear of the rim. */
const radius = 216;
/** The light and its trail. */
const tailSize = 5;
/** Cells that the light passes at least. */
const tailCountBase = 18;
const lightSize = 150;
/** Milliseconds of a step, between two runs, and of the flight to the list. */
const tailInterval = 60;
const nextDelay = 500;
const resultMoveTime = 600;

const tick = soundNumbers.wheelTicks;
const landed = soundNumbers.prize;

/** A wheel of skills: a light runs to each that the server has granted. */
export class PassRouletteUI extends ChoiceView {
  private wheelNode!: UiObject;
  private cellRoot!: UiComponent;
  private selectRoot!: UiComponent;
  private resultView!: UiComponent;
  private buttons!: Record<"btnStart" | "btnSkip" | "btnClose", UiButton>;
  private readonly results = new LoopList<number>();
  /** They come where the wheel could be skipped. */
  private readonly unread = new Unread();
  /** The skills on the wheel, and those of them that were granted. */
  private wheel: number[] = [];
  private granted: number[] = [];
  /** Number of the next granted skill. */
  private next = 0;
  /** Steps since the first run: of the light, and where its run begins and ends. */
  private current = 0;
  private from = 0;
  private end = 0;

  override onAwake(): void {
    super.onAwake();
    this.wheelNode = this.part("wheel", UiObject);
    this.cellRoot = this.part("cellRoot", UiComponent);
    this.selectRoot = this.part("selectRoot", UiComponent);
    this.resultView = this.part("resultView", UiComponent);
    this.results.SetList(this.part("resultList", UiList));
    this.results.SetClass(PassAwardItem);
    const button = (name: string, tapped: () => void) => {
      const made = this.part(name, UiButton);
      made.onClick(this, tapped);
      return made;
    };
    this.buttons = {
      btnStart: button("btnStart", this.spin),
      btnSkip: button("btnSkip", this.skip),
      btnClose: button("btnClose", () => {
        if (this.unread.isOver) this.take(() => grant(GameCtrl.battle, this.granted));
      }),
    };
  }

  override onEnable(): void {
    super.onEnable();
    this.showButton(null);
    this.resultView.visible = false;
    this.wheelNode.alpha = 1;
    this.clear();
    this.receive();
    EventSystem.AddEvent(GameEvent.SkillOption, this, this.receive);
  }

  override onDisable(): void {
    super.onDisable();
    EventSystem.RemoveCallerEvent(this);
    engineTimer.clearAll(this);
    this.clear();
  }

  override onDestroy(): void {
    this.results.Dispose();
  }

  private clear(): void {
    for (const root of [this.cellRoot, this.selectRoot]) root.removeChildren(0, root.numChildren - 1, true);
  }

  private showButton(name: keyof typeof this.buttons | null): void {
    for (const [key, button] of Object.entries(this.buttons)) button.visible = key === name;
  }

  private receive(): void {
    const offer = GameCtrl.battle.offers.ProtoDataS;
    if (offer?.pos !== OfferKind.Roulette) return;
    if (offer.skill.length === 0) {
      engineTimer.callLater(this, this.close);
      return;
    }
    this.clear();
    this.wheel = offer.skill;
    this.granted = offer.selectSkill;
    this.next = this.current = this.from = this.end = 0;
    for (const [index, skill] of this.wheel.entries()) this.addCell(this.cellRoot, index, skill);
    for (let i = tailSize - 1; i >= 0; i--) this.addLight((tailSize - i) / tailSize);
    this.results.SetData(this.granted);
    this.showButton("btnStart");
  }

  /** From the wheel's middle; the first cell is at the top. */
  private place(index: number): Point {
    const turn = (2 * Math.PI * index) / this.wheel.length;
    return { x: radius * Math.sin(turn), y: -radius * Math.cos(turn) };
  }

  private addCell(root: UiComponent, index: number, skill: number): UiComponent {
    const cell = root.addChild(UiPackage.create("Battle", "RouletteCell") as UiComponent);
    const { Color, Icon } = GameCtrl.battle.display.Get(skill) ?? { Color: "", Icon: "" };
    cell.child("nodeA", UiLoader).url = Color;
    cell.child("nodeB", UiLoader).url = Icon;
    const { x, y } = this.place(index);
    cell.setXY(x, y);
    return cell;
  }

  private addLight(alpha: number): UiObject {
    const light = this.selectRoot.addChild(new UiLoader());
    light.url = "ui://Battle/roulette_light";
    light.setSize(lightSize, lightSize);
    light.alpha = alpha;
    light.visible = false;
    return light;
  }

  private putLight(light: UiObject, step: number): void {
    const { x, y } = this.place(step % this.wheel.length);
    light.setXY(x - lightSize / 2, y - lightSize / 2);
    light.visible = true;
  }

  // The runs

  private spin(): void {
    if (this.end > 0) return;
    this.showButton("btnSkip");
    this.run();
  }

  private run(): void {
    const skill = this.granted[this.next];
    if (skill === undefined) {
      this.fly();
      return;
    }
    const cell = Math.max(0, this.wheel.indexOf(skill));
    this.from = this.current = this.end;
    this.end = landing(this.from + tailCountBase, cell, this.wheel.length);
    engineTimer.loop(tailInterval, this, this.step);
  }

  /** The head lands, and its trail runs into it. */
  private step(): void {
    const { children } = this.selectRoot;
    for (let i = 0; i < tailSize; i++) {
      const light = children[tailSize - 1 - i];
      const at = this.current - i;
      if (at >= this.from && at < this.end) this.putLight(light, at);
      else light.visible = false;
    }
    if (this.current < this.end) SoundMgr.PlaySound(tick);
    if (this.current === this.end) {
      this.putLight(this.addLight(1), this.end);
      SoundMgr.PlaySound(landed);
    }
    if (this.current - tailSize + 1 === this.end) {
      engineTimer.clear(this, this.step);
      this.next++;
      engineTimer.once(nextDelay, this, this.run);
    }
    this.current++;
  }

  /** The light is on all that was won at once. */
  private skip(): void {
    engineTimer.clearAll(this);
    this.showButton(null);
    for (let i = 0; i < tailSize; i++) this.selectRoot.children[i].visible = false;
    for (const skill of this.granted.slice(this.next))
      this.putLight(this.addLight(1), Math.max(0, this.wheel.indexOf(skill)));
    SoundMgr.PlaySound(landed);
    engineTimer.once(nextDelay, this, this.fly);
  }

  // What was won

  /** The granted skills fly into a list. */
  private fly(): void {
    if (this.resultView.visible) return;
    engineTimer.clearAll(this);
    this.showButton("btnClose");
    this.unread.begin();
    const { resultView, results } = this;
    resultView.visible = true;
    KitTween.to(1, 0.15, resultMoveTime / 4000).setTarget(this.wheelNode, "alpha");
    results.list.visible = false;
    results.RefreshVirtualList();
    const offset = this.cellRoot.node.localToGlobal({ x: 0, y: 0 });
    const origin = resultView.node.globalToLocal(offset);
    for (const [index, skill] of this.granted.entries()) {
      const copy = this.addCell(resultView, this.wheel.indexOf(skill), skill);
      const row = results.list.getChildAt(index)!;
      const target = { x: results.list.x + row.x + 60, y: results.list.y + row.y + 56 };
      KitTween.to2(origin.x + copy.x, origin.y + copy.y, target.x, target.y, resultMoveTime / 1000)
        .setTarget(copy)
        .onUpdate(null, ({ x, y }) => copy.setXY(x, y))
        .onComplete(null, () => {
          copy.dispose();
          results.list.visible = true;
        });
    }
  }
}

registerScript("PassRouletteUI", PassRouletteUI);
