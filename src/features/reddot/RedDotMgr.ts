import { Dictionary, GameModelBase, RedDotEvent, Singleton, TimeMgr } from "../../base";
import { features } from "../feature";
import { handlerOrder } from "./order";
import type { RedDotHand } from "./RedDotHand";
import { redDotNode } from "./redDotNode";

/** Milliseconds that the checks of one frame may take. */
const budget = 16;

/** The tree of all badges. Checks are asked for by name, run over the next frames, and told of by one event. */
export class RedDotMgr extends GameModelBase {
  /** Ticks counted before the views are told. */
  readonly MAX_TICK_ROUND = 4;
  /** Less than a frame. */
  readonly tickInterval = 0.02;
  root!: redDotNode;
  isInit = false;
  private _isGameState = false;
  private readonly _nodes = new Dictionary<string, redDotNode>();
  /** The last one asked for comes first. */
  private readonly _waitingQueue: redDotNode[] = [];
  private readonly _redDotHandlerMap = new Map<string, RedDotHand>();
  private _isNotify = false;
  private _ticksToNotify = 0;

  static get Ins(): RedDotMgr {
    return Singleton(RedDotMgr);
  }

  /** A handler may build on those before it. */
  override OnInit(): void {
    if (this.isInit) return;
    this.isInit = true;
    this.root = new redDotNode("root");
    for (const name of new Set([...handlerOrder, ...features.redDots.keys()])) {
      const Handler = features.redDots.get(name);
      if (!Handler) continue;
      const handler = new Handler();
      this._redDotHandlerMap.set(name, handler);
      handler.Init();
    }
  }

  /** By the name of its class. */
  GetReddotClassIns<Handler extends RedDotHand>(name: string): Handler | undefined {
    return this._redDotHandlerMap.get(name) as Handler | undefined;
  }

  RegisterNode(node: redDotNode): void {
    this._nodes.Set(node.name, node);
  }

  GetNode(name: string): redDotNode | undefined {
    return this._nodes.Get(name);
  }

  GetRedDotNum(name: string): number {
    return this.GetNode(name)?.GetRedDotNum() ?? 0;
  }

  /** From the first data of a player on. */
  StartCheck(): void {
    this._isGameState = true;
    this.StartTimer();
  }

  /** Has a node and all below it checked. */
  CheckRedDot(name: string): void {
    const node = this.GetNode(name);
    if (!this._isGameState || !node || node.isWaitingForTick) return;
    node.isWaitingForTick = true;
    this._waitingQueue.push(node);
    if (node.children.length === 0) this.StartTimer();
    for (const child of node.children) this.CheckRedDot(child.name);
  }

  StartTimer(): void {
    TimeMgr.loop(this.tickInterval, this, this.onTick);
  }

  onTick(): void {
    const start = Date.now();
    while (this._waitingQueue.length > 0 && Date.now() - start < budget) {
      const node = this._waitingQueue.pop()!;
      node.isWaitingForTick = false;
      if (node.Check()) this._isNotify = true;
    }
    if (!this._isNotify || ++this._ticksToNotify <= this.MAX_TICK_ROUND) return;
    this._isNotify = false;
    this._ticksToNotify = 0;
    this.DispatchEvent(RedDotEvent.Reddot_REFRESH_REDDOT);
  }

  /** Counts stay until the next player's checks. */
  override Clear(): void {
    this._isGameState = false;
    for (const node of this._waitingQueue.splice(0)) node.isWaitingForTick = false;
    this._isNotify = false;
    TimeMgr.clear(this, this.onTick);
  }
}
