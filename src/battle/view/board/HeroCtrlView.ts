import { CFG, EventSystem, GameEvent } from "../../../base";
import {
  Component,
  Events,
  engineTimer,
  type Node3D,
  type Point,
  registerScript,
  stage,
} from "../../../engine";
import { HeroOperate } from "../../../shared/battle";
import { SoundMgr } from "../../../ui";
import { GameCtrl } from "../../GameCtrl";
import type { Hero } from "../../rules/board/Hero";
import { type BoardPicture, boardDefaults, type HeroCtrl } from "../../rules/board/HeroCtrl";
import type { MixParam } from "../../rules/board/runs";
import { BoardEffects, BoxAnim } from "./BoardEffects";
import { ComboTip } from "./ComboTip";
import { DragHero } from "./DragHero";
import { HeroIcon } from "./HeroIcon";
import { HeroView } from "./HeroView";
import { LeavingSign } from "./LeavingSign";
import { HintOff, hintDefaults, MoveHint } from "./MoveHint";
import { BoardSound } from "./sounds";
import { WateringCan } from "./WateringCan";

/** Depths above the pieces. */
const Depth = { Box: 6, Effects: 12, Sign: 14, Tips: 16 };

const flashLead = 70;
/** Milliseconds of a goodbye, before those who move set off. */
const waveTime = 700;
const greatMerge = 5;

/** The merge board as it is seen and touched. In layouts the script "HeroCtrl". */
export class HeroCtrlView extends Component implements BoardPicture {
  static readonly values = boardDefaults;
  // Times that the scene may set, in milliseconds
  /** A finger that rests so long shows what it will do, and then throws the piece out. */
  pressEffectDelay = 200;
  pressRemoveDelay = 1500;
  hintDelay = hintDefaults.hintDelay;
  hintTime = hintDefaults.hintTime;
  hintInterval = hintDefaults.hintInterval;
  /** Scene units. */
  hintOffset = hintDefaults.hintOffset;

  #hint!: MoveHint;
  #effects!: BoardEffects;
  #box!: BoxAnim;
  #sign!: LeavingSign;
  #tips!: ComboTip;
  #can!: WateringCan;
  #untilHop = 0;
  readonly #moving = new Set<HeroView>();
  /** Where pieces that leave are drawn to: in a merge to those that stay, else into the bin. */
  readonly #gather = new Map<number, Point>();
  /** Pieces that stay of a run of five. */
  readonly #great = new Set<number>();

  private get board(): HeroCtrl {
    return GameCtrl.battle.board;
  }

  private get drag(): DragHero {
    return this.owner.getComponent(DragHero)!;
  }

