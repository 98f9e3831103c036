import { CFG, GameEvent, GameModelBase, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import { TabGroup } from "../../shared/tables/widgets";
import { GetTabList, type UITabCustomData } from "../../ui";
import { MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import type { FundColumn } from "./Fund";
import { GearsInfoData } from "./GearsInfoData";
import { Reddot_GrowthFund } from "./Reddot_GrowthFund";

/** All columns of a row are claimed. */
const All = 7;

/** The growth fund, gear by gear. */
export class GrowthFundModel extends GameModelBase {
  private gears: GearsInfoData[] = [];
  /** By row: a bit for each claimed column. The gears look at it. */
  private claimed: number[] = [];
  /** Holds while the player signs in again: his menu does not come back for a moment. */
  private isAllClaimed = false;

  static get Ins(): GrowthFundModel {
    return Singleton(GrowthFundModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.gFInfo, this.SGrowFundInfo, this);
    MainSocket.Ins.listen(MsgId.gFCharge, this.SGrowFundCharge, this);
    MainMenuOpenMgr.Register("GrowFundOpen", () => this.CheckSystemOpen());
  }

  override OnPlayerInit(): void {
    const rows = Object.values(CFG.growthFundConfig);
    this.claimed = rows.map(() => 0);
    this.gears = [...new Set(rows.map(({ gear }) => gear))].map(
      (gear) => new GearsInfoData(gear, this.claimed),
    );
  }

  override Clear(): void {
    super.Clear();
    this.gears = [];
    this.claimed = [];
  }

  SGrowFundInfo({ charge, award }: other.SGrowFundInfo): void {
    for (const [index, state] of charge.entries()) {
      const gear = this.gears[index];
      if (gear) gear.chargeState = state;
    }
    for (const [index, state] of award.entries()) this.claimed[index] = state;
    this.SetGetAllAwardState();
    this.announce();
  }

  SGrowFundCharge({ gear, chargeType }: other.SGrowFundCharge): void {
    const data = this.GetGearData(gear);
    if (data) data.chargeState |= 1 << chargeType;
    this.announce();
  }

  CGrowFundAward(id: number, awardType: FundColumn): void {
    MainSocket.Ins.sendOnce(MsgId.gFAward, { id, awardType }, (reply) => this.SGrowFundAward(reply));
  }

  SGrowFundAward({ id, awardType }: other.GrowFundAward): void {
    this.claimed[id - 1] |= 1 << awardType;
    this.SetGetAllAwardState();
    this.announce();
  }

  GetGearData(gear: number): GearsInfoData | undefined {
    return this.gears.find(({ gears }) => gears === gear);
  }

  private SetGetAllAwardState(): void {
    this.isAllClaimed = this.claimed.every((state) => state === All);
  }

  /** As long as anything is left to claim. */
  CheckSystemOpen(): boolean {
    return !this.isAllClaimed;
  }

  /** The row to look at behind a tab. */
  GetScrollIndex(tab: number): number {
    return this.GetGearData(tab + 1)?.GetScrollIndex() ?? 0;
  }

  // Rows by their id

  GetAwardState(id: number, column: FundColumn): AwardState {
    return this.at(id, (gear, row) => gear.StateOf(row, column)) ?? AwardState.Open;
  }

  GetGearsAwardsState(id: number, column: FundColumn): boolean {
    return this.at(id, (gear, row) => gear.GetGearsAwardsState(row, column)) ?? false;
  }

  GetAwardUnlock(id: number): boolean {
    return this.at(id, (gear, row) => gear.GetAwardUnlock(row)) ?? false;
  }

  private at<Answer>(id: number, ask: (gear: GearsInfoData, row: number) => Answer): Answer | undefined {
    const gear = this.GetGearData(CFG.growthFundConfig[id]?.gear);
    return (
      gear &&
      ask(
        gear,
        gear.rows.findIndex((row) => row.id === id),
      )
    );
  }

  /** A tab for each gear up to the first that is closed. */
  GetTabDataList(): UITabCustomData[] {
    const closed = this.gears.findIndex((gear) => !gear.GetGearsUnlock());
    const tabs = GetTabList(TabGroup.GrowthFund).slice(0, closed < 0 ? this.gears.length : closed);
    for (const [index, tab] of tabs.entries()) tab.tab1RedDotName = Reddot_GrowthFund.GetChildRedName(index);
    return tabs;
  }

  private announce(): void {
    this.DispatchEvent(GameEvent.Event_GrowFund);
    this.DispatchEvent(RedDotEvent.Reddot_GrowFund);
  }
}
