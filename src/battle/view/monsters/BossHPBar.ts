import { Component, type Node2D, registerScript, UiLoader, UiText } from "../../../engine";
import { partOf } from "../../../ui/view/ViewBase";
import { BattlePool } from "../../BattlePool";
import { GameCtrl } from "../../GameCtrl";
import type { Monster } from "../../rules/types";

/** The layers have not been drawn yet. */
const undrawn = -1;

/** Picture of a layer, counted from the last one: that has its own, the others take turns. */
export function layerImage(layer: number, images: number): number {
  const turns = images - 1;
  return layer <= turns ? layer : ((layer - 1) % turns) + 1;
}

/** Health points are not always a multiple of the layers. */
const rounding = 1e-6;

/** Whole layers under the present one. `layers`: what is left, 2.4 for two and a bit. */
export const layersBelow = (layers: number): number => Math.max(0, Math.ceil(layers - rounding) - 1);

/** A boss's health over its head, in layers when it has much. A pale strip shows for a while what a blow took. */
export class BossHPBar extends Component {
  // Set by the file
  /** Pictures of the layers, the last one's first. */
  layer: string[] = [];
  /** Milliseconds until the strip begins to shrink, and what it needs for a whole bar. */
  tailDelay = 350;
  tailSlow = 900;
  /** Share of the bar that moves. */
  visiblePercent = 1;
  /** Below the boss's middle, in units of the scene. */
  offsetY = 0;
  /** Milliseconds until the boss has landed. */
  showDelay = 400;

  #progress!: Node2D;
  #tail!: Node2D;
  #bar!: UiLoader;
  #next!: UiLoader;
  #layerNum!: UiText;
  #boss = 0;
  #age = 0;
  /** Of the battle clock, at the last frame. */
  #now = 0;
  #over = { scaleValue: 1 };
  /** How many layers the boss has; 0: a plain bar. */
  #layers = 0;
  #layer = undrawn;
  #size = 1;
  /** When the strip begins to shrink; 0 without one. */
  #tailStart = 0;
  #tailLayer = 0;
  #tailSize = 0;

  override onAfterDeserialize(): void {
    this.#bar = partOf(this.owner, "bar", UiLoader);
    this.#next = partOf(this.owner, "barNext", UiLoader);
    this.#layerNum = partOf(this.owner, "layerNum", UiText);
    this.#progress = this.#bar.node;
    this.#tail = partOf(this.owner, "tail", UiLoader).node;
  }

  /** `over`: its layer, whose scale changes with the screen. */
  setData(boss: Monster, over: { scaleValue: number }): void {
    this.#boss = boss.uid;
    this.#age = 0;
    this.#now = boss.battle.speed.currTimer;
    this.#over = over;
    this.#size = 1;
    this.#progress.scaleX = 1;
    this.#endTail();
    const { hpLayer } = boss.config;
    const layered = hpLayer > 1 && this.layer.length > 1;
    this.#layers = layered ? hpLayer : 0;
    this.#layer = undrawn;
    if (!layered) this.#showLayer(0);
  }

  override onUpdate(): void {
    const { monsters, speed } = GameCtrl.battle;
    const boss = monsters.Get(this.#boss);
    if (!boss || boss.hp <= 0) {
      BattlePool.PoolRecover(this.owner);
      return;
    }
    const now = speed.currTimer;
    const ms = now - this.#now;
    this.#now = now;
    if (!boss.hidden) this.#age += ms;
    this.owner.visible = this.#age > this.showDelay;
    const { width } = this.owner;
    const { scaleValue } = this.#over;
    this.owner.pos(boss.x / scaleValue - Math.trunc(width / 2), (this.offsetY - boss.y) / scaleValue);
    const layer = this.#layer;
    const size = this.#shareOf(boss) * this.visiblePercent + 1 - this.visiblePercent;
    this.#progress.scaleX = size;
    if (this.#tailStart === 0 && size !== this.#size) this.#startTail(now, layer);
    this.#size = size;
    if (this.#tailStart > 0 && now >= this.#tailStart) this.#shrinkTail(ms);
  }

  /** Share that is left of the present layer. */
  #shareOf({ hp, hpMax }: Monster): number {
    if (this.#layers === 0) return hp / hpMax;
    const layers = (hp / hpMax) * this.#layers;
    const layer = layersBelow(layers);
    if (layer !== this.#layer) {
      this.#showLayer(layer);
      if (this.#tailStart > 0) this.#putTail(true);
    }
    return Math.min(1, layers - layer);
  }

  #showLayer(layer: number): void {
    this.#layer = layer;
    const count = this.layer.length;
    this.#bar.url = this.layer[layerImage(layer, count)] ?? "";
    this.#next.visible = this.#layerNum.visible = layer > 0;
    if (layer === 0) return;
    this.#next.url = this.layer[layerImage(layer - 1, count)] ?? "";
    this.#layerNum.text = `×${layer + 1}`;
  }

  /** `layer`: the one that the blow struck; it may have broken. */
  #startTail(now: number, layer: number): void {
    this.#tailLayer = layer === undrawn ? this.#layer : layer;
    this.#tailStart = now + this.tailDelay;
    this.#tailSize = this.#tail.scaleX = this.#size;
    this.#putTail(this.#tailLayer !== this.#layer);
  }

  /** A strip of a layer that is gone lies over the present one. */
  #putTail(above: boolean): void {
    const { parent } = this.#progress;
    const below = parent!.getChildIndex(this.#progress);
    const at = parent!.getChildIndex(this.#tail);
    if (above !== at > below) parent!.setChildIndex(this.#tail, below);
  }

  #shrinkTail(ms: number): void {
    this.#tailSize -= ms / this.tailSlow;
    if (this.#tailLayer !== this.#layer && this.#tailSize <= 0) {
      this.#tailLayer = this.#layer;
      this.#tailSize = 1 + (this.#tailSize % 1);
      this.#putTail(false);
    }
    if (this.#tailLayer === this.#layer && this.#tailSize <= this.#size) this.#endTail();
    else this.#tail.scaleX = this.#tailSize;
  }

  #endTail(): void {
    this.#tailStart = this.#tailSize = 0;
    this.#tail.scaleX = 0;
  }
}

registerScript("BossHPBar", BossHPBar);
