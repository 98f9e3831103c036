import { beforeEach, expect, test, vi } from "vitest";
import { run, smallBattle } from "../fixture";
import type { Battle } from "../types";

let battle: Battle;
/** What the server got, as "step: entries". */
let sent: string[];
const socket = (step: number, entries: number[][]) => {
  sent.push(`${step}: ${entries.join(" ")}`);
};

beforeEach(() => {
  sent = [];
  battle = smallBattle();
  battle.log.Clear();
  battle.log.SetSocket(socket);
});

test("outside a fight entries wait until somebody sends them, or too many wait", () => {
  const { log } = battle;
  log.CacheMax = 2;
  log.Cache(1, 3, 4);
  log.Cache(-1, 5);
  run(battle, 5000);
  expect([sent, log.Deal]).toEqual([[], 1]);
  log.Upload();
  log.Cache(3, 1);
  log.Cache(3, 2);
  log.Cache(3, 3);
  log.Cache(3, 4);
  expect(sent).toEqual(["1: 1,3,4", "2: 3,1 3,2 3,3"]);
});

test("in a fight they go up a second after the first one; its end goes up at once", () => {
  const { log } = battle;
  log.Cache(1, 3, 4);
  battle.save.BeforeFight();
  log.SetFighting(0, 1000);
  run(battle, 900, 100);
  expect(sent).toEqual(["1: 1,3,4"]);
  run(battle, 100, 100);
  log.Cache(24, 7);
  log.SetFighting(1, 1000);
  expect(sent).toEqual(["1: 1,3,4", "2: 41,0", "3: 24,7 41,1"]);
  log.SetFighting(0, 1000);
  log.SetFighting(2, 0);
  log.Cache(24, 8);
  log.Upload();
  expect(sent.slice(3)).toEqual(["4: 41,0 41,2"]);
});

test("an entry of a skill names who set it off; the outermost one chooses the kind", () => {
  const { log, actions } = battle;
  Object.assign(log.ActionKey, { 3: 12, 9: -1 });
  const { Stack } = actions;
  Stack.reset();
  const chain = Stack[0];
  log.CacheAction(5, 1);
  Stack.push(3, 4);
  log.CacheAction(5, 1);
  Stack.length = Stack.base;
  Stack.push(9);
  log.CacheAction(5);
  log.Upload();
  expect(sent).toEqual([`1: 10,${chain},1,5,1 12,${chain},3,3,4,5,1`]);
});

test("after a lost line the steps that the server lacks go up again, one a frame, with those made meanwhile", () => {
  const { log } = battle;
  for (const cell of [1, 2, 3, 4]) {
    if (cell === 3) log.SetSocket(null);
    log.Cache(3, cell);
    log.Upload();
  }
  log.Receive(1, 0);
  expect(sent.splice(0)).toHaveLength(2);
  const done = vi.fn();
  log.ReUpload(1, socket, done);
  log.SetSocket(socket);
  expect(sent).toEqual(["2: 3,2"]);
  run(battle, 16);
  log.Cache(3, 5);
  log.Upload();
  expect(done).not.toHaveBeenCalled();
  run(battle, 48);
  expect(sent).toEqual(["2: 3,2", "3: 3,3", "4: 3,4", "5: 3,5"]);
  expect(done).toHaveBeenCalledOnce();

  const refusal = vi.spyOn(console, "error").mockReturnValue();
  log.ReUpload(9, socket, done);
  expect(refusal).toHaveBeenCalledWith("验证ID有误", 9, 5);
  log.ReUpload(5, socket, done);
  expect([sent.length, done.mock.calls.length]).toEqual([4, 2]);
});

test("a refused step ends the log and holds the fight", () => {
  const { log } = battle;
  const error = vi.spyOn(console, "error").mockReturnValue();
  const refused = vi.spyOn(battle.env, "refused");
  log.Cache(3, 1);
  log.Upload();
  log.Receive(1, 7);
  log.Cache(3, 2);
  log.Upload();
  expect([sent.length, battle.speed.scale]).toEqual([1, 0]);
  expect(refused).toHaveBeenCalledWith(7);
  expect(error).toHaveBeenCalledWith("VerifyFail", 7, 1, "3,1");
});

test("the save holds the steps that the server has not confirmed, and brings them back", () => {
  const { log } = battle;
  log.Cache(1, 3, 4);
  log.Cache(3, 9);
  log.Upload();
  log.Cache(41, 0);
  log.Upload();
  expect(log.Serialize()).toBe('{"v":1,"cid":2,"sid":0,"cache":[[[1,3,4],[3,9]],[[41,0]]]}');
  const saved = JSON.parse(log.Serialize());
  log.Receive(1, 0);
  log.Receive(2, 0);
  expect(log.Serialize()).toBe('{"cid":2,"sid":2}');

  log.Clear();
  log.Deserialize(saved, 1);
  log.ReUpload(1, socket);
  expect(sent.at(-1)).toBe("2: 41,0");
});
