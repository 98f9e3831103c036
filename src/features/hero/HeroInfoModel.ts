import { CFG, CLanguage, GameModelBase, glog, Singleton } from "../../base";
import { AttrID } from "../../shared/attributes";
import { AttrShowType, type ShownAttribute } from "../../shared/tables/attributes";
import type { HeroLevelRow, HeroRow, HeroStarRow } from "../../shared/tables/heroes";
import type { SkillRow } from "../../shared/tables/skills";
import { format } from "../../shared/text";
import { GetAttrValue } from "../goods/attributes";
import { type HeroData, HeroState } from "./HeroData";
import { HeroModel } from "./HeroModel";
import { HeroSkillItemData } from "./skills/HeroSkillItemData";

/** What the result screen celebrates. */
export enum HeroShow {
  Summon = 0,
  LevelSkill = 1,
  Star = 2,
}

/** How a row of the result screen is written. */
export enum RowShow {
  Text = 0,
  /** The value before, an arrow, the value now. */
  FromTo = 1,
  /** The value before, and what came on top. */
  Gain = 2,
}

/** An attribute as a row. */
export interface HeroPropertyItemData {
  /** Name of an image. */
  icon: string;
  name: string;
  numTex: string;
  /** The gain; empty without one. */
  addNum: string;
  showType?: RowShow;
}

export interface HeroAnimData {
  heroPropertyItemDatas: HeroPropertyItemData[];
  /** Skills that have just been learned. */
  skills: number[];
}

type Pair = readonly [id: number, value: number];
type Chains = HeroRow["skillId"];
type Sums = Map<AttrID, number>;

/** The table that an attribute of a level stands in. */
enum AttrTable {
  Fight = 1,
  Show = 2,
}

const iconOf = (number: number) => `hero_icon_shuxing_${number}`;
const levelIcon = iconOf(4);
const growthIcon = iconOf(1);

const toHundredth = (value: number) => Math.round(value * 100) / 100;
const percent = (value: number) => `${value / 100}%`;

const attributeRow = (id: number, table = AttrTable.Fight): ShownAttribute | undefined =>
  (table === AttrTable.Fight ? CFG.fightAttrConfig : CFG.fightAttrShowConfig)?.[id];

/** What the hero screens show of records and tables. */
export class HeroInfoModel extends GameModelBase {
  static get Ins(): HeroInfoModel {
    return Singleton(HeroInfoModel);
  }

  // Attributes of a level

  /** The present level, with what the next one adds. The power stands first, in place of the bare attack. */
  GetPropertyData(
    heroId: number,
    list: HeroPropertyItemData[],
    hero = HeroModel.Ins.GetHeroData(heroId),
  ): HeroPropertyItemData[] {
    if (!hero) return list;
    this.GetProperyShowDatas(hero.GetHeroupcon(), hero.GetNextHeroupcon(), list);
    const gain = hero.GetNextFight() - hero.GetCurFight();
    list[0] = fightRow(hero.GetCurFight(), gain > 0 ? `+${gain}` : "");
    return list;
  }

  /** The level before, with what the present one has added. */
  GetLastPropertyData(heroId: number, list: HeroPropertyItemData[]): HeroPropertyItemData[] {
    const hero = HeroModel.Ins.GetHeroData(heroId);
    return hero ? this.GetProperyShowDatas(hero.GetLastHeroupcon(), hero.GetHeroupcon(), list) : list;
  }

  GetProperyShowDatas(
    level: HeroLevelRow | undefined,
    next: HeroLevelRow | undefined,
    list: HeroPropertyItemData[],
  ): HeroPropertyItemData[] {
    const rows = (table: AttrTable, pairs: readonly Pair[] = [], following: readonly Pair[] = []) =>
      pairs.map((pair, index) => this.GetHeroPropertyItemData(pair, following[index], table));
    list.splice(
      0,
      list.length,
      ...rows(AttrTable.Fight, level?.attr, next?.attr),
      ...rows(AttrTable.Show, level?.attrExt, next?.attrExt),
    );
    return list;
  }

  GetHeroPropertyItemData([id, value]: Pair, next: Pair | undefined, table: AttrTable): HeroPropertyItemData {
    const row = attributeRow(id, table);
    const { showType = AttrShowType.IntType, attrExtContent } = row ?? {};
    return {
      icon: iconOf(row?.icon ?? id),
      name: row?.name ?? "",
      numTex: attrExtContent
        ? filled(attrExtContent, showType, value)
        : `${table === AttrTable.Fight ? GetAttrValue(id, value) : value}`,
      addNum: next ? this.GetAddStr(toHundredth(next[1] - value), showType) : "",
    };
  }

