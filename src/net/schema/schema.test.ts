import { expect, it } from "vitest";
import { MsgId, ProtoDict } from "./ProtoDict";
import { bag, comm, hero, mail } from "./schema.js";

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString("hex");

it("writes what is set, be it a default, and nothing else", () => {
  expect(hex(comm.Setting.encode({ key: "" }).finish())).toBe("0a00");
  expect(hex(comm.SShowAward.encode({ way: 0, list: [] }).finish())).toBe("0800");
  expect(comm.ItemProp.decode(comm.ItemProp.encode({ value: -1 }).finish())).toMatchObject({
    type: 0,
    value: -1,
  });
  expect(comm.SSetting.decode(new Uint8Array())).toMatchObject({ list: [] });
});

it("reads lists packed or not, and skips fields it does not know", () => {
  const packed = Uint8Array.of(0x0a, 2, 5, 6);
  const single = Uint8Array.of(0x08, 5, 0x7a, 1, 0xff, 0x08, 6);
  const lists = [packed, single].map((body) => hero.Unlock.decode(body).list);
  expect(lists).toEqual([
    [5, 6],
    [5, 6],
  ]);
});

it.each([
  ["0x20000000000001", "81808080808080 10"],
  ["0xffffffffffffffff", "ffffffffffffffffff01"],
  ["0x0000000ff", "ff01"],
  ["0x000000000", "00"],
])("keeps the 64-bit id %s as it came", (id, varint) => {
  const body = bag.CTakeOn.encode({ series: id }).finish();
  expect(hex(body)).toBe(`10${varint.replace(" ", "")}`);
  expect(bag.CTakeOn.decode(body).series).toBe(id);
  const list = { mailIds: [id, "0x100000000", id] };
  expect(mail.CReadMail.decode(mail.CReadMail.encode(list).finish())).toMatchObject(list);
});

it("writes a 64-bit value that comes as two words", () => {
  const words = { low: 0x3c, high: 0x1a2b, unsigned: false };
  expect(bag.CTakeOn.decode(bag.CTakeOn.encode({ series: words as never }).finish()).series).toBe(
    "0x1a2b0000003c",
  );
});

it("knows every id of the protocol and no other", () => {
  expect(Object.keys(ProtoDict.protos)).toHaveLength(225);
  expect([0, 12, 20, 24, 112, 117, 118, 119, 233].map(ProtoDict.getProto)).toEqual(Array(9).fill(undefined));
  expect(new Set(Object.values(MsgId)).size).toBe(225);
});
