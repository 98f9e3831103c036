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
import { GameCtrl } from "../../GameCtrl";
import type { Hit, Monster } from "../../rules/types";
import { BossHPBar } from "./BossHPBar";
import { FontClipGraphics, type Glyphs } from "./FontClipGraphics";

/** Pictures of critical hits, by digit. */
const critChar: Record<string, string> = Object.fromEntries(
  [..."1234567890"].map((digit, index) => [digit, "ABCDEFGHIJ"[index]]),
);
const critSign = "@";
const digits = [..."0123456789"];
const ownColors = [..."ABCDEFGHIJ", critSign];
/** Keys of critical hits begin here: they stay apart. */
const firstCrit = 2 ** 30;
const untinted = 0xffffffff;

/** What hits took from a bug; it shows at the end of the frame. */
class FlowNumber extends Sprite {
  override name = "FlowFont";
  readonly font = new FontClipGraphics();
  key = 0;
  damage = 0;
  /** The more a bug was hit in one frame, the faster its numbers make room. */
  speed = 1;
  monsterX = 0;
  monsterY = 0;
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
  flowColor: string[] = [];
  bossHPPrefab: Prefab | null = null;
  /** So many units of the scene make one of the screen. */
  scaleValue = 1;
  readonly #glyphs: Glyphs = {};
  readonly #ignoreColor = new Set(ownColors);
  #tints: number[] = [];
  readonly #pool: FlowNumber[] = [];
  readonly #shown = new Set<FlowNumber>();
  readonly #pending: FlowNumber[] = [];
  #crits = 0;
  /** By uid: frame, and how many numbers it began in it. */
  readonly #started = new Map<number, { frame: number; count: number }>();

  override onAwake(): void {
    const { monsters, attacks, days } = GameCtrl.battle;
    this.owner.isolate();
    this.#tints = this.flowColor.map(packColour);
    attacks.flow.on((hit) => this.flow(hit));
    monsters.Monster_Entrance.on((uid) => this.#enter(monsters.Get(uid)!));
    monsters.MonsterDie.on((uid) => this.#started.delete(uid));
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
    this.scaleValue = battle.scene.fightCameraScale;
    const lift = Node.mapNode.y - battle.grid.offsetY;
    this.owner.y = (this.owner.parent?.height ?? 0) / 2 + lift / this.scaleValue;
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

  /** Hits of one hero on one bug in one frame add up, except critical ones. */
  flow({ hero, monster, damage, crit }: Hit): void {
    if (this.destroyed) return;
    const key = monster.uid * 256 + (hero.uid & 255);
    const same = this.#pending.find((number) => number.key === key);
    if (same) {
      same.damage += damage;
      return;
    }
    if (!GameCtrl.battle.monsters.Get(monster.uid)) return;
    if (this.#pending.length === 0) engineTimer.callLater(this, this.showFlow);
    const number = this.#pool.pop() ?? new FlowNumber();
    number.key = crit ? firstCrit + ++this.#crits : key;
    number.damage = damage;
    number.speed = this.#countOf(monster.uid);
    // A boss has room for many, and its face stays free.
    const room = monster.config.type === 2 ? monster.halfSize.x : 0;
    number.monsterX = monster.x + room * (1.7 * Math.random() - 0.85);
    number.monsterY = monster.y + room * (0.5 + 0.6 * Math.random());
    number.crit = crit;
    number.tint = this.#tints[hero.job] ?? untinted;
    this.#pending.push(number);
  }

  #countOf(uid: number): number {
    const frame = engineTimer.currFrame;
    const started = this.#started.get(uid) ?? { frame, count: 0 };
    started.count = started.frame === frame ? started.count + 1 : 1;
    started.frame = frame;
    this.#started.set(uid, started);
    return started.count;
  }

  /** The first of a frame ends on top. */
  showFlow(): void {
    if (this.destroyed || (!this.#glyphs["0"] && !this.texturesReady())) {
      this.#drop();
      return;
    }
    for (let number = this.#pending.pop(); number; number = this.#pending.pop()) this.#show(number);
    this.#crits = 0;
  }

  #show(number: FlowNumber): void {
    const { crit, damage, tint, speed, monsterX, monsterY } = number;
    const text = (crit ? critSign : "") + damage;
    number.font.setText(text, crit ? -6 : -4, tint, this.#ignoreColor, this.#glyphs, crit ? critChar : null);
    const offset = AnimationClipPlayer.Add(number, this.flowAnimation, true, this.#ended, this, false, speed);
    number.pos(monsterX / this.scaleValue, -monsterY / this.scaleValue);
    if (offset) {
      offset.x = number.x;
      offset.y = number.y;
    }
    this.#shown.add(number);
    this.owner.addChild(number);
  }

  #ended(node: Node2D): void {
    const number = node as FlowNumber;
    this.#shown.delete(number);
    number.removeSelf();
    this.#pool.push(number);
  }

  #drop(): void {
    this.#pool.push(...this.#pending);
    this.#pending.length = 0;
  }

  #enter(boss: Monster): void {
    if (boss.config.type !== 2 || !this.bossHPPrefab || this.destroyed) return;
    const bar = GameCtrl.PoolGet(this.bossHPPrefab);
    bar.getComponent(BossHPBar)!.setData(boss, this.scaleValue);
    this.owner.addChildAt(bar, 0);
  }

  override onDisable(): void {
    for (const number of this.#shown) {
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
