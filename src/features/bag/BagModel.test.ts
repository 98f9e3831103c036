/*
 * Checks `BagModel` by calling its server handlers directly with schema messages, without a
 * socket. The model is a singleton, so its state is reset before each test, and small helpers
 * build and deliver the messages. Events that the model holds back until the end of a frame come
 * out when a test steps `FrameLoop` by hand. The expected numbers rest on the real item tables
 * loaded by `startBag`.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { EventSystem, GameEvent, RedDotEvent } from "../../base";
import type { EventName } from "../../base/EventSystem";
import { FrameLoop } from "../../engine";
import { bag, type Fields } from "../../net/schema/schema.js";
import { BagType, ItemPropType } from "../../shared/items";
import { EquipModel } from "../equipment/EquipModel";
import { BagModel } from "./BagModel";
import { startBag } from "./fixture";

const model = BagModel.Ins;
const { Bag, Equip, CommanderEquip } = BagType;
/**
 * `stray` has no row in the item table; the group test counts on the error logged for it.
 */
const [sword, ore, gift, stray] = [20107, 60001, 50001, 5];

beforeAll(startBag);
// `Clear` takes the frame callback away, so `OnPlayerInit` has to register it again. The step then
// sends off events still waiting from the test before, which `Clear` does not drop.
beforeEach(() => {
  model.Clear();
  model.OnPlayerInit();
  FrameLoop.step(16);
});
afterEach(() => vi.restoreAllMocks());

const item = (series: string, id: number, count = 1, prop: [type: number, value: number][] = []) =>
  new bag.Item({
    series,
    id,
    count,
    prop: prop.map(([type, value]) => ({ type, value })),
  } as Fields<bag.Item>);
/**
 * Replaces the whole bag: what lay in it and is not in `items` is gone.
 */
const fill = (bagType: number, ...items: bag.Item[]) =>
  model.SBagItemList(new bag.SBagItemList({ bagType, items }));
const add = (bagType: number, one: bag.Item) => model.SAddItem(new bag.SAddItem({ bagType, item: one }));
const remove = (bagType: number, series: string) => model.SDelItem(new bag.SDelItem({ bagType, series }));
const change = (bagType: number, one: bag.Item) =>
  model.SChangeItem(new bag.SChangeItem({ bagType, item: one }));

/** Names of the events told from now on. */
function listen(...names: EventName[]): string[] {
  // The array is also the caller under which the listeners are registered, so
  // `RemoveCallerEvent(told)` takes them off together. Empty it with `splice(0)`, since a new
  // array would no longer be the one they push to.
  const told: string[] = [];
  for (const name of names) EventSystem.AddEvent(name, told, () => told.push(name));
  return told;
}

it("counts an item over all its stacks, as the server told them last", () => {
  // 3 + 4 gives 7. A change sets the count of its stack instead of adding to it, so 9 is left once
  // "b" is gone.
  fill(Bag, item("a", ore, 3), item("b", ore, 4));
  expect(model.GetItemIdDataCount(ore)).toBe(7);
  change(Bag, item("a", ore, 9));
  remove(Bag, "b");
  expect([model.GetItemIdDataCount(ore), model.GetItemIdData(ore)]).toEqual([9, ["a"]]);
  // Told once more: neither the old count stays nor a second entry comes.
  add(Bag, item("a", ore, 5));
  expect([model.GetItemIdDataCount(ore), model.GetItemIdData(ore), model.GetBagTypeData(Bag)]).toEqual([
    5,
    ["a"],
    ["a"],
  ]);
  fill(Bag, item("a", ore, 2), item("c", gift));
  expect([model.GetItemIdDataCount(ore), model.GetItemIdDataCount(gift)]).toEqual([2, 1]);
  // The same series becomes another item: it must leave the list of `gift` and join that of `ore`,
  // which gives 2 + 8 = 10 and 0.
  change(Bag, item("c", ore, 8));
  expect([model.GetItemIdDataCount(ore), model.GetItemIdDataCount(gift)]).toEqual([10, 0]);
  expect(model.GetItemInfoData("c")!.config!.id).toBe(ore);
});

