import { AttrModelBase, CFG, EventSystem, GameEvent, glog, ports, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import { AttrID, SystemAttrType } from "../../shared/attributes";
import type { Brought } from "../../shared/brought";
import {
  commanderBonuses,
  commanderRateSources,
  commanderSkills,
  FirstCommander,
} from "../../shared/commanders";
import { type Reached, skillConditionsMet, skillProgress } from "../../shared/skillConditions";
import { System } from "../../shared/systems";
import type { AwardRecord } from "../../shared/tables";
import { SkillType } from "../../shared/tables/commanderSkills";
import { HomeTab } from "../../shared/tables/menus";
import type { SkillRow } from "../../shared/tables/skills";
import { TabGroup } from "../../shared/tables/widgets";
import { GetTabList, TabLockType, type UITabCustomData } from "../../ui";
import { CommonSkillItemData, SkillState } from "../common/CommonSkillItemData";
import { GetHbCount } from "../common/MoneyHelp";
import { GetMainMenuIsOpen, IsShieldAd, IsShieldAdAndRecharge } from "../common/unlocks";
import { AttrModel } from "../hero/AttrModel";
import { ChapterModel } from "../home/ChapterModel";
import { PlayerModel } from "../player/PlayerModel";
import type { ToyItemData } from "../toy/ToyItemData";
import { ToyModel } from "../toy/ToyModel";
import { CommanderData, CommanderState } from "./CommanderData";
import { commanderTabs, Reddot_Commander } from "./Reddot_Commander";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** A commander has joined or risen. */
    Event_Commander: [id: number];
    /** Another one stands beside the board. */
    Event_CommanderChange: [id: number];
    /** An ad of the commanders' screen has been watched. */
    Event_CommanderADRef: [];
    /** Skills of commanders or toys have been activated, or change their slots. */
    Event_CommanderAngrySkill: [isNew: boolean];
  }
}

/** A condition of a skill as a line. */
export interface CommamderSkillTaskData {
  state: SkillState;
  txt: string;
}

export enum CommUpKind {
  active = 0,
  upStar = 1,
}

/** A natural skill of a commander. */
export interface GiftedDefine {
  config: SkillRow;
  /** true: the commander has reached the level. */
  isGray: boolean;
  name: string;
  /** The commander's level that brings the skill. */
  level: number;
  commData: CommanderData;
}

/** How much of a price there is, and how much it takes. */
export interface CommanderUpNum {
  haveNum: number;
  targetNum: number;
}

/** The player's commanders, and what they bring into battle. */
export class CommanderModel extends AttrModelBase {
  /** The commander in battle. */
  battleId = FirstCommander;
  /** Ads watched today. */
  adTimes = 0;
  protected override _systemAttrType = SystemAttrType.Commander;
  private readonly commanders = new Map<number, CommanderData>();
  private readonly skills = new Map<SkillType, Map<number, CommonSkillItemData>>();
  /** The next player's list fills them anew. */
  private readonly slots = new Map<SkillType, number[]>();

  static get Ins(): CommanderModel {
    return Singleton(CommanderModel);
  }

  override OnInit(): void {
    const socket = MainSocket.Ins;
    socket.listen(MsgId.commanderInfo, this.SCommanderList, this);
    socket.listen(MsgId.commanderUpdate, this.SCommander, this);
    socket.listen(MsgId.commanderBattle, this.SCommanderBattle, this);
    socket.listen(MsgId.commanderADUpdate, this.SCommanderAD, this);
    socket.listen(MsgId.commanderSkillUpdate, this.SCommanderSkill, this);
    socket.listen(MsgId.commanderSkillAct, this.SCommanderSkillAct, this);
    this.AddEvent(GameEvent.Event_System_NewOpen, this, this.SystemOpens);
  }

  override OnPlayerInit(): void {
    super.OnPlayerInit();
    this.commanders.clear();
    for (const id of Object.keys(CFG.commanderConfig).map(Number))
      this.commanders.set(id, new CommanderData(id));
    this.MakeSkills();
  }

  /** Does not call the base, which would drop the listeners of `OnInit`. */
  override Clear(): void {
    this.commanders.clear();
    this.ClearSkills();
    this.ClearAttr();
    this.battleId = FirstCommander;
    this.adTimes = 0;
  }

  private SystemOpens(sysId: number): void {
    this.DispatchEvent(RedDotEvent.Reddot_Equip_Event);
    if (sysId === System.Equipment) EventSystem.RemoveEvent(GameEvent.Event_System_NewOpen, this);
  }

