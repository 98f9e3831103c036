import { CFG, GameModelBase, Language, Singleton } from "../../base";
import { ComposeKind, canServe, JoinedByHand, partOf } from "../../shared/equipment";
import { IconName } from "../../shared/icons";
import { BagType, ItemPropType, ItemType } from "../../shared/items";
import { QualityName } from "../../shared/quality";
import { format } from "../../shared/text";
import { GetQuaColor } from "../../ui";
import { TextHelp } from "../../ui/effects/TextHelp";
import { BagModel } from "../bag/BagModel";
import { All, type FitleData, type FitleItemData } from "../common/FilterBGDownNode";
import { GetItemInfoToItemData, GetItemInfoToItemDatas } from "../goods/awards";
import { ItemClickType, type ItemIconData, ItemLockType } from "../goods/ItemIconData";
import { ItemInfo } from "../goods/ItemInfo";
import { ItemMainType } from "../goods/itemNames";
import { EquipModel, EquipNum, levelOf, qualityOf, toPiece } from "./EquipModel";

/** What a number becomes with the next quality. */
export interface PropertyData {
  name: string;
  curValue: number;
  addValue: number;
}

/** How the list of a compose screen is sorted. */
export enum CompSort {
  All = 0,
  /** By what serves for the chosen piece. */
  Select = 1,
  SelectPart = 2,
}

const equipmentAndMaterials = (1 << ItemMainType.Equip) | (1 << ItemMainType.CommEquipMat);
const plainText = "#d1d1d1";

const isMaterial = (item: ItemInfo) => (item.config?.type ?? 0) <= ItemType.CommMagicStoneMat;
const sLevel = (item: ItemInfo) => item.config?.sLevel ?? 0;
const rowOf = (item: ItemInfo) => CFG.equipQualityConfig[qualityOf(item)];
const find = (series: string | null | undefined) => BagModel.Ins.GetItemInfoData(series);
const inBag = (bagType: BagType) => BagModel.Ins.GetBagTypeItemInfo(bagType, equipmentAndMaterials);

/** The first comparison that tells two records apart; smaller numbers first. */
type Key = (record: ItemIconData, item: ItemInfo) => number;
const flag = (value: unknown) => (value ? 0 : 1);
const redFirst: Key = ({ isShowRed }) => flag(isShowRed);

/** The rules by which pieces are joined. It keeps nothing: each answer is that of the moment. */
export class EquipCompModel extends GameModelBase {
  static get Ins(): EquipCompModel {
    return Singleton(EquipCompModel);
  }

  override OnInit(): void {}

  // What can be joined

  /** Spare pieces and materials, then what is worn; of one part, or all. */
  GetCompEquipItems(clickType = ItemClickType.BagEquipInfo, part?: number): ItemIconData[] {
    const records = (bagType: BagType) =>
      GetItemInfoToItemDatas(inBag(bagType), clickType).filter(
        (record) => part === undefined || partOf(CFG, record.childId!) === part,
      );
    const worn = records(BagType.CommanderEquip);
    for (const record of worn) record.isDress = true;
    return [...records(BagType.Equip), ...worn];
  }

  /** How many pieces could rise. They and what would serve for them get a red dot. */
  GetCompEquipsNum(records: readonly ItemIconData[]): number {
    const groups = new Map<string, ItemIconData[]>();
    const copies = (id: number, quality: number) => `item ${id} ${quality}`;
    const sameFor = (id: number, quality: number) => `part ${partOf(CFG, id)} ${quality}`;
    // Nobody is asked to give away the best class.
    for (const record of records) {
      const item = record.itemInfo;
      if (!item || sLevel(item) > 0) continue;
      for (const key of [copies(item.id, qualityOf(item)), sameFor(item.id, qualityOf(item))]) {
        const group = groups.get(key);
        if (group) group.push(record);
        else groups.set(key, [record]);
      }
    }
    const lit = new Set<ItemIconData[]>();
    let count = 0;
    for (const record of records) {
      const item = record.itemInfo;
      const consume = item && !isMaterial(item) && rowOf(item)?.consume;
      if (!consume) continue;
      const [kind, quality, needed] = consume;
      const group = groups.get((kind === ComposeKind.Same ? copies : sameFor)(item.id, quality)) ?? [];
      const isInGroup = sLevel(item) === 0 && qualityOf(item) === quality;
      if (group.length - (isInGroup ? 1 : 0) < needed) continue;
      record.isShowRed = true;
      lit.add(group);
      count++;
    }
    for (const group of lit) for (const record of group) record.isShowRed = true;
    return count;
  }

