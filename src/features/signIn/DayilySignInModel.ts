import { CFG, GameEvent, GameModelBase, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import type { Rows } from "../../shared/tables";
import { gifts, type SignInRow, type SignInTotalRow, step } from "../../shared/tables/signIn";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { HomeNews, News } from "../home/HomeNews";

declare module "../../base/EventSystem" {
  interface EventArgs {
    DailySigninDayRefresh: [];
  }
}

type Info = Pick<other.SDailySignInfo, "id" | "day" | "today" | "awardbegDay" | "awardDays" | "award">;

/** The daily sign-in: seven days that begin anew, and gifts for all days together. The server counts them. */
export class DayilySignInModel extends GameModelBase {
  private info: Info | null = null;

  static get Ins(): DayilySignInModel {
    return Singleton(DayilySignInModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.dailySignInfo, this.SDailySigninInfo, this);
  }

  override OnPlayerInit(): void {
    this.AddEvent(GameEvent.Event_System_NewOpen, this, this.AutoSignIn);
  }

  // The server's news

  SDailySigninInfo({ id, day, today, awardbegDay, awardDays, award }: other.SDailySignInfo): void {
    const flags = Array.from({ length: gifts }, (_, place) => award[place] ?? 0);
    this.info = { id, day, today, awardbegDay, awardDays, award: flags };
    this.AutoSignIn();
    this.tell();
  }

  private tell(): void {
    this.DispatchEvent("DailySigninDayRefresh");
    this.DispatchEvent(RedDotEvent.Reddot_DailySign_Event);
  }

  /** The window comes by itself until the day is signed. */
  AutoSignIn(): void {
    HomeNews.Speak(this, News.SignIn, () => {
      if (this.info?.today === 0 && GetMainMenuIsOpen("DailySignInView")) HomeNews.Open("DailySignInView");
    });
  }

  // Requests

  /** Only the card of today can be signed. */
  DailySignin(card: number): void {
    const { info } = this;
    if (!info || info.today === 1 || card !== info.day + 1) return;
    MainSocket.Ins.sendOnce(MsgId.dailySignSign, {}, ({ day }) => {
      if (!this.info) return;
      const awardDays = this.info.awardDays + 1;
      Object.assign(this.info, { day, today: 1, awardDays });
      this.tell();
    });
  }

  GetDailyAward(days: number): void {
    MainSocket.Ins.sendOnce(MsgId.dailySignAward, { days }, (reply) => {
      if (!this.info) return;
      this.info.award[(Math.floor(reply.days / step) - 1) % gifts] = 1;
      this.tell();
    });
  }

  // Questions

  GetDataCache(): Readonly<Info> | null {
    return this.info;
  }

  GetSigninDay(): number {
    return this.info?.day ?? 0;
  }

  /** 1 = signed. */
  GetTodaySigninStatus(): number {
    return this.info?.today ?? 0;
  }

  GetRewardDayNums(): number {
    return this.info?.awardDays ?? 0;
  }

  GetBegDaynums(): number {
    return this.info?.awardbegDay ?? 0;
  }

  /** Place of the present row's first gift in the table. */
  GetTotalDayRewardHead(): number {
    return this.GetBegDaynums() / step;
  }

  GetRewardItemStatus(place: number): boolean {
    return this.info?.award[place] === 1;
  }

  GetCurDailyAwardConfig(): Rows<SignInRow> | undefined {
    return CFG.dailySignAwardConfig[this.info?.id ?? 0];
  }

  GetAllRewardConfig(): readonly SignInTotalRow[] {
    return CFG.dailySignRewardConfig;
  }

  /** What waits: today's card, and gifts that are reached. */
  GetRedDotNums(): number {
    const { info } = this;
    if (!info) return 0;
    const waiting = info.award.filter(
      (taken, place) => taken === 0 && info.awardbegDay + step * (place + 1) <= info.awardDays,
    );
    return waiting.length + (info.today === 0 ? 1 : 0);
  }
}
