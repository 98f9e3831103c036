import { glog, LogTag, TimeMgr } from "../../../base";
import { Ease, KitTween, type Point, UiLoader } from "../../../engine";
import { MoneyType } from "../../../shared/money";
import { BaseView, GetImageUrl, UIMgr } from "../../../ui";
import { GetHbConfig } from "../../goods/awards";
import type { ItemIconData } from "../../goods/ItemIconData";
import type { MoneyView } from "./MoneyView";

/** One award on its way to the balance that it belongs to. */
interface Flight {
  /** Pieces that show it; a fraction makes a whole one. */
  count: number;
  start: Point;
  end: Point;
}

/** Of one currency: what flies, and what waits for its turn. */
interface Swarm {
  readonly type: MoneyType;
  readonly sprites: UiLoader[];
  readonly queue: Flight[];
  /** Pieces in the air. */
  flying: number;
}

const mostIcons = 15;
const fewestIcons = 3;
/** So many awards of one currency may wait. */
const longestQueue = 6;
/** Goods for each piece, and the fewest pieces. */
const portions: Readonly<Partial<Record<MoneyType, readonly [goods: number, fewest: number]>>> = {
  [MoneyType.AWARD_GOLD]: [100, fewestIcons],
  [MoneyType.AWARD_DIAMOND]: [10, fewestIcons],
  [MoneyType.AWARD_ENERGY]: [1, 0],
};

/** Seconds: between two pieces, before each part of the way, and for it. */
const [gap, pause, burstTime, rest, flyTime] = [0.05, 0.05, 0.55, 0.1, 0.5];
/** How far a full swarm bursts apart. */
const spread = 400;
const finalScale = 0.65;

/** Over everything: gold, diamonds and stamina burst out of their award and fly into the currency bar. */
export class ResourcesAnimeView extends BaseView {
  private readonly swarms = new Map<MoneyType, Swarm>();

  override OnInitUI(): void {
    super.OnInitUI();
    this._viewIns.touchable = false;
  }

  /** Points count within the layer. Without an end the balance in the currency bar is the target. */
  SetAnimeData(records: readonly ItemIconData[], start: Point | null, end: Point | null = null): void {
    if (!start) return;
    for (const { moneyType, count = 0 } of records) {
      const portion = moneyType && portions[moneyType];
      const target = portion && (end ?? this.balanceOf(moneyType));
      if (!target) {
        glog.Log(LogTag.WinLog, "没有可以飞往的货币", moneyType);
        continue;
      }
      const [goods, fewest] = portion;
      const swarm = this.swarmOf(moneyType);
      if (swarm.queue.length >= longestQueue) continue;
      swarm.queue.push({ count: Math.max(fewest, Math.min(mostIcons, count / goods)), start, end: target });
      this.Start(swarm);
    }
  }

  private Start(swarm: Swarm): void {
    while (swarm.flying === 0) {
      const flight = swarm.queue.shift();
      if (!flight) return;
      const pieces = Math.ceil(flight.count);
      swarm.flying = pieces;
      for (let index = 0; index < pieces; index++) {
        swarm.sprites[index] ??= this.MakeSprite(swarm.type);
        const sprite = swarm.sprites[index];
        TimeMgr.onceSec(gap * index, sprite, () => this.Burst(swarm, sprite, flight));
      }
    }
  }

  /** Out of the award, to anywhere around it. */
  private Burst(swarm: Swarm, sprite: UiLoader, { count, start, end }: Flight): void {
    const reach = (spread * count) / mostIcons;
    const { width, height } = this._viewIns;
    const x = width / 2 + (Math.random() - 0.5) * reach;
    const y = height / 3 + (Math.random() - 0.5) * reach;
    sprite.setXY(start.x, start.y);
    sprite.setScale(0.05, 0.05);
    sprite.visible = true;
    resize(sprite, 1, burstTime);
    move(sprite, { x, y }, burstTime, Ease.backInOut, () =>
      TimeMgr.onceSec(rest, sprite, () => this.Collect(swarm, sprite, end)),
    );
  }

  private Collect(swarm: Swarm, sprite: UiLoader, end: Point): void {
    resize(sprite, finalScale, flyTime);
    move(sprite, end, flyTime, Ease.linear, () => {
      sprite.visible = false;
      swarm.flying--;
      this.Start(swarm);
    });
  }

  /** The middle of its picture in the currency bar; nothing while the bar does not show that currency. */
  private balanceOf(type: MoneyType): Point | undefined {
    const bar = UIMgr.Instance.GetWin("MoneyView") as MoneyView | undefined;
    const item = bar?.moneyItems.find(({ itemIconData }) => itemIconData.id === type);
    const icon = item?.itemIns.getChildByPath("BatchingNode.Icon");
    if (!icon) return undefined;
    const { x, y } = icon.localToGlobal(icon.width / 2, icon.height / 2);
    return this._viewIns.globalToLocal(x, y);
  }

  private swarmOf(type: MoneyType): Swarm {
    let swarm = this.swarms.get(type);
    if (!swarm) {
      swarm = { type, sprites: [], queue: [], flying: 0 };
      this.swarms.set(type, swarm);
    }
    return swarm;
  }

  private MakeSprite(type: MoneyType): UiLoader {
    const sprite = new UiLoader();
    sprite.autoSize = true;
    sprite.url = GetImageUrl(GetHbConfig(type)?.icon) ?? "";
    sprite.setPivot(0.5, 0.5, true);
    sprite.visible = false;
    return this._viewIns.addChild(sprite);
  }

  override OnReleaseUI(): void {
    for (const { sprites } of this.swarms.values()) {
      for (const sprite of sprites) {
        TimeMgr.clearAll(sprite);
        KitTween.kill(sprite);
      }
    }
    this.swarms.clear();
  }
}

function resize(sprite: UiLoader, scale: number, time: number): void {
  KitTween.to(sprite.scaleX, scale, time)
    .setDelay(pause)
    .setEase(Ease.linear)
    .setTarget(sprite)
    .onUpdate(null, ({ x }) => sprite.setScale(x, x));
}

function move(
  sprite: UiLoader,
  { x, y }: Point,
  time: number,
  ease: typeof Ease.linear,
  arrived: () => void,
): void {
  KitTween.to2(sprite.x, sprite.y, x, y, time)
    .setDelay(pause)
    .setEase(ease)
    .setTarget(sprite, ["x", "y"])
    .onComplete(null, arrived);
}
