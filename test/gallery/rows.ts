// The rows that most windows are made of, with the data that their models would give.
import { UiComponent, UiList } from "../../src/engine";
import { type Goal, GoalItem } from "../../src/features/common/GoalItem";
import { LadderItem, type Step } from "../../src/features/common/LadderItem";
import { PointBar, type PointGift } from "../../src/features/common/PointBar";
import { type Ranked, RankItem } from "../../src/features/common/RankItem";
import { type Offer, OfferItem } from "../../src/features/shop/OfferItem";
import { AwardState } from "../../src/shared/awardState";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord } from "../../src/shared/tables";
import { type LoopItemBase, LoopList } from "../../src/ui";

const gold: AwardRecord = { type: MoneyType.AWARD_GOLD, id: 0, count: 12_000 };
const diamonds: AwardRecord = { type: MoneyType.AWARD_DIAMOND, id: 0, count: 60 };
const letter: AwardRecord = { type: MoneyType.AWARD_ITEM, id: 10002, count: 2 };
const ad: AwardRecord = { type: MoneyType.AWARD_AD, id: 1, count: 1 };
const nothing = () => {};

const goals: Goal[] = [
  {
    id: 1,
    name: "守住12天",
    awards: [diamonds, gold],
    state: AwardState.Open,
    progress: [7, 12],
    claim: nothing,
    go: nothing,
  },
  { id: 2, name: "召唤5次", awards: [letter], state: AwardState.Claimable, progress: [5, 5], claim: nothing },
  { id: 3, name: "第1天", awards: [diamonds, gold, letter], state: AwardState.Claimed, claim: nothing },
];

const offers: Offer[] = [
  { name: "金币", awards: [gold], price: { ad }, isSoldOut: false, limit: "今日 0/1", buy: nothing },
  {
    name: "邀请函",
    awards: [letter],
    price: { cost: diamonds },
    isSoldOut: false,
    discount: 7,
    buy: nothing,
  },
  {
    name: "邀请函",
    awards: [letter],
    price: { cost: diamonds },
    isSoldOut: true,
    limit: "今日 2/2",
    buy: nothing,
  },
];

const ranks: Ranked[] = [
  { place: 1, name: "红豆骑士", value: "战力 128.5K", portrait: [1, 101], awards: [diamonds, letter] },
  { place: 4, name: "名字很长很长的冒险者", value: "第30章", portrait: [5, 102], awards: [gold] },
  { place: 5, name: "虚位以待", value: "通关第22章，这个位子等你坐" },
];

const steps: Step[] = [
  {
    name: "4",
    isReached: true,
    isCurrent: true,
    columns: [
      { awards: [gold], state: AwardState.Claimed },
      { awards: [diamonds], state: AwardState.Claimable, claim: nothing },
      { awards: [letter], state: AwardState.Locked },
    ],
  },
  {
    name: "5",
    isReached: false,
    isCurrent: false,
    columns: [gold, diamonds, letter].map((award) => ({ awards: [award], state: AwardState.Open })),
  },
];

const gifts = [20, 40, 60, 80, 100].map((need, index): PointGift => {
  const state = [AwardState.Claimed, AwardState.Claimable][index] ?? AwardState.Open;
  return { need, awards: [diamonds], state, claim: nothing };
});

export function showRows(room: UiComponent): void {
  const page = room.child("page", UiList);
  const points = new PointBar();
  points.InitCell(page.child("PointBar", UiComponent), page);
  points.Show(50, gifts);
  const fill = <Row>(name: string, type: new () => LoopItemBase<Row>, rows: Row[]) => {
    const loop = new LoopList<Row>();
    loop.SetList(page.child(name, UiList));
    loop.SetClass(type);
    loop.SetData(rows);
    loop.StartCreate(false);
  };
  fill("goals", GoalItem, goals);
  fill("goods", OfferItem, offers);
  fill("ranks", RankItem, ranks);
  fill("steps", LadderItem, steps);
}
