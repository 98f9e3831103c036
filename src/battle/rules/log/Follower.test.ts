import { expect, test } from "vitest";
import { Battle } from "../Battle";
import { run, type SmallEnv, smallBattle } from "../fixture";
import type { Grants } from "./Answers";
import { Follower, type GoOn } from "./Follower";
import { Replay } from "./Replay";
import { resume } from "./saved";

const grants = {} as Grants;

test("a page goes on that was closed in the middle of a merge after which nothing comes in", () => {
  // Coins take the places of the two who go, and the others have risen as far as they can.
  const make = () =>
    smallBattle({
      board: [
        [201, 301, 201, 301, 201],
        [103, 103, 103, 103, 103],
      ],
      attr: { Mix5ExtCoin: 2 },
      unopened: true,
    });
  let page = make();
  const env = page.env as SmallEnv;
  const goOn: GoOn = (rest) => new Replay(env, resume(JSON.parse(rest.text)), grants, rest);
  const follower = new Follower(goOn, new Replay(env, make().start, grants).rest, false);
  const play = (isOver: () => boolean) => {
    page.log.SetSocket((_step, entries) => follower.take(entries));
    page.begin();
    while (!isOver()) run(page, 16);
  };
  play(() => env.stored !== null);
  const saved = JSON.parse(env.stored!);
  page = new Battle(env, resume(saved));
  play(() => page.board.mouseEnabled);
  expect(follower.replay.battle.board.LayoutKey).toEqual(page.board.LayoutKey);
});
