import { afterAll, afterEach, expect, it, vi } from "vitest";
import { payPrizes } from "./prizes";
import { Bot } from "./test/bot";
import { makeWorld, startServer } from "./test/world";

const world = makeWorld();
let server: Awaited<ReturnType<typeof startServer>>;
const start = async () => {
  server = await startServer({ ...world, remove: () => {} });
};
afterEach(() => server.stop());
afterAll(world.remove);

it("shows who is away, reads him when he is asked for, and brings him a prize that is kept before it counts", async () => {
  await start();
  const bot = await Bot.login(server.port, "ann", server.password);
  const player = server.game.playerOf("ann")!;
  player.run(() => void Object.assign(player.state, { name: "安安", level: 30, chapter: 12 }));
  bot.socket.close();
  await server.game.saves.done();
  await server.stop();

  await start();
  const { game } = server;
  const seen = { name: "安安", isRanked: true, cleared: 11 };
  expect([game.people.shown("ann"), game.people.hasName("安安")]).toMatchObject([seen, true]);
  expect(game.playerOf("ann")).toBe(game.playerOf("ann"));

  const paid = vi.fn();
  const pay = () =>
    payPrizes(game, "race 1", () => [{ account: "ann", letter: { title: "race", text: "" } }], paid);
  pay();
  // The clock asks again each second.
  pay();
  expect(paid).not.toHaveBeenCalled();
  await vi.waitUntil(() => paid.mock.calls.length > 0);
  await server.stop();

  await start();
  const { letters } = server.game.playerOf("ann")!.state;
  expect(letters.filter(({ title }) => title === "race")).toHaveLength(1);
});
