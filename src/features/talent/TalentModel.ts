import { AttrModelBase, CFG, CLanguage, GameEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import { SystemAttrType } from "../../shared/attributes";
import { System } from "../../shared/systems";
import type { TalentRow } from "../../shared/tables/talents";
import { Branch, talentBonuses, talentNode, talentSkills } from "../../shared/talents";
import { AddNotify_C } from "../../ui";
import { CheckConsume } from "../common/MoneyHelp";
import { SystemOpenModel } from "../home/SystemOpenModel";
import { PlayerModel } from "../player/PlayerModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** A node has been lit. */
    Event_TalentActive: [node: { index: number; flag: Branch }];
  }
}

const None = -1;

/** A row of the ladder with its neighbours on both branches; -1 where there is none. */
export class TalentData {
  preEffIndex = None;
  preExEffIndex = None;
  nextEffIndex = None;
  nextExEffIndex = None;

  constructor(
    /** The one above the highest row has none. */
    readonly config: TalentRow | undefined,
    readonly realIndex: number,
  ) {}

  /** The nearest node below on a branch. */
  before(branch: Branch): number {
    return branch === Branch.Normal ? this.preEffIndex : this.preExEffIndex;
  }

  after(branch: Branch): number {
    return branch === Branch.Normal ? this.nextEffIndex : this.nextExEffIndex;
  }
}

/** The ladder of talents, which all heroes profit from. */
export class TalentModel extends AttrModelBase {
  /** By row, and an empty place after the last one. */
  talentConfigs: (TalentRow | undefined)[] = [];
  /** From the highest row down. */
  readonly talentDatas: TalentData[] = [];
  /** Highest lit node of each branch; 0 = none. */
  curIndex = 0;
  curExIndex = 0;
  /** Skills of the lit nodes, and how often each counts. */
  activedDic: ReadonlyMap<number, number> = new Map();
  protected override _systemAttrType = SystemAttrType.Talent;

  static get Ins(): TalentModel {
    return Singleton(TalentModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.talentInfo, this.STalentInfo, this);
  }

  override OnInitCache(): void {
    const last = Math.max(0, ...Object.keys(CFG.talentConfig).map(Number));
    this.talentConfigs = Array.from({ length: last + 1 }, (_, index) => CFG.talentConfig[index + 1]);
  }

  override OnPlayerInit(): void {
    super.OnPlayerInit();
    this.CheckPreAndNextNode();
  }

  override Clear(): void {
    super.Clear();
    this.activedDic = new Map();
    this.talentDatas.length = 0;
    this.curIndex = 0;
    this.curExIndex = 0;
  }

  private CheckPreAndNextNode(): void {
    const rows = this.talentConfigs.map((config, index) => new TalentData(config, index + 1));
    const link = (branch: Branch, from: TalentData[], note: (row: TalentData, nearest: number) => void) => {
      let nearest = None;
      for (const row of from) {
        if (!row.config) continue;
        note(row, nearest);
        if (talentNode(row.config, branch).effect) nearest = row.realIndex;
      }
    };
    const { Normal, Extra } = Branch;
    link(Normal, rows, (row, nearest) => Object.assign(row, { preEffIndex: nearest }));
    link(Extra, rows, (row, nearest) => Object.assign(row, { preExEffIndex: nearest }));
    rows.reverse();
    link(Normal, rows, (row, nearest) => Object.assign(row, { nextEffIndex: nearest }));
    link(Extra, rows, (row, nearest) => Object.assign(row, { nextExEffIndex: nearest }));
    this.talentDatas.splice(0, this.talentDatas.length, ...rows);
  }

  get progress(): readonly [number, number] {
    return [this.curIndex, this.curExIndex];
  }

  get activedList(): number[] {
    return [...this.activedDic.keys()];
  }

  GetData(index: number): TalentData | undefined {
    return this.talentDatas[this.talentDatas.length - index];
  }

  /** Nothing dark lies between the lit nodes of the branch and this one. */
  IsNext(data: TalentData, branch: Branch): boolean {
    const lit = this.progress[branch];
    return data.before(branch) <= lit && lit < data.realIndex;
  }

  // What the server says

  STalentInfo({ index, exIndex }: other.STalentInfo): void {
    this.curIndex = index;
    this.curExIndex = exIndex;
    this.CheckActived();
    this.DispatchEvent(GameEvent.Event_UpdateAttr);
  }

  STalentActive({ index, flag }: other.TalentAct): void {
    if (!index) return;
    if (flag === Branch.Extra) this.curExIndex = index;
    else this.curIndex = index;
    this.CheckActived();
    this.DispatchEvent(GameEvent.Event_UpdateAttr);
    this.DispatchEvent(GameEvent.Event_TalentActive, { index, flag });
  }

  private CheckActived(): void {
    this.activedDic = talentSkills(CFG, this.progress);
  }

  protected override CalAttr(): void {
    for (const [id, value] of talentBonuses(CFG, this.progress)) this._attrDic.Set(id, value);
  }

  // Requests

  /** Level, price and order are the server's to judge. */
  ActiveTalent(index: number, flag: Branch): void {
    const row = this.talentConfigs[index - 1];
    if (!row || !talentNode(row, flag).effect) return;
    if (flag === Branch.Extra && this.curIndex < index) {
      AddNotify_C(CLanguage.GetText("c327"));
      return;
    }
    MainSocket.Ins.sendOnce(MsgId.talentActive, { index, flag }, (node) => this.STalentActive(node));
  }

  /** Branches whose next node can be lit now. */
  CheckRedNums(): number {
    if (!SystemOpenModel.Ins.GetSystemOpenState(System.Talent)) return 0;
    return [Branch.Normal, Branch.Extra].filter((branch) => this.canLightNext(branch)).length;
  }

  private canLightNext(branch: Branch): boolean {
    const next = this.GetData(this.progress[branch] + 1);
    if (!next?.config || next.config.level > (PlayerModel.Ins.GetPlayerLevel() ?? 0)) return false;
    const node = talentNode(next.config, branch).effect ? next : this.GetData(next.after(branch));
    if (!node?.config || (branch === Branch.Extra && this.curIndex < node.realIndex)) return false;
    const { consume } = talentNode(node.config, branch);
    return !consume || CheckConsume(consume);
  }
}
