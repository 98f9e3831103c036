import { AttrID } from "./attributes";
import { sumAwards } from "./award";
import type { Brought } from "./brought";
import { ItemPropType, ItemType } from "./items";
import { MoneyType } from "./money";
import type { AwardRecord, Tables } from "./tables";

// Page and server ask here what a piece is worth, so that the number on the screen is the one that fights.

/** What a request for another level of a piece asks for. */
export enum EquipLevel {
  Up = 1,
  Reset = 2,
  UpAll = 3,
}

/** What a request for another quality asks for. */
export enum EquipQuality {
  Compose = 1,
  Demote = 2,
}

/** A piece of equipment, or a common material that stands in for one. */
export interface Piece {
  id: number;
  level: number;
  quality: number;
}

type Of<Table extends keyof Tables> = Pick<Tables, Table>;

/** How a piece rises to the next quality; see `consume` of the qualities. */
export enum ComposeKind {
  /** Copies of the same item. */
  Same = 1,
  /** Any piece of the part. */
  Part = 2,
}

/** From this quality on pieces are joined by hand only. */
export const JoinedByHand = 3;

export function pieceAttack({ equipConfig }: Of<"equipConfig">, { id, level, quality }: Piece): number {
  const row = equipConfig[id];
  const base = row?.attr[quality];
  return base ? base[1] + row.qualityUpAttr[quality] * level : 0;
}

/** What worn pieces give to all heroes, by attribute. */
export function equipBonuses(tables: Of<"equipConfig">, worn: readonly Piece[]): Map<AttrID, number> {
  const sums = new Map<AttrID, number>();
  const add = (attribute: AttrID, value: number) => sums.set(attribute, (sums.get(attribute) ?? 0) + value);
  for (const piece of worn) {
    add(AttrID.Atk, pieceAttack(tables, piece));
    for (const [quality, , attributes] of tables.equipConfig[piece.id]?.qualityUp ?? [])
      if (quality <= piece.quality) for (const [attribute, value] of attributes ?? []) add(attribute, value);
  }
  return sums;
}

/** Of two pieces with the same skill the later one shows as its source. */
export function equipSkills({ equipConfig }: Of<"equipConfig">, worn: readonly Piece[]): Brought {
  const skills: [skill: number, count: number][] = [];
  const refEquip: Record<number, number> = {};
  for (const { id, quality } of worn)
    for (const [from, skill, attributes] of equipConfig[id]?.qualityUp ?? []) {
      if (quality < from || attributes) continue;
      skills.push([skill, 1]);
      refEquip[skill] = (quality << 24) | id;
    }
  return { skills, refEquip };
}

/** The part of a piece, 7 to 12, or the one that a common material stands for. */
export const partOf = (
  { equipMappingConfig, itemConfig }: Of<"equipMappingConfig" | "itemConfig">,
  id: number,
): number => equipMappingConfig[id]?.type ?? itemConfig[id]?.type ?? 0;

export const isPiece = ({ itemConfig }: Of<"itemConfig">, id: number): boolean => {
  const type = itemConfig[id]?.type ?? 0;
  return type >= ItemType.Weapon && type <= ItemType.MagicStone;
};

type ComposeTables = Of<"equipQualityConfig" | "equipMappingConfig" | "itemConfig">;

/** Whether one piece can be consumed so that the other rises. */
export function canServe(tables: ComposeTables, main: Piece, material: Piece): boolean {
  const { consume } = tables.equipQualityConfig[main.quality] ?? {};
  if (!consume || !isPiece(tables, main.id)) return false;
  const [kind, quality] = consume;
  if (kind !== ComposeKind.Same && kind !== ComposeKind.Part) return false;
  const isCopy = material.id === main.id || !isPiece(tables, material.id);
  return (
    (kind === ComposeKind.Part || isCopy) &&
    material.quality === quality &&
    partOf(tables, material.id) === partOf(tables, main.id)
  );
}

/** What the levels of a piece have cost. */
export const levelCosts = (
  tables: Of<"equipLevelConfig" | "equipMappingConfig" | "itemConfig">,
  { id, level }: Piece,
): AwardRecord[] =>
  sumAwards(
    Object.values(tables.equipLevelConfig[partOf(tables, id)] ?? {})
      .slice(0, Math.max(0, level - 1))
      .flatMap(({ consume }) => consume),
  );

/**
 * What comes back, beside the piece itself, when it falls to the first quality of its colour: all that its steps and its
 * levels have cost.
 */
export function demotionGoods(
  tables: Of<"equipQualityConfig" | "equipLevelConfig" | "equipMappingConfig" | "itemConfig">,
  piece: Piece,
): AwardRecord[] {
  const { equipQualityConfig, equipMappingConfig } = tables;
  const part = partOf(tables, piece.id);
  const common = Object.keys(equipMappingConfig).find(
    (item) => equipMappingConfig[Number(item)].type === part,
  );
  const lowest = equipQualityConfig[piece.quality]?.qualityLimit ?? piece.quality;
  const item = (id: number, quality: number, count: number): AwardRecord => ({
    type: MoneyType.AWARD_ITEM,
    id,
    count,
    attr: { [ItemPropType.ipEquipLevel]: 1, [ItemPropType.ipEquipQuality]: quality },
  });
  const copies: AwardRecord[] = [];
  const materials: AwardRecord[] = [];
  for (let quality = lowest; quality < piece.quality; quality++) {
    const [kind, needed, count] = equipQualityConfig[quality].consume!;
    if (kind === ComposeKind.Same)
      copies.push(...Array.from({ length: count }, () => item(piece.id, lowest, 1)));
    else materials.push(item(Number(common), needed, count));
  }
  return [...copies, ...sumAwards(materials), ...levelCosts(tables, piece)];
}
