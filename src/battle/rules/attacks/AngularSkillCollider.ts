import { SkillCollider } from "./SkillCollider";

/** Turns around its hero, by degrees a millisecond. */
export class AngularSkillCollider extends SkillCollider {
  #from = 0;
  #speed = 0;

  protected override get turns(): boolean {
    return true;
  }

  override setData(...data: Parameters<SkillCollider["setData"]>): void {
    super.setData(...data);
    this.#from = this.rotation;
    this.#speed = data[3];
  }

  protected override update(elapsed: number): void {
    const before = this.rotation;
    this.rotation = this.#from + elapsed * this.#speed;
    this.turned = this.rotation - before;
  }
}
