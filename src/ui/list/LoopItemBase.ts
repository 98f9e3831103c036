import { type Class, EventSystem, type GElement, ObjectFactory } from "../../base";
import type { Fn, Node2D, Point, UiComponent, UiList } from "../../engine";
import { LoopList } from "./LoopList";

type Callback = (() => void) | null;

/** What a child of a list does. One object shows many rows in turn, as the child does. */
export class LoopItemBase<Row = unknown> {
  List!: LoopList<Row>;
  com!: UiComponent;
  /** Lies within the area of the list around this one. */
  onArea = true;
  protected index = -1;
  /** For subclasses whose owner wants to be told. */
  protected selectFun: Fn | null = null;
  readonly #lists: GElement[] = [];

  /** Once for each child: find its parts here. */
  Init(com: UiComponent): void {
    this.com = com;
  }

  /** The rows of a list within the child: its awards, for example. To be called in `Init`; the list goes with the item. */
  protected MakeList<Inner>(list: UiList, itemClass: Class<LoopItemBase<Inner>>): LoopList<Inner> {
    const loop = ObjectFactory.Pop(LoopList<Inner>);
    loop.SetList(list);
    loop.SetClass(itemClass);
    this.#lists.push(loop);
    return loop;
  }

  /** Shows a row. */
  RefreshDataInfo(index: number, _data: Row): void {
    this.index = index;
  }

  OnEnable(_arg?: unknown): void {}
  OnHide(): void {}
  Reset(): void {}
  OnReleaseUI(): void {}

  Enable(arg?: unknown): void {
    this.OnEnable(arg);
  }

  Hide(): void {
    this.OnHide();
  }

  SetActive(show: boolean): void {
    this.com.visible = show && this.onArea;
  }

  /** Place of the child's origin on the stage. */
  GetWordPos(): Point {
    return this.com.localToGlobal();
  }

  SetSelectFun(selectFun: Fn): void {
    this.selectFun = selectFun;
  }

  dispose(): void {
    EventSystem.RemoveCallerEvent(this);
    this.OnReleaseUI();
    for (const list of this.#lists.splice(0)) list.Dispose();
  }

  // Effects belong to the child: `comId` is its `insId`.

  CreateSp(comId: number, effectId: number, parent: Node2D, loaded?: Callback, over?: Callback) {
    return this.List.CreateSp(comId, effectId, parent, loaded, over);
  }

  CheckIsCreateSp(comId: number): boolean {
    return this.List.CheckIsCreateSp(comId);
  }

  RemoveComSp(comId: number): void {
    this.List.RemoveComSp(comId);
  }

  RemoveSingleSp(comId: number, insId: number | undefined): void {
    this.List.RemoveSingleSp(comId, insId);
  }
}
