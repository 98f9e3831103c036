import { ViewCell } from "./layers";
import type { UIViewGroup } from "./UIViewGroup";

/** Layers that show one window at a time, the front one first. */
const oneAtATime = [ViewCell.UIGuide, ViewCell.UIBottomPop, ViewCell.UIActivePop];

/** Windows that wait for the one before them in their layer, by name. Each such layer hides those below it. */
export class PopUpQueues {
  private readonly _waitOpenView = new Map(oneAtATime.map((layer) => [layer, [] as string[]]));

  constructor(private readonly groups: ReadonlyMap<ViewCell, UIViewGroup>) {}

  /** True when the window has to wait. It keeps its place when it is asked for again. */
  AddWaitView(layer: ViewCell, name: string): boolean {
    const queue = this._waitOpenView.get(layer);
    if (!queue || !this.groups.get(layer)!.IsOpenView()) return false;
    if (!queue.includes(name)) queue.push(name);
    return true;
  }

  /** The next one, taken out of its queue. */
  GetWaitOpenViewName(layer: ViewCell): string | undefined {
    return this._waitOpenView.get(layer)?.shift();
  }

  HideLowViewCellPop(layer: ViewCell): void {
    for (const lower of this.below(layer)) this.groups.get(lower)!.SetParentShow(false);
  }

  /** Once the layer has neither windows nor a queue. A layer that windows wait for keeps those below it hidden. */
  ShowLowViewCellPop(layer: ViewCell): void {
    if (this._waitOpenView.get(layer)?.length || this.groups.get(layer)!.IsOpenView()) return;
    for (const lower of this.below(layer)) {
      this.groups.get(lower)!.SetParentShow(true);
      if (this._waitOpenView.get(lower)!.length > 0) return;
    }
  }

  Clear(): void {
    for (const queue of this._waitOpenView.values()) queue.length = 0;
  }

  private below(layer: ViewCell): readonly ViewCell[] {
    const index = oneAtATime.indexOf(layer);
    return index < 0 ? [] : oneAtATime.slice(index + 1);
  }
}
