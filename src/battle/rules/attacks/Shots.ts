import { KeyBase } from "../board/HeroInfo";
import { type Battle, type Hero, Signal } from "../types";
import { AngularSkillCollider } from "./AngularSkillCollider";
import { BounceSkillCollider } from "./BounceSkillCollider";
import { Contacts, meet } from "./contacts";
import { EmitSkillCollider } from "./EmitSkillCollider";
import { LinearSkillCollider } from "./LinearSkillCollider";
import { LinkSkillCollider } from "./LinkSkillCollider";
import type { Collider, ColliderKind } from "./prefab";
import { SkillCollider } from "./SkillCollider";

const Class = {
  SkillCollider,
  AngularSkillCollider,
  LinearSkillCollider,
  EmitSkillCollider,
  BounceSkillCollider,
  LinkSkillCollider,
} satisfies Record<ColliderKind, typeof SkillCollider>;

/** A kind of shot, and those that wait for their next cast. */
interface ShotPrefab extends Collider {
  address: string;
  pool: SkillCollider[];
}

/** The first stage that fights: lists of prefabs by stage begin with it. */
const FirstStage = 2;

const shotAddress = (name: string) => `resources/prefab/skill/${name}.lh`;

/** What a phone shows at least. */
const stage = { width: 750, height: 1334 };

/** All shots in flight, the layouts that they are made from, and the pools that they go back to. */
export class Shots {
  /** By age. */
  readonly List: SkillCollider[] = [];
  /** A shot sets out: whoever shows it gives it a `view`. */
  readonly Launch = new Signal<SkillCollider>();
  /** Beyond these straight shots end. */
  readonly Screen = { left: 0, right: 0, top: 0, bottom: 0 };
  /** Where the first shot of a cast flies: the others keep their angles to it. */
  readonly aim: number[] = [];
  readonly #contacts = new Contacts();
  /** By name; null: there is none. */
  readonly #prefabs = new Map<string, ShotPrefab | null>();
  /** Entries of `skillPrefabCnf` with a prefab a stage, by hero type. */
  readonly #byStage = new Map<number, Set<number>>();

  constructor(readonly battle: Battle) {}

  /** A fight is being prepared. */
  start(): void {
    const { grid, scene } = this.battle;
    const reach = (size: number) => Math.trunc(Math.trunc(scene.fightCameraScale * size) / 2) + 100;
    const [width, height] = [reach(stage.width), reach(stage.height)];
    Object.assign(this.Screen, {
      left: -width,
      right: width,
      top: height - grid.offsetY,
      bottom: -height - grid.offsetY,
    });
  }

  end(): void {
    for (const shot of this.List) shot.remove();
    this.#collect();
  }

  /** A cast names its entry of `skillPrefabCnf`: the pictures are asked for, of one for each stage up to the highest. */
  register(heroType: number, res: number, skill: number): void {
    const names = this.battle.env.tables.skillPrefabCnf[res];
    if (!names) console.error(skill, "找不到技能预制", res);
    else if (typeof names === "string") this.#preload(names);
    else {
      const known = this.#byStage.get(heroType);
      if (known) known.add(res);
      else this.#byStage.set(heroType, new Set([res]));
      for (let at = FirstStage; at <= (this.battle.info.MaxStage[heroType] ?? 0); at++)
        this.#preload(names[at - FirstStage]);
    }
  }

  /** A piece shows on the board: what it will show in the fight is asked for. */
  Preload(key: number): void {
    const stage = key % KeyBase;
    for (const res of this.#byStage.get(Math.trunc(key / KeyBase)) ?? [])
      this.#preload(this.battle.env.tables.skillPrefabCnf[res][stage - FirstStage]);
  }

  #preload(name: string | undefined): void {
    if (name) this.battle.env.preload(shotAddress(name));
  }

  /** Of an entry; those with a prefab a stage need a hero. Null: there is none. */
  prefab(res: number, hero: Hero | null, skill: number): ShotPrefab | null {
    const names = this.battle.env.tables.skillPrefabCnf[res];
    const name = typeof names === "string" ? names : hero && names?.[hero.stage - FirstStage];
    if (!name) return null;
    const known = this.#prefabs.get(name);
    if (known !== undefined) return known;
    const collider = this.battle.env.tables.battleLayouts.shots[name];
    if (!collider) console.error(skill, "找不到技能预制", name);
    const prefab = collider ? { address: shotAddress(name), pool: [], ...collider } : null;
    this.#prefabs.set(name, prefab);
    return prefab;
  }

  make({ address, kind, fields, pool }: ShotPrefab): SkillCollider {
    return pool.pop() ?? new Class[kind](this.battle, address, fields, pool);
  }

  add(shot: SkillCollider): void {
    this.List.push(shot);
    shot.enable();
    this.Launch.send(shot);
  }

  move(now: number): void {
    const { List } = this;
    const { length } = List;
    for (let i = 0; i < length; i++) List[i].onFrame(now);
  }

  /** When everybody has moved: who has parted, who has met, who is done. */
  settle(): void {
    if (this.List.length === 0) return;
    const { speed, monsters } = this.battle;
    if (speed.delta > 0) meet(this.List, monsters, speed.currTimer, this.#contacts);
    this.#collect();
  }

  #collect(): void {
    const { List } = this;
    let kept = 0;
    for (const shot of List) {
      if (shot.leaving) shot.remove();
      if (shot.gone) shot.pool.push(shot);
      else List[kept++] = shot;
    }
    List.length = kept;
  }
}
