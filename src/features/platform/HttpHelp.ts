import { glog, LogTag } from "../../base";
import { httpRequest } from "../../engine";
import type { WebMsgBase } from "./WebMsg";

/** The reply, or what went wrong, which no caller takes for an answer. */
type Answer = (content: string) => void;

/** Requests to web services, whose parameters travel in the address. */
export class HttpHelp {
  /** `addParm` is a ready piece of the address. */
  static Get(url: string, webMsg: WebMsgBase, callBack: Answer, addParm?: string): void {
    get(url, [webMsg.toString(), addParm], callBack);
  }

  static GetNotNull(url: string, webMsg: WebMsgBase, callBack: Answer, addParm?: string): void {
    const address = get(url, [webMsg.toStringNotNull(), addParm], callBack);
    glog.Log(LogTag.Data, address);
  }

  static Post(url: string, webMsg: WebMsgBase, callBack: Answer): void {
    const headers = { "Content-Type": "application/x-www-form-urlencoded" };
    httpRequest(url, { method: "post", data: webMsg.toStringNotNull(), headers }, callBack, callBack);
  }
}

function get(url: string, pieces: (string | undefined)[], callBack: Answer): string {
  const query = pieces.filter(Boolean).join("&");
  const address = query ? `${url}?${query}` : url;
  httpRequest(address, {}, callBack, callBack);
  return address;
}