  GetAddStr(difference: number, showType: AttrShowType): string {
    if (difference <= 0) return "";
    if (showType === AttrShowType.PercentType) return `+${difference / 100}`;
    return showType === AttrShowType.IntType || showType === AttrShowType.DecimalType
      ? `+${difference}`
      : "+";
  }

  // What a result brings

  GetHeroAnimOffData(heroId: number, list: HeroPropertyItemData[], show: HeroShow): HeroAnimData | undefined {
    const hero = HeroModel.Ins.GetHeroData(heroId);
    if (!hero) return undefined;
    const isStar = show === HeroShow.Star;
    list.splice(
      0,
      list.length,
      ...(isStar ? levelLimitRow(hero) : []),
      this.powerRow(hero, show),
      ...this.attributeRows(heroId, show),
      ...(show === HeroShow.Summon ? extraRows(hero.GetHeroupcon()) : []),
      ...(show === HeroShow.LevelSkill ? [] : growthRow(hero)),
    );
    return { heroPropertyItemDatas: list, skills: this.GetOffSkill(heroId, show) ?? [] };
  }

  private powerRow(hero: HeroData, show: HeroShow): HeroPropertyItemData {
    const now = hero.GetCurFight();
    if (show === HeroShow.Summon) return fightRow(now, "", RowShow.Gain);
    const before = hero.GetLastFight(show === HeroShow.Star);
    return fightRow(before, `${now - before}`, RowShow.Gain);
  }

  private attributeRows(heroId: number, show: HeroShow): HeroPropertyItemData[] {
    const [rises, before] = this.GetOffProperty(heroId, show) ?? [new Map(), new Map()];
    return [...(rises as Sums)].map(([id, rise]) => {
      const row = attributeRow(id);
      const isNew = show === HeroShow.Summon;
      return {
        icon: iconOf(row?.icon ?? id),
        name: row?.name ?? "",
        numTex: `${isNew ? rise : (before.get(id) ?? 0)}`,
        addNum: isNew ? "" : `${rise}`,
        showType: RowShow.Gain,
      };
    });
  }

  /** How much each attribute has risen, and what it was before. The attack counts as power. */
  GetOffProperty(heroId: number, show: HeroShow): [rises: Sums, before: Sums] | undefined {
    const hero = HeroModel.Ins.GetHeroData(heroId);
    if (!hero) return undefined;
    const sum = (star: HeroStarRow | undefined, level: HeroLevelRow | undefined): Sums => {
      const sums: Sums = new Map();
      if (show !== HeroShow.LevelSkill && star) this.AddProperty(sums, star.attr);
      if (show !== HeroShow.Star && level) this.AddPropertys(sums, level.attr);
      return sums;
    };
    const before = sum(hero.GetLastStarConfig(), hero.GetLastHeroupcon());
    const now = sum(hero.GetCurStarConfig(), hero.GetHeroupcon());
    const rises = [...now].map(([id, value]) => [id, toHundredth(value - (before.get(id) ?? 0))] as const);
    return [new Map(rises.filter(([, rise]) => rise > 0)), before];
  }

  AddProperty(sums: Sums, [id, value]: Pair): void {
    if (id === AttrID.HeroAtk) return;
    sums.set(id, (sums.get(id) ?? 0) + (id === AttrID.HeroAtkSpeed ? value / 10000 : value));
  }

  AddPropertys(sums: Sums, pairs: readonly Pair[]): void {
    for (const pair of pairs) this.AddProperty(sums, pair);
  }

  /** The skills that the level or star has brought. */
  GetOffSkill(heroId: number, show: HeroShow): number[] | undefined {
    const hero = HeroModel.Ins.GetHeroData(heroId);
    if (!hero) return undefined;
    const skills: number[] = [];
    if (show !== HeroShow.Star) {
      const before = hero.GetLvSkills(hero.level - 1);
      for (const [index, [level, skill]] of hero.GetLvSkills(hero.level).entries())
        if (before[index]?.[0] !== level) skills.push(skill);
    }
    if (show !== HeroShow.LevelSkill) {
      for (const [star, skill] of hero.heroCon.starUpskillId) if (star === hero.star) skills.push(skill);
    }
    return skills;
  }

  // Skills as icons

  GetStarShowSkillList(heroId: number, list: HeroSkillItemData[]): HeroSkillItemData[] | undefined {
    const hero = HeroModel.Ins.GetHeroData(heroId);
    if (!hero) return undefined;
    const records = hero.heroCon.starUpskillId.map(([star, skill]) =>
      Object.assign(new HeroSkillItemData(skill), {
        openLevel: star,
        isGrey: hero.state !== HeroState.Lock_4 || hero.star < star,
        bottomStr: format(CLanguage.GetText("c35"), star),
      }),
    );
    return refill(list, records);
  }

