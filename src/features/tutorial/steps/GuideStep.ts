import { EventSystem } from "../../../base";
import type { ArgsOf, EventName } from "../../../base/EventSystem";
import type { GuideRow } from "../../../shared/tables/guides";
import { GuideViewLogic, readCondition } from "../GuideViewLogic";
import { type BehaviorData, BehaviorResult, Conditional } from "../tree/Behavior";

/** One step of a guide: it goes on until `isDone`. What it needs to know lies on the blackboard, under its class's key. */
export abstract class GuideStep<Param> extends Conditional {
  static readonly key: string;
  /** Nothing for an empty text and for 0. */
  protected param: Param | undefined;
  private condition: readonly number[] = [];

  /** What has to hold before anything else counts. */
  protected asks(): string | undefined {
    return undefined;
  }
  protected get holds(): boolean {
    return GuideViewLogic.GuideCheckCond(this.condition);
  }

  /** Listens until the step ends. */
  protected listen<Name extends EventName>(name: Name, heard: (...args: ArgsOf<Name>) => void): void {
    EventSystem.AddEvent(name, this, heard);
  }

  protected start(): void {}
  protected isDone(): boolean {
    return true;
  }
  /** Called when the step has ended, or is called off. */
  protected end(): void {}

  override OnEnter(data: BehaviorData): void {
    this.param = this.GetValue<Param>(data, (this.constructor as typeof GuideStep).key);
    this.condition = readCondition(this.asks());
    this.start();
  }

  override OnUpdate(): BehaviorResult {
    return this.holds && this.isDone() ? BehaviorResult.Success : BehaviorResult.Running;
  }

  override OnExit(): void {
    EventSystem.RemoveCallerEvent(this);
    this.end();
  }
}

/** A step that knows its whole row. */
export abstract class CommConditionalLogic extends GuideStep<GuideRow> {
  protected get row(): GuideRow {
    return this.param!;
  }

  /** What the row tells the step, as a number. */
  protected get number(): number {
    return Number.parseFloat(this.row.commArg);
  }

  protected override asks(): string | undefined {
    return this.row.guideCondition;
  }
}
