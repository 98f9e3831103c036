import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { EventSystem, GameEvent, ports } from "../../base";
import type { EventName } from "../../base/EventSystem";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { hero as schema } from "../../net/schema/schema.js";
import { AttrID } from "../../shared/attributes";
import { HeroHallModel } from "../heroHall/HeroHallModel";
import { enterWithHeroes, entry, fragments, startHeroes } from "./fixture";
import { HeroState } from "./HeroData";
import { HeroShow } from "./HeroInfoModel";
import { HeroModel } from "./HeroModel";

const model = HeroModel.Ins;
const sendMsg = () => vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue(undefined as never);
const openWin = () => vi.spyOn(ports.windows, "OpenWin").mockReturnValue(undefined as never);
let send: ReturnType<typeof sendMsg>;
let open: ReturnType<typeof openWin>;
beforeAll(startHeroes);
beforeEach(() => {
  vi.restoreAllMocks();
  send = sendMsg();
  open = openWin();
  enterWithHeroes();
  model.SetSelectState(false);
});

const ids = (heroes: { heroCon: { id: number } }[]) => heroes.map(({ heroCon }) => heroCon.id);
const sent = () => send.mock.calls.map(([id, message]) => [id, message]);
const heroOf = (id: number) => model.GetHeroData(id)!;

/** The events that come while something happens. */
function eventsOf(act: () => void, ...names: EventName[]): string[] {
  const told: string[] = [];
  const owner = {};
  for (const name of names) EventSystem.AddEvent(name, owner, () => told.push(name));
  act();
  EventSystem.RemoveCallerEvent(owner);
  return told;
}

describe("the roster", () => {
  it("keeps nothing of the account before", () => {
    enterWithHeroes([entry(3)]);
    model.SHeroListSort({ battle: [3], list: [entry(3)], reborn: 2 } as schema.SHeroList);
    expect([model.heroBattles, model.rebornTimes]).toEqual([[3, 0, 0, 0], 2]);
  });

  it("sorts those who wait by quality, level and order, and the locked ones by order alone", () => {
    enterWithHeroes([entry(3), entry(4), entry(5, { level: 3 })]);
    expect([ids(model.unLockHero), ids(model.noUnLockHero)]).toEqual([
      [3, 5, 4],
      [1, 2, 99],
    ]);
  });

  it("lists a found hero once there is a fragment of it", () => {
    const shown: (typeof model.unLockHero)[number][] = [];
    model.SetShowViewHeroDatas(shown);
    expect(ids(shown)).toEqual([3]);
    model.HeroFragUpdate({ id: 4, count: 1 } as schema.Fragment);
    model.SetShowViewHeroDatas(shown);
    expect(ids(shown)).toEqual([3, 4]);
  });

  it("lets a hero be summoned as long as there are enough fragments", () => {
    const states = [9, 10, 3].map((count) => {
      model.HeroFragUpdate({ id: 4, count } as schema.Fragment);
      return heroOf(4).state;
    });
    expect(states).toEqual([HeroState.Lock_2, HeroState.Lock_3, HeroState.Lock_2]);
  });

  it("resolves what is left of fine heroes at their top star into one heap", () => {
    enterWithHeroes([entry(1, { star: 3 }), entry(4, { star: 3 }), entry(2, { star: 3 }), entry(5)]);
    model.SFragList({ list: [1, 2, 4, 5].map((id) => ({ id, count: id + 2 })) } as schema.SFragList);
    expect([model.GetResolveFragList(), model.GetResolveAwardList()]).toEqual([
      [fragments(1, 3), fragments(4, 6)],
      [{ type: 2, id: 0, count: 180 }],
    ]);
  });

  it("prices a step down by quality and star", () => {
    expect([
      model.GetCurDemotionCost(2, 2),
      model.GetCurDemotionCost(3, 2),
      model.GetCurDemotionCost(3, 3),
      model.GetHeroMaxLevel(1),
      model.GetHeroMaxStar(1),
      model.GetHeroFightPower(0),
    ]).toEqual([-1, undefined, { type: 3, id: 0, count: 50 }, 6, 3, 0]);
  });
});

describe("news of a hero", () => {
  it("celebrates a new one once, with its stars", () => {
    model.HeroUpdate(entry(4, { star: 2, maxStar: 2 }));
    model.HeroUpdate(entry(4, { star: 2, maxStar: 2 }));
    expect([open.mock.calls, heroOf(4).star]).toEqual([
      [["HeroSummonView", [heroOf(4), HeroShow.Summon]]],
      2,
    ]);
  });

  it("shows a skill that the level brings, else the light of a new level", () => {
    const rise = (level: number) =>
      eventsOf(() => model.HeroUpdate(entry(1, { level })), GameEvent.Event_Hero_PlayEff).length;
    expect([rise(2), rise(3), rise(3), open.mock.calls]).toEqual([
      1,
      0,
      0,
      [["HeroSummonView", [heroOf(1), HeroShow.LevelSkill]]],
    ]);
  });

  it("sees no new level where the spring only lends one", () => {
    vi.spyOn(HeroHallModel.Ins, "CheckHeroBattleHall").mockReturnValue(true);
    HeroHallModel.Ins.minLevel = 5;
    const events = eventsOf(() => model.HeroUpdate(entry(1, { buff: [7, 8] })), GameEvent.Event_Hero_PlayEff);
    expect([events, open.mock.calls, heroOf(1).battleSkills]).toEqual([[], [], [7, 8]]);
  });

  it("takes stars up and down", () => {
    model.SStarUp({ id: 1, star: 2, maxStar: 2 } as schema.SStarUp);
    expect(open).toHaveBeenCalledWith("HeroSummonView", [heroOf(1), HeroShow.Star]);
    model.SHeroDemote({ id: 1, star: 1, level: 1 } as schema.SStarDown);
    model.SHeroDemote({ id: 77, star: 1, level: 1 } as schema.SStarDown);
    expect([heroOf(1).star, heroOf(1).maxStar]).toEqual([1, 2]);
  });
});

