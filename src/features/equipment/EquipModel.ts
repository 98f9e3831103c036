import { AttrModelBase, CFG, GameEvent, glog, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { bag } from "../../net/schema/schema.js";
import { AttrID, SystemAttrType } from "../../shared/attributes";
import type { Brought } from "../../shared/brought";
import {
  type EquipLevel,
  type EquipQuality,
  equipBonuses,
  equipSkills,
  type Piece,
  pieceAttack,
} from "../../shared/equipment";
import { BagType, ItemPropType, ItemType } from "../../shared/items";
import { System } from "../../shared/systems";
import type { EquipLevelRow, EquipQualityRow } from "../../shared/tables/equipment";
import { format } from "../../shared/text";
import { UIMgr } from "../../ui";
import { BagModel } from "../bag/BagModel";
import { GetItemInfoToItemData, GetItemInfoToItemDatas } from "../goods/awards";
import { ItemClickType, type ItemIconData } from "../goods/ItemIconData";
import type { ItemInfo } from "../goods/ItemInfo";
import { GetEquipPartType, ItemMainType } from "../goods/itemNames";
import { SystemOpenModel } from "../home/SystemOpenModel";
import { EquipCompModel } from "./EquipCompModel";

/** What a piece can do from a quality on. */
export interface EquipSkillItemData {
  isUnlock: boolean;
  quality: number;
  desTxt: string;
}

/** By what pieces are sorted first. */
export enum EquipSort {
  Quality = 0,
  Part = 1,
  Level = 2,
}

/** The parts of equipment; each has a slot. */
export const EquipNum = ItemType.MagicStone - ItemType.Weapon + 1;

export const qualityOf = (item: ItemInfo): number => item.GetItemProp(ItemPropType.ipEquipQuality) ?? 0;
export const levelOf = (item: ItemInfo): number => item.GetItemProp(ItemPropType.ipEquipLevel) ?? 0;
export const toPiece = (item: ItemInfo): Piece => ({
  id: item.id,
  level: levelOf(item),
  quality: qualityOf(item),
});

const typeOf = ({ config }: ItemInfo) => config?.type ?? 0;
const partOf = (item: ItemInfo) => GetEquipPartType(typeOf(item));

type Key = (item: ItemInfo) => number;
const byPart: Key = (item) => -typeOf(item);
const sLevel: Key = ({ config }) => config?.sLevel ?? 0;
/** Higher values first, the first that differs counts. */
const sortKeys: Record<EquipSort, readonly Key[]> = {
  [EquipSort.Quality]: [qualityOf, byPart, levelOf, sLevel],
  [EquipSort.Part]: [byPart, qualityOf, levelOf, sLevel],
  [EquipSort.Level]: [levelOf, byPart, qualityOf, sLevel],
};

/** The player's equipment: one worn piece for each part counts for all heroes. The pieces lie in the bag. */
export class EquipModel extends AttrModelBase {
  protected override _systemAttrType = SystemAttrType.Equip;
  /** Series by part. */
  private readonly worn = new Map<number, string>();
  /** Common materials by the part that they stand for. */
  private readonly materials = new Map<number, number>();
  /** By part: what each level costs, from the first on. */
  readonly equipLevelConfigs = new Map<number, readonly EquipLevelRow[]>();
  equipQualityConfigs: readonly EquipQualityRow[] = [];

  static get Ins(): EquipModel {
    return Singleton(EquipModel);
  }

  override OnInit(): void {
    super.OnInit();
    for (const [item, { type }] of Object.entries(CFG.equipMappingConfig))
      this.materials.set(type, Number(item));
    for (const [part, rows] of Object.entries(CFG.equipLevelConfig))
      this.equipLevelConfigs.set(Number(part), Object.values(rows));
    this.equipQualityConfigs = Object.values(CFG.equipQualityConfig);
  }

  override Clear(): void {
    super.Clear();
    this.worn.clear();
    this._attrDic.Clear();
  }

  // What the player wears; the bag tells it

  SetEquipData(piece: ItemInfo): void {
    if (!piece.series) return;
    this.worn.set(typeOf(piece), piece.series);
    this.DispatchEvent(GameEvent.Event_UpdateAttr);
  }

  /** Another piece may have taken the slot already. */
  RemoveEquipData(piece: ItemInfo): void {
    if (this.worn.get(typeOf(piece)) === piece.series) this.worn.delete(typeOf(piece));
    this.DispatchEvent(GameEvent.Event_UpdateAttr);
  }

  ClearEquip(): void {
    this.worn.clear();
    this.DispatchEvent(GameEvent.Event_UpdateAttr);
  }

  GetPutOnEquipData(equipType: number): ItemInfo | undefined {
    return BagModel.Ins.GetItemInfoData(this.worn.get(equipType));
  }

  /** By part. */
  GetUsingEquip(): ItemInfo[] {
    return [...this.worn.keys()].sort((a, b) => a - b).flatMap((part) => this.GetPutOnEquipData(part) ?? []);
  }

  private isWorn(piece: ItemInfo): boolean {
    return piece.series !== null && this.worn.get(typeOf(piece)) === piece.series;
  }

  // What it is worth

  /** In the order in which the pieces were put on, as the server has them. */
  private get pieces(): Piece[] {
    return [...this.worn.keys()].flatMap((part) => {
      const item = this.GetPutOnEquipData(part);
      return item ? [toPiece(item)] : [];
    });
  }

  protected override CalAttr(): void {
    for (const [attribute, value] of equipBonuses(CFG, this.pieces)) this._attrDic.Set(attribute, value);
  }

  /** What the worn pieces bring into a battle. */
  GetSkillList(): Brought {
    return equipSkills(CFG, this.pieces);
  }

  /** Attack of one piece, as if it had the quality. */
  GetOneEquipFight(series: string, quality: number): number {
    const item = BagModel.Ins.GetItemInfoData(series);
    return item ? pieceAttack(CFG, { ...toPiece(item), quality }) : 0;
  }

  /** Attack that all worn pieces give together. */
  GetEquipFightValue(): number {
    return this.GetAttrDic().Get(AttrID.Atk) ?? 0;
  }

  /** Nothing for a quality that no table knows. */
  GetEquipTypeMaxLevel(quality: number): number | undefined {
    return CFG.equipQualityConfig[quality]?.levelLimit;
  }

  EquipIsMaxLevel(series: string): boolean {
    const item = BagModel.Ins.GetItemInfoData(series);
    const limit = item && this.GetEquipTypeMaxLevel(qualityOf(item));
    return limit !== undefined && levelOf(item!) >= limit;
  }

  /** What the piece can do at each quality; nothing if a skill is missing in the tables. */
  GetEquipSkillInfo(piece: ItemInfo): EquipSkillItemData[] {
    const rows = CFG.equipConfig[piece.id]?.qualityUp ?? [];
    const missing = rows.find(([, skill]) => !CFG.skillCnf[skill]);
    if (missing) {
      glog.Error("不存在技能ID", missing[1]);
      return [];
    }
    return rows.map(([quality, skill]) => ({
      isUnlock: qualityOf(piece) >= quality,
      quality,
      desTxt: this.GetSkillText(skill),
    }));
  }

  GetSkillText(skill: number): string {
    const { desc, param = [] } = CFG.skillCnf[skill] ?? {};
    if (desc === undefined) glog.Error("技能缺少描述", skill);
    return format(desc ?? "", ...param);
  }

  // What lies in the bag

  /** The material that serves for a part, or the part itself without one. */
  GetCommonMatRefl(type: number): number {
    return this.materials.get(type) ?? type;
  }

  /** Pieces that nobody wears; those worth wearing have a red dot. */
  GetBagEquipItems(itemClickType = ItemClickType.BagEquipInfo): ItemIconData[] {
    const pieces = BagModel.Ins.GetBagTypeItemInfo(BagType.Equip, 1 << ItemMainType.Equip);
    return GetItemInfoToItemDatas(pieces, itemClickType).map((record) => {
      record.isShowRed = this.SetOneRedState(record.itemInfo!);
      return record;
    });
  }

  /** The list itself. */
  SetEquipSort(records: ItemIconData[], mode: EquipSort): ItemIconData[] {
    const keys = sortKeys[mode];
    return records.sort(({ itemInfo: a }, { itemInfo: b }) => {
      if (!a || !b) return 0;
      for (const key of keys) if (key(a) !== key(b)) return key(b) - key(a);
      return 0;
    });
  }

  /** One record for all materials of a kind and quality, with their number. */
  GetBagCommMatItemsSort(): ItemIconData[] {
    const groups = new Map<string, ItemIconData>();
    const materials = BagModel.Ins.GetBagTypeItemInfo(BagType.Equip, 1 << ItemMainType.CommEquipMat);
    materials.sort((a, b) => partOf(a) - partOf(b) || qualityOf(b) - qualityOf(a));
    for (const item of materials) {
      const key = `${item.id} ${qualityOf(item)}`;
      const group = groups.get(key);
      if (group) group.count! += item.count;
      else groups.set(key, GetItemInfoToItemData(item));
    }
    return [...groups.values()];
  }

  // Badges

  /** Whether a spare piece is better than the one worn in its place. */
  SetOneRedState(piece: ItemInfo): boolean {
    const present = this.GetPutOnEquipData(typeOf(piece));
    if (!present) return true;
    return (qualityOf(piece) - qualityOf(present) || sLevel(piece) - sLevel(present)) > 0;
  }

  CheckCanPuton(): number {
    const pieces = BagModel.Ins.GetBagTypeItemInfo(BagType.Equip, 1 << ItemMainType.Equip);
    return pieces.some((piece) => this.SetOneRedState(piece)) ? 1 : 0;
  }

  /** Something to put on, else the number of pieces that can rise. */
  CheckRedNum(): number {
    if (!SystemOpenModel.Ins.GetSystemOpenState(System.Equipment)) return 0;
    const rules = EquipCompModel.Ins;
    return this.CheckCanPuton() || rules.GetCompEquipsNum(rules.GetCompEquipItems());
  }

  // What the player asks for

  CTakeOn(bagType: BagType, series: string): void {
    MainSocket.Ins.sendMsg(MsgId.bagTakeOn, { bagType, series });
  }

  CTakeOff(bagType: BagType, series: string): void {
    MainSocket.Ins.sendMsg(MsgId.bagTakeOff, { bagType, series });
  }

  CEquipLevel(series: string, flag: EquipLevel): void {
    MainSocket.Ins.sendOnce(MsgId.bagEquipLevel, { ...this.place(series), flag });
  }

  /** To compose, the piece that rises comes first, then its materials. */
  CEquipQuality(seriesList: readonly string[], flag: EquipQuality): void {
    const list = seriesList.map((series) => this.place(series));
    MainSocket.Ins.sendOnce(MsgId.bagEquipQuality, { list, flag });
  }

  /** Joins all that fit. */
  COnekeyQuality(): void {
    MainSocket.Ins.sendOnce(MsgId.bagOneKeyQuality, {}, (reply) => this.SOnekeyQuality(reply));
  }

  private place(series: string) {
    const item = BagModel.Ins.GetItemInfoData(series);
    return { bagType: item && this.isWorn(item) ? BagType.CommanderEquip : BagType.Equip, series };
  }

  SOnekeyQuality({ list }: bag.SOnekeyQuality): void {
    const risen = list.flatMap(({ series }) => BagModel.Ins.GetItemInfoData(series) ?? []);
    this.DispatchEvent(GameEvent.Event_UpdateAttr);
    UIMgr.Instance.OpenWin("EquipSuccessView", GetItemInfoToItemDatas(risen, ItemClickType.NoClick));
  }
}
