import { CfgMgr } from "../../base";
import type { hero } from "../../net/schema/schema.js";
import { AttrID } from "../../shared/attributes";
import type { Tables } from "../../shared/tables";
import type { HeroLevelRow, HeroRow, HeroStarRow } from "../../shared/tables/heroes";
import { startItems } from "../common/fixture";
import { HeroModel } from "./HeroModel";

/** Fragments of a hero. */
export const fragments = (id: number, count: number) => ({ type: 8, id, count });

const row = (id: number, more: Partial<HeroRow> = {}): HeroRow =>
  ({
    id,
    name: `hero ${id}`,
    job: 1,
    quality: 2,
    sort: id,
    defaultLevel: 1,
    defaultImg: 1,
    isOpen: 1,
    access: "a chest",
    actConsume: fragments(id, 10),
    startSkillCond: [2, 4],
    starUpskillId: [[2, 900]],
    skillId: [
      [
        [1, 100],
        [3, 103],
        [5, 105],
      ],
      [[4, 204]],
    ],
    ...more,
  }) as HeroRow;

const level = (id: number, number: number, top: number): HeroLevelRow => ({
  attr: [
    [AttrID.HeroAtk, 100 * number],
    [AttrID.HeroAtkSpeed, 10000 + 500 * number],
  ],
  comsume: number === top ? undefined : [fragments(99, 10 * number), fragments(id, number)],
  evolution: number === 2 ? 1 : 0,
});

const star = (id: number, number: number, top: number): HeroStarRow => ({
  heroImg: number,
  lvlimit: 2 + 2 * number,
  atkGrowthCoef: 5000 * (number - 1),
  attr: [AttrID.HeroAtk, 10 * (number - 1)],
  comsume: number === top ? undefined : [fragments(id, 5 * number)],
});

const rows = <Row>(count: number, make: (number: number) => Row) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [index + 1, make(index + 1)]));

const topLevel = 6;
const topStar = 3;
const heroes = [
  row(1),
  row(2, { quality: 3, sort: 9 }),
  row(3, { quality: 3, sort: 1 }),
  row(4, { defaultLevel: 2 }),
  row(5, {
    sysOpenCond: [
      [1, 5],
      [2, 0],
    ],
  }),
  row(99, { isOpen: 0 }),
];
const perHero = <Row>(count: number, make: (id: number, number: number, top: number) => Row) =>
  Object.fromEntries(heroes.map(({ id }) => [id, rows(count, (number) => make(id, number, count))]));

const attribute = (attr: AttrID, showType: number, job?: number) => ({
  name: `attribute ${attr}`,
  icon: attr,
  attr,
  showType,
  job,
});

const tables = {
  menuTableConfig: [],
  languageConfig: { l1: "level {0}", l3: "after chapter {0}", l4: "after the start", l5: "not yet" },
  hbconfig: {},
  itemConfig: {},
  equipQualityConfig: {},
  heroQualityConfig: {},
  heroConfig: Object.fromEntries(heroes.map((hero) => [hero.id, hero])),
  heroUpConfig: perHero(topLevel, level),
  heroStarConfig: perHero(topStar, star),
  heroDemoteConfig: { 3: { 2: {}, 3: { consume: { type: 3, id: 0, count: 50 } } } },
  heroDisassemblyConfig: Object.fromEntries(
    heroes.map(({ id }) => [id, { count: [{ type: 2, id: 0, count: 20 }] }]),
  ),
  heroGlobalConfig: { color: [0, 1, 2, 3], heroColor: [] },
  fightAttrConfig: {
    [AttrID.HeroAtk]: attribute(AttrID.HeroAtk, 1),
    [AttrID.HeroAtkSpeed]: attribute(AttrID.HeroAtkSpeed, 2),
    [AttrID.AtkRate]: attribute(AttrID.HeroAtk, 2),
    [AttrID.AtkRate_Job_1]: attribute(AttrID.HeroAtk, 2, 1),
    [AttrID.DmgRate_Job_1]: attribute(AttrID.DmgRate, 2, 1),
  },
  commanderupConfig: {},
  skillCnf: Object.fromEntries(
    [100, 103, 105, 204, 900].map((id) => [id, { id, icon: 7, color: 3, desc: `skill ${id}` }]),
  ),
  effectConfig: {},
  rtConfig: {},
  uiTabConfig: {},
};

/** For tests: six heroes of six levels and three stars; the last one cannot be had. */
export function startHeroes(): void {
  startItems();
  CfgMgr.Ins.SetTables(tables as unknown as Tables);
  HeroModel.Ins.OnInitCache();
}

export const entry = (id: number, more: Partial<hero.Hero> = {}): hero.Hero =>
  ({ id, level: 1, status: 1, buff: [], star: 1, maxStar: 1, ...more }) as hero.Hero;

/** As after a login: 1 and 2 fight, 3 stands by, 4 is found, and nobody knows 5. */
export function enterWithHeroes(list = [entry(1), entry(2), entry(3), entry(4, { status: 2 })]): HeroModel {
  const model = HeroModel.Ins;
  model.Clear();
  model.OnPlayerInit();
  model.SHeroListSort({ battle: [1, 2], list, reborn: 0 } as hero.SHeroList);
  return model;
}
