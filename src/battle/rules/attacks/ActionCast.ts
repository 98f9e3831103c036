import type { SkillRow } from "../../../shared/tables/skills";
import { type ActionValue, Fields } from "../skills/ActionBase";
import { at } from "../skills/kinds";
import type { Context } from "../types";
import { NoHero, type SkillCollider } from "./SkillCollider";

/** [degrees, x, y, ...]: one shot each. */
const DefaultLayout = [0, 0, 0];
const none: readonly number[] = [];

/** Sends out shots, each in its place of the layout. */
export class ActionCast extends Fields(
  "res",
  "layout",
  "from",
  "hitMax",
  "scale",
  "speed",
  "end",
  "rate",
  "cd",
  "beforeHit",
  "afterHit",
  "before",
  "after",
) {
  static readonly Runs = at(9, 10, 11, 12);
  static readonly Reads = at(1);

  override init(row: SkillRow): void {
    super.init(row);
    this.battle.attacks.shots.register(this.heroType, this.res, this.id);
  }

  override updateParam(index: number, rate: number, add: number, from?: number): void {
    super.updateParam(index, rate, add, from);
    if (index === 0) this.battle.attacks.shots.register(this.heroType, this.res, this.id);
  }

  override execute(data: Context | null): void {
    const { battle, id } = this;
    const hero = data?.hero ?? null;
    const uid = hero?.uid ?? NoHero;
    if (this.cd > 0 && !battle.attacks.coolDown(id, uid, this.cd)) return;
    const { shots } = battle.attacks;
    const prefab = shots.prefab(this.res, hero, id);
    if (!prefab) return;
    const start = this.#start(data);
    if (!start) return;
    const { x, y } = start;
    const reverse = this.from === 1 && hero!.atkReverse;

    battle.log.CacheAction(id);
    if (this.before) battle.actions.Execute(this.before, data, id);
    const playbackRate = battle.attacks.attackSpeed(this.heroType, hero) / 10000;
    const rates = this.rate >= 0 ? this.rate : (this.#list(-this.rate) ?? none);
    if (typeof rates !== "number" && rates.length === 0) console.error(id, "攻击力倍率未配置", -this.rate);
    shots.aim.length = 0;
    const layout = (this.layout ? this.#list(this.layout) : undefined) ?? DefaultLayout;
    for (let i = 0; i < layout.length; i += 3) {
      const shot = shots.make(prefab);
      this.#place(shot, x, y, reverse, layout[i], layout[i + 1] ?? 0, layout[i + 2] ?? 0);
      shot.playbackRate = playbackRate;
      shot.verifyUid = battle.actions.Stack[0];
      shot.skillID = id;
      shot.beforeHit = this.beforeHit;
      shot.afterHit = this.afterHit;
      shot.setData(uid, rates, this.hitMax, this.speed * playbackRate, this.end, shots.aim);
      shots.add(shot);
    }
    if (this.after) battle.actions.Execute(this.after, data, id);
  }

  /** Where the shots set out; nothing when nobody is there. */
  #start(data: Context | null): { x: number; y: number } | null {
    if (this.from === 0) return data?.monster ?? null;
    if (this.from === 1) return data?.hero ?? null;
    if (this.from === 2) return { x: 0, y: -this.battle.grid.offsetY };
    console.error(`技能未知起点 ${this.from}`);
    return null;
  }

  #place(
    shot: SkillCollider,
    x: number,
    y: number,
    reverse: boolean,
    turn: number,
    offsetX: number,
    offsetY: number,
  ) {
    const back = reverse && shot.enableRotate && !shot.fields.disableReverse;
    const side = back ? -1 : 1;
    shot.x = x + side * offsetX;
    shot.y = y + side * offsetY;
    shot.rotation = shot.enableRotate ? turn + (back ? 180 : 0) : 0;
    shot.scale = this.scale;
  }

  /** What a list of numbers holds; none for a skill of another kind. */
  #list(id: number): readonly number[] | undefined {
    return (this.battle.actions.Get(id) as ActionValue).param;
  }
}
