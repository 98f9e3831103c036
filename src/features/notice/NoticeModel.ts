import { GameModelBase, Singleton } from "../../base";

/** What the operators have to announce. */
export class NoticeModel extends GameModelBase {
  static get Ins(): NoticeModel {
    return Singleton(NoticeModel);
  }

  OpenNotice(): void {}
}
