import { Events, engineTimer, Node3D, SharedSpineRenderer, SpineClip } from "../../../engine";
import type { MonsterRow } from "../../../shared/tables/monsters";
import { type Exit, Flinch, type Pose, sprout } from "./motion";

const sproutTime = 260;
const white = 0xffffff;
/** Milliseconds of real time between two flashes: at no pace does a large one flicker. */
const flashPause = 350;

/** In `autoDir`: the art faces right. Any other value turns too, 0 never. */
const facesRight = 1;

const pose: Pose = { x: 0, y: 0, turn: 0, scaleX: 1, scaleY: 1, alpha: 1 };

export const skeletonOf = ({ skel }: MonsterRow): string => `resources/animation/monster/${skel}.skel`;

/** A bug's own figure: how it comes out, walks, takes hits and goes off. Effects stand beside it on `root`. */
export class MonsterBody {
  /** Where the bug stands, whatever its figure does there. */
  x = 0;
  y = 0;
  /** Milliseconds since it came out, or since it began to leave. */
  time = 0;
  scale = 1;
  readonly #figure = new Node3D();
  readonly #skeleton = this.#figure.addComponent(SharedSpineRenderer);
  readonly #flinch = new Flinch();
  #clip: SpineClip | null = null;
  #exit: Exit | null = null;
  #autoDir = 0;
  /** Of the skeleton, to the left of the bug's middle. */
  #offsetX = 0;
  #mirrored = false;
  #lean = 0;
  /** All of a kind share one pose; so they don't sway as one. */
  #phase = 0;
  #isFlashing = false;
  #flashAgain = 0;

  constructor(readonly root: Node3D) {
    root.addChild(this.#figure);
    this.#skeleton.animationName = "walk";
  }

  /** Hidden until `appear`. */
  dress(row: MonsterRow): void {
    const { skin, x, y, autoDir } = row;
    this.#skeleton.skinName = skin ?? "default";
    this.#skeleton.source = skeletonOf(row);
    this.#autoDir = autoDir;
    this.#offsetX = x;
    this.#figure.pos(-x, -y);
    this.#figure.alpha = 1;
    this.#exit = null;
    this.#mirrored = false;
    this.#lean = 0;
    this.#phase = 7 * Math.random();
    this.calm();
    this.root.active = false;
  }

  get isOut(): boolean {
    return this.root.active;
  }

  appear(x: number, y: number, scale: number): void {
    this.root.active = true;
    this.time = 0;
    this.x = x;
    this.y = y;
    this.scale = scale;
  }

  /** `above`: still in the air; who comes that way does not grow out of the ground. */
  walk(ms: number, x: number, y: number, above: number | null): void {
    const flinch = this.#flinch;
    const dx = x - this.x;
    flinch.step(ms, dx, y - this.y);
    this.#turn(dx, ms);
    this.x = x;
    this.y = y;
    this.time += ms;
    this.root.pos(x + flinch.x, y + flinch.y + (above ?? 0));
    const grows = above === null && this.time < sproutTime;
    const size = grows ? this.scale * sprout(this.time / sproutTime) : this.scale;
    this.#figure.scale(size * flinch.scaleX * (this.#mirrored ? -1 : 1), size * flinch.scaleY);
    if (this.#isFlashing && !flinch.flashes) this.#tint(white);
  }

  /** Turns round when its art faces a side, and leans into its way. */
  #turn(dx: number, ms: number): void {
    if (ms === 0) return;
    if (this.#autoDir !== 0 && dx !== 0) {
      this.#mirrored = dx > 0 !== (this.#autoDir & facesRight) > 0;
      this.#figure.x = this.#mirrored ? this.#offsetX : -this.#offsetX;
    }
    const lean = Math.max(-12, Math.min(12, (-70 * dx) / ms));
    this.#lean += (lean - this.#lean) * Math.min(1, ms / 160);
    this.#figure.rotation = this.#lean + 3 * Math.sin(this.time / 190 + this.#phase);
  }

  /** `force` 0 to 1; it stands still for `pause` milliseconds. */
  struck(force: number, pause: number, colour: number): void {
    const now = engineTimer.currTimer;
    if (!this.#flinch.hit(force, pause) || now < this.#flashAgain) return;
    this.#flashAgain = now + flashPause;
    this.#tint(colour);
  }

  #tint(colour: number): void {
    this.#isFlashing = colour !== white;
    this.#figure.tint = colour;
  }

  /** `loop` above 0: seconds; below: so many times. Then it walks again. Without its skeleton it waits for that. */
  play(anim: number, loop: number): void {
    const names = this.#skeleton.templet?.animations;
    if (!names) this.#figure.once(Events.Ready, this, this.play, [anim, loop]);
    if (!names?.[anim]) return;
    this.#clip ??= this.#figure.addComponent(SpineClip);
    this.#clip.params = [`${names[anim]},${loop > 0 ? loop * 1000 : loop},0,0`, `${names[0]},0,0,0`];
    this.#clip.replay();
  }

  /** No trace of hits any more. */
  calm(): void {
    this.#flinch.reset();
    this.#tint(white);
  }

  get exit(): Exit | null {
    return this.#exit;
  }

  leave(exit: Exit): void {
    this.#exit = exit;
    this.time = 0;
  }

  /** False when it is off. */
  goOff(ms: number): boolean {
    const { ms: length, at } = this.#exit!;
    this.time += ms;
    if (this.time >= length) return false;
    at(this.time / length, pose);
    this.root.pos(this.x + pose.x, this.y + pose.y);
    this.#figure.rotation = pose.turn;
    this.#figure.alpha = pose.alpha;
    this.#figure.scale(this.scale * pose.scaleX, this.scale * pose.scaleY);
    return true;
  }

  undress(): void {
    this.#figure.off(Events.Ready, this);
    // All of its kind share the trick, and nobody else ends it: they go on walking.
    if (this.#clip?.playIndex === 0) this.#skeleton.play(0, true);
    this.#clip?.destroy();
    this.#clip = null;
    this.#skeleton.source = "";
    this.root.removeSelf();
  }
}
