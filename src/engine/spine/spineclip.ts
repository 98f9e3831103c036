import type { Callback } from "../core/callback";
import { engineTimer } from "../core/clock";
import { Events } from "../core/events";
import { SpineMeshRenderer } from "../flat/spine";
import { Component, registerScript } from "../scene/component";
import { SkeletonNode } from "./skeleton";

/**
 * Plays the skeleton that it stands on through a list of steps. A step names an animation, its loop time, and the
 * start and the end in milliseconds, joined by commas. The loop time tells when the next step follows:
 *
 *     -1   plays once, next when it stops
 *     -n   loops, next after n passes
 *      0   loops, next only when the skeleton is stopped
 *   above  loops, next after that many milliseconds
 *
 * An empty step signals end; the end of the list starts it over.
 */
export class SpineClip extends Component {
  params: string[] = [];
  /** The present step; a file may set the first one. */
  index = 0;
  visibleOnEnd = false;
  /** Starts at every activation, not only at the first. */
  replayOnEnable = false;
  /** Runs once, when the component is destroyed. */
  destroyCallback: Callback | null = null;
  #loopTime = 0;

  /** The skeleton of a flat-scene node, or the node itself. */
  get target(): SkeletonNode | SpineMeshRenderer | null {
    return this.owner instanceof SkeletonNode ? this.owner : this.owner.getComponent(SpineMeshRenderer);
  }

  override onAwake(): void {
    if (!this.target) console.error(`SpineClip: ${this.owner.name} is no skeleton`);
    if (!this.replayOnEnable) this.replay(this.index);
  }

  override onEnable(): void {
    this.owner.on(Events.Stopped, this, this.playNext);
    this.owner.on(Events.Complete, this, this.#onPass);
    if (this.replayOnEnable) this.replay();
  }

  /** A start that waits for the data goes on waiting. */
  override onDisable(): void {
    this.owner.off(Events.Stopped, this);
    this.owner.off(Events.Complete, this);
  }

  override onDestroy(): void {
    engineTimer.clearAll(this);
    this.params = [];
    const callback = this.destroyCallback;
    this.destroyCallback = null;
    callback?.run();
  }

  /** Shows the node and plays from a step on, at the end of the frame or as soon as the data is there. */
  replay(index = 0): void {
    this.index = Math.trunc(index);
    const { target } = this;
    if (!target) return;
    if (target instanceof SkeletonNode ? target.data : target.templet) {
      this.show(true);
      engineTimer.callLater(this, this.play);
    } else {
      target.animationName = "";
      this.owner.once(Events.Ready, this, this.play);
    }
  }

  get playIndex(): number {
    return this.index;
  }
  /** A step other than the present one starts at once. */
  set playIndex(value: number) {
    const index = Math.max(0, Math.min(Math.trunc(value), this.params.length - 1));
    if (index !== this.index) this.replay(index);
  }

  StopAnim(): void {
    const { target } = this;
    if (target instanceof SkeletonNode) target.pause();
    else target?.paused();
  }

  play(): void {
    if (this.index >= this.params.length) this.index = 0;
    const step = this.params[this.index];
    if (step === undefined) return;
    if (step === "") {
      // Hidden first: whoever hears of the end may replay.
      this.show(this.visibleOnEnd);
      this.owner.event(Events.End, this);
      return;
    }
    const [name, loopTime, start, end] = step.split(",");
    this.#loopTime = Number(loopTime);
    this.target?.play(name, this.#loopTime !== -1, true, Number(start), Number(end));
    if (this.#loopTime > 0) engineTimer.once(this.#loopTime, this, this.playNext);
  }

  playNext(): void {
    this.index++;
    this.play();
  }

  show(value: boolean): void {
    this.owner.active = value;
    if (this.owner instanceof SkeletonNode) this.owner.visible = value;
  }

  #onPass(): void {
    if (this.#loopTime === -1) this.playNext();
    else if (this.#loopTime < -1) this.#loopTime++;
  }
}

/** Waits until its node is first visible, then starts once. */
export class AnimSpineClip extends SpineClip {
  override onAwake(): void {
    engineTimer.frameLoop(1, this, this.#check);
  }

  override onEnable(): void {}

  #check(): void {
    if (!this.owner.visible) return;
    engineTimer.clear(this, this.#check);
    super.onAwake();
    super.onEnable();
  }
}

registerScript("SpineClip", SpineClip);
registerScript("AnimSpineClip", AnimSpineClip);