  override onAfterDeserialize(): void {
    const layer = this.owner as Node3D;
    this.#hint = new MoveHint(this, () => this.drag.select(null));
    this.#effects = new BoardEffects(layer, Depth.Effects);
    this.#box = new BoxAnim(layer, Depth.Box);
    this.#sign = new LeavingSign(Depth.Sign);
    this.#tips = new ComboTip(layer, Depth.Tips);
    this.#can = new WateringCan(layer, Depth.Tips);
    layer.addChild(this.#sign);
    this.#hint.set(HintOff.Blocked, true);
    if (GameCtrl.battle.data.newPlay !== -1) {
      this.#hint.set(HintOff.Guide, true);
      EventSystem.AddEvent(GameEvent.GuideFinish, this, this.onGuideFinish);
    }
    EventSystem.AddEvent(GameEvent.DragHero, this, this.onDragState);
    EventSystem.AddEvent(GameEvent.MixSkill, this, (id) => this.board.onMixSkill(id));
    EventSystem.AddEvent(GameEvent.StartFight, this, () => this.board.StartFight());
    stage.on(Events.Online, this, () => HeroIcon.LoadAgain());
    stage.on(Events.Restored, this, () => HeroIcon.Redraw());
    this.board.view = this;
  }

  override onDestroy(): void {
    this.board.view = null;
    EventSystem.RemoveCallerEvent(this);
    stage.offOwner(this);
    this.#hint.destroy();
    this.#effects.destroy();
    this.#tips.destroy();
    this.#can.destroy();
    HeroIcon.Clear();
  }

  onGuideFinish(id: number): void {
    if (id === CFG.mainlineGlobalConfig.newPlayerGuide) this.#hint.set(HintOff.Guide, false);
  }

  override onUpdate(): void {
    const ms = engineTimer.delta;
    for (const view of this.#moving) if (!view.update(ms)) this.#moving.delete(view);
    const { pull, startIndex } = this.drag;
    this.#sign.pull(pull > 0 ? this.board.List[startIndex] : null, pull);
    this.#sign.update(ms);
    this.#tips.update(ms);
    this.#can.update(ms);
    this.#fidget(ms);
  }

  /** While the player thinks, now and then somebody hops. */
  #fidget(ms: number): void {
    if (!this.board.mouseEnabled || this.#hint.isShown) return;
    this.#untilHop -= ms;
    if (this.#untilHop > 0) return;
    this.#untilHop = 500 + 900 * Math.random();
    const { List } = this.board;
    const hero = List[Math.floor(Math.random() * List.length)];
    if (hero.type <= 0) return;
    this.#view(hero.uid).motion.hop();
    this.#view(hero.uid).move();
  }

  // What the rules tell

  addHero(hero: Hero): void {
    const view = new HeroView(hero, (moved) => this.#moving.add(moved));
    hero.view = view;
    this.owner.addChild(view.node);
  }

  #view(cell: number): HeroView {
    return this.board.List[cell].view as HeroView;
  }

  setInput(enabled: boolean): void {
    this.#hint.set(HintOff.Blocked, !enabled);
  }

  merged(match: MixParam, length: number, isCoin: boolean, combo: number): void {
    const cells = cellsOf(this.board, match);
    const stay = cells.filter(({ data }) => !data.removed);
    SoundMgr.PlaySound((isCoin ? BoardSound.Coins : BoardSound.Heroes) + length);
    if (combo > 0) SoundMgr.PlaySound(BoardSound.Combos[Math.min(combo, BoardSound.Combos.length) - 1]);
    if (!isCoin) this.#praise(stay);
    for (const hero of cells) if (hero.data.removed) this.#gather.set(hero.uid, nearest(hero, stay));
    if (length >= greatMerge) for (const { uid } of stay) this.#great.add(uid);
  }

  /** The higher the stage, the higher the notes. */
  #praise(risen: readonly Hero[]): void {
    const isTop = risen.some(({ data }) => data.isMax);
    const stage = Math.max(...risen.map(({ data }) => data.stage));
    const sound = isTop ? BoardSound.TopStage : BoardSound.Stages[stage];
    if (sound) SoundMgr.PlaySound(sound);
  }

  missed(swapped: readonly Hero[]): void {
    for (const { uid, x, y } of swapped) {
      this.#view(uid).motion.shrug();
      this.#view(uid).move();
      this.#effects.play("dust", x, y);
    }
    SoundMgr.PlaySound(BoardSound.Miss);
    EventSystem.DispatchEvent(GameEvent.MoveWasted);
  }

  shrink(cells: ReadonlySet<number>, effect: boolean): void {
    const { mixScaleTime } = this.board.times;
    // On a moving day they see the others off.
    const staysBehind = this.board.promotion.isDue && !effect;
    for (const cell of cells) {
      const { motion, hero } = this.#view(cell);
      const into = this.#gather.get(cell);
      if (into) motion.gather(into.x - hero.x, into.y - hero.y, mixScaleTime);
      if (staysBehind) motion.wave(waveTime);
      motion.shrink(mixScaleTime, staysBehind ? waveTime : 0);
      this.#view(cell).move();
    }
    this.#gather.clear();
    if (!effect) return;
    // The light covers the moment in which the pieces change.
    const risen = [...cells].map((cell) => this.board.List[cell]).filter(({ data }) => !data.removed);
    if (this.board.periods.isPlaying) this.#can.pour(risen, mixScaleTime - flashLead / 2);
    GameCtrl.battle.real.once(mixScaleTime - flashLead, this, this.#flash, [risen]);
  }

  /** Pieces stand up in their new form, and their neighbours feel it. */
  #flash(risen: Hero[]): void {
    for (const hero of risen) {
      const isTop = hero.data.isMax && hero.data.type > 0;
      const isGreat = isTop || this.#great.has(hero.uid);
      this.#effects.play(isGreat ? "top" : "rise", hero.x, hero.y);
      for (const near of this.board.List) {
        if (risen.includes(near) || near.data.removed || distance(near, hero) > (isGreat ? 2 : 1)) continue;
        this.#view(near.uid).motion.squash(isGreat ? 3 : 2);
        this.#view(near.uid).move();
      }
    }
    this.#great.clear();
  }

  grow(cells: ReadonlySet<number>): void {
    const { mixScaleTime, mixFillDelay, mixFillTime } = this.board.times;
    for (const cell of cells) {
      this.#view(cell).motion.grow(mixScaleTime);
      this.#view(cell).move();
    }
    GameCtrl.battle.real.once(mixFillDelay + mixFillTime * 0.7, this, this.#land);
  }

  #land(): void {
    SoundMgr.PlaySound(BoardSound.Land);
  }

  rest(cell: number): void {
    this.#view(cell).motion.stay(1);
  }

  combo({ x, y }: Hero, moves: number): void {
    this.#tips.show(x, y, moves);
  }

  openBox({ uid, x, y }: Hero, stage: number): void {
    this.#view(uid).motion.stay(0);
    this.#view(uid).move();
    this.#box.open(x, y, stage - 1);
    SoundMgr.PlaySound(BoardSound.Box);
  }

  closeBox(): void {
    this.#box.close();
  }

  elevate(hero: Hero, returns: boolean): void {
    const view = this.#view(hero.uid);
    view.motion.home();
    view.motion.stay(returns ? 1 : 0);
    if (returns) view.motion.grow(this.board.times.mixScaleTime);
    view.move();
    this.#effects.play(returns ? "top" : "rise", hero.x, hero.y);
    SoundMgr.PlaySound(returns ? BoardSound.TopStage : BoardSound.Leave);
  }

  // What the finger does

  onDragState(code: HeroOperate): void {
    const { startIndex, endIndex } = this.drag;
    const { real } = GameCtrl.battle;
    if (code === HeroOperate.SELECT) {
      real.once(this.pressRemoveDelay, this, this.onLongPress);
      real.once(this.pressEffectDelay, this, this.playPressEffect);
    } else this.#forgetPress();
    if (code === HeroOperate.EXCHANGE) {
      this.board.swap(startIndex, endIndex);
      SoundMgr.PlaySound(BoardSound.Swap);
    } else if (code === HeroOperate.REMOVE) this.#remove(startIndex);
  }

  #forgetPress(): void {
    const { real } = GameCtrl.battle;
    real.clear(this, this.onLongPress);
    real.clear(this, this.playPressEffect);
    this.#sign.stop();
  }

  playPressEffect(): void {
    const hero = this.board.List[this.drag.startIndex];
    if (hero && !this.drag.moved) this.#sign.press(hero, this.pressRemoveDelay - this.pressEffectDelay);
  }

  onLongPress(): void {
    const { startIndex, moved } = this.drag;
    this.#sign.stop();
    if (!this.board.List[startIndex] || moved) return;
    this.drag.onDragEnd();
    this.#remove(startIndex);
  }

  #remove(cell: number): void {
    if (!this.board.mouseEnabled) return;
    const hero = this.board.List[cell];
    const bin = LeavingSign.placeOf(hero);
    this.#gather.set(cell, bin);
    this.board.remove(cell);
    this.#sign.swallow(hero);
    this.#effects.play("leave", bin.x, bin.y);
    SoundMgr.PlaySound(BoardSound.Leave);
    EventSystem.DispatchEvent(GameEvent.MoveWasted);
  }
}

function cellsOf(board: HeroCtrl, { column, row, left, right, top, bottom }: MixParam): Hero[] {
  const cells: Hero[] = [];
  for (let x = left; x <= right; x++) cells.push(board.Get(x, row)!);
  for (let y = top; y <= bottom; y++) if (y !== row) cells.push(board.Get(column, y)!);
  return cells;
}

const distance = (a: Hero, b: Hero) => Math.abs(a.column - b.column) + Math.abs(a.row - b.row);

const nearest = (hero: Hero, among: readonly Hero[]) =>
  among.reduce((best, other) => (distance(other, hero) < distance(best, hero) ? other : best));

registerScript("HeroCtrl", HeroCtrlView);
