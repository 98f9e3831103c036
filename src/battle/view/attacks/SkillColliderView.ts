import { Component, Events, type Node3D, registerScript, SpineMeshRenderer } from "../../../engine";
import { SoundMgr } from "../../../ui";
import { colliderFields, colliderKinds } from "../../rules/attacks/prefab";
import type { ColliderPicture, SkillCollider } from "../../rules/attacks/SkillCollider";
import { Between } from "../Between";

/** Real time between two sounds of one kind, and from when on each may play again. */
const SoundPause = 500;
const SoundCD = new Map<number, number>();

/** Animations of an effect. */
const [Flight, End] = [0, 1];

/** Degrees by which no shot turns in a tick: it has a new goal. */
const leap = 90;

/**
 * The picture of a shot. Its first child is the effect. One with an end plays round until the shot is over, then its end;
 * one without plays once, whatever becomes of the shot.
 */
export class SkillColliderView extends Component implements ColliderPicture {
  static readonly values = colliderFields;

  /** Effects that may show at once, and that do. */
  static EffectMax = 100;
  static EffectCount = 0;

  /** Set by the file: whether the effect counts, and the number of a sound. */
  limitEffectNode = true;
  sound = 0;
  /** Also the file's: it takes the place of those of its kind that lie so near. */
  spread = 0;
  /** Where it waits for its next shot. */
  pool: SkillColliderView[] | null = null;
  protected shot: SkillCollider | null = null;
  #effect: SpineMeshRenderer | null = null;
  #counted = false;
  /** Another one shows in its place. */
  #isCovered = false;
  /** By how much it turned last: what swings doesn't stop dead. */
  #turn = 0;
  readonly #x = new Between();
  readonly #y = new Between();
  readonly #rotation = new Between(leap);

  override onAfterDeserialize(): void {
    const [first] = this.owner.numChildren > 0 ? [this.owner.getChildAt(0)] : [];
    this.#effect = first?.getComponent(SpineMeshRenderer) ?? null;
    first?.on(Events.Stopped, this, this.stopped);
  }

  show(shot: SkillCollider): void {
    this.shot = shot;
    shot.view = this;
    this.owner.active = true;
    this.#begin(shot);
    this.#turn = 0;
    this.#isCovered = false;
    this.#startEffect(shot.playbackRate);
    this.#playSound();
  }

  #startEffect(rate: number): void {
    const effect = this.#effect;
    if (!effect) return;
    const shown = !this.limitEffectNode || SkillColliderView.EffectCount < SkillColliderView.EffectMax;
    effect.owner.active = shown;
    if (!shown) return;
    this.#counted = this.limitEffectNode;
    if (this.#counted) SkillColliderView.EffectCount++;
    effect.playbackRate(rate);
    effect.play(Flight, this.#hasEnd);
  }

  get #hasEnd(): boolean {
    return (this.#effect?.getAnimNum() ?? 0) > End;
  }

  #playSound(): void {
    const now = performance.now();
    if (!this.sound || now < (SoundCD.get(this.sound) ?? 0)) return;
    SoundCD.set(this.sound, now + SoundPause);
    SoundMgr.PlaySound(this.sound);
  }

  /** Its picture ends before the shot does, if the other one lies on it. */
  yieldTo(view: SkillColliderView): void {
    const { shot } = this;
    const other = view.shot;
    if (!shot || !other || shot === other || this.#isCovered || !view.plays) return;
    if (Math.hypot(shot.x - other.x, shot.y - other.y) >= view.spread) return;
    this.#isCovered = true;
    if (this.plays) this.#effect!.play(End, false);
  }

  /** The shot is over. */
  remove(): void {
    if (this.shot) this.#place(this.shot.x, this.shot.y, this.shot.rotation, this.shot.scale);
    this.shot = null;
    if (!this.plays) this.#release();
    else if (this.#hasEnd && !this.#isCovered) this.#effect!.play(End, false);
  }

  /** Something is still to be seen. */
  protected get plays(): boolean {
    const effect = this.#effect;
    return effect ? effect.owner.active && effect.playState !== 0 : false;
  }

  protected stopped(): void {
    if (!this.shot && !this.plays) this.#release();
    else if (this.#isCovered) this.#effect!.owner.active = false;
  }

  #release(): void {
    this.owner.active = false;
  }

  /** Also when the whole fight goes. */
  override onDisable(): void {
    this.#release();
    this.shot = null;
    if (this.#counted) SkillColliderView.EffectCount--;
    this.#counted = false;
    this.pool?.push(this);
  }

  override onUpdate(): void {
    if (this.shot) this.#follow(this.shot);
    else if (this.#turn !== 0) {
      this.owner.rotation += this.#turn;
      this.#turn *= 0.85;
    }
  }

  #begin({ battle, x, y, rotation, scale }: SkillCollider): void {
    this.#place(
      this.#x.start(x, battle),
      this.#y.start(y, battle),
      this.#rotation.start(rotation, battle),
      scale,
    );
  }

  #follow({ battle, x, y, rotation, scale }: SkillCollider): void {
    this.#place(this.#x.at(x, battle), this.#y.at(y, battle), this.#rotation.at(rotation, battle), scale);
  }

  #place(x: number, y: number, rotation: number, scale: number): void {
    const owner = this.owner as Node3D;
    this.#turn = rotation - owner.rotation;
    owner.pos(x, y);
    owner.rotation = rotation;
    owner.scale(scale, scale);
  }
}

for (const kind of colliderKinds) registerScript(kind, SkillColliderView);
