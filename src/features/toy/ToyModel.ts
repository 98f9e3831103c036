import { AttrModelBase, CFG, GameEvent, glog, Language, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import { type AttrID, SystemAttrType } from "../../shared/attributes";
import { IconName } from "../../shared/icons";
import type { Rows } from "../../shared/tables";
import { type CommanderSkillRow, SkillType } from "../../shared/tables/commanderSkills";
import type { ToyLevelRow, ToyRow, ToySkillStarRow } from "../../shared/tables/toys";
import { TabGroup } from "../../shared/tables/widgets";
import { format } from "../../shared/text";
import { canSkillRise, toyBonuses } from "../../shared/toys";
import { AddNotify_C, GetTabList, type UITabCustomData } from "../../ui";
import { TextHelp } from "../../ui/effects/TextHelp";
import { CommanderModel } from "../commander/CommanderModel";
import { CardState } from "../common/CommonItemData";
import type { CommonSkillItemData } from "../common/CommonSkillItemData";
import { All, type FitleData } from "../common/FilterBGDownNode";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { GetAttrShowStr } from "../goods/attributes";
import { Reddot_Toy } from "./Reddot_Toy";
import { ToyItemData } from "./ToyItemData";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** A toy goes, or has risen. */
    Event_ToyInfo_Update: [];
    Event_ToyFrags_Update: [];
    /** A skill of the toys has a new star. */
    Event_ToySkill_UpStar: [];
  }
}

/** The tabs of the toys' window, in their order. */
export const toyTabs = ["ToySkillToyView", "ToyView", "ToyLotteryView"] as const;

const gain = "#00BC1F";

/** The player's toys. */
export class ToyModel extends AttrModelBase {
  readonly idToyDic = new Map<number, ToyItemData>();
  protected override _systemAttrType = SystemAttrType.Toy;
  /** One list for all callers. */
  private readonly shownSkills: CommonSkillItemData[] = [];

