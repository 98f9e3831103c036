import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { EventSystem, GameEvent } from "../../../base";
import { UiComponent, type UiObject } from "../../../engine";
import { MainSocket } from "../../../net/MainSocket";
import { MsgId } from "../../../net/schema/ProtoDict";
import type { hero as schema } from "../../../net/schema/schema.js";
import { registerWindows, UIMgr } from "../../../ui";
import { frames, servePackages } from "../../../ui/fixture";
import pieces from "../../../ui/layout/shared.ui";
import { enterWithHeroes, entry, startHeroes } from "../fixture";
import { HeroModel } from "../HeroModel";
import skills from "../page/HeroInfoView.ui";
import { MainHeroView } from "./MainHeroView";
import layout from "./MainHeroView.ui";

const windows = UIMgr.Instance;
const model = HeroModel.Ins;
let sent: unknown[];

beforeAll(() => {
  startHeroes();
  registerWindows({ MainHeroView });
  servePackages(pieces, layout, skills, { package: "TodayBless", components: {} });
});
beforeEach(async () => {
  sent = [];
  vi.spyOn(MainSocket.Ins, "sendMsg").mockImplementation((...[id, message]: unknown[]) => {
    sent.push([id, message]);
    return undefined as never;
  });
  enterWithHeroes([entry(1), entry(2), entry(3), entry(4, { status: 2 }), entry(5)]);
  model.HeroFragUpdate({ id: 4, count: 12 } as schema.Fragment);
  windows.OpenWin("MainHeroView");
  while (!windows.CheckViewIsOpenAndLoadOver("MainHeroView")) await frames();
  await frames(3);
});
afterEach(async () => {
  windows.CloseWin("MainHeroView");
  await frames(3);
  vi.restoreAllMocks();
});

const node = () => windows.GetWin("MainHeroView")!.viewIns!.child("Node", UiComponent);
const place = (slot: number) => node().child(`battle${slot}`, UiComponent);
const owned = () => node().getChildByPath("BottomList.UnLockNode.unLockList") as UiComponent;
const card = (index: number) => owned().children[index] as UiComponent;
const part = (com: UiComponent, path: string) => com.getChildByPath(`AnimNode.${path}`) as UiObject;
const press = (object: UiObject) => object.event("click", { stopPropagation() {} });
const toggle = (com: UiComponent) => press(part(com, "SubLayer"));
const buttons = (com: UiComponent) =>
  ["SummonBtn", "RemoveBtn", "UseBtn", "UpLevelBtn", "InfoBtn"].filter(
    (name) => part(com, `UpperLayer.${name}`).visible,
  );
const height = (com: UiComponent) => part(com, "SubLayer.Bg").height;
const shownCards = () => owned().children.map(({ visible }) => visible);

describe("a card", () => {
  it("opens at a tap, and closes the one before", () => {
    const closed = height(place(0));
    toggle(place(0));
    expect([buttons(place(0)), height(place(0)) - closed]).toEqual([["RemoveBtn", "InfoBtn"], 82]);
    toggle(card(0));
    expect([buttons(place(0)), height(place(0)) - closed, buttons(card(0))]).toEqual([
      [],
      0,
      ["UseBtn", "InfoBtn"],
    ]);
    toggle(card(0));
    expect(buttons(card(0))).toEqual([]);
  });

  it("offers to summon a hero whose fragments are complete", () => {
    const closed = height(card(1));
    expect([part(card(1), "UpperLayer.BarTex").text, part(card(1), "SubLayer.ExpNode").visible]).toEqual([
      "12/10",
      true,
    ]);
    toggle(card(1));
    expect([buttons(card(1)), height(card(1)) - closed, part(card(1), "SubLayer.ExpNode").visible]).toEqual([
      ["SummonBtn"],
      28,
      false,
    ]);
    press(part(card(1), "UpperLayer.SummonBtn"));
    expect([sent, buttons(card(1))]).toEqual([[[MsgId.heroSummon, { id: 4 }]], []]);
  });
});

describe("the line-up", () => {
  it("shows an empty place where nobody stands, and takes the next hero there", () => {
    expect([0, 1, 2, 3].map((slot) => place(slot).visible)).toEqual([true, true, false, false]);
    toggle(card(0));
    press(part(card(0), "UpperLayer.UseBtn"));
    expect(sent).toEqual([[MsgId.heroBattle, { pos: 3, id: 3 }]]);
    model.SBattle({ pos: 3, id: 3, offId: 0 } as schema.SBattle);
    expect([place(2).visible, owned().children.length]).toEqual([true, 2]);
    // Who has left stays away when the player's data come anew.
    model.SBattle({ pos: 3, id: 0, offId: 3 } as schema.SBattle);
    EventSystem.DispatchEvent(GameEvent.Event_Player_Init);
    expect(place(2).visible).toBe(false);
  });

  it("lets the player choose who makes room, or think better of it", () => {
    model.heroBattles = [1, 2, 1, 2];
    const cancel = node().child("BattleCloseBtn", UiComponent);
    const use = () => {
      toggle(card(0));
      press(part(card(0), "UpperLayer.UseBtn"));
    };
    const greyHint = owned().parent!.getChildByPath("GreyTxt")!;
    expect(greyHint.visible).toBe(true);
    use();
    expect([cancel.visible, shownCards(), sent]).toEqual([true, [true, false, false], []]);
    expect(greyHint.visible).toBe(false);
    press(cancel);
    expect(greyHint.visible).toBe(true);
    expect([cancel.visible, shownCards(), model.selectState, sent]).toEqual([
      false,
      [true, true, true],
      false,
      [],
    ]);
    use();
    toggle(place(1));
    expect(sent).toEqual([[MsgId.heroBattle, { pos: 2, id: 3 }]]);
  });

  it("keeps nobody waiting when the player's data come anew", () => {
    model.heroBattles = [1, 2, 1, 2];
    model.CBattle(3);
    enterWithHeroes();
    EventSystem.DispatchEvent(GameEvent.Event_Player_Init);
    expect([model.selectState, node().child("BattleCloseBtn", UiComponent).visible]).toEqual([false, false]);
  });
});

it("has room below its last row for an opened card, and none without heroes", () => {
  const section = owned().parent!;
  const row = card(0).height + 16;
  expect(section.height).toBe(row + 250);
  enterWithHeroes([entry(1), entry(2)]);
  expect([section.height, node().child("JumpNode", UiComponent).visible]).toEqual([0, true]);
});
