import { CLanguage, GameModelBase, Singleton } from "../../base";
import { AddNotify_C, UIMgr } from "../../ui";
import { PhpManager } from "../platform/PhpManager";
import { Q7Platform } from "../platform/Q7Platform";

export interface Notice {
  title: string;
  content: string;
}

/** What the operators have to announce. */
export class NoticeModel extends GameModelBase {
  static get Ins(): NoticeModel {
    return Singleton(NoticeModel);
  }

  /** The platform has a place for them. */
  get isOffered(): boolean {
    const { noticeNumURL, noticeURL } = Q7Platform.platformData;
    return Boolean(noticeNumURL && noticeURL);
  }

  /** Shows the newest. */
  OpenNotice(): void {
    PhpManager.GetNoticeVersion(() => PhpManager.GetNoticeContent((reply) => this.show(reply)));
  }

  private show(reply: string): void {
    const notice = firstOf(reply);
    if (notice) UIMgr.Instance.OpenWin("NoticeView", notice);
    else AddNotify_C(CLanguage.GetText("c418"));
  }
}

/** Nothing, when a failure is described in place of the list. */
function firstOf(reply: string): Notice | undefined {
  try {
    const notices: unknown = JSON.parse(reply);
    return Array.isArray(notices) ? notices[0] : undefined;
  } catch {
    return undefined;
  }
}
