import { beforeEach, expect, it, vi } from "vitest";
import { EventSystem, GameEvent, RedDotEvent } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { comm, mail } from "../../net/schema/schema.js";
import { UIMgr } from "../../ui";
import { MailModel } from "./MailModel";

const model = MailModel.Ins;
const send = vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue(undefined as never);
const close = vi.spyOn(UIMgr.Instance, "CloseWin").mockReturnValue();
const told: string[] = [];
for (const event of [GameEvent.Event_MailReceive, RedDotEvent.Reddot_MailAndSel_Event])
  EventSystem.AddEvent(event, null, () => told.push(event));

const gift = new comm.Award({ type: 3, count: 5 });
const letter = (mailId: string, fields: ConstructorParameters<typeof mail.Mail>[0] = {}) =>
  new mail.Mail({ mailId, attachmentList: [gift], ...fields });
const receive = (...list: mail.Mail[]) => model.SMailList(new mail.SMailList({ list }));
const ids = () => model.mails.map(({ mailId }) => mailId);

beforeEach(() => {
  model.OnPlayerInit();
  send.mockClear();
  close.mockClear();
  told.length = 0;
});

it("keeps the newest letter first, and equal ones as they came", () => {
  receive(letter("a", { receiveTime: 1 }), letter("b", { receiveTime: 2 }), letter("c", { receiveTime: 2 }));
  expect(ids()).toEqual(["b", "c", "a"]);
  model.SMailList(new mail.SMailList({ isClear: true }));
  expect(ids()).toEqual([]);
  expect(told).toHaveLength(4);
});

it("takes no mark back from a known letter, and changes nothing else of it", () => {
  receive(letter("a", { title: "first" }));
  receive(letter("a", { title: "second", status: 1 }));
  receive(letter("a", { attStatus: 1 }));
  expect(model.mails).toMatchObject([{ title: "first", status: 1, attStatus: 1 }]);
  expect(model.GetReddotNum()).toBe(0);
});

it.each([
  ["read, with a gift", { status: 1 }, false],
  ["read and taken", { status: 1, attStatus: 1 }, true],
  ["read, without a gift", { status: 1, attachmentList: [] }, true],
  ["unread, without a gift", { attachmentList: [] }, false],
])("has a letter that comes %s taken away at once: %j %s", (_what, fields, isGone) => {
  receive(letter("a", fields));
  const question = [[MsgId.mailDelete, { type: 1, mailIds: ["a"] }]];
  expect(send.mock.calls).toEqual(isGone ? question : []);
});

it("asks only for letters that it has", () => {
  receive(letter("a"), letter("b", { attachmentList: [] }));
  model.ReadMails([]);
  model.ReadMails(["a", "x"]);
  model.GetMailAwards(1, ["x", "a"]);
  model.DeleteMails(1, ["a"]);
  model.DeleteMails(1, ["a", "b", "x"]);
  expect(send.mock.calls).toEqual([
    [MsgId.mailRead, { mailIds: ["a"] }],
    [MsgId.mailGetAtt, { type: 1, mailIds: ["a"] }],
    [MsgId.mailDelete, { type: 1, mailIds: ["b"] }],
  ]);
});

it("closes the open letter when it is gone", () => {
  receive(letter("a"), letter("b"));
  model.CurOpenMail = model.mails[0];
  model.SDelMail(new mail.SDelMail({ mailIds: ["b"] }));
  expect(close).not.toHaveBeenCalled();
  model.SDelMail(new mail.SDelMail({ mailIds: ["a"] }));
  expect(close).toHaveBeenCalledWith("MailDetailView");
  expect([model.CurOpenMail, ids()]).toEqual([null, []]);

  const tellAll = (...list: mail.Mail[]) => model.SMailList(new mail.SMailList({ list, isClear: true }));
  tellAll(letter("c"), letter("d"));
  model.CurOpenMail = model.mails[0];
  tellAll(letter("c"));
  expect(close).toHaveBeenCalledOnce();
  tellAll(letter("d"));
  expect([model.CurOpenMail, close.mock.calls.length]).toEqual([null, 2]);
});
