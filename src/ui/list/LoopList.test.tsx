import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { EventSystem, GameEvent, ObjectFactory } from "../../base";
import { Node2D, tap, type UiComponent, UiList, UiPackage } from "../../engine";
import { openPackage } from "../../engine/kit/fixture";
import { SpineAnimMgr } from "../effects/SpineAnimMgr";
import { frames, startUi } from "../fixture";
import { ViewCell } from "../manager/layers";
import { UIMgr } from "../manager/UIMgr";
import { LoopItemBase } from "./LoopItemBase";
import { LoopList } from "./LoopList";

class Row extends LoopItemBase<string> {
  static made = 0;
  static rendered = 0;
  shows = "";
  override Init(com: UiComponent): void {
    super.Init(com);
    Row.made++;
    EventSystem.AddEvent(GameEvent.Event_NewDay, this, () => {});
  }
  override RefreshDataInfo(index: number, data: string): void {
    super.RefreshDataInfo(index, data);
    Row.rendered++;
    this.shows = data;
  }
}

let root: UiComponent;
let loop: LoopList<string>;
const rows = (count: number) => Array.from({ length: count }, (_, index) => `row ${index}`);

beforeAll(async () => {
  startUi();
  await openPackage("Lists", {
    Row: <component width={100} height={50} />,
    Outer: (
      <component>
        <list name="outer" width={100} height={200} scroll="vertical">
          <component width={100} height={400}>
            <list name="inner" item="Row" width={100} height={400} scroll="none" />
          </component>
        </list>
        <list name="plain" item="Row" width={100} height={200} scroll="vertical" />
      </component>
    ),
  });
});

beforeEach(() => {
  const layer = UIMgr.Instance.GetViewGroup(ViewCell.UIBottom).parentNode;
  root = layer.addChild(UiPackage.create("Lists", "Outer") as UiComponent);
  loop = ObjectFactory.Pop(LoopList<string>);
  Row.made = 0;
  Row.rendered = 0;
});

afterEach(async () => {
  loop.Dispose();
  root.dispose();
  // The list has gone from under the finger: the next tap there would not count yet.
  await frames(20);
  vi.restoreAllMocks();
});

function start(list: UiList, count: number, isVirtual = true): void {
  loop.SetList(list);
  loop.SetClass(Row);
  loop.SetData(rows(count));
  loop.StartCreate(isVirtual);
}

it("makes one object for each child, which shows the rows in turn", async () => {
  const clicked: unknown[] = [];
  loop.SetItemClick((index) => clicked.push(index));
  start(root.child("plain", UiList), 100);
  const { made } = Row;
  expect(made).toBeLessThan(10);
  for (let row = 0; row < 100; row++) loop.MoveToIndex(row, false, true);
  expect([Row.made, Row.rendered]).toEqual([made, 100]);
  loop.MoveToIndex(40, false, true);
  tap({ x: 50, y: 75 });
  expect([clicked, loop.GetFirstChildInView()]).toEqual([[41], 40]);
});

it("knows the item of each row in view, also after a jump", () => {
  start(root.child("plain", UiList), 100);
  loop.MoveToIndex(50, false, true);
  const shown = [50, 51, 52].map((row) => (loop.GetItemList()[row] as Row).shows);
  expect([shown, loop.GetItemList().every(Boolean)]).toEqual([["row 50", "row 51", "row 52"], true]);
});

it("lets rows shrink away before it shows the new data; only they take no taps", async () => {
  const list = root.child("plain", UiList);
  const clicked: unknown[] = [];
  loop.SetItemClick((index) => clicked.push(index));
  start(list, 5);
  const [first, second] = list.children;
  loop.Leave([0], () => {
    loop.SetData(rows(5).slice(1));
    loop.RefreshVirtualList();
  });
  await frames(8);
  expect([first.height < 40, second.y < 40, (loop.GetItemList()[0] as Row).shows]).toEqual([
    true,
    true,
    "row 0",
  ]);
  tap({ x: 50, y: first.height / 2 });
  tap({ x: 50, y: second.y + 25 });
  expect(clicked).toEqual([1]);
  await frames(12);
  expect([(loop.GetItemList()[0] as Row).shows, loop.IsLeaving]).toEqual(["row 1", false]);
  expect(list.children.map(({ height, alpha, touchable }) => [height, alpha, touchable])).toEqual(
    list.children.map(() => [50, 1, true]),
  );
});

it("shows new data, and none", () => {
  const list = root.child("plain", UiList);
  start(list, 3);
  loop.SetData(["new"]);
  loop.RefreshVirtualList();
  expect([list.numItems, loop.GetItemList().length, (loop.GetItemList()[0] as Row).shows]).toEqual([
    1,
    3,
    "new",
  ]);
  loop.SetData(null);
  loop.RefreshVirtualList();
  expect(list.numItems).toBe(0);
});

it("hides items outside the list around it", async () => {
  const outer = root.child("outer", UiList);
  loop.SetOptParentList(outer);
  // Its window springs open meanwhile.
  root.setScale(0.5, 0.5);
  start((outer.getChildAt(0) as UiComponent).child("inner", UiList), 8, false);
  const shown = () => loop.GetItemList().map((item) => (item.com.visible ? 1 : 0));
  await frames(2);
  root.setScale(1, 1);
  expect(shown()).toEqual([1, 1, 1, 1, 0, 0, 0, 0]);
  outer.scrollY = 120;
  await frames();
  expect(shown()).toEqual([0, 0, 1, 1, 1, 1, 1, 0]);
  loop.GetItemList()[0].SetActive(true);
  loop.GetItemList()[3].SetActive(false);
  expect(shown()).toEqual([0, 0, 1, 0, 1, 1, 1, 0]);
  loop.onListScroll(true);
  expect(shown()).toEqual([0, 0, 1, 1, 1, 1, 1, 0]);
});

it("takes everything with it", () => {
  let id = 0;
  vi.spyOn(SpineAnimMgr, "PlaySpAnim").mockImplementation(() => ++id);
  const removed = vi.spyOn(SpineAnimMgr, "RemoveSp");
  const counts = () => [Node2D.count, EventSystem.Count];
  root.child("plain", UiList).removeFromParent();
  const before = counts();
  const list = root.addChild(new UiList());
  list.defaultItem = "ui://Lists/Row";
  start(list, 3, false);
  const [first, second] = loop.GetItemList();
  for (const item of [first, first, second]) item.CreateSp(item.com.insId, 7, item.com.node);
  first.RemoveSingleSp(first.com.insId, 0);
  first.RemoveSingleSp(first.com.insId, 2);
  expect(removed.mock.calls).toEqual([[2]]);
  first.RemoveComSp(first.com.insId);
  expect([first, second].map((item) => item.CheckIsCreateSp(item.com.insId))).toEqual([false, true]);
  loop.Dispose();
  expect(removed.mock.calls).toEqual([[2], [1], [3]]);
  expect(counts()).toEqual(before);
  loop = ObjectFactory.Pop(LoopList<string>);
});