  // Commanders: what the server says

  /** Slots first: what stands in one stays marked so. */
  SCommanderList({ list, battle, ad, skillList, bSkill, tSkill }: other.SCommanderList): void {
    for (const { id, lv, exp } of list) this.take(id, Math.max(1, lv), exp);
    this.fillSlots(SkillType.CommanderSkill, bSkill);
    this.fillSlots(SkillType.ToySkill, tSkill);
    for (const { id, star, flag } of skillList) {
      const skill = this.GetSkillData(flag || SkillType.CommanderSkill, id);
      skill?.SetState(SkillState.State_Actived);
      if (skill && star) skill.stars = star;
    }
    this.adTimes = ad;
    this.battleId = battle || FirstCommander;
    this.DispatchEvent(GameEvent.Event_UpdateAttr);
    this.DispatchEvent(RedDotEvent.Reddot_Equip_Event);
  }

  private take(id: number, level: number, exp: number): void {
    const record = this.GetCommData(id);
    if (record) Object.assign(record, { level, exp, activeState: CommanderState.State_Yes });
  }

  /** One has joined, or has risen. A level is a breakthrough when the one before says so. */
  SCommander({ id, lv, exp }: other.Commander): void {
    const record = this.GetCommData(id);
    if (!record) return;
    const isNew = !record.isActive;
    this.take(id, lv, exp);
    this.DispatchEvent(GameEvent.Event_UpdateAttr);
    this.DispatchEvent(GameEvent.Event_Commander, id);
    this.DispatchEvent(RedDotEvent.Reddot_Equip_Event);
    if (isNew && this.isTabOpen) this.celebrate(record, CommUpKind.active);
    const isBreakthrough = lv > 2 && exp === 0 && record.GetLastUpCons()?.upMaxLevel !== undefined;
    if (isBreakthrough) this.celebrate(record, CommUpKind.upStar);
  }

  private celebrate(record: CommanderData, kind: CommUpKind): void {
    ports.windows.OpenWin("CommUpSuccessView", [record, kind], () =>
      ports.windows.CloseWin("CommUpStarView"),
    );
  }

  SCommanderBattle({ battle }: other.CommanderBattle): void {
    if (battle) this.battleId = battle;
    this.DispatchEvent(GameEvent.Event_CommanderChange, battle);
  }

  SCommanderAD({ ad }: other.SCommanderAD): void {
    this.adTimes = ad;
    this.DispatchEvent(GameEvent.Event_CommanderADRef);
    this.DispatchEvent(RedDotEvent.Reddot_Equip_Event);
  }

  // Commanders: requests

  CCommanderActive(id: number): void {
    MainSocket.Ins.sendOnce(MsgId.commanderActive, { id });
  }

  CCommanderUpLv(id: number): void {
    MainSocket.Ins.sendOnce(MsgId.commanderLevel, { id });
  }

  CCommanderBattle(id: number): void {
    MainSocket.Ins.sendMsg(MsgId.commanderBattle, { battle: id });
  }

  // Commanders: what windows and badges ask

  GetCommData(id: number): CommanderData | undefined {
    return this.commanders.get(id);
  }

  GetCommValue(): CommanderData[] {
    return [...this.commanders.values()];
  }

  private get active(): CommanderData[] {
    return this.GetCommValue().filter(({ isActive }) => isActive);
  }

  /** Price of his service for an id, else of the next level. */
  GetAward(record: CommanderData, activationId?: number): readonly AwardRecord[] {
    if (activationId) return CFG.commanderConfig[activationId].consume;
    return record.GetUpCons()?.upConsume ?? [];
  }

  /** How much of the price is there. Plenty of one thing never makes up for another. */
  GetItemNum(record: CommanderData, activationId?: number): CommanderUpNum {
    const result = { haveNum: 0, targetNum: 0 };
    for (const { type, id, count } of this.GetAward(record, activationId)) {
      result.haveNum += Math.min(GetHbCount(type, id) ?? 0, count);
      result.targetNum += count;
    }
    return result;
  }

  GetGiftedList(id: number): GiftedDefine[] {
    const commData = this.GetCommData(id);
    if (!commData) return [];
    const { name, naturalSkill } = commData.GetCommCons();
    return naturalSkill.flatMap(([level, skill]) => {
      const config = CFG.skillCnf[skill];
      if (!config) glog.Warn("指挥官天生技能不存在", skill);
      return config ? [{ config, isGray: commData.level >= level, name, level, commData }] : [];
    });
  }

