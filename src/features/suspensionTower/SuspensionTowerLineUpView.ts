import { CFG, CLanguage, GameEvent } from "../../base";
import { UiComponent, UiList, UiLoader, UiObject, UiPackage, UiText } from "../../engine";
import { format } from "../../shared/text";
import { AddNotify_C, AnimHelper, BaseView, BottomNode, type LoopList, UIMgr } from "../../ui";
import { GridDragKind } from "../common/GridDrag";
import type { HeroData } from "../hero/HeroData";
import { InfoViewHeroCard } from "../hero/page/InfoViewHeroCard";
import { GridItem } from "./GridItem";
import { SuspensionTowerLineUpGridDrag } from "./SuspensionTowerLineUpGridDrag";
import { SuspensionTowerLineUpModel } from "./SuspensionTowerLineUpModel";

/** Pixels between two cells. */
const gap = 4;
const countTime = 0.5;
const [missing, complete] = ["#ff4d5a", "#ffffff"];

const create = (component: string) => UiPackage.create("SuspensionTowerLineUp", component) as UiComponent;

/** Who fights in the floating tower, and where. */
export class SuspensionTowerLineUpView extends BaseView {
  private cells: GridItem[] = [];
  private gridDrags: SuspensionTowerLineUpGridDrag[] = [];
  private heroes!: LoopList<HeroData | null>;
  /** Somebody waits, and there is room. */
  private canPlace = false;

  private get model(): SuspensionTowerLineUpModel {
    return SuspensionTowerLineUpModel.Ins;
  }

  override OnInitData(): void {
    this.model.CBatllInfo();
  }

  override InitCell(): void {
    const node = this._node!;
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns);
    bottom.CellRefresh(this.winName);
    bottom.SetListVisible(false);
    this.model.CReqFightValue();
    this.BuildGrid(node.child("GridNode", UiComponent));
    this.heroes = this.MakeList(node.child("HeroList", UiList), InfoViewHeroCard);
    this.heroes.SetItemClick((index) => this.Place(this.model.GetBattleHeroListSort()[index]));
    this.heroes.SetRenderBack((index) =>
      (this.heroes.GetItemList()[index] as InfoViewHeroCard).SetRed(this.canPlace),
    );
    this.heroes.list.scrollItemToViewOnClick = false;
    this.heroes.StartCreate();
    node.child("ScoringTxt", UiText).text = `${Math.floor(this.model.GetScore())}`;
    this.RefreshAll();
  }

  /** The icons of all heroes lie above all cells. */
  private BuildGrid(node: UiComponent): void {
    const { columns } = CFG.impendingTowerGlobalConfig;
    const rows = this.model.grids.length / columns;
    const add = (component: string, index: number) => {
      const part = node.addChild(create(component));
      part.setXY((index % columns) * (part.width + gap), Math.floor(index / columns) * (part.height + gap));
      return part;
    };
    this.cells = this.model.grids.map((_, index) => this.MakeCell(GridItem, add("Grid", index), node));
    for (const [index, cell] of this.cells.entries()) {
      const holder = add("Hero", index);
      const icon = holder.child("HeroHeadImg", UiLoader);
      cell.SetHeroHeadImgItem(icon);
      const drag = new SuspensionTowerLineUpGridDrag(this.gridDrags);
      Object.assign(drag, {
        index,
        col: index % columns,
        row: Math.floor(index / columns),
        maxColumn: columns,
        maxRow: rows,
        gridSizeX: holder.width + gap,
        gridSizeY: holder.height + gap,
      });
      drag.SetDragDelegate((kind, argument) => this.OnDrag(kind, argument));
      drag.Init(icon);
      this.gridDrags.push(drag);
    }
  }

  override OnBtnClick(): void {
    const tap = (name: string, act: () => void) => this._node!.child(name, UiObject).onClick(this, act);
    tap("BattleHeroBtn", () => this.model.CSetOneKeyBattleInfo());
    tap("StepDpwnBtn", () => this.model.CSetOneKeyStepDownInfo());
    tap("helpBtn", () => UIMgr.Instance.OpenWin("HelpTipView", CFG.impendingTowerGlobalConfig.ruletextId));
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_SuspensionTower_UpdateAllGrid, this, this.RefreshAll);
    this.AddEvent(GameEvent.Event_SuspensionTower_ScoreChange, this, (score, before) =>
      AnimHelper.PlayNum(this._node!.child("ScoringTxt", UiText), before, score, countTime),
    );
  }

  private RefreshAll(): void {
    const { model } = this;
    for (const [index, cell] of this.cells.entries()) cell.CellRefresh(model.grids[index]);
    const waiting = model.GetBattleHeroListSort();
    this.canPlace = model.GetRedNums() > 0;
    this._node!.child("MoreHeroTxt", UiObject).visible = waiting.length === 0;
    const count = model.GetFightingNum();
    const { limitHeroCount } = CFG.impendingTowerGlobalConfig;
    this._node!.child("FightingNumTxt", UiObject).text = format(
      CLanguage.GetText("c139"),
      count < limitHeroCount ? missing : complete,
      count,
      limitHeroCount,
    );
    this.heroes.SetData(waiting);
    this.heroes.RefreshVirtualList();
  }

  private Place(hero: HeroData): void {
    const cell = this.model.GetCanBattleGridId();
    if (cell < 0) AddNotify_C(CLanguage.GetText("c223"));
    else this.model.CSetBattleInfo(cell, hero.heroCon.id);
  }

  private OnDrag(kind: GridDragKind, argument?: number | readonly [start: number, end: number]): void {
    if (kind === GridDragKind.EXCHANGE)
      this.model.ExchangeGridHero(...(argument as readonly [start: number, end: number]));
    if (kind === GridDragKind.CLICK) this.model.CSetBattleInfo((argument as number) + 1, 0);
  }

  override OnReleaseUI(): void {
    for (const drag of this.gridDrags) drag.Clear();
    this.gridDrags = [];
    this.cells = [];
  }
}