describe("the line-up", () => {
  const answer = (pos: number, id: number, offId: number) =>
    model.SBattle({ pos, id, offId } as schema.SBattle);

  it("takes a hero into the first free place", () => {
    model.CBattle(3);
    expect(sent()).toEqual([[MsgId.heroBattle, { pos: 3, id: 3 }]]);
    answer(3, 3, 0);
    expect([model.heroBattles, heroOf(3).isBattle, ids(model.unLockHero)]).toEqual([[1, 2, 3, 0], true, [4]]);
  });

  it("asks who makes room when it is full", () => {
    model.heroBattles = [1, 2, 4, 5];
    const events = eventsOf(() => model.CBattle(3), GameEvent.Event_Hero_SelectHero);
    expect([events.length, sent(), model.selectState, model.selectHero]).toEqual([1, [], true, 3]);
    model.CBattle(2, undefined, 1);
    expect(sent()).toEqual([[MsgId.heroBattle, { pos: 2, id: 3 }]]);
    answer(2, 3, 2);
    expect([model.heroBattles, ids(model.unLockHero).at(-1), model.BattleIsMax()]).toEqual([
      [1, 3, 4, 5],
      2,
      true,
    ]);
  });

  it("knows who would make it stronger, and nobody while a better one could be called", () => {
    const powers = [0, 1300, 900, 1000, 1200, 1100];
    for (const id of [1, 2, 3, 4, 5]) vi.spyOn(heroOf(id), "GetCurFight").mockReturnValue(powers[id]);
    model.heroBattles = [1, 2, 5, 1];
    model.unLockHero.splice(0, 9, heroOf(3), heroOf(4));
    heroOf(3).state = HeroState.Lock_4;
    const better = ([HeroState.Lock_2, HeroState.Lock_3, HeroState.Lock_4] as const).map((state) => {
      heroOf(4).state = state;
      return ids([...model.GetBetterTeam()]);
    });
    expect(better).toEqual([[3, 2], [], [4, 2]]);
    // Among equals the slowest makes way.
    vi.spyOn(heroOf(5), "GetCurFight").mockReturnValue(powers[2]);
    for (const [id, pace] of [
      [2, 90],
      [5, 80],
    ] as const)
      vi.spyOn(heroOf(id), "GetHeroAttrDic").mockReturnValue(new Map([[AttrID.HeroAtkSpeed, pace]]));
    expect(ids([...model.GetBetterTeam()])).toEqual([4, 5]);
    model.heroBattles = [1, 1, 1, 1];
    expect(model.GetBetterTeam()).toEqual([]);
  });

  it("lets a hero go", () => {
    model.CBattle(0, undefined, 1);
    answer(2, 0, 2);
    expect([sent(), model.heroBattles, model.BattleIsMax()]).toEqual([
      [[MsgId.heroBattle, { pos: 2, id: 0 }]],
      [1, 0, 0, 0],
      false,
    ]);
  });
});

it("neither levels nor rebirths for a hero in the spring, or for nobody", () => {
  vi.spyOn(HeroHallModel.Ins, "CheckHeroBattleHall").mockImplementation((id) => id === 1);
  for (const id of [1, 77]) {
    model.CLevelUp(id);
    model.CReBorn(id);
  }
  model.CLevelUp(2, 1);
  model.CStarUp(1);
  model.CSetBuff(1, 0, 103);
  expect(sent()).toEqual([
    [MsgId.heroLevelUp, { id: 2, flag: 1 }],
    [MsgId.heroStarUp, { id: 1 }],
    [MsgId.heroSetBuff, { id: 1, pos: 1, buffId: 103 }],
  ]);
});

it("rises as fast as the player taps, but never past a breakthrough that he has not seen", () => {
  vi.spyOn(MainSocket.Ins, "isConnected", "get").mockReturnValue(true);
  const tap = (level: number, ...flags: number[]) => {
    enterWithHeroes([entry(1, { level })]);
    send.mockClear();
    for (const flag of flags) model.CLevelUp(1, flag);
    return sent().filter(([id]) => id === MsgId.heroLevelUp).length;
  };
  // The step from level 2 on is the breakthrough.
  expect([tap(3, 0, 0, 0), tap(1, 0, 0), tap(2, 0, 0), tap(1, 1, 0)]).toEqual([3, 1, 1, 1]);
  const answer = send.mock.calls.find(([id]) => id === MsgId.actorBeatTime)![2] as () => void;
  answer();
  model.HeroUpdate(entry(1, { level: 2 }));
  model.CLevelUp(1);
  expect(sent().filter(([id]) => id === MsgId.heroLevelUp).length).toBe(2);
});

it("a battle begins with the skills of stars and levels", () => {
  enterWithHeroes([entry(1, { level: 4, star: 2 }), entry(4, { status: 2, star: 3 })]);
  const skills: Record<number, number> = {};
  model.GetCurLvSkill(1, skills);
  expect([skills, model.GetStarSkill(1, [5]), model.GetStarSkill(4)]).toEqual([
    { 100: 103, 204: 204 },
    [5, 900],
    [],
  ]);
});
