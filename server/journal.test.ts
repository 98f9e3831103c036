import {
  appendFileSync,
  copyFileSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { replaceFile } from "./disk";
import { Journal } from "./journal";
import { makeFolder } from "./test/folder";

vi.mock("./disk", { spy: true });

let folder: string;
beforeEach(() => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  folder = makeFolder();
  for (const name of ["1", "2"]) writeFileSync(file(name), "first");
});
afterEach(() => {
  vi.useRealTimers();
  vi.mocked(replaceFile).mockReset();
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
    ["1.json", "2.json", "changes-done"],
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

it("takes nobody back to the moment at which the disk was full", async () => {
  const said = vi.spyOn(console, "error").mockReturnValue();
  vi.mocked(replaceFile).mockRejectedValue(new Error("ENOSPC"));
  const journal = new Journal(folder);
  await write(journal, ["1", "second"]);
  copyFileSync(join(folder, "changes-1"), join(folder, "copy"));
  vi.advanceTimersByTime(30_000);
  await vi.waitUntil(() => said.mock.calls.length > 0);
  vi.mocked(replaceFile).mockReset();
  await write(journal, ["1", "third"]);
  vi.advanceTimersByTime(30_000);
  await vi.waitUntil(() => !readdirSync(folder).some((name) => /-\d/.test(name)));
  new Journal(folder);
  expect(texts()).toEqual(["third", "first"]);
  // Whatever lies there.
  copyFileSync(join(folder, "copy"), join(folder, "changes-1"));
  new Journal(folder);
  expect(texts()).toEqual(["third", "first"]);
  said.mockRestore();
});

it("ends with the last texts while older ones are on their way to the files", async () => {
  const journal = new Journal(folder);
  const names = Array.from({ length: 200 }, (_, index) => `${index}`);
  await write(journal, ...names.map((name) => [name, "second"] as [string, string]));
  vi.advanceTimersByTime(30_000);
  await write(journal, ...names.map((name) => [name, "third"] as [string, string]));
  journal.end();
  const { results } = vi.mocked(replaceFile).mock;
  expect(results.length).toBeLessThan(names.length);
  await Promise.allSettled(results.map(({ value }) => value));
  expect(new Set(names.map((name) => readFileSync(file(name), "utf8")))).toEqual(new Set(["third"]));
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