it("keeps a piece that lies in its new bag before it leaves the old one, and tells who wears it", () => {
  const [put, taken] = [
    vi.spyOn(EquipModel.Ins, "SetEquipData"),
    vi.spyOn(EquipModel.Ins, "RemoveEquipData"),
  ];
  fill(Equip, item("a", sword, 1, [[ItemPropType.ipEquipQuality, 4]]));
  // The second message carries no properties, yet quality 4 is still there afterwards, because the
  // record is reused for the same series. Removing it from `Equip` must not delete that record
  // while `CommanderEquip` lists it.
  add(CommanderEquip, item("a", sword));
  remove(Equip, "a");
  const piece = model.GetItemInfoData("a");
  expect([model.GetBagTypeData(Equip), model.GetBagTypeData(CommanderEquip)]).toEqual([[], ["a"]]);
  expect([piece!.GetItemProp(ItemPropType.ipEquipQuality), model.GetItemIdDataCount(sword)]).toEqual([4, 1]);
  remove(CommanderEquip, "a");
  // One call each with the very same record: moving out of `Equip` tells `EquipModel` nothing, and
  // the last removal hands over the item although the model has just dropped it.
  expect([put.mock.calls, taken.mock.calls]).toEqual([[[piece]], [[piece]]]);
  expect(model.GetItemInfoData("a")).toBeUndefined();
});

it("tells a burst of changes once, at the end of the frame", () => {
  const told = listen(
    GameEvent.Event_Bag_AddItem,
    GameEvent.Event_Bag_DelItem,
    GameEvent.Event_Bag_UpdateItem,
    GameEvent.Event_Bag_Update,
    RedDotEvent.Reddot_Equip_Event,
  );
  // Ten additions ask for three events each, but the waiting set keeps one of each name, in the
  // order first asked for.
  for (let index = 0; index < 10; index++) add(Bag, item(`s${index}`, ore));
  expect(told).toEqual([]);
  FrameLoop.step(16);
  expect(told.splice(0)).toEqual(["Event_Bag_AddItem", "Event_Bag_Update", "Reddot_Equip_Event"]);
  change(Bag, item("s1", ore, 2));
  // A change tells of the item and the red dot at once; just the general update waits for the
  // frame.
  expect(told.splice(0)).toEqual(["Event_Bag_UpdateItem", "Reddot_Equip_Event"]);
  FrameLoop.step(16);
  expect(told).toEqual(["Event_Bag_Update"]);
  EventSystem.RemoveCallerEvent(told);
});

it("tells of a property only when it is another one", () => {
  const told = vi.fn();
  EventSystem.AddEvent(GameEvent.Event_Bag_UpdateItemProperty, told, told);
  const { ipEquipLevel, ipEquipQuality } = ItemPropType;
  // This expectation can hold only if a new record already answers 1 for its level, since the
  // model compares before it stores.
  add(Equip, item("a", sword, 1, [[ipEquipLevel, 1]]));
  expect(told).not.toHaveBeenCalled();
  change(
    Equip,
    item("a", sword, 1, [
      [ipEquipLevel, 1],
      [ipEquipQuality, 3],
    ]),
  );
  // The model dispatches the pair as one array, and the listener gets it as two arguments.
  expect(told.mock.calls).toEqual([[ipEquipQuality, "a"]]);
  EventSystem.RemoveCallerEvent(told);
});

it("shows the groups of the bag, and which of them wait to be opened", () => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  // Four cases: `ore` has a red check and fails it with 9, 10002 has no check and so stays
  // undefined, `stray` has no config, and `sword` belongs to no group. The last two are not shown.
  fill(Bag, item("a", ore, 9), item("b", 10002, 2), item("c", stray), item("d", sword));
  const shown = (group: number) =>
    model
      .SetBagGroupItemIconDatas(Bag, group)
      .map(({ childId, isShowRed, itemClickType }) => [childId, isShowRed, itemClickType]);
  expect([shown(0), shown(1)]).toEqual([
    [
      [ore, false, 7],
      [10002, undefined, 7],
    ],
    [[10002, undefined, 7]],
  ]);
  expect([0, 1, 2].map((group) => model.CheckBagGroupRed(Bag, group))).toEqual([0, 0, 0]);
  // The tenth piece is enough for one use, so group 2 and the group of everything, 0, turn red,
  // while group 1 does not.
  change(Bag, item("a", ore, 10));
  expect([0, 1, 2].map((group) => model.CheckBagGroupRed(Bag, group))).toEqual([1, 0, 1]);
  fill(Bag, item("g", gift));
  expect(shown(2)).toEqual([[gift, true, 7]]);
  expect(error).toHaveBeenCalledWith("未找到道具Id", stray);
});

it("finds spare equipment and its materials by their kind", () => {
  fill(Equip, item("a", sword), item("b", 30001), item("c", ore));
  // The mask has one bit for each main type: 2 is `1 << 1` and finds the sword, 4 is `1 << 2` and
  // finds 30001, and 6 finds both. The ore matches neither bit.
  const found = (mask: number) => model.GetBagTypeItemInfo(Equip, mask).map(({ series }) => series);
  expect([found(2), found(4), found(6)]).toEqual([["a"], ["b"], ["a", "b"]]);
});
