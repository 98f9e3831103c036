/*
 * Fills one privilege card's panel from HeroUpCardModel and passes its clicks on. InitCell makes
 * the lists and handlers once; Refresh then works out the days left and lets that number decide
 * the texts, the price and the look of both award lists. Clicks change nothing here: a claim goes
 * to the server through GetCardDaily, and the model's refresh event brings the panel up to date.
 */
import { GameEvent } from "../../base";
import { UiButton, type UiComponent, UiList, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import type { AwardRecord } from "../../shared/tables";
import { CellNode, LoopItemBase, type LoopList } from "../../ui";
import { ShowAwards } from "../common/awardList";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { GetItemDatas } from "../goods/awards";
import { ItemClickType, type ItemIconData } from "../goods/ItemIconData";
import { Pay, ShowPrice } from "../shop/price";
import { HeroUpCardModel, type HeroUpCardType, type PgData } from "./HeroUpCardModel";

/** A line of what the card grants. */
class PgItem extends LoopItemBase<PgData> {
  override RefreshDataInfo(index: number, line: PgData): void {
    super.RefreshDataInfo(index, line);
    this.com.child("Txt", UiObject).text = line.content;
    this.com.child("NormalPg", UiObject).visible = !line.isSpecial;
    this.com.child("SpecialPg", UiObject).visible = line.isSpecial;
  }
}

const hour = 1 / 24;
const minute = hour / 60;

/** Units of time in days: each is told while more than one of it is left. */
const units: readonly [length: number, name: string, round: (count: number) => number][] = [
  [1, "天", Math.ceil],
  [hour, "时", Math.floor],
  [minute, "分钟", Math.floor],
];

/**
 * Takes the first unit that the time exceeds: 1.5 days reads 2天, 0.6 reads 14时 and 0.01 reads
 * 14分钟. Exactly one day is not more than a day, so it reads 24时. Less than a minute falls back to
 * the last unit and reads 0分钟.
 */
function timeLeft(days: number): string {
  const [length, name, round] = units.find(([length]) => days > length) ?? units[2];
  return `剩余:[color=#00bc1f]${round(days / length)}${name}[/color]`;
}

/** One card: what it grants, what it brings at once and each day, and its price while it does not run. */
export class HeroUpCardItem extends CellNode {
  private cardType!: HeroUpCardType;
  private privileges!: LoopList<PgData>;
  private atOnce!: LoopList<ItemIconData>;
  private daily!: LoopList<ItemIconData>;

  override InitCell(root: UiComponent, window: UiComponent, cardType: HeroUpCardType): void {
    super.InitCell(root, window);
    this.cardType = cardType;
    const { chargeId } = HeroUpCardModel.Ins.GetConfig(cardType)!;
    this.privileges = this.MakeList(root.child("PgList", UiList), PgItem);
    this.atOnce = this.MakeList(root.child("AwardList1", UiList), ItemIconLoop);
    this.daily = this.MakeList(root.child("AwardList2", UiList), ItemIconLoop);
    for (const list of [this.privileges, this.atOnce, this.daily]) list.StartCreate(false);
    // Whether there is something to claim is for the server to say.
    this.daily.list.onClick(this, () => HeroUpCardModel.Ins.GetCardDaily(cardType));
    root.child("BuyBtn", UiButton).onClick(this, () => Pay({ rechargeId: chargeId }));
    this.AddEvent(GameEvent.Event_HeroUpCardRefresh, this, this.Refresh);
    this.Refresh();
  }

  /**
   * Days run out without any event, so the time is worked out again whenever the cell is enabled.
   */
  override OnEnable(): void {
    this.Refresh();
  }

  private Refresh(): void {
    const model = HeroUpCardModel.Ins;
    const root = this._cellRoot;
    const { awards, dailyAwards, chargeId, day } = model.GetConfig(this.cardType)!;
    // The cap matters when the card's start lies ahead of the server time known here: with a day
    // of 7 and a start 0.1 days ahead the model gives 7.1, which would read 8天. The -1 of a card
    // never bought passes through.
    const days = Math.min(day, model.CheckValidityPeriod(this.cardType));
    const isValid = days > 0;
    const time = root.child("TopTxt", UiObject);
    const status = root.child("StatusTxt", UiObject);
    time.visible = isValid;
    status.visible = !isValid;
    if (isValid) time.text = timeLeft(days);
    else status.text = days === 0 ? "已过期" : "未激活";
    this.privileges.SetData(model.GetPgDatas(this.cardType));
    this.privileges.RefreshVirtualList();
    ShowPrice(root.child("BuyBtn", UiButton), { rechargeId: chargeId }, isValid);
    // What the purchase brings counts as claimed while the card runs, and as open again once it
    // has run out.
    ShowAwards(this.atOnce, awards, isValid ? AwardState.Claimed : AwardState.Open);
    this.ShowDaily(dailyAwards, isValid);
  }

  private ShowDaily(awards: readonly AwardRecord[], isValid: boolean): void {
    const isClaimed = HeroUpCardModel.Ins.GetInfo(this.cardType)?.daily === 1;
    const records = GetItemDatas(awards, undefined, true, ItemClickType.NoInfo);
    for (const record of records) {
      // On a running card each award carries either the claimed mark or the red dot; otherwise
      // neither, even if the last known daily is still 1.
      record.isShowSelNode = isValid && isClaimed;
      record.isShowRed = isValid && !isClaimed;
    }
    this.daily.SetData(records);
    this.daily.RefreshVirtualList();
  }
}
