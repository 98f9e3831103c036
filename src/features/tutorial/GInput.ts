import { Events, Node2D, type PointerEvent2D, stage } from "../../engine";

/** An unseen sheet over the whole stage: while it is on, no touch reaches anything. */
export class GInput {
  private static blocker: Node2D | null = null;

  static Init(): void {
    const blocker = new Node2D();
    blocker.name = "GInput";
    blocker.visible = false;
    blocker.on(Events.Down, null, (event: PointerEvent2D) => event.stopPropagation());
    this.blocker = stage.addChild(blocker);
  }

  /** The last word counts, however often it was switched on. */
  static SetDisableClick(isOn: boolean): void {
    if (!this.blocker) return;
    stage.addChild(this.blocker).size(stage.width, stage.height).visible = isOn;
  }
}
