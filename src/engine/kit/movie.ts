/*
 * Shows a list of package images in turn. A timer steps through them only while the movie is both
 * playing and on the stage, so a change of either starts or stops it. Each step goes through the
 * `frame` setter, which wraps the number and shows the image.
 */
import type { MovieProps } from "../../shared/layout/format";
import { engineTimer } from "../core/clock";
import { Events } from "../core/events";
import { type PackageImage, UiPackage } from "./package";
import { UiPicture } from "./picture";

/** Images that follow one another, as long as it is on the stage. */
export class UiMovie extends UiPicture {
  #frames: (PackageImage | null)[] = [];
  #frame = 0;
  #interval = 100;
  #playing = true;

  get playing(): boolean {
    return this.#playing;
  }
  set playing(value: boolean) {
    this.#playing = value;
    this.#run();
  }

  get frame(): number {
    return this.#frame;
  }
  set frame(value: number) {
    const count = this.#frames.length;
    // Wraps both ways: of 5 frames, 5 gives 0 and -1 gives 4. Without frames it stays 0.
    this.#frame = count > 0 ? ((value % count) + count) % count : 0;
    this.show(this.#frames[this.#frame] ?? null);
  }

  override setup(props: MovieProps, home: UiPackage | null): void {
    this.#frames = props.frames.map((name) => UiPackage.findImage(name, home));
    this.#interval = props.interval ?? 100;
    this.frame = 0;
    // Comes before the base setup, so that a size in the layout replaces that of the first image.
    if (this.shown) this.setSize(this.shown.sourceWidth, this.shown.sourceHeight);
    super.setup(props, home);
    if (props.playing !== undefined) this.playing = props.playing;
  }

  override react(type: string, data: unknown): void {
    super.react(type, data);
    if (type === Events.Displayed || type === Events.Undisplayed) this.#run();
  }

  #run(): void {
    if (this.#playing && this.onStage) engineTimer.loop(this.#interval, this, this.#next);
    else engineTimer.clear(this, this.#next);
  }

  #next(): void {
    this.frame++;
  }
}
