import { appendFileSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { Journal } from "./journal";
import { makeFolder } from "./test/folder";

let folder: string;
beforeEach(() => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  folder = makeFolder();
  for (const name of ["1", "2"]) writeFileSync(file(name), "first");
});
afterEach(() => {
  vi.useRealTimers();
  rmSync(folder, { recursive: true, force: true });
});

const file = (name: string) => join(folder, `${name}.json`);
const texts = () => ["1", "2"].map((name) => readFileSync(file(name), "utf8"));
const write = (journal: Journal, ...all: [name: string, text: string][]) =>
  journal.write(new Map(all.map(([name, text]) => [file(name), text])));

it("has at the next start whatever was kept, wherever the server was killed", async () => {
  const journal = new Journal(folder);
  await write(journal, ["1", "second"], ["2", "second"]);
  await write(journal, ["1", "third"]);
  expect([texts(), journal.read(file("1"))]).toEqual([["first", "first"], "third"]);
  // In the middle of a line, and after a power cut that left a hole.
  appendFileSync(join(folder, "changes-1"), "2.json \0\0\0\n1.json fou");
  new Journal(folder);
  expect([texts(), readdirSync(folder)]).toEqual([
    ["third", "second"],
    ["1.json", "2.json"],
  ]);
});

it("brings the files up to date half a minute later, and what is written meanwhile the next time", async () => {
  const journal = new Journal(folder);
  await write(journal, ["1", "second"]);
  // The time comes while a line is on its way.
  const last = write(journal, ["2", "second"]);
  vi.advanceTimersByTime(30_000);
  await last;
  await write(journal, ["1", "third"]);
  await vi.waitUntil(() => !readdirSync(folder).includes("changes-1"));
  expect([texts(), journal.read(file("1"))]).toEqual([["second", "second"], "third"]);
  new Journal(folder);
  expect(texts()).toEqual(["third", "second"]);
});

it("leaves no journal when it ends, so that files can be mended", async () => {
  const journal = new Journal(folder);
  await write(journal, ["1", "second"], ["2", "second"]);
  journal.end();
  writeFileSync(file("1"), "mended");
  new Journal(folder);
  expect(texts()).toEqual(["mended", "second"]);
});

it("keeps nothing of what it has refused, and goes on", async () => {
  const journal = new Journal(folder);
  // No journal can be made.
  mkdirSync(join(folder, "changes-1"));
  await expect(write(journal, ["1", "second"])).rejects.toThrow("EISDIR");
  rmSync(join(folder, "changes-1"), { recursive: true });
  await write(journal, ["2", "third"]);
  new Journal(folder);
  expect(texts()).toEqual(["first", "third"]);
});
