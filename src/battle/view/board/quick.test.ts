/*
 * Plays a battle with its real views on the headless engine and checks that the pictures seen in
 * the cells agree with the pieces in the rules. open() builds the board and its views, and play()
 * advances rules and frames side by side. The first test stirs the board with random swipes and
 * skills and compares after it has settled. The second withholds the pictures and brings them
 * back.
 */
import { afterEach, expect, test, vi } from "vitest";
import { CfgMgr } from "../../../base";
import {
  Events,
  FrameLoop,
  Missing,
  Node3D,
  Scene3D,
  setFetcher,
  stage,
  startHeadless,
  touch,
} from "../../../engine";
import { ID, PlayType } from "../../../shared/battle";
import { dice } from "../../../shared/chance";
import type { DungeonRow } from "../../../shared/tables/challenge";
import { GameCtrl } from "../../GameCtrl";
import type { Battle } from "../../rules/Battle";
import { run, smallBattle } from "../../rules/fixture";
import { DragHero } from "./DragHero";
import { HeroCtrlView } from "./HeroCtrlView";
import { HeroIcon } from "./HeroIcon";
import type { HeroView } from "./HeroView";

const [columns, rows] = [7, 6];
/** The head of a picture of 100 x 100. */
const png = new Uint8Array(24);
// The first four bytes of the PNG signature; bytes 16 to 19 hold the width and 20 to 23 the
// height, highest byte first, so 19 and 23 alone make 100.
png.set([0x89, ...new TextEncoder().encode("PNG")]);
png[19] = png[23] = 100;

let battle: Battle;
let scene: Scene3D;

function open(playType: PlayType, firstHero = 1): void {
  startHeadless();
  setFetcher((url) => (url.includes(".png") ? Promise.resolve(png) : Promise.reject(new Missing(url))));
  // Neighbours differ by 1 along a row and by 2 along a column, modulo 5, so no two like pieces
  // touch at the start. With firstHero 1, x 3 and y 1 give 5 % 5 = 0 and the key 101.
  const board = Array.from({ length: rows }, (_, y) =>
    Array.from({ length: columns }, (_, x) => 1 + 100 * (firstHero + ((x + 2 * y) % 5))),
  );
  const attr = { DragSlant: 1, Step: 1e6, Mix5ExtCoin: 2 };
  const relic: Partial<DungeonRow> = {
    passAwardSkill: {},
    rewardStepMax: 2,
    turntableDay: [],
    weightCoin: 0,
  };
  const tables = {
    lostRelicChaptconfig: { 1: { 1: { monster: [1, 1, 1, 0, 0, 0, 0, 0] } } },
    dungeonConfig: { [PlayType.LostRelic]: relic as DungeonRow },
  };
  battle = smallBattle({ board, attr, tables, data: { playType }, unopened: true });
  CfgMgr.Ins.SetTables(battle.env.tables);
  GameCtrl.battle = battle;
  HeroIcon.Init([], [], battle.heroIcons);
  scene = stage.addChild(new Scene3D());
  const layer = scene.addChild(new Node3D());
  layer.addComponent(DragHero);
  layer.addComponent(HeroCtrlView).onAfterDeserialize();
  // Last, so that the views are in place when the battle begins.
  battle.begin();
}
afterEach(() => {
  scene.destroy();
  FrameLoop.step(16);
  vi.restoreAllMocks();
});

/**
 * Time passes in whole steps of 16 ms: play(100) takes 7 of them, 112 ms, and play(0) none, though
 * it still lets pending promises settle.
 */
async function play(ms: number): Promise<void> {
  for (let time = 0; time < ms; time += 16) {
    run(battle, 16);
    FrameLoop.step(16);
  }
  // Pictures arrive.
  await new Promise(setImmediate);
}

/**
 * Both lists follow the order of board.List. An unseen piece reads "0", which equals neither
 * "none" nor "nothing", so a cell left empty fails the comparison.
 */
const pictures = () => battle.board.List.map(({ view }) => (view as HeroView).text);
const pieces = () =>
  battle.board.List.map(({ data }) => (data.removed ? "none" : String(data.key || "nothing")));

/** A hand that swaps, pulls out and lets go as it likes, whatever still moves. */
async function swipe(choose: (count: number) => number): Promise<void> {
  const { List } = battle.board;
  const { x, y } = scene.toStage(List[choose(List.length)]);
  // Each is -60, 0 or 60, so a swipe may also go aslant or nowhere.
  const [right, down] = [60 * (choose(3) - 1), 60 * (choose(3) - 1)];
  touch("down", { x, y });
  for (const share of [0.5, 1]) {
    if (choose(3) === 0) await play(choose(150));
    touch("move", { x: x + right * share, y: y + down * share });
  }
  touch("up", { x: x + right, y: y + down });
  // Often too short for the board to settle, so the next swipe meets pieces still on their way.
  await play(choose(450));
}

/** Changes three pieces, some of them into coins. */
function useSkill(choose: (count: number) => number): void {
  const { board } = battle;
  board.IdleCall(() => {
    for (let i = 0; i < 3; i++) board.change(board.List[choose(board.List.length)], choose(2), choose(6), []);
    board.tweenLater();
  });
}

test.each([
  [PlayType.Mainline, 1],
  [PlayType.Mainline, 2],
  [PlayType.LostRelic, 3],
  [PlayType.LostRelic, 4],
])("each piece is seen where it lies, however quick the hand was: mode %i, hand %i", async (mode, seed) => {
  const choose = dice(seed);
  open(mode);
  await play(4000);
  for (let round = 0; round < 40; round++) {
    for (let i = 0; i < 6; i++) {
      await swipe(choose);
      if (choose(8) === 0) useSkill(choose);
    }
    // Waits for the board to take input again, for at most 20 seconds of game time; the 1500 ms
    // after it let the last movements end.
    for (let time = 0; time < 20_000 && !battle.board.mouseEnabled; time += 160) await play(160);
    await play(1500);
    expect(pictures()).toEqual(pieces());
    // The row count is raised once, after the 21st round, and the other 19 are played after that.
    if (round === 20) battle.attr.updateParam(ID.Row, 0, rows + 1);
  }
});

test("a piece whose picture did not come is seen once the line is back", async () => {
  // Nobody has seen these heroes yet.
  open(PlayType.Mainline, 7);
  // Must follow open(), which sets a fetcher that delivers pictures.
  setFetcher((url) => Promise.reject(new Missing(url)));
  await play(4000);
  // Makes sure that pictures are really lacking, or the last comparison would prove nothing.
  expect(pictures()).not.toEqual(pieces());
  setFetcher(() => Promise.resolve(png));
  stage.event(Events.Online);
  await play(100);
  expect(pictures()).toEqual(pieces());
});
