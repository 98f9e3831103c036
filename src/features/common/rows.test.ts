import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { Language } from "../../base";
import { Events, type UiComponent, type UiObject, UiPackage } from "../../engine";
import { openPackage } from "../../engine/kit/fixture";
import { AwardState } from "../../shared/awardState";
import { type LoopItemBase, type LoopList, SpineAnimMgr } from "../../ui";
import { frames } from "../../ui/fixture";
import { GoalRow, GoodsCell, LadderStep, PointBar as PointBarLayout } from "../../ui/layout";
import pieces from "../../ui/layout/shared.ui";
import { type Offer, OfferItem } from "../shop/OfferItem";
import { startItems } from "./fixture";
import { type Goal, GoalItem, ShowGoals } from "./GoalItem";
import { LadderItem, type Step } from "./LadderItem";
import { PointBar } from "./PointBar";

const gold = { type: 2, id: 0, count: 500 };

beforeAll(async () => {
  startItems();
  await openPackage("Comm", pieces.components);
  await openPackage("Rows", {
    Goal: GoalRow({}),
    Goods: GoodsCell({}),
    Step: LadderStep({}),
    Points: PointBarLayout({}),
  });
});
beforeEach(() => {
  vi.spyOn(Language, "GetStr").mockImplementation((key) => key);
});
afterEach(() => {
  com.dispose();
  vi.restoreAllMocks();
});

let com: UiComponent;
const part = (path: string) => com.getChildByPath(path) as UiObject;
const show = <Row>(component: string, type: new () => LoopItemBase<Row>, row: Row) => {
  com = UiPackage.create("Rows", component) as UiComponent;
  const item = new type();
  item.Init(com);
  item.RefreshDataInfo(0, row);
  return item;
};
const click = (path: string) => part(path).event(Events.Click);

it.each([
  // state, with a way: caption, red dot, lit, quiet card, called
  [AwardState.Open, true, ["前往", false, true, false, "go"]],
  [AwardState.Open, false, ["未达到", false, false, false, undefined]],
  [AwardState.Claimable, true, ["领取", true, true, false, "claim"]],
  [AwardState.Claimed, true, ["已领取", false, false, true, undefined]],
])("a goal in state %i (way: %s) offers what can be done", (state, hasWay, expected) => {
  let called: string | undefined;
  const act = (name: string) => () => {
    called = name;
  };
  const goal: Goal = { id: 1, name: "goal", awards: [gold], state, progress: [3, 4], claim: act("claim") };
  show("Goal", GoalItem, hasWay ? { ...goal, go: act("go") } : goal);
  click("GetBtn");
  const { greyed } = part("GetBtn");
  const seen = [part("GetBtn.Txt").text, part("GetBtn.RedNode").visible, !greyed, part("DoneBg").visible];
  expect([...seen, called]).toEqual(expected);
  expect(part("Progress").visible).toBe(state === AwardState.Open);
});

it("follows the way of no goal that has moved to where one was just claimed", async () => {
  const go = vi.fn();
  const goal = { id: 1, name: "goal", awards: [gold], claim() {}, go };
  const item = show("Goal", GoalItem, { ...goal, state: AwardState.Claimable });
  click("GetBtn");
  // The line is slow.
  await frames(60);
  item.RefreshDataInfo(0, { ...goal, state: AwardState.Open });
  click("GetBtn");
  expect(go).not.toHaveBeenCalled();
  await frames(60);
  click("GetBtn");
  expect(go).toHaveBeenCalledOnce();
});

it("lets a claimed goal go also when the next one has the same words", () => {
  const goal = { name: "goal", awards: [gold], state: AwardState.Claimable, claim() {} };
  const [claimed, next] = [1, 2].map((id) => ({ ...goal, id }));
  const Leave = vi.fn<LoopList<Goal>["Leave"]>(() => []);
  ShowGoals({ Data: [claimed, next], Leave } as unknown as LoopList<Goal>, [next]);
  expect(Leave.mock.lastCall![0]).toEqual([0]);
});

it.each([
  ["an ad", { price: { ad: { ...gold, type: 10 } } }, ["l130", true, false]],
  ["gold", { price: { cost: gold }, discount: 7 }, ["500", false, true]],
  ["nothing", { price: { rechargeId: 0 } }, ["l130", true, false]],
  ["no second ad", { price: { ad: { ...gold, type: 10 } }, isSoldOut: true }, ["已购买", false, false]],
  ["no more", { price: { cost: gold }, discount: 7, isSoldOut: true }, ["已售罄", false, false]],
] satisfies [string, Partial<Offer>, unknown[]][])("goods cost %s", (_, offer, expected) => {
  show("Goods", OfferItem, { name: "goods", awards: [gold], isSoldOut: false, buy: () => {}, ...offer });
  expect([part("BuyBtn.Txt").text, part("BuyBtn.RedNode").visible, part("OffNode").visible]).toEqual(
    expected,
  );
});

it.each(["its effect is over", "its window closes"])("claims a chest once, when %s", (end) => {
  const opens = vi.spyOn(SpineAnimMgr, "PlaySpAnim").mockReturnValue(1);
  const claim = vi.fn();
  com = UiPackage.create("Rows", "Points") as UiComponent;
  const bar = new PointBar();
  bar.InitCell(com, com);
  bar.Show(20, [{ need: 20, awards: [gold], state: AwardState.Claimable, claim }]);
  for (let taps = 0; taps < 2; taps++) click("ChestList.item0");
  expect([opens.mock.calls.length, claim.mock.calls.length]).toEqual([1, 0]);
  if (end === "its effect is over") {
    opens.mock.lastCall![3]!();
    expect(part("ChestList.item0.Opened").visible).toBe(true);
    // The server has yet to answer.
    click("ChestList.item0");
  }
  bar.OnDispose();
  expect([opens.mock.calls.length, claim.mock.calls.length]).toEqual([1, 1]);
});

it("claims on a ladder what can be claimed, and takes its lists along", () => {
  const claim = vi.fn();
  const step: Step = {
    name: "4",
    isReached: true,
    isCurrent: true,
    columns: [
      { awards: [gold], state: AwardState.Claimable, claim },
      { awards: [gold, gold], state: AwardState.Locked },
    ],
  };
  const item = show("Step", LadderItem, step);
  const [free, paid] = ["AwardsList0", "AwardsList1"].map((name) => part(name) as UiComponent);
  const marks = (list: UiComponent) =>
    list.children.map((award) =>
      ["Ready", "ItemIcon.BatchingNode.MidLock"].map(
        (path) => (award as UiComponent).getChildByPath(path)!.visible,
      ),
    );
  expect([marks(free!), marks(paid!)]).toEqual([
    [[true, false]],
    [
      [false, true],
      [false, true],
    ],
  ]);
  expect([part("LineAbove").visible, part("LineBelow").visible]).toEqual([true, false]);
  (free!.children[0] as UiComponent).getChildByPath("ItemIcon.BatchingNode.ClickBtn")!.event(Events.Click);
  expect(claim).toHaveBeenCalledOnce();
  item.dispose();
  expect(free!.disposed).toBe(true);
});
