import { createHash } from "node:crypto";
import { existsSync } from "node:fs";
import { mkdir, readFile, rename, rm, writeFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import type { Files } from "./assist";
import { sourceText } from "./sources";
import { Turns } from "./Turns";

/** Files by address, and whatever else later steps need of the step that made them. */
export interface Made<T> {
  files: Record<string, string | Uint8Array>;
  value: T;
}

interface Kept {
  input: string;
  files: string[];
  value: unknown;
}

const hash = (text: string) => createHash("sha1").update(text).digest("hex");

/** What the steps are written in: a change there makes everything anew. */
const toolFolders = [import.meta.dirname, join(import.meta.dirname, "../skeleton")];

/** Hears how many files are made, and of how many. */
export type Told = (done: number, asked: number) => void;

/** The folder that the page is served from. Remembers of what each file was made, so unchanged steps are skipped. */
export class Store {
  private readonly kept = new Map<string, Kept>();
  private changed = false;
  /** Each step holds its pictures unpacked: all at once they would take gigabytes. Node.js works on four at a time. */
  private readonly turns = new Turns(4);
  private asked = 0;
  private done = 0;

  private constructor(
    private readonly folder: string,
    private readonly record: string,
    private readonly tools: string,
    private readonly before: Record<string, Kept>,
    private readonly told: Told,
  ) {}

  static async open(folder: string, record: string, told: Told): Promise<Store> {
    const tools = await Promise.all(toolFolders.map(sourceText));
    const before = existsSync(record) ? JSON.parse(await readFile(record, "utf8")) : {};
    return new Store(folder, record, hash(tools.join()), before, told);
  }

  /** Runs `make` only when its input is not that of the last build, or a file is gone. */
  async step<T>(name: string, input: unknown, make: () => Promise<Made<T>>, turns = this.turns): Promise<T> {
    const key = hash(this.tools + JSON.stringify(input));
    const old = this.before[name];
    if (old?.input === key && old.files.every((file) => existsSync(join(this.folder, file)))) {
      this.kept.set(name, old);
      return old.value as T;
    }
    if (old) this.kept.set(name, { ...old, input: "" }); // stays if this step fails
    this.asked++;
    const value = await turns.take(async () => {
      const { files, value } = await make().catch((error: Error) => {
        throw new Error(`${name}: ${error.message}`);
      });
      await Promise.all(Object.entries(files).map(([address, data]) => this.write(address, data)));
      this.kept.set(name, { input: key, files: Object.keys(files), value });
      return value;
    });
    this.told(++this.done, this.asked);
    return value;
  }

  /** The same for what an assistant makes, which takes no turn from the pictures. */
  leave(name: string, input: unknown, make: () => Promise<Files>): Promise<null> {
    return this.step(name, input, async () => ({ files: await make(), value: null }), new Turns(1));
  }

  /** The file itself tells whether it is new: a build for players beside one for developers writes others. */
  async file(address: string, text: string): Promise<void> {
    const path = join(this.folder, address);
    if (!existsSync(path) || (await readFile(path, "utf8")) !== text) await this.write(address, text);
    this.kept.set(address, { input: "", files: [address], value: null });
  }

  /** Addresses of all files of this build so far. */
  get addresses(): Set<string> {
    return new Set([...this.kept.values()].flatMap((step) => step.files));
  }

  /** Removes what only earlier builds made. True when anything differs from before. */
  async close(): Promise<boolean> {
    const now = this.addresses;
    for (const file of Object.values(this.before).flatMap((step) => step.files)) {
      if (now.has(file)) continue;
      await rm(join(this.folder, file), { force: true });
      this.changed = true;
    }
    await this.writeWhole(this.record, JSON.stringify(Object.fromEntries(this.kept)));
    return this.changed;
  }

  private async write(address: string, data: string | Uint8Array): Promise<void> {
    await this.writeWhole(join(this.folder, address), data);
    this.changed = true;
  }

  /**
   * Readers, and builds that run side by side, never see half a file. Drafts lie beside the record: those of a build that
   * was ended must not get into the page.
   */
  private async writeWhole(path: string, data: string | Uint8Array): Promise<void> {
    const drafts = dirname(this.record);
    await Promise.all([drafts, dirname(path)].map((folder) => mkdir(folder, { recursive: true })));
    const draft = join(drafts, `${hash(path)}.${process.pid}`);
    await writeFile(draft, data);
    await rename(draft, path);
  }
}