  static get Ins(): ToyModel {
    return Singleton(ToyModel);
  }

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.toyInfo, this.SToyInfo, this);
    socket.listen(MsgId.toyUpdate, this.SToyUpdate, this);
    socket.listen(MsgId.toyFragList, this.SToyFragList, this);
    socket.listen(MsgId.toyFragUpdate, this.SToyFragUpdate, this);
  }

  override OnPlayerInit(): void {
    super.OnPlayerInit();
    this.idToyDic.clear();
    for (const row of Object.values(this.toyConsDic)) this.idToyDic.set(row.id, new ToyItemData(row));
  }

  override Clear(): void {
    super.Clear();
    this.idToyDic.clear();
  }

  // Tables

  get toyConsDic(): Rows<ToyRow> {
    return CFG.toyConfig;
  }

  /** By toy, then level. */
  get toyUpConsDic(): Rows<Rows<ToyLevelRow>> {
    return CFG.toyUpConfig;
  }

  get toySkillConsDic(): Rows<CommanderSkillRow> {
    return CFG.commanderSkillConfig[SkillType.ToySkill];
  }

  /** By skill, then star. */
  get toySkillStarConsDic(): Rows<Rows<ToySkillStarRow>> {
    return CFG.toySkillStarConfig;
  }

  // What the server says

  SToyInfo({ list }: other.SToyInfo): void {
    for (const toy of list) this.take(toy.id, { level: toy.level, state: CardState.State_Activated });
    this.tellToys();
  }

  SToyUpdate({ id, level }: other.ToyInfo): void {
    this.take(id, { level, state: CardState.State_Activated });
    this.tellToys();
  }

  SToyFragList({ list }: other.SToyFragList): void {
    for (const { id, count } of list) this.take(id, { count });
    this.DispatchEvent(GameEvent.Event_ToyFrags_Update);
  }

  SToyFragUpdate({ id, count }: other.ToyFragment): void {
    this.take(id, { count });
    this.DispatchEvent(GameEvent.Event_ToyFrags_Update);
  }

  private take(id: number, news: Partial<ToyItemData>): void {
    const toy = this.idToyDic.get(id);
    if (toy) Object.assign(toy, news);
    else glog.Error("玩具不存在", id);
  }

  private tellToys(): void {
    this.SetAttrUpdateState();
    this.DispatchEvent(GameEvent.Event_ToyInfo_Update);
  }

  // Requests

  CToyAct(id: number): void {
    MainSocket.Ins.sendOnce(MsgId.toyActive, { id });
  }

  CToyUpgrade(id: number): void {
    MainSocket.Ins.sendOnce(MsgId.toyLevel, { id });
  }

  CToySkillUpStar(skillId: number): void {
    MainSocket.Ins.sendOnce(MsgId.toySkillStar, { skillId }, (reply) => this.SToySkillUpStar(reply));
  }

  SToySkillUpStar({ skillId, star }: other.SToySKillStar): void {
    const skill = CommanderModel.Ins.GetSkillData(SkillType.ToySkill, skillId);
    if (!skill) {
      glog.Error("玩具技能不存在", skillId);
      return;
    }
    skill.stars = star;
    this.DispatchEvent(GameEvent.Event_ToySkill_UpStar);
  }

  /** Sets a toy going, or lets it rise. */
  ToyAction(id: number): void {
    const toy = this.idToyDic.get(id);
    if (!toy) glog.Error("玩具不存在", id);
    else if (toy.state === CardState.State_Lock) this.CToyAct(id);
    else if (toy.CheckCanUplevel()) this.CToyUpgrade(id);
    else AddNotify_C(Language.GetStr("l191"));
  }

  // What others ask

  /** The toys are there for the player. */
  CheckSysUnlock(): boolean {
    return GetMainMenuIsOpen("ToyView");
  }

  GetRedNums(): number {
    if (!this.CheckSysUnlock()) return 0;
    return [...this.idToyDic.values()].reduce((sum, toy) => sum + toy.GetRedNums(), 0);
  }

  /** Fragments of a toy. */
  GetFrag(id: number): number {
    return this.idToyDic.get(id)?.count ?? 0;
  }

  IsActive(id: number): boolean {
    const toy = this.idToyDic.get(id);
    if (!toy) glog.Error("玩具不存在", id);
    return toy?.state === CardState.State_Activated;
  }

  /** 1 while all toys of the skill's set are ready for its next star. */
  GetToySkillState(skillId: number): number {
    const row = this.toySkillConsDic[skillId];
    const stars = CommanderModel.Ins.GetSkillData(SkillType.ToySkill, skillId)?.stars ?? 0;
    const levelOf = (toy: number) => this.idToyDic.get(toy)?.level ?? 0;
    return Number(row !== undefined && canSkillRise(CFG, row, stars, levelOf));
  }

  /** Skills that hang on toys; the others gain no stars. */
  GetSkillValueByType(type: SkillType): CommonSkillItemData[] {
    this.shownSkills.length = 0;
    for (const skill of CommanderModel.Ins.GetSkillValueByType(type))
      if (skill.GetCurCnf()?.unlockCond?.length) this.shownSkills.push(skill);
    return this.shownSkills;
  }

  /** The toys of a job, 0 for all: first what can be done, then what is there. */
  GetFiltratedDatas(job: number): ToyItemData[] {
    return [...this.idToyDic.values()].filter(({ config }) => job === 0 || config.job === job).sort(byUse);
  }

  /** A choice for each job, and one for all. */
  GetFilterBGDownList(): FitleData {
    const grounds = { selectName: "wanju_img_shaixuan_06", noSelectName: "wanju_img_shaixuan_04" };
    return {
      fitleItemDatas: [1, 2, 3, 4, 5, 6].map((index) => ({
        index,
        ...grounds,
        size: 0.65,
        iocnName: format(IconName.jinrizhufu_icon, index),
      })),
      AllfitleItemData: { index: All, ...grounds },
    };
  }

  GetTabDataList(): UITabCustomData[] {
    const tabs = GetTabList(TabGroup.Toys);
    for (const [index, tab] of tabs.entries()) {
      tab.isShow = tab.isULock;
      tab.tab1RedDotName = Reddot_Toy.GetChildRedName(index);
    }
    return tabs;
  }

  /** What waits behind a tab that is still locked calls nobody: no tap would put it out. */
  IsTabOpen(tab: (typeof toyTabs)[number]): boolean {
    return GetMainMenuIsOpen(CFG.uiTabConfig[TabGroup.Toys]?.[toyTabs.indexOf(tab) + 1]?.tabULock);
  }

  // Bonuses

  protected override CalAttr(): void {
    const toys = [...this.idToyDic.values()].filter(({ state }) => state === CardState.State_Activated);
    const sums = toyBonuses(
      CFG,
      toys.map(({ id, level }) => [id, level]),
    );
    for (const [id, value] of sums) this._attrDic.Set(id, value);
  }

  /** A line for each bonus of all toys. */
  GetAttrList(): string[] {
    const lines: string[] = [];
    this.GetAttrDic().ForEach((value, id) => {
      const { name, showType } = CFG.fightAttrConfig[id];
      lines.push(name + TextHelp.GetRichTextStr(`+${GetAttrShowStr(value, showType)}`, gain));
    });
    return lines;
  }

  /** What the next level adds to the present one. */
  GetAttrOff(next: Attributes, now: Attributes): [AttrID, number][] {
    const present = new Map(now);
    return next.flatMap(([id, value]): [AttrID, number][] => {
      const more = value - (present.get(id) ?? 0);
      return present.has(id) && more === 0 ? [] : [[id, more]];
    });
  }

  /** Bonuses that a toy has in the end: where its levels stop bringing new ones. */
  GetAttrCount(id: number): number {
    const counts = Object.values(this.toyUpConsDic[id] ?? {}).map(({ levelUpAttr }) => levelUpAttr.length);
    return counts.find((count, index) => count === (counts[index - 1] ?? 0)) ?? 0;
  }
}

type Attributes = ToyLevelRow["levelUpAttr"];

const ranks: readonly ((toy: ToyItemData) => number)[] = [
  (toy) => toy.GetRedNums(),
  ({ state }) => state,
  (toy) => -Number(toy.IsMax()),
  ({ config }) => config.quality,
  ({ level }) => level,
  ({ count }) => count,
];

function byUse(one: ToyItemData, other: ToyItemData): number {
  const rank = ranks.find((rank) => rank(one) !== rank(other));
  return rank ? rank(other) - rank(one) : 0;
}
