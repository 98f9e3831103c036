import {
  AppInfo,
  CFG,
  EventSystem,
  GameEvent,
  LoadType,
  ports,
  ResMgr,
  Singleton,
  StateType,
  TimeMgr,
} from "../../base";
import { packageAddress } from "../../shared/packages";
import { UIMgr } from "../../ui";
import { CommModel } from "../common/CommModel";
import { GuideModel } from "./GuideModel";
import { type Behavior, BehaviorState } from "./tree/Behavior";
import type { BehaviorTree } from "./tree/BehaviorTree";

/** Runs the guides that the player has not finished, all side by side. Without one it costs nothing. */
export class GuideLogic {
  /** false in a developers' build: every guide counts as finished. */
  isOpenGuide = true;
  private actorId = 0;
  /** Of the last tree, by guide. */
  private guides: ReadonlyMap<number, Behavior> = new Map();
  private tree: BehaviorTree | null = null;
  /** The overlay's package stays as long as there are guides: it opens without a wait, and without a line. */
  private files: ReturnType<typeof ResMgr.LoadAsset> | null = null;
  /** Rises with every start and end: scripts may come too late. */
  private round = 0;

  static get Instance(): GuideLogic {
    return Singleton(GuideLogic);
  }

  /** The player is in the game, for the first time or again. In a battle the guides go on where they are. */
  InitGuide(actorId: number): void {
    const unfinished = Object.keys(CFG.guideConfig ?? {})
      .map(Number)
      .filter((guide) => !GuideModel.Instance.GetGuideOver(guide));
    if (AppInfo.IsEditor() && !this.isOpenGuide) {
      for (const guide of unfinished) this.finish(guide);
      return;
    }
    const isSame = actorId === this.actorId;
    if (isSame && this.tree && ports.states.GetCurState() === StateType.Battle) return;
    this.actorId = actorId;
    this.clear();
    EventSystem.DispatchEvent(GameEvent.GuideClear);
    if (unfinished.length > 0) this.start(unfinished).catch(console.error);
  }

  /** The first screen is chosen before the server's answer. */
  private finish(guide: number): void {
    GuideModel.Instance.SendFinish(guide);
    CommModel.Ins.LocalSetting(GuideModel.Instance.GetGuideKey(guide), "1");
  }

  /** The steps' scripts come with those of the windows. */
  private async start(unfinished: readonly number[]): Promise<void> {
    const { round } = this;
    const { GuideFactory } = await import("./GuideFactory");
    if (round !== this.round) return;
    ({ tree: this.tree, guides: this.guides } = GuideFactory.CreateTree(unfinished));
    this.files = ResMgr.LoadAsset([packageAddress("Guide")], LoadType.PackageLoad);
    TimeMgr.frameLoop(1, this, this.OnUpdate);
  }

  private OnUpdate(): void {
    if (!ports.states.isInitState || ports.states.GetCurState() === StateType.Login) return;
    if (this.tree?.curState() === BehaviorState.Finished) this.clear();
    else this.tree?.DoUpdate();
  }

  /** Ends a guide as if the player had done it. */
  SkipGuide(guide: number): void {
    const sequence = this.guides.get(guide);
    if (!sequence) return;
    this.tree?.Abort(sequence);
    sequence.children.length = 0;
    GuideModel.Instance.SendFinish(guide);
    this.tree?.GetRoot().RemoveChild(sequence);
  }

  clear(): void {
    this.round++;
    UIMgr.Instance.ClearGuide();
    TimeMgr.clearAll(this);
    this.tree?.Abort();
    this.tree = null;
    this.files?.Clean();
    this.files = null;
  }
}
