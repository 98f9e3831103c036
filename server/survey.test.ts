import { readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, it } from "vitest";
import { useServer } from "./test/world";

const server = useServer();

it("asks where the game settings say, and keeps what players of its own page answer", async () => {
  const origin = `http://127.0.0.1:${server.port}`;
  const { data } = await (await fetch(`${origin}/login/local/api/gameConfig`)).json();
  const { is_open, url } = JSON.parse(data[0].content);
  expect([data[0].type, is_open, await (await fetch(origin + url)).text()]).toEqual([
    2,
    1,
    expect.stringContaining("<form"),
  ]);
  const answer = (wish: string, from: string) =>
    fetch(origin + url, { method: "POST", body: new URLSearchParams({ wish }), headers: { origin: from } });
  expect((await answer("one", "http://elsewhere")).status).toBe(403);
  expect((await answer('two "beans"\n& more', origin)).status).toBe(200);
  const lines = readFileSync(join(server.game.stateFolder, "surveys.txt"), "utf8").trim().split("\n");
  expect(lines.map((line) => JSON.parse(line).wish)).toEqual(['two "beans"\n& more']);
});
