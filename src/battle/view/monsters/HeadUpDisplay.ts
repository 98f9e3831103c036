import {
  AnimationClipPlayer,
  Component,
  Events,
  engineTimer,
  type Node2D,
  type Prefab,
  packColour,
  registerScript,
  Sprite,
  stage,
  UiPackage,
} from "../../../engine";
import type { Clip } from "../../../shared/clip";
import { BattlePool } from "../../BattlePool";
import { GameCtrl } from "../../GameCtrl";
import type { Hit, Monster } from "../../rules/types";
import { BossHPBar } from "./BossHPBar";
import { BossNumbers } from "./BossNumbers";
import { FontClipGraphics, type Glyphs } from "./FontClipGraphics";

/** Pictures of critical hits, by digit. */
const critChar: Record<string, string> = Object.fromEntries(
  [..."1234567890KM"].map((digit, index) => [digit, "ABCDEFGHIJkm"[index]]),
);
const critSign = "@";
const digits = [..."0123456789KM"];
const ownColors = [..."ABCDEFGHIJkm", critSign];
/** Keys of critical hits begin here: they stay apart. */
const firstCrit = 2 ** 30;
const untinted = 0xffffffff;

/** Bugs stay in sight: of one so many milliseconds pass between two ordinary numbers, and what comes meanwhile adds up. */
const pause = 170;
/** Three follow each other upwards, then it begins again at the bug's head. */
const steps = 3;
const stepHeight = 26;
/** Critical ones fan out instead: left, right, middle, and the next three above them. */
const fan = [
  { x: -50, y: 0 },
  { x: 50, y: 4 },
  { x: 0, y: 32 },
];
const fanHeight = 64;
/** Milliseconds that one is seen. */
const critTime = 500;
/** Ordinary numbers that may show at once, and critical ones: of these the greatest are seen. */
const mostNumbers = 10;
const mostCrits = 6;

/** Five signs at most. */
const short = (damage: number): string => {
  if (damage >= 10_000_000) return `${Math.floor(damage / 1_000_000)}M`;
  return damage >= 10_000 ? `${Math.floor(damage / 1000)}K` : String(damage);
};

/** What hits took from a bug; it shows at the end of the frame. */
export class FlowNumber extends Sprite {
  override name = "FlowFont";
  readonly font = new FontClipGraphics();
  key = 0;
  damage = 0;
  uid = 0;
  monsterX = 0;
  monsterY = 0;
  isBoss = false;
  /** For `BossNumbers`: how far the boss reaches to its sides, which place the number has, and since when. */
  halfWidth = 0;
  spot = 0;
  since = 0;
  crit = false;
  tint = 0;

  constructor() {
    super();
    this.graphics = this.font;
    this.mouseEnabled = false;
  }
}

/** Over the bugs: what each hit took from them, and the health of bosses. */
export class HeadUpDisplay extends Component {
  /** Set by the scene: package and first letters of the digits' pictures, the way of a number, and tints by job. */
  flowFont: [packageName: string, prefix: string] = ["Battle", "flow_"];
  flowAnimation: Clip | null = null;
  /** The way of ordinary ones: shorter and smaller. */
  flowSmall: Clip | null = null;
  flowColor: string[] = [];
  bossHPPrefab: Prefab | null = null;
  /** So many units of the scene make one of the screen. */
  scaleValue = 1;
  readonly #glyphs: Glyphs = {};
  readonly #ignoreColor = new Set(ownColors);
  #tints: number[] = [];
  readonly #pool: FlowNumber[] = [];
  readonly shown = new Set<FlowNumber>();
  readonly #bosses = new BossNumbers(this);
  #pending: FlowNumber[] = [];
  /** Those that the last call has left over. */
  #rest: FlowNumber[] = [];
  #crits = 0;
  /** By uid: when its last ordinary number began, and how many it had; under minus its uid of its critical ones. */
  readonly #started = new Map<number, { time: number; count: number }>();

