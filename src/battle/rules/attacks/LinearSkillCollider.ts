import { cosine, sine } from "./angles";
import { SkillCollider } from "./SkillCollider";

/** Flies straight on in the direction of its rotation. */
export class LinearSkillCollider extends SkillCollider {
  protected startX = 0;
  protected startY = 0;
  protected speed = 0;
  #speedX = 0;
  #speedY = 0;

  protected override get turns(): boolean {
    return true;
  }

  override setData(...data: Parameters<SkillCollider["setData"]>): void {
    super.setData(...data);
    this.speed = data[3];
    this.startX = this.x;
    this.startY = this.y;
    this.calcSpeed(data[5]);
  }

  /** `extra` is shared by all that one cast sends out. */
  protected calcSpeed(_extra: number[] | null): void {
    const angle = (this.rotation * Math.PI) / 180;
    this.#speedX = -sine(angle) * this.speed;
    this.#speedY = cosine(angle) * this.speed;
  }

  protected override update(elapsed: number): void {
    if (this.speed === 0) return;
    const { x, y } = this;
    this.x = this.startX + elapsed * this.#speedX;
    this.y = this.startY + elapsed * this.#speedY;
    this.moved = Math.sqrt((this.x - x) * (this.x - x) + (this.y - y) * (this.y - y));
    const { left, right, top, bottom } = this.battle.attacks.shots.Screen;
    if (this.x < left || this.x > right || this.y > top || this.y < bottom) this.leaving = true;
  }
}