  /** The skill in force of each chain, or the first one that waits. */
  GetShowBuffList(
    heroId: number,
    list: HeroSkillItemData[],
    hero = HeroModel.Ins.GetHeroData(heroId),
  ): HeroSkillItemData[] | undefined {
    if (!hero) return undefined;
    const records = hero.heroCon.skillId.flatMap((chain) => {
      const reached = chain.findLastIndex(([from]) => from <= hero.level);
      const entry = chain[Math.max(0, reached)];
      if (!entry) return [];
      return Object.assign(new HeroSkillItemData(entry[1]), {
        openLevel: entry[0],
        curLv: Math.max(0, reached) + 1,
        isGrey: reached < 0 || hero.state !== HeroState.Lock_4,
        bottomStr: `Lv.${entry[0]}`,
      });
    });
    return refill(list, records);
  }

  /** What can be put into a battle slot: the skill that each chain has reached. */
  GetSelectBuffList(heroId: number, list: HeroSkillItemData[]): HeroSkillItemData[] | undefined {
    const hero = HeroModel.Ins.GetHeroData(heroId);
    if (!hero) return undefined;
    const records = hero
      .GetLvSkills(hero.level)
      .map(([, skill]) =>
        Object.assign(new HeroSkillItemData(skill), { isSelect: hero.battleSkills.includes(skill) }),
      );
    return refill(list, records);
  }

  /** Adds the heroes that the tip of a skill names. */
  GetHeroHeadMinBuff({ descHeroIcon = [] }: Pick<SkillRow, "descHeroIcon">, list: HeroRow[]): HeroRow[] {
    for (const id of descHeroIcon) {
      const row = CFG.heroConfig[id];
      if (row) list.push(row);
    }
    return list;
  }

  /** The skill that opens at exactly that level, or -1. */
  GetCurLevelBuff(level: number, chains: Chains): number {
    return chains.flat().find(([from]) => from === level)?.[1] ?? -1;
  }

  GetSkillAllLv(heroId: number, index: number): Chains[number] | undefined {
    const hero = HeroModel.Ins.GetHeroData(heroId);
    if (!hero) glog.Error("不存在英雄", heroId);
    return hero?.heroCon.skillId[index];
  }
}

function refill<Row>(list: Row[], rows: readonly Row[]): Row[] {
  list.splice(0, list.length, ...rows);
  return list;
}

/** A value within the text that its attribute has for it. */
function filled(content: string, showType: AttrShowType, value: number): string {
  if (showType === AttrShowType.PercentType) return format(content, percent(value));
  const isNumber = showType === AttrShowType.IntType || showType === AttrShowType.DecimalType;
  return isNumber ? format(content, value) : content;
}

function fightRow(power: number, addNum: string, showType?: RowShow): HeroPropertyItemData {
  const row = attributeRow(AttrID.HeroAtk);
  return { icon: iconOf(row?.icon ?? 1), name: row?.name ?? "", numTex: `${power}`, addNum, showType };
}

/** The new star lets the hero rise further. */
function levelLimitRow(hero: HeroData): HeroPropertyItemData[] {
  const now = hero.GetCurStarConfig()?.lvlimit ?? 0;
  const before = hero.GetLastStarConfig()?.lvlimit ?? 0;
  if (now <= before) return [];
  const name = CLanguage.GetText("c38");
  return [{ icon: levelIcon, name, numTex: `${before}`, addNum: `${now}`, showType: RowShow.FromTo }];
}

function growthRow(hero: HeroData): HeroPropertyItemData[] {
  const before = hero.GetLastStarConfig()?.atkGrowthCoef;
  const rise = (hero.GetCurStarConfig()?.atkGrowthCoef ?? 0) - (before ?? 0);
  if (rise <= 0) return [];
  const numTex = before === undefined ? "0" : percent(before);
  return [
    {
      icon: growthIcon,
      name: CLanguage.GetText("c39"),
      numTex,
      addNum: percent(rise),
      showType: RowShow.Text,
    },
  ];
}

/** Lines that a level shows beside its attributes. */
const extraRows = (level: HeroLevelRow | undefined): HeroPropertyItemData[] =>
  (level?.attrExt ?? []).flatMap(([id, value]) => {
    const row = attributeRow(id, AttrTable.Show);
    if (!row) return [];
    const { icon, name, showType, attrExtContent = "{0}" } = row;
    const text = filled(attrExtContent, showType, value);
    const isNumber = showType >= AttrShowType.IntType && showType <= AttrShowType.DecimalType;
    return { icon: iconOf(icon), name, numTex: isNumber ? text : "", addNum: text, showType: RowShow.Text };
  });