  /** Common materials rise with nothing: they wait until a piece is chosen. */
  GetMatLock(records: readonly ItemIconData[], lock: boolean): void {
    for (const record of records) {
      if (!record.itemInfo || !isMaterial(record.itemInfo)) continue;
      record.isShowLock = lock;
      record.isDimming = lock;
      record.isShowRed = false;
    }
  }

  /** Whether an item may serve for the chosen piece, or is that piece. */
  CanCmopEquip(main: string, candidate: string | null | undefined): boolean {
    if (main === candidate) return true;
    const [piece, item] = [find(main), find(candidate)];
    return piece !== undefined && item !== undefined && canServe(CFG, toPiece(piece), toPiece(item));
  }

  IsMaxQua(series: string): boolean {
    const item = find(series);
    return !item || rowOf(item)?.consume === undefined;
  }

  GetEquipMatCount(main: string): number {
    const item = find(main);
    return (item && rowOf(item)?.consume?.[2]) ?? 0;
  }

  /** The list itself. */
  GetEquipItemIconDatasSort(list: ItemIconData[], sort: CompSort, main = "", part = 0): ItemIconData[] {
    if (sort === CompSort.Select) this.markUsable(list, main);
    const keys: Record<CompSort, Key[]> = {
      [CompSort.All]: [
        redFirst,
        (_, item) => -sLevel(item),
        (_, item) => -qualityOf(item),
        (_, item) => item.config?.type ?? 0,
      ],
      [CompSort.Select]: [
        redFirst,
        ({ isDimming }) => flag(!isDimming),
        ({ series }) => flag(series !== main),
        (_, item) => flag(CFG.equipMappingConfig[item.id]),
        (_, item) => -qualityOf(item),
      ],
      [CompSort.SelectPart]: [
        redFirst,
        (_, item) => flag(item.config?.type === part),
        (_, item) => item.config?.type ?? 0,
        (_, item) => -qualityOf(item),
      ],
    };
    return list.sort((a, b) => {
      if (!a.itemInfo || !b.itemInfo) return 0;
      for (const key of keys[sort]) {
        const difference = key(a, a.itemInfo) - key(b, b.itemInfo);
        if (difference !== 0) return difference;
      }
      return 0;
    });
  }

  private markUsable(list: readonly ItemIconData[], main: string): void {
    for (const record of list) {
      const isUseless = !this.CanCmopEquip(main, record.series);
      record.isDimming = isUseless;
      record.isShowLock = isUseless;
      record.lockType = ItemLockType.MidLock;
    }
  }

  // What it takes, and what it brings

  /** What has to be added, with the part that it belongs to where any piece of it will do. */
  GetCompEquipMatData(main: string): [text: string, part?: number] {
    const item = find(main);
    const consume = item && rowOf(item)?.consume;
    if (!consume) return [""];
    const [kind, quality, count] = consume;
    const plain = (text: string) => TextHelp.GetRichTextStr(text, plainText);
    const color = GetQuaColor(qualityOf(item)) ?? plainText;
    const name = TextHelp.GetRichTextStr(Language.GetStr(QualityName[quality]), color);
    const text = plain(format(Language.GetStr("l124"), count)) + name;
    return kind === ComposeKind.Same ? [text + plain(this.GetEquipName(main))] : [text, item.config?.type];
  }

  /** What stands in the empty places of the materials. */
  GetCompMats(main: string): ItemIconData[] {
    const item = find(main);
    const consume = item && rowOf(item)?.consume;
    if (!consume) return [];
    const [kind, quality, count] = consume;
    const shown = kind === ComposeKind.Same ? item : commonMaterial(item, quality);
    const record = GetItemInfoToItemData(shown);
    record.isDimming = true;
    return Array<ItemIconData>(count).fill(record);
  }