  private get isTabOpen(): boolean {
    return GetMainMenuIsOpen(CFG.bottomTabConfig[HomeTab.Commander].unlockCond);
  }

  ShowAdBtn(): boolean {
    return this.adTimes < CFG.commanderGlobalConfig.adTimes && !IsShieldAdAndRecharge(1) && !IsShieldAd();
  }

  CheckAllRed(): number {
    if (!this.isTabOpen) return 0;
    const isCalling =
      this.GetSkillReds(SkillType.CommanderSkill) > 0 ||
      this.ShowAdBtn() ||
      this.GetCommValue().some((record) => record.GetRedNum() > 0);
    return Number(isCalling);
  }

  /** The tabs of the commanders' page. */
  GetTabDataList(): UITabCustomData[] {
    const tabs = GetTabList(TabGroup.Commanders);
    for (const [index, tab] of tabs.entries()) {
      tab.lockType = TabLockType.tip;
      tab.isShow = false;
      tab.tab1RedDotName = Reddot_Commander.GetChildRedName(commanderTabs[index]);
    }
    return tabs;
  }

  // Conditions of skills

  private get reached(): Reached {
    return {
      chapters: ChapterModel.Ins.curChapterNum - 1,
      level: PlayerModel.Ins.GetPlayerLevel() ?? 0,
      commanders: this.active,
      hasToy: (id) => ToyModel.Ins.IsActive(id),
    };
  }

  /** Which conditions of a skill hold. */
  IsUnlock(unlockConds: readonly (readonly number[])[] = []): boolean[] {
    return skillConditionsMet(CFG, unlockConds, this.reached);
  }

  GetCommProgress(unlockConds: readonly (readonly number[])[] = []): number[] {
    return skillProgress(CFG, unlockConds, this.reached);
  }

  // Battle

  /** Extra attack of all heroes, from every source. */
  GetAllCommAtk(): number {
    return AttrModel.Ins.GetAllSystemAttrDic().get(AttrID.Atk) ?? 0;
  }

  /** The skills that go into battle. */
  GetFightArray(): Brought {
    const { CommanderSkill, ToySkill } = SkillType;
    return commanderSkills(CFG, this.active, {
      commander: this.GetBattleSkillArray(CommanderSkill),
      toys: this.GetBattleSkillArray(ToySkill),
      starsOf: (id) => this.GetSkillData(ToySkill, id)?.stars ?? 0,
    });
  }

  protected override CalAttr(): void {
    const others = AttrModel.Ins.GetAllSystemAttrDic(commanderRateSources);
    const sums = commanderBonuses(CFG, this.active, others.get(AttrID.CommanderAtkRate) ?? 0);
    for (const [id, value] of sums) this._attrDic.Set(id, value);
  }

  // Skills of commanders and toys, with the slots for battle

  private MakeSkills(): void {
    for (const rows of Object.values(CFG.commanderSkillConfig))
      for (const { id, type } of Object.values(rows)) {
        const skills = this.skills.get(type) ?? new Map<number, CommonSkillItemData>();
        const skill = Object.assign(new CommonSkillItemData(id), { skillType: type });
        this.skills.set(type, skills.set(id, skill));
      }
  }

  private ClearSkills(): void {
    this.skills.clear();
  }

  // Requests, and what the server says

  /** The slot counts from 1. */
  CCommanderSkill(id: number, slot: number, type: SkillType): void {
    MainSocket.Ins.sendMsg(MsgId.commanderSkillUpdate, { index: slot, id, flag: type });
  }

  CcommanderSkillAct(id: number, type: SkillType): void {
    MainSocket.Ins.sendOnce(MsgId.commanderSkillAct, { id, flag: type });
  }

  SCommanderSkill({ flag, skill }: other.SCommanderSkill): void {
    this.fillSlots(flag, skill);
    this.DispatchEvent(GameEvent.Event_CommanderAngrySkill, true);
  }

  SCommanderSkillAct({ id, flag }: other.CommanderSkillAct): void {
    const skill = this.GetSkillData(flag, id);
    if (!skill) {
      glog.Error("技能不存在", flag, id);
      return;
    }
    if (flag === SkillType.ToySkill) skill.stars = 1;
    skill.SetState(SkillState.State_Actived);
    this.DispatchEvent(GameEvent.Event_CommanderAngrySkill, true);
  }

