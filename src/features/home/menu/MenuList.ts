import { CFG, TimeMgr } from "../../../base";
import { UiComponent, type UiList } from "../../../engine";
import type { MenuRow } from "../../../shared/tables/menus";
import { WinConfig } from "../../../ui";
import { CommModel } from "../../common/CommModel";
import { GetMainMenuIsOpen } from "../../common/unlocks";
import { RedDotMgr } from "../../reddot/RedDotMgr";
import { MainMenuCountDownMgr } from "../MainMenuOpenMgr";
import { MenuCell, MenuCellBase } from "./MenuCell";

type Area = NonNullable<MenuRow["hl"]>;
export type OpenCell = [index: number, cell: MenuCellBase];

/** Buttons that show more than their row says, by `uiname`: a feature adds its own beside its windows. */
export const CellTypeMap: Record<string, typeof MenuCell | undefined> = {};

/** Whether the button's window is there, and open to the player. */
export const isOpen = ({ uiname, openUIName }: MenuRow): boolean =>
  WinConfig[openUIName ?? uiname] !== undefined && GetMainMenuIsOpen(uiname);

/**
 * The menu buttons of one area, or those that a screen places itself. Once a second it looks which are open. A button
 * is made when it opens for the first time, and hides when it closes.
 */
export class MenuList {
  /** Open rows at the last look. */
  unLockCount = 0;
  private list: UiList | null = null;
  private rows: MenuRow[] = [];
  private readonly cells = new Map<string, MenuCellBase>();
  private countChanged: (() => void) | null = null;

  /** All buttons of an area, in the order of their `index`. */
  CreateAllCellSort(area: Area, list: UiList): void {
    this.list = list;
    this.rows = CFG.menuTableConfig.filter(({ hl }) => hl === area).sort((a, b) => a.index - b.index);
    this.StartCheck();
  }

  /** A button that stands in the screen already; `isChildClass` gives it picture, name and time of its row. */
  CreateCell(uiname: string, component: UiComponent, isChildClass = false): void {
    const row = CommModel.Ins.GetMenuCon(uiname);
    if (!row) return;
    this.rows.push(row);
    this.make(row, component, isChildClass ? MenuCell : MenuCellBase);
  }

  SetCheckCountChage(countChanged: () => void): void {
    this.countChanged = countChanged;
  }

  StartCheck(): void {
    this.Update();
    TimeMgr.loop(1000, this, this.Update);
  }

  OnEnable(): void {
    this.StartCheck();
  }

  OnHide(): void {
    TimeMgr.clear(this, this.Update);
  }

  /** By `index`. */
  GetCurOpenCells(): OpenCell[] {
    return this.rows.flatMap((row): OpenCell[] => {
      const cell = this.cells.get(row.uiname);
      return cell?.isShown ? [[row.index, cell]] : [];
    });
  }

  OnReleaseUI(): void {
    this.OnHide();
    for (const cell of this.cells.values()) cell.OnReleaseUI();
    this.cells.clear();
    this.rows = [];
    this.countChanged = null;
  }

  private Update(): void {
    const before = this.unLockCount;
    this.unLockCount = 0;
    for (const row of this.rows) {
      const open = isOpen(row);
      const cell = this.cells.get(row.uiname) ?? (open ? this.add(row) : undefined);
      if (open) this.unLockCount++;
      if (!cell) continue;
      cell.SetActive(open);
      cell.SetRedDot(RedDotMgr.Ins.GetRedDotNum(row.uiname));
      if (!open) continue;
      if (row.isHaveRemainTime) {
        cell.SetTime(MainMenuCountDownMgr.GetDownTime(row.isHaveRemainTime, row.customCheckArg));
      } else cell.SetTimeActive(false);
    }
    if (this.unLockCount !== before) this.countChanged?.();
  }

  /** Puts a button at its place among those of its area. */
  private add(row: MenuRow): MenuCellBase | undefined {
    const component = this.list?.addItemFromPool();
    if (!(component instanceof UiComponent)) return undefined;
    const inFront = this.rows.slice(0, this.rows.indexOf(row));
    this.list!.setChildIndex(component, inFront.filter(({ uiname }) => this.cells.has(uiname)).length);
    return this.make(row, component, CellTypeMap[row.uiname] ?? MenuCell);
  }

  private make(row: MenuRow, component: UiComponent, Cell: typeof MenuCellBase): MenuCellBase {
    component.name = row.uiname;
    const cell = new Cell(row, component);
    cell.OnLoad();
    this.cells.set(row.uiname, cell);
    return cell;
  }
}
