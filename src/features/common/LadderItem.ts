import { UiComponent, UiList, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { MoneyType } from "../../shared/money";
import type { AwardRecord } from "../../shared/tables";
import { LoopItemBase, type LoopList } from "../../ui";
import { GetItemData } from "../goods/awards";
import { ItemLockType } from "../goods/ItemIconData";
import { IconRow } from "./IconRow";
import { ClickItemFunc_New } from "./itemTips";

/** A step of a ladder of awards, as its row shows it: passes and funds make it from their own records. */
export interface Step {
  /** On the line. */
  name: string;
  isReached: boolean;
  /** The last one that is reached: here the line ends. */
  isCurrent: boolean;
  /** From the left: free awards first. */
  columns: readonly StepAwards[];
}

export interface StepAwards {
  awards: readonly AwardRecord[];
  state: AwardState;
  /** Only the first claimable one of a column glows and can be claimed; any other tap shows what the award is. */
  claim?: () => void;
  /** Shows what a hero chest holds, in place of its mere name. */
  showChest?: (chest: AwardRecord) => void;
  /** Tells why it can't be claimed, in place of what it is. */
  refuse?: () => void;
}

/** One award in a column. */
export interface Award extends StepAwards {
  award: AwardRecord;
}

/** An award that glows and is claimed by a tap, over a `ReadyIcon` of the layout. */
export class AwardItem extends IconRow<Award> {
  override RefreshDataInfo(index: number, { award, state, claim, showChest, refuse }: Award): void {
    super.RefreshDataInfo(index, { award, awards: [], state });
    const record = GetItemData(award);
    record.isShowSelNode = state === AwardState.Claimed;
    record.isShowLock = state === AwardState.Locked;
    record.lockType = ItemLockType.MidLock;
    record.isShowRed = claim !== undefined;
    this.icon.SetItemData(record);
    const isChest = showChest && award.type === MoneyType.AWARD_HERO_BOX;
    const look = isChest ? () => showChest(award) : (refuse ?? (() => ClickItemFunc_New(record)));
    this.icon.SetClickFun(claim ?? look);
    this.com.child("Ready", UiObject).visible = claim !== undefined;
    const glow = this.com.getTransition("ready");
    if (claim) glow?.play(null, -1);
    else glow?.stop();
  }
}

/** A row over a `LadderStep` of the layout. */
export class LadderItem<Data extends Step = Step> extends LoopItemBase<Data> {
  private lists: LoopList<Award>[] = [];

  override Init(com: UiComponent): void {
    super.Init(com);
    const lists = com.children.filter((child) => child instanceof UiList);
    this.lists = lists.map((list) => this.MakeList(list, AwardItem));
  }

  override RefreshDataInfo(index: number, step: Data): void {
    super.RefreshDataInfo(index, step);
    const { name, isReached, isCurrent, columns } = step;
    const show = (part: string, visible: boolean) => {
      this.com.child(part, UiObject).visible = visible;
    };
    this.com.child("LevelTxt", UiObject).text = name;
    show("StepOn", isReached);
    show("StepOff", !isReached);
    show("LineAbove", isReached);
    show("LineBelow", isReached && !isCurrent);
    for (const [column, loop] of this.lists.entries()) {
      const cell = columns[column];
      const card = this.com.child(`Card${column}`, UiComponent);
      card.child("DoneBg", UiObject).visible = cell.state === AwardState.Claimed;
      loop.SetData(cell.awards.map((award) => ({ ...cell, award })));
      loop.RefreshVirtualList();
    }
  }
}
