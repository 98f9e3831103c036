import { afterEach, expect, it, vi } from "vitest";
import { CfgMgr, EventSystem, GameEvent } from "../../base";
import { UIMgr } from "../../ui";
import { PhpManager } from "../platform/PhpManager";
import { NoticeModel } from "./NoticeModel";

afterEach(() => void vi.restoreAllMocks());

it.each([
  ['[{"title":"new","content":"a"},{"title":"old","content":"b"}]', { title: "new", content: "a" }],
  ["[]", "暂无信息公告"],
  ["{}", "暂无信息公告"],
  ["request failed", "暂无信息公告"],
])("after the reply %s it shows %j", (reply, expected) => {
  CfgMgr.Ins.AddConfig("CLanguage", { c418: "暂无信息公告" } as never);
  const shown: unknown[] = [];
  const listener = {};
  EventSystem.AddEvent(GameEvent.Event_FlutterText_Add, listener, (_kind, text) => shown.push(text));
  vi.spyOn(UIMgr.Instance, "OpenWin").mockImplementation((_name, notice) => void shown.push(notice));
  vi.spyOn(PhpManager, "GetNoticeVersion").mockImplementation((take) => take(0, 0));
  vi.spyOn(PhpManager, "GetNoticeContent").mockImplementation((take) => take(reply));
  NoticeModel.Ins.OpenNotice();
  expect(shown).toEqual([expected]);
  EventSystem.RemoveCallerEvent(listener);
});