  /** Attack now and with the next quality, and what the piece learns. */
  GetPropertyNodeData(main: string): [fight: PropertyData, skill?: string] | undefined {
    const item = find(main);
    if (!item || !rowOf(item)) return undefined;
    const quality = qualityOf(item);
    const attack = (at: number) => EquipModel.Ins.GetOneEquipFight(main, at);
    const icon = CFG.equipConfig[item.id]?.attr[quality]?.[0];
    const name = (icon !== undefined && CFG.fightAttrConfig[icon]?.name) || "";
    const fight = { name, curValue: attack(quality), addValue: attack(quality + 1) };
    return [fight, this.GetCurQuaSkill(main, quality)];
  }

  /** What the next quality adds. */
  GetCurQuaSkill(series: string, quality: number): string | undefined {
    const rows = CFG.equipConfig[find(series)?.id ?? 0]?.qualityUp ?? [];
    const at = (reached: number) => rows.findLast(([from]) => from <= reached);
    const [now, next] = [at(quality), at(quality + 1)];
    return next && next[1] !== now?.[1] ? EquipModel.Ins.GetSkillText(next[1]) : undefined;
  }

  /** The piece as it will be; only to be shown. */
  GetNextQuaItemInfo(main: string): ItemInfo | undefined {
    const item = find(main);
    if (!item) return undefined;
    const next = new ItemInfo(item.series, item.id, item.count);
    next.SetItemProp(ItemPropType.ipEquipQuality, qualityOf(item) + 1);
    next.SetItemProp(ItemPropType.ipEquipLevel, levelOf(item));
    return next;
  }

  GetEquipName(main: string): string {
    return find(main)?.config?.name ?? "";
  }

  // All with one tap: pieces of the same quality join, below the qualities that are joined by hand

  CanOneKeyComp(): boolean {
    const spares = inBag(BagType.Equip);
    return spares.some((item) => this.CheckOneComp(item, spares));
  }

  CheckOneComp(item: ItemInfo, spares: readonly ItemInfo[]): boolean {
    const consume = rowOf(item)?.consume;
    return consume !== undefined && this.alike(item, consume[0], spares).length >= consume[2];
  }

  /** What would go, in the order in which it is found. */
  GetOneCompItemData(): string[] {
    const spares = inBag(BagType.Equip);
    const taken = new Set<string>();
    for (const item of spares) {
      const consume = rowOf(item)?.consume;
      if (!consume) continue;
      const others = this.alike(item, consume[0], spares).filter(({ series }) => !taken.has(series!));
      if (others.length < consume[2]) continue;
      for (const { series } of [item, ...others.slice(0, consume[2])]) taken.add(series!);
    }
    return [...taken];
  }

  // The filter of the list

  GetFilterBGDownList(): FitleData {
    const entry = (index: number, iocnName?: string): FitleItemData => ({
      index,
      iocnName,
      selectName: "equip_img_shaixuan_title",
      noSelectName: "equip_img_shaixuan_k",
      size: 1,
    });
    return {
      fitleItemDatas: Array.from({ length: EquipNum }, (_, index) => {
        const part = ItemType.Weapon + index;
        return entry(part, format(IconName.equip_itemSort, part));
      }),
      AllfitleItemData: entry(All),
    };
  }

  private alike(item: ItemInfo, kind: ComposeKind, spares: readonly ItemInfo[]): ItemInfo[] {
    const quality = qualityOf(item);
    if (quality >= JoinedByHand) return [];
    // Copies may be worn.
    const copies = () => (BagModel.Ins.GetItemIdData(item.id) ?? []).flatMap((series) => find(series) ?? []);
    const others =
      kind === ComposeKind.Same
        ? copies()
        : spares.filter(({ config }) => config !== undefined && config.type === item.config?.type);
    return others.filter((other) => other !== item && qualityOf(other) === quality);
  }
}

function commonMaterial({ config }: ItemInfo, quality: number): ItemInfo {
  const item = new ItemInfo(null, EquipModel.Ins.GetCommonMatRefl(config?.type ?? 0), 1);
  item.SetItemProp(ItemPropType.ipEquipQuality, quality);
  return item;
}
