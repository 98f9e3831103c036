import { Events, loader, type Node3D, type Prefab, registerScript, SpineMeshRenderer } from "../../../engine";
import type { LinkSkillCollider } from "../../rules/attacks/LinkSkillCollider";
import type { SkillCollider } from "../../rules/attacks/SkillCollider";
import { SkillColliderView } from "./SkillColliderView";

/** Numbers of a bug in a shot's chain: uid, x, y. */
const Entry = 3;

/** A chain through the bugs that a shot has struck: a link from each to the next. */
export class LinkSkillColliderView extends SkillColliderView {
  /** One link, which reaches `length` upwards from its place. */
  linkEffect: Prefab | null = null;
  length = 100;
  /** Whether links go with their bugs. Those whose bug is gone stay that long, then the chain closes up. */
  follow = false;
  minTime = 500;
  /** Prefab of what then stays on each bug; else it shows each hit. */
  damageEffect = "";
  readonly #links: Node3D[] = [];
  readonly #marks: Node3D[] = [];
  #chain: readonly number[] = [];

  override show(shot: SkillCollider): void {
    this.#chain = (shot as LinkSkillCollider).chain;
    const count = this.#chain.length / Entry;
    while (this.#links.length < count && this.linkEffect) this.#links.push(this.#make(this.linkEffect));
    const mark = this.follow ? (loader.getRes(this.damageEffect) as Prefab | null) : null;
    while (this.#marks.length < count && mark) this.#marks.push(this.owner.addChild(mark.create() as Node3D));
    for (const [index, link] of this.#links.entries()) {
      link.active = index < count;
      if (link.active) link.getComponent(SpineMeshRenderer)?.play(0, this.follow);
    }
    super.show(shot);
    this.#draw(shot, true);
  }

  #make(prefab: Prefab): Node3D {
    const link = this.owner.addChild(prefab.create() as Node3D);
    link.on(Events.Stopped, this, this.stopped);
    return link;
  }

  override onUpdate(): void {
    super.onUpdate();
    if (this.shot && this.follow) this.#draw(this.shot);
  }

  /** At first every link gets a place: a bug may have left in the moment in which it was struck. */
  #draw({ battle, x: startX, y: startY, tickStart }: SkillCollider, isFirst = false): void {
    const { monsters, speed } = battle;
    let x = startX;
    let y = startY;
    for (const [index, link] of this.#links.entries()) {
      const mark = this.#marks[index];
      if (mark) mark.active = link.active;
      if (!link.active) continue;
      const [uid, ...place] = this.#chain.slice(index * Entry, (index + 1) * Entry);
      const monster = this.follow ? monsters.Get(uid) : undefined;
      if (this.follow && !monster && !isFirst) {
        link.active = speed.currTimer < tickStart + this.minTime;
        if (mark) mark.active = link.active;
        continue;
      }
      const [toX, toY] = monster ? [monster.x, monster.y] : place;
      const size = Math.hypot(toX - x, toY - y) / this.length;
      link.pos(x - startX, y - startY);
      link.scale(size, size);
      link.rotation = (Math.atan2(x - toX, toY - y) * 180) / Math.PI;
      mark?.pos(toX - startX, toY - startY);
      x = toX;
      y = toY;
    }
  }

  protected override get plays(): boolean {
    return !this.follow && this.#links.some((link) => link.active && isPlaying(link));
  }
}

const isPlaying = (node: Node3D) => node.getComponent(SpineMeshRenderer)?.playState !== 0;

registerScript("LinkSkillCollider", LinkSkillColliderView);
