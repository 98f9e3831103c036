import { GameModelBase, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { comm } from "../../net/schema/schema.js";
import { UIMgr } from "../../ui";

/** Gift codes. What one brings comes as all awards do. */
export class GiftExchangeModel extends GameModelBase {
  static get Ins(): GiftExchangeModel {
    return Singleton(GiftExchangeModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.commCdkey, this.SCdkey, this);
  }

  /** The server knows from which platform the player comes. */
  CCdkey(cdkey: string, _channel?: number | null): void {
    MainSocket.Ins.sendOnce(MsgId.commCdkey, { cdkey });
  }

  /** A refused code stays in its field: maybe one letter is wrong. */
  SCdkey({ status }: comm.SCdkey): void {
    if (!status) UIMgr.Instance.CloseWin("GiftExchangeView");
  }
}
