import { SkillCollider } from "./SkillCollider";

/** Strikes random bugs at once, wherever they have come out, and is seen as a chain through them. */
export class LinkSkillCollider extends SkillCollider {
  /** In the order of the chain, with their places as it struck: uid, x, y, uid, ... */
  readonly chain: number[] = [];

  override setData(...data: Parameters<SkillCollider["setData"]>): void {
    super.setData(...data);
    const { battle, chain } = this;
    const count = data[2];
    this.hitMax = Number.POSITIVE_INFINITY;
    this.rotation = 0;
    chain.length = 0;
    const { monsters, actions, speed } = battle;
    const all = found;
    for (let i = monsters.List.length - 1; i >= 0; i--) {
      const { alive, hidden, uid } = monsters.List[i];
      if (alive && !hidden) all.push(uid);
    }
    this.#draw(all, count);
    for (const uid of all) {
      const { x, y } = monsters.Get(uid)!;
      chain.push(uid, x, y);
    }
    all.length = 0;
    actions.Stack.save();
    // A strike may set off another chain.
    for (let i = 0; i < chain.length; i += 3) {
      const monster = monsters.Get(chain[i]);
      if (monster?.alive) this.hit(monster, speed.currTimer);
    }
    actions.Stack.restore();
  }

  /** Leaves `count` random ones, in random order; all stay as they are when there are no more. */
  #draw(all: number[], count: number): void {
    const surplus = all.length - count;
    if (surplus <= 0) return;
    const random = this.battle.random;
    const swap = (a: number, b: number) => {
      const one = all[a];
      all[a] = all[b];
      all[b] = one;
    };
    if (surplus > count) for (let i = 0; i < count; i++) swap(i, i + Math.floor(random() * (all.length - i)));
    else for (let last = all.length - 1; last >= count; last--) swap(last, Math.floor(random() * (last + 1)));
    all.length = count;
  }

  /** An effect that stays with the bugs isn't shown at each hit too. */
  protected override get hitEffect(): string | undefined {
    return this.fields.follow ? undefined : super.hitEffect;
  }
}

const found: number[] = [];
