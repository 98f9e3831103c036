import { glog, LogTag } from "../../../base";
import { Events, Node2D, Node3D, stage } from "../../../engine";
import { GuideDirection, type GuideUIData } from "../GuideData";
import { GuideViewLogic } from "../GuideViewLogic";
import { Darkness, type Hole } from "./Darkness";
import { boxOf, GuideCell } from "./GuideCell";

const darkness = 0.8;

/** Darkness with a hole at the target, through which taps pass. */
export class GuideHollowOutMask extends GuideCell {
  private mask: Darkness | null = null;
  private everywhere: Node2D | null = null;
  private target: Node2D | null = null;

  protected override isShown({ guideHollowOut }: GuideUIData): boolean {
    return guideHollowOut !== undefined;
  }

  protected override show(target: Node2D): void {
    const { HollowOutOffpos: off, width, higth: height } = this._guideUIData!.guideHollowOut!;
    const box = boxOf(target);
    if (off) this.open({ x: box.x + off.x, y: box.y + off.y, width, height });
    else if (target instanceof Node3D)
      glog.Error(LogTag.Guide, "新手新导commArg没有参数,请策划查找当前新手引导");
    else {
      this.open(box);
      this.listen(target);
    }
  }

  private open(hole: Hole): void {
    this.mask = this._cellRoot.node.addChild(new Darkness(darkness));
    this.mask.leave(hole);
    if (GuideViewLogic.HeroDragDirection !== GuideDirection.NoOpt) return;
    // Nothing is to be done: a tap anywhere goes on.
    this.everywhere = this._cellRoot.node.addChild(new Node2D());
    this.everywhere.name = "midArea";
    this.everywhere.size(stage.width, stage.height);
    this.everywhere.on(Events.Click, this, this.finish);
  }

  /** Where there is a finger, it hears the tap. */
  private listen(target: Node2D): void {
    if (this._guideUIData!.guideUIArrow) return;
    this.target = target;
    target.on(Events.Click, this, this.finish);
  }

  protected override giveUp(): void {
    this.finish();
  }

  private finish(): void {
    this._guideUIData?.guideHollowOut?.optOver?.();
  }

  protected override clean(): void {
    this.target?.off(Events.Click, this, this.finish);
    this.mask?.destroy();
    this.everywhere?.destroy();
    this.target = this.mask = this.everywhere = null;
  }
}
