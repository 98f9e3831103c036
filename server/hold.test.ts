import { spawn } from "node:child_process";
import { once } from "node:events";
import { chmodSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { afterEach, expect, it } from "vitest";
import { Hold } from "./hold";
import { makeFolder } from "./test/folder";

const folder = makeFolder();
const file = join(folder, "running.json");
const holder = () => JSON.parse(readFileSync(file, "utf8"));
afterEach(() => rmSync(folder, { recursive: true, force: true }));

it("gives a folder to one of several servers that start at the same moment", async () => {
  const script = `
    import { Hold } from "${fileURLToPath(new URL("hold.ts", import.meta.url))}";
    process.stdin.once("data", () => {
      try { new Hold(${JSON.stringify(folder)}); console.log("plays"); }
      catch (error) { console.log(error.message); }
    });
    console.log("ready");`;
  const starts = Array.from({ length: 6 }, () =>
    spawn(process.execPath, ["--import", "tsx", "--input-type=module", "-e", script]),
  );
  await Promise.all(starts.map(({ stdout }) => once(stdout, "data")));
  for (const { stdin } of starts) stdin.write("go");
  const answers = await Promise.all(
    starts.map(async ({ stdout }) => String(await once(stdout, "data")).trim()),
  );
  for (const start of starts) start.kill();
  expect(answers.filter((answer) => answer === "plays")).toHaveLength(1);
  expect(answers.filter((answer) => answer.includes("is in use"))).toHaveLength(5);
});

it("goes on when its sign is removed or may not be written, and takes an older one with its own number for gone", () => {
  const hold = new Hold(folder);
  expect(() => new Hold(folder)).toThrow("runs already");
  rmSync(file);
  hold.renew();
  chmodSync(file, 0o400);
  hold.renew();
  hold.tell("http://localhost:1");
  expect(() => new Hold(folder)).toThrow("at http://localhost:1");

  // In a container every start gets the same number.
  writeFileSync(file, JSON.stringify({ ...holder(), since: "1" }));
  const next = new Hold(folder);
  expect(holder().since).not.toBe("1");

  writeFileSync(file, JSON.stringify({ ...holder(), process: 1 }));
  expect(() => next.renew()).toThrow("taken by another");
  next.end();
  expect(holder().process).toBe(1);
});
