/*
 * Turns a number within a range into the length or fill of a child bar and the text of a child
 * title. Setters, tweens and growth all end in #show, which draws both children from the current
 * settings. The goal and the value on display are kept apart, so readers get the goal while the
 * bar still moves.
 */
import type { ProgressProps } from "../../shared/layout/format";
import { Ease } from "../core/ease";
import { KitTween } from "../core/tween";
import { UiComponent } from "./component";
import type { UiPackage } from "./package";
import { UiPicture } from "./picture";

type Caption = NonNullable<ProgressProps["caption"]>;

const captions: Record<Caption, (value: number, max: number, share: number) => string> = {
  percent: (_value, _max, share) => `${Math.floor(share * 100)}%`,
  value: (value) => `${value}`,
  valueMax: (value, max) => `${value}/${max}`,
  none: () => "",
};

/** A progress bar: the child "bar" grows with the value, "title" tells it. */
export class UiProgressBar extends UiComponent {
  #min = 0;
  #max = 100;
  #value = 0;
  /** What the bar shows while it moves to the value. */
  #shown = 0;
  #tween: KitTween | null = null;
  #caption: Caption = "percent";
  #upright = false;
  /** Size of the full bar, as it was drawn. */
  #full: { width: number; height: number } | null = null;

  get min(): number {
    return this.#min;
  }
  set min(value: number) {
    this.#min = value;
    // Redraws what is on display, not the goal, so a running tween goes on undisturbed.
    this.#show(this.#shown);
  }

  get max(): number {
    return this.#max;
  }
  set max(value: number) {
    this.#max = value;
    this.#show(this.#shown);
  }

  get value(): number {
    return this.#value;
  }
  set value(value: number) {
    this.#tween?.kill();
    this.#value = value;
    this.#show(value);
  }

  /** From what is shown to the value, in seconds. */
  tweenValue(value: number, seconds: number): void {
    // Two running tweens would both write to the bar.
    this.#tween?.kill();
    this.#value = value;
    this.#tween = KitTween.to(this.#shown, value, seconds)
      .setEase(Ease.linear)
      .setTarget(this)
      .onUpdate(this, ({ x }) => this.#show(x));
  }

  override setup(props: ProgressProps, home: UiPackage | null): void {
    const bar = this.getChild("bar");
    // Measured once, before #show shrinks the bar; a second setup would otherwise take the
    // shrunken size for the full one.
    if (bar) this.#full ??= { width: bar.width, height: bar.height };
    super.setup(props, home);
    if (props.min !== undefined) this.#min = props.min;
    if (props.max !== undefined) this.#max = props.max;
    if (props.caption !== undefined) this.#caption = props.caption;
    if (props.upright !== undefined) this.#upright = props.upright;
    // Comes last, as the setter draws with the range, caption and direction set above.
    this.value = props.value ?? this.#value;
  }

  protected override grew(byWidth: number, byHeight: number): void {
    super.grew(byWidth, byHeight);
    if (!this.#full) return;
    this.#full.width += byWidth;
    this.#full.height += byHeight;
    this.#show(this.#shown);
  }

  #show(value: number): void {
    this.#shown = value;
    const range = this.#max - this.#min;
    // From 50 to 150, a value of 75 gives 0.25. An empty or reversed range counts as full, which
    // also avoids dividing by zero.
    const share = range > 0 ? Math.min(1, Math.max(0, (value - this.#min) / range)) : 1;
    const bar = this.getChild("bar");
    const full = this.#full;
    if (bar instanceof UiPicture && bar.fill.method !== "none") bar.fillAmount = share;
    else if (bar && full && this.#upright) bar.setSize(full.width, full.height * share);
    else if (bar && full) bar.setSize(full.width * share, full.height);
    const title = this.getChild("title");
    // On the way from 0 to 7.5, 3.8 reads as 3, but the goal itself keeps its fraction.
    const told = value === this.#value ? value : Math.floor(value);
    if (title) title.text = captions[this.#caption](told, this.#max, share);
  }
}
