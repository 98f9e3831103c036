import { expect, it } from "vitest";
import { ByteBuffer } from "./bytes";

it("writes and reads little-endian numbers and bytes", () => {
  const buffer = new ByteBuffer();
  buffer.writeUint32(0xfffffffe);
  buffer.writeUint32(777);
  buffer.writeUint16(0xfffe);
  buffer.writeUint16(0xfffe);
  buffer.writeBytes(new Uint8Array(101).fill(200));
  expect([...buffer.toBytes().subarray(0, 13)]).toEqual([
    254, 255, 255, 255, 9, 3, 0, 0, 254, 255, 254, 255, 200,
  ]);
  buffer.pos = 0;
  expect([
    buffer.getInt32(),
    buffer.getUint32(),
    buffer.getUint16(),
    buffer.getInt16(),
    buffer.getUint8(),
  ]).toEqual([-2, 777, 0xfffe, -2, 200]);
  expect(buffer.pos).toBe(13);
});

it("never shows what an earlier use left behind", () => {
  const buffer = new ByteBuffer(new Uint8Array([1, 2, 3, 4]).subarray(1));
  expect([...new Uint8Array(buffer.buffer)]).toEqual([2, 3, 4]);
  buffer.clear();
  buffer.writeBytes(new Uint8Array([7]));
  buffer.pos = 0;
  expect(() => buffer.getUint16()).toThrow(RangeError);
  expect(buffer.pos).toBe(0);
  buffer.length = 3;
  expect([...buffer.toBytes()]).toEqual([7, 0, 0]);
});
