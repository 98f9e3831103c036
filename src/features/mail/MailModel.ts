import { GameEvent, GameModelBase, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { mail } from "../../net/schema/schema.js";
import { UIMgr } from "../../ui";

/** `type` of the requests: the game has one box. */
export const MailBox = 1;

/** Nothing is left to take from it. */
export const IsFinished = ({ attachmentList, attStatus }: mail.Mail): boolean =>
  attachmentList.length === 0 || attStatus === 1;

/** The player's letters. All changes come from the server. */
export class MailModel extends GameModelBase {
  /** The newest first. */
  mails: mail.Mail[] = [];
  /** The letter that lies open. */
  CurOpenMail: mail.Mail | null = null;

  static get Ins(): MailModel {
    return Singleton(MailModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.mailList, this.SMailList, this);
    MainSocket.Ins.listen(MsgId.mailDelete, this.SDelMail, this);
  }

  override OnPlayerInit(): void {
    this.mails = [];
    this.DispatchEvent(RedDotEvent.Reddot_MailAndSel_Event);
  }

  SMailList({ list, isClear }: mail.SMailList): void {
    if (isClear) this.mails = [];
    const finished = list.filter((letter) => this.take(letter)).map(({ mailId }) => mailId);
    this.mails.sort((a, b) => b.receiveTime - a.receiveTime);
    this.DeleteMails(MailBox, finished);
    // After a lost line: it was emptied, and the news of that never came.
    if (isClear && this.CurOpenMail && !this.find(this.CurOpenMail.mailId)) this.closeLetter();
    this.tell();
  }

  private closeLetter(): void {
    UIMgr.Instance.CloseWin("MailDetailView");
    this.CurOpenMail = null;
  }

  /** True for a new letter that nobody needs any more. Of a known one only the marks change, and none goes back. */
  private take(letter: mail.Mail): boolean {
    const known = this.find(letter.mailId);
    if (known) {
      known.status ||= letter.status;
      known.attStatus ||= letter.attStatus;
      return false;
    }
    this.mails.push(letter);
    return letter.status === 1 && IsFinished(letter);
  }

  SDelMail({ mailIds }: mail.SDelMail): void {
    for (const id of mailIds) {
      if (id === this.CurOpenMail?.mailId) this.closeLetter();
      const place = this.mails.findIndex(({ mailId }) => mailId === id);
      if (place >= 0) this.mails.splice(place, 1);
    }
    this.tell();
  }

  ReadMails(ids: readonly string[] = []): void {
    if (ids.length > 0) MainSocket.Ins.sendMsg(MsgId.mailRead, { mailIds: this.known(ids) });
  }

  GetMailAwards(type: number, ids: readonly string[]): void {
    MainSocket.Ins.sendMsg(MsgId.mailGetAtt, { type, mailIds: this.known(ids) });
  }

  /** Only those from which nothing is left to take. */
  DeleteMails(type: number, ids: readonly string[]): void {
    const mailIds = ids.filter((id) => {
      const letter = this.find(id);
      return letter && IsFinished(letter);
    });
    if (mailIds.length > 0) MainSocket.Ins.sendMsg(MsgId.mailDelete, { type, mailIds });
  }

  /** Letters that nobody has read. */
  GetReddotNum(): number {
    return this.mails.filter(({ status }) => status === 0).length;
  }

  private find(id: string): mail.Mail | undefined {
    return this.mails.find(({ mailId }) => mailId === id);
  }

  private known(ids: readonly string[]): string[] {
    return ids.filter((id) => this.find(id));
  }

  private tell(): void {
    this.DispatchEvent(GameEvent.Event_MailReceive);
    this.DispatchEvent(RedDotEvent.Reddot_MailAndSel_Event);
  }
}
