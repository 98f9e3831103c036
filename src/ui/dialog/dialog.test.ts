import { afterEach, beforeAll, describe, expect, it, vi } from "vitest";
import { CFG, CheckBoxData, CheckBoxType, ResMgr } from "../../base";
import { tap, type UiComponent, type UiText } from "../../engine";
import { frames, press, servePackages, startUi } from "../fixture";
import { UIMgr } from "../manager/UIMgr";
import { registerWindows } from "../windows";
import { CheckBoxView } from "./CheckBoxView";
import checkBox from "./CheckBoxView.ui";
import { DualConfirmationView } from "./confirm";
import { HelpTipView } from "./HelpTipView";
import helpTip from "./HelpTipView.ui";

const windows = UIMgr.Instance;

beforeAll(() => {
  startUi();
  registerWindows({ CheckBoxView, HelpTipView });
  const images = ["common_btn_lan_plus", "common_btn_tc_lv", "shangdian_btn_huang_max_shiping"];
  ResMgr.SetIcons(images.map((name) => ({ name, package: "Comm" })));
  const blank = { type: "component", props: {} } as const;
  const components = Object.fromEntries(images.map((name) => [name, blank]));
  servePackages(checkBox, helpTip, { package: "Comm", components });
});
afterEach(async () => {
  windows.CloseAllWin();
  await frames(20);
  vi.restoreAllMocks();
});

const find = (name: string, path: string) =>
  windows.GetWin(name)!.viewIns!.getChildByPath(`AnimNode.${path}`) as UiText;
const dialog = (path: string) => find("CheckBoxView", path);
const isOpen = () => windows.CheckViewIsOpen("CheckBoxView");

const ask = async (fields: Partial<CheckBoxData>) => {
  windows.OpenWin("CheckBoxView", new CheckBoxData(fields));
  await frames(40);
};
const choose = async (path: string) => {
  press(dialog(path));
  await frames(32);
};

describe("the question dialog", () => {
  it.each([
    [CheckBoxType.ConfType, "ConfType.ConfTypeBtn", "ok"],
    [CheckBoxType.CancelAndConfType, "CancelAndConfType.OkBtn", "ok"],
    [CheckBoxType.CancelAndConfType, "CancelAndConfType.CancelBtn", "cancel"],
    [CheckBoxType.ADType, "ADType.OkBtn_AD", "ok"],
    [CheckBoxType.ADType, "ADType.CancelBtn_AD", "cancel"],
  ])("of kind %s is answered by %s", async (checkBoxType, button, answer) => {
    const answers: string[] = [];
    const textFun = () => answers.push("text");
    await ask({
      checkBoxType,
      textFun,
      okFun: () => answers.push("ok"),
      cancelFun: () => answers.push("cancel"),
    });
    expect(["ConfType", "CancelAndConfType", "ADType"].map((panel) => dialog(panel).visible)).toEqual(
      [0, 1, 2].map((type) => type === checkBoxType),
    );
    tap({ x: 10, y: 10 });
    await choose("TextBtn");
    await choose(button);
    expect([answers, isOpen()]).toEqual([["text", answer], false]);
  });

  it("closes by a tap beside it only where the question allows it", async () => {
    const okFun = vi.fn();
    await ask({ okFun, isMaskCanTouch: true });
    tap({ x: 10, y: 10 });
    await frames(20);
    expect([okFun.mock.calls.length, isOpen()]).toEqual([0, false]);
  });

  it("shows what a question brings, and its own title, text and labels elsewhere", async () => {
    const look = () => [
      dialog("TcTitleNode.TitleTxt").text,
      dialog("Page.Desc").text,
      dialog("Page.Desc").align,
      dialog("CancelAndConfType.OkBtn.Txt").text,
    ];
    await ask({});
    const own = look();
    expect(own.slice(2)).toEqual(["center", "确 认"]);
    await ask({ title: "title", desc: "desc", descAlign: 0, okBtnText: "yes" });
    expect(look()).toEqual(["title", "desc", "left", "yes"]);
    await ask({});
    expect(look()).toEqual(own);
  });

  it("goes on to the question that an answer asks", async () => {
    const second = vi.fn();
    DualConfirmationView("first", "", () => DualConfirmationView("second", "", second, false));
    await frames(40);
    await choose("CancelAndConfType.OkBtn");
    expect([isOpen(), dialog("TcTitleNode.TitleTxt").text]).toEqual([true, "second"]);
    await choose("ConfType.ConfTypeBtn");
    expect([isOpen(), second.mock.calls.length]).toEqual([false, 1]);
  });

  it("takes one answer, and shows the question that comes while it closes", async () => {
    const okFun = vi.fn();
    await ask({ title: "first", okFun });
    press(dialog("ConfType.ConfTypeBtn"));
    await frames(2);
    press(dialog("ConfType.ConfTypeBtn"));
    await ask({ title: "second", okFun });
    expect([okFun.mock.calls.length, isOpen(), dialog("TcTitleNode.TitleTxt").text]).toEqual([
      1,
      true,
      "second",
    ]);
    await choose("ConfType.ConfTypeBtn");
    expect([okFun.mock.calls.length, isOpen()]).toEqual([2, false]);
  });

  it("loses no question: the last one stands before the others, and one that nobody asks any more goes", async () => {
    const answers: string[] = [];
    let isLost = true;
    const question = (title: string, isAsked = () => true) =>
      new CheckBoxData({ title, isAsked, okFun: () => answers.push(title) });
    const title = () => dialog("TcTitleNode.TitleTxt").text;
    for (const each of ["buy?", "buy?", "leave?", "leave?"]) windows.OpenWin("CheckBoxView", question(each));
    await frames(40);
    windows.OpenWin(
      "CheckBoxView",
      question("line?", () => isLost),
    );
    await frames(2);
    const shown = [title()];
    isLost = false;
    windows.OnUpdate();
    shown.push(title());
    await frames(32);
    press(dialog("ConfType.ConfTypeBtn"));
    await frames(8);
    // The second tap of a quick pair is no answer to the next one.
    await choose("ConfType.ConfTypeBtn");
    shown.push(title());
    await choose("ConfType.ConfTypeBtn");
    expect([shown, answers, isOpen()]).toEqual([["line?", "leave?", "buy?"], ["leave?", "buy?"], false]);
  });

  it("is as high as its text, up to a point", async () => {
    const heights = [];
    for (const length of [10, 200, 400, 600]) {
      await ask({ desc: "字".repeat(length) });
      heights.push((dialog("Page").parent as UiComponent).height);
    }
    expect(heights[0]).toBeLessThan(heights[1]);
    expect(heights[1]).toBeLessThan(heights[2]);
    expect(heights[3]).toBe(heights[2]);
  });
});

it("help shows the text of its id, or the window's own with a warning", async () => {
  CFG.ruleTextConfig = { 26: { title: "title", content: "content" } };
  const texts = async (id: number) => {
    windows.OpenWin("HelpTipView", id);
    await frames(40);
    const shown = ["TcTitleNode.TitleTxt", "Page.content"].map((path) => find("HelpTipView", path));
    const result = [...shown.map(({ text }) => text), shown[1].leading];
    tap({ x: 10, y: 10 });
    await frames(20);
    return result;
  };
  expect(await texts(26)).toEqual(["title", "content", 10]);
  expect(await texts(1)).toEqual(["说 明", "暂无说明", 8]);
  expect(windows.CheckViewIsOpen("HelpTipView")).toBe(false);
});
