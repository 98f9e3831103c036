import { CFG, CLanguage, glog } from "../../base";
import {
  drawPrivileges,
  type MoneyDrawingKind,
  type MoneyDrawingRow,
} from "../../shared/tables/moneyDrawing";
import { format } from "../../shared/text";
import { NumTOKMA } from "../common/MoneyHelp";
import { IsShieldAd, IsShieldAdAndRecharge } from "../common/unlocks";
import { GetHbConfig, GetNewHbConfigId } from "../goods/awards";
import { ChapterModel } from "../home/ChapterModel";
import { PrivilegeModel } from "../vip/PrivilegeModel";

/** Colours of the window's texts by kind. */
export const MoneyDrawingTextColor: Readonly<Record<number, string>> = { 1: "#ffe8d0", 2: "#d9c8ec" };

/** One of the two draws for goods: 1 fortune, 2 alchemy. */
export class MoneyDrawingData {
  /** Free and paid draws of today. */
  getTimes = 0;
  private watched = 0;
  private row: MoneyDrawingRow | undefined;
  /** The kind's own row. */
  _curGlobalCons!: MoneyDrawingKind;

  constructor(readonly id: number) {}

  /** Draws of today for ads; where there are no ads, none are left. */
  get adTimes(): number {
    return IsShieldAdAndRecharge(1) || IsShieldAd() ? this._curGlobalCons.adTime : this.watched;
  }
  set adTimes(value: number) {
    this.watched = value;
  }

  /** The last chapter that is cleared decides what a draw brings. */
  SetCons(): void {
    const { serverChapterNum, serverLevel } = ChapterModel.Ins;
    const current = serverChapterNum || 1;
    const isCleared = serverLevel === CFG.mainlineconfig[current]?.chaptMaxNum;
    const chapter = isCleared ? current : current - 1;
    const kind = CFG.moneyDrawingGlobalConfig[this.id];
    const row = CFG.moneyDrawingConfig[this.id]?.[chapter];
    if (kind) this._curGlobalCons = kind;
    if (kind && row) this.row = row;
    else if (chapter > 0) glog.Error("炼金没有配置", this.id, chapter);
  }

  HadFreeTimes(): boolean {
    return this.getTimes < this._curGlobalCons.freeTime;
  }

  HadAllTimes(): boolean {
    return this.getTimes < this.GetMaxTimes();
  }

  HadADTimes(): boolean {
    return this.adTimes < this._curGlobalCons.adTime;
  }

  GetMaxTimes(): number {
    return this._curGlobalCons.maxTime + PrivilegeModel.Ins.GetActivatedPgWithType(drawPrivileges[this.id]);
  }

  /** The least and the most that a draw brings; nothing before the first chapter is cleared. */
  GetLessNumTxt(): string {
    if (!this.row) return "";
    const { minAward, criNum } = this.row;
    const most = minAward.count * (criNum.at(-1)?.[0] ?? 1);
    const name = GetHbConfig(GetNewHbConfigId(minAward.type, minAward.id))?.name ?? "";
    return format(CLanguage.GetText("c125"), NumTOKMA(minAward.count), NumTOKMA(most)) + name;
  }

  GetUsedNumTxt(): string {
    const used = `[color=#45eb25]${this.getTimes}[/color]`;
    return format(this._curGlobalCons.usedTxt, used, this.GetMaxTimes());
  }
}
