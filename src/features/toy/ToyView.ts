import { GameEvent } from "../../base";
import { UiComponent, UiList, UiObject } from "../../engine";
import { BaseView, type LoopList, UIMgr } from "../../ui";
import { CommonItem } from "../common/CommonItem";
import { All, FilterBGDownNode } from "../common/FilterBGDownNode";
import type { ToyItemData } from "./ToyItemData";
import { ToyModel } from "./ToyModel";

/** All toys, and what they bring together. */
export class ToyView extends BaseView {
  /** 0 for all. */
  private job = 0;
  private filter!: FilterBGDownNode;
  private loop!: LoopList<ToyItemData>;

  override InitCell(): void {
    const node = this._node!;
    this.loop = this.MakeList<ToyItemData>(node.child("ToyList", UiList), CommonItem);
    this.loop.SetData([]);
    this.loop.StartCreate();
    this.loop.SetItemClick((index) => {
      const toy = ToyModel.Ins.GetFiltratedDatas(this.job)[index];
      if (toy) UIMgr.Instance.OpenWin("ToyDetailView", [toy.id, undefined]);
    });
    const choices = ToyModel.Ins.GetFilterBGDownList();
    this.filter = this.MakeCell(
      FilterBGDownNode,
      node.child("FilterNode", UiComponent),
      this._viewIns,
      choices,
    );
    this.filter.SetSelectFun((job) => {
      this.job = job === All ? 0 : job;
      this.ShowToys();
    });
    this.filter.SelectFun(All);
  }

  override OnBtnClick(): void {
    this._node!.child("HelpBtn", UiObject).onClick(this, () =>
      UIMgr.Instance.OpenWin("AttrLockView", ToyModel.Ins.GetAttrList()),
    );
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_ToyInfo_Update, this, this.ShowToys);
    this.AddEvent(GameEvent.Event_ToyFrags_Update, this, this.ShowToys);
  }

  private ShowToys(): void {
    this.loop.SetData(ToyModel.Ins.GetFiltratedDatas(this.job));
    this.loop.RefreshVirtualList();
  }

  override OnReleaseUI(): void {
    this.job = 0;
  }
}