  /** The window that chose the new skill has already marked the old one as free. */
  private fillSlots(type: SkillType, ids: readonly number[]): void {
    const slots = this.GetBattleSkillArray(type);
    for (const slot of slots.keys()) {
      slots[slot] = ids[slot] || 0;
      this.GetSkillData(type, slots[slot])?.SetState(SkillState.State_Fighting);
    }
  }

  // What windows and badges ask

  GetSkillValueByType(type: SkillType): CommonSkillItemData[] {
    return [...(this.skills.get(type)?.values() ?? [])];
  }

  GetSkillData(type: SkillType, id: number): CommonSkillItemData | undefined {
    return this.skills.get(type)?.get(id);
  }

  /** The skills in the three slots, 0 for an empty one. */
  GetBattleSkillArray(type: SkillType): number[] {
    const slots = this.slots.get(type) ?? [0, 0, 0];
    this.slots.set(type, slots);
    return slots;
  }

  /** Fills the list anew. */
  GetBattleSkillDatas(type: SkillType, list: (CommonSkillItemData | undefined)[]): void {
    list.splice(0, list.length, ...this.GetBattleSkillArray(type).map((id) => this.GetSkillData(type, id)));
  }

  /** Slot of a commander's skill of the same kind: two of them don't go together. */
  CheckSameType(record: CommonSkillItemData): number | undefined {
    if (record.skillType !== SkillType.CommanderSkill) return undefined;
    const kind = record.GetCurCnf()?.skillType;
    const slot = this.GetBattleSkillArray(record.skillType).findIndex(
      (id) => this.GetSkillData(record.skillType, id)?.GetCurCnf()?.skillType === kind,
    );
    return slot < 0 ? undefined : slot;
  }

  /** An offer for each slot; those where the skill may go are marked. */
  GetTipData(type: SkillType, list: CommonSkillItemData[], record: CommonSkillItemData): void {
    const slots = this.GetBattleSkillArray(type);
    const isFull = !slots.includes(0);
    const same = this.CheckSameType(record);
    list.length = 0;
    for (const [slot, id] of slots.entries()) {
      const showEff = same === undefined ? isFull || id === 0 : slot === same;
      list.push(Object.assign(new CommonSkillItemData(record.id), { skillType: type, showEff }));
    }
  }

  /** What is there first, then what can be had, then the others. */
  SetSelListSort(list: CommonSkillItemData[], type: SkillType): void {
    const rank = ({ state }: CommonSkillItemData) => Math.min(state, SkillState.State_Actived);
    const color = ({ heroSkillData }: CommonSkillItemData) => heroSkillData.getQuality();
    const kind = (skill: CommonSkillItemData) => skill.GetCurCnf()?.skillType ?? 0;
    const byKind = (a: CommonSkillItemData, b: CommonSkillItemData) =>
      rank(b) - rank(a) || kind(a) - kind(b) || color(b) - color(a);
    const byStars = (a: CommonSkillItemData, b: CommonSkillItemData) =>
      rank(b) - rank(a) || color(b) - color(a) || a.stars - b.stars || a.GetTaskNum() - b.GetTaskNum();
    list.splice(0, list.length, ...this.GetSkillValueByType(type));
    list.sort(type === SkillType.CommanderSkill ? byKind : byStars);
  }

  /** The conditions of a skill as lines. Fills the list anew. */
  GetSkillTaskDatas(record: CommonSkillItemData, list: CommamderSkillTaskData[]): void {
    const { state } = record;
    list.splice(0, list.length, ...record.GetLockDescArray().map((txt) => ({ state, txt })));
  }

  /** The toys of a skill's set. Fills the list anew. */
  GetToyTaskDatas(record: CommonSkillItemData, list: ToyItemData[]): void {
    const conditions = record.GetCurCnf()?.unlockCond ?? [];
    list.splice(0, list.length, ...conditions.flatMap(([, toy]) => ToyModel.Ins.idToyDic.get(toy) ?? []));
  }

  /** 1 while a skill can be activated, or a toys' skill can gain a star. */
  GetSkillReds(type: SkillType): number {
    const isToys = type === SkillType.ToySkill;
    if (isToys && !ToyModel.Ins.CheckSysUnlock()) return 0;
    const isCalling = this.GetSkillValueByType(type).some(
      ({ state, id }) =>
        state === SkillState.State_CanActiv || (isToys && ToyModel.Ins.GetToySkillState(id) > 0),
    );
    return Number(isCalling);
  }
}
