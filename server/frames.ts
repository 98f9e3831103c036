import "../src/net/schema/codecs";
import { ClientFrame, LengthExtra, ServerFrame } from "../src/net/schema/frame";
import { type MsgId, ProtoDict, type Response } from "../src/net/schema/ProtoDict";
import type { Fields } from "../src/net/schema/schema.js";

export interface Request {
  id: number;
  message: object;
}

/** Throws for whatever is not a request that the protocol knows. */
export function readRequest(frame: Buffer): Request {
  const body = frame.subarray(ClientFrame.BodyAt);
  const isFrame =
    frame.length >= ClientFrame.BodyAt &&
    frame.readUInt32LE(0) === ClientFrame.Mark &&
    frame.readUInt32LE(ClientFrame.LengthAt) === body.length + LengthExtra;
  if (!isFrame) throw new Error(`no frame (${frame.length} bytes)`);
  const id = frame.readUInt16LE(ClientFrame.IdAt);
  const codec = ProtoDict.getProto(id)?.request;
  if (!codec) throw new Error(`unknown message ${id}`);
  return { id, message: codec.decode(body) };
}

export function writeMessage<Id extends MsgId>(id: Id, message: Fields<Response<Id>>): Uint8Array {
  const body = ProtoDict.getProto(id)!.response!.encode(message).finish();
  const frame = Buffer.alloc(ServerFrame.BodyAt + body.length);
  frame.writeUInt16LE(id, ServerFrame.IdAt);
  frame.set(body, ServerFrame.BodyAt);
  return frame;
}