  override onAwake(): void {
    const { monsters, attacks, days } = GameCtrl.battle;
    this.owner.isolate();
    this.#tints = this.flowColor.map(packColour);
    attacks.flow.on((hit) => this.flow(hit));
    monsters.Monster_Entrance.on((uid) => this.#enter(monsters.Get(uid)!));
    monsters.MonsterDie.on((uid) => {
      this.#started.delete(uid);
      this.#started.delete(-uid);
    });
    days.FightView.on((fights) => {
      this.owner.active = fights;
      if (fights) this.#aim();
    });
    days.WallFall.on(() => {
      this.owner.active = false;
    });
    stage.on(Events.Resize, this, () => engineTimer.callLater(this, this.#aim));
  }

  /** The scene's middle lies elsewhere in a fight, and everything is smaller. */
  readonly #aim = (): void => {
    const { battle, Node } = GameCtrl;
    if (!Node || this.destroyed) return;
    const { scale, y } = Node.fightView;
    this.scaleValue = scale;
    this.owner.y = (this.owner.parent?.height ?? 0) / 2 + (y - battle.grid.offsetY) / scale;
  };

  /** False while their package loads. */
  private texturesReady(): boolean {
    const [packageName, prefix] = this.flowFont;
    const home = UiPackage.getByName(packageName);
    if (!home) return false;
    for (const char of [...digits, ...ownColors]) {
      const texture = home.getTexture(prefix + char);
      if (texture) this.#glyphs[char] = texture;
    }
    return true;
  }

  /** What heroes of one job do to a bug adds up until it shows, except critical hits. `BossNumbers` has rules of its own. */
  flow(hit: Hit): void {
    if (this.destroyed) return;
    const { hero, monster, damage, crit } = hit;
    const { isBoss } = monster;
    const ofJob = monster.uid * 8 + (hero.job & 7);
    const key = isBoss ? this.#bosses.keyOf(hit) : crit ? firstCrit + ++this.#crits : ofJob;
    for (const number of this.#pending)
      if (number.key === key) {
        number.damage += damage;
        return;
      }
    if (isBoss && this.#bosses.addsUp(key, damage)) return;
    if (!GameCtrl.battle.monsters.Get(monster.uid)) return;
    if (this.#pending.length === 0) engineTimer.callLater(this, this.showFlow);
    const number = this.#pool.pop() ?? new FlowNumber();
    number.key = key;
    number.damage = damage;
    number.uid = monster.uid;
    // Over its head.
    const { x: halfWidth, y: halfHeight } = monster.halfSize;
    number.isBoss = isBoss;
    number.halfWidth = halfWidth;
    number.monsterX = monster.x + (crit || isBoss ? 0 : 0.5 * halfWidth * (Math.random() - 0.5));
    number.monsterY = monster.y + (isBoss ? 0 : 0.7 * halfHeight);
    number.crit = crit;
    number.tint = this.#tints[hero.job] ?? untinted;
    this.#pending.push(number);
  }

  /** The first of a frame ends on top. */
  showFlow(): void {
    if (this.destroyed || (!this.#glyphs["0"] && !this.texturesReady())) {
      this.#drop();
      return;
    }
    const numbers = this.#pending;
    this.#pending = this.#rest;
    for (let number = numbers.pop(); number; number = numbers.pop()) {
      if (number.isBoss) {
        if (!this.#bosses.shows(number)) this.#pending.push(number);
      } else if (number.crit) {
        if (this.#hasRoom(number)) this.#fanOut(number);
        else this.#pool.push(number);
      } else if (this.#waits(number.uid)) this.#pending.push(number);
      else if (this.shown.size > mostNumbers) this.#pool.push(number);
      else this.#climb(number);
    }
    this.#rest = numbers;
    this.#crits = 0;
    if (this.#pending.length > 0) engineTimer.frameOnce(1, this, this.showFlow);
  }

  /** A critical one takes the place of a smaller one, if need be. */
  #hasRoom({ damage }: FlowNumber): boolean {
    let count = 0;
    let least: FlowNumber | null = null;
    for (const number of this.shown) {
      if (!number.crit || number.isBoss) continue;
      count++;
      if (!least || number.damage < least.damage) least = number;
    }
    if (count < mostCrits) return true;
    if (!least || least.damage >= damage) return false;
    AnimationClipPlayer.Remove(least);
    this.#ended(least);
    return true;
  }

  #waits(uid: number): boolean {
    const last = this.#started.get(uid);
    return last !== undefined && engineTimer.currTimer < last.time + pause;
  }

  /** How many numbers of its kind the bug had just before. */
  #follows(key: number, within: number): number {
    const now = engineTimer.currTimer;
    const last = this.#started.get(key) ?? { time: Number.NEGATIVE_INFINITY, count: -1 };
    last.count = now < last.time + within ? last.count + 1 : 0;
    last.time = now;
    this.#started.set(key, last);
    return last.count;
  }

  #climb(number: FlowNumber): void {
    const above = stepHeight * (this.#follows(number.uid, 2 * pause) % steps);
    this.show(number, 0, above);
  }

  #fanOut(number: FlowNumber): void {
    const count = this.#follows(-number.uid, critTime) % (2 * fan.length);
    const { x, y } = fan[count % fan.length];
    this.show(number, x, count < fan.length ? y : y + fanHeight);
  }

  write({ font, crit, damage, tint }: FlowNumber): void {
    const text = (crit ? critSign : "") + short(damage);
    font.setText(text, crit ? -6 : -4, tint, this.#ignoreColor, this.#glyphs, crit ? critChar : null);
  }

  show(number: FlowNumber, right: number, above: number): void {
    const { monsterX, monsterY, crit } = number;
    const clip = crit ? this.flowAnimation : (this.flowSmall ?? this.flowAnimation);
    this.write(number);
    const offset = AnimationClipPlayer.Add(number, clip, true, this.#ended, this, false);
    number.pos(monsterX / this.scaleValue + right, -monsterY / this.scaleValue - above);
    if (offset) {
      offset.x = number.x;
      offset.y = number.y;
    }
    this.shown.add(number);
    this.owner.addChild(number);
  }

  #ended(node: Node2D): void {
    const number = node as FlowNumber;
    this.shown.delete(number);
    number.removeSelf();
    this.#pool.push(number);
  }

  #drop(): void {
    this.#pool.push(...this.#pending);
    this.#pending.length = 0;
  }

  #enter(boss: Monster): void {
    if (!boss.isBoss || !this.bossHPPrefab || this.destroyed) return;
    const bar = BattlePool.PoolGet(this.bossHPPrefab);
    bar.getComponent(BossHPBar)!.setData(boss, this);
    this.owner.addChildAt(bar, 0);
  }

  override onDisable(): void {
    for (const number of this.shown) {
      AnimationClipPlayer.Remove(number);
      this.#ended(number);
    }
    this.#drop();
  }

  override onDestroy(): void {
    stage.offOwner(this);
    for (const node of this.#pool) node.destroy();
    this.#pool.length = 0;
  }
}

registerScript("HeadUpDisplay", HeadUpDisplay);
