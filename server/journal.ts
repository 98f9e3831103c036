import { existsSync, readdirSync, readFileSync, rmSync } from "node:fs";
import { type FileHandle, open, rm } from "node:fs/promises";
import { basename, join } from "node:path";
import { createFile, replaceFile, stopReplacing, syncFolder } from "./disk";

/** Milliseconds after which changes go on from the journal into their own files. */
const Rest = 30_000;
/** Files that are written at a time. */
const AtOnce = 4;

const Name = /^changes-(\d+)$/;
/** Tells the number of the last journal whose texts have all come to their files. */
const Done = "changes-done";

/**
 * Many small files of a folder change each second, and the disk takes its time for each. So all that changes at once is
 * first written into one file, a line for each text: then it is kept. The files follow some time later. Whatever stops
 * the machine in between, the next start finishes it.
 *
 * Journals are numbered for good, and go only when all before them may go too: what lies in them is never older than
 * the files.
 */
export class Journal {
  #number = 0;
  /** The first one that is still there. */
  #first = 1;
  #handle: FileHandle | null = null;
  /** Bytes of whole lines. */
  #size = 0;
  /** By file: texts that the journal has and the files don't, and those that are on their way there. */
  #changed = new Map<string, string>();
  #moving = new Map<string, string>();
  #timer: NodeJS.Timeout | undefined;
  #isWriting = false;
  /** Changes have waited long enough, and go into their own files next. */
  #isDue = false;
  #isOver = false;

  constructor(private readonly folder: string) {
    this.#finish();
  }

  /** What a file holds, or will. */
  read(file: string): string {
    return this.#changed.get(file) ?? this.#moving.get(file) ?? readFileSync(file, "utf8");
  }

  /** Texts without line breaks, by file: all of them are kept once this resolves. One call after the other. */
  async write(texts: ReadonlyMap<string, string>): Promise<void> {
    if (texts.size === 0) return;
    this.#isWriting = true;
    try {
      await this.#append([...texts].map(([file, text]) => `${basename(file)} ${text}\n`).join(""));
      for (const [file, text] of texts) this.#changed.set(file, text);
    } finally {
      this.#isWriting = false;
      if (this.#isDue) void this.#move();
    }
    this.#moveLater();
  }

  async #append(lines: string): Promise<void> {
    const handle = this.#handle ?? (await this.#begin());
    try {
      await handle.appendFile(lines);
      await handle.datasync();
    } catch (error) {
      // Whoever sent them hears that they are not kept. If they stay all the same, nothing more comes behind them.
      await handle.truncate(this.#size).catch(() => {
        this.#handle = null;
        return handle.close();
      });
      throw error;
    }
    this.#size += Buffer.byteLength(lines);
  }

  #moveLater(): void {
    if (this.#isOver || this.#timer) return;
    const move = () => {
      this.#isDue = true;
      // Else with the last line of this journal.
      if (!this.#isWriting) void this.#move();
    };
    this.#timer = setTimeout(move, Rest).unref();
  }

  async #begin(): Promise<FileHandle> {
    this.#number += 1;
    this.#size = 0;
    this.#handle = await open(this.#file(this.#number), "a", 0o600);
    await syncFolder(this.folder);
    return this.#handle;
  }

  #file = (number: number) => join(this.folder, `changes-${number}`);

  /** Whatever comes meanwhile begins the next journal. */
  async #move(): Promise<void> {
    const [handle, number] = [this.#handle, this.#number];
    this.#isDue = false;
    this.#moving = this.#changed;
    this.#changed = new Map();
    this.#handle = null;
    try {
      await handle?.close();
      const texts = [...this.#moving];
      while (texts.length > 0 && !this.#isOver) await this.#replace(texts.splice(0, AtOnce));
      await syncFolder(this.folder);
      await this.#replace([[join(this.folder, Done), `${number}`]]);
      for (; this.#first <= number && !this.#isOver; this.#first++)
        await rm(this.#file(this.#first), { force: true });
    } catch (error) {
      if (!this.#isOver) console.error(`${this.folder} is behind its journal:`, error);
      this.#changed = new Map([...this.#moving, ...this.#changed]);
    }
    this.#moving = new Map();
    this.#timer = undefined;
    if (this.#changed.size > 0) this.#moveLater();
  }

  /** Throws when one of them fails, but only after the others. */
  async #replace(texts: readonly (readonly [file: string, text: string])[]): Promise<void> {
    const isWanted = () => !this.#isOver;
    const all = await Promise.allSettled(texts.map(([file, text]) => replaceFile(file, text, isWanted)));
    for (const one of all) if (one.status === "rejected") throw one.reason;
  }

  /** Brings all files up to date at once: people may mend them until the next start. */
  end(): void {
    if (this.#isOver) return;
    this.#isOver = true;
    clearTimeout(this.#timer);
    this.#handle?.close().catch(() => {});
    // An older text must not come after the last one.
    for (const file of this.#moving.keys()) stopReplacing(file);
    stopReplacing(join(this.folder, Done));
    try {
      this.#finish();
    } catch (error) {
      console.error(`${this.folder} is behind its journal, until the next start finishes it:`, error);
    }
  }

  #finish(): void {
    const done = join(this.folder, Done);
    const last = (existsSync(done) && Number(readFileSync(done, "utf8"))) || 0;
    const names = readdirSync(this.folder).filter((name) => Name.test(name));
    const numbers = names.map((name) => Number(Name.exec(name)![1])).sort((a, b) => a - b);
    const texts = new Map<string, string>();
    // Behind the last line break is what was not written to its end, and so not kept.
    for (const number of numbers.filter((one) => one > last))
      for (const line of readFileSync(this.#file(number), "utf8").split("\n").slice(0, -1)) {
        const end = line.indexOf(" ");
        if (!line.includes("\0")) texts.set(line.slice(0, end), line.slice(end + 1));
      }
    for (const [name, text] of texts) createFile(join(this.folder, name), text);
    this.#number = Math.max(last, this.#number, ...numbers);
    this.#first = this.#number + 1;
    if (this.#number > last) createFile(done, `${this.#number}`);
    // Some may be on their way out.
    for (const number of numbers) rmSync(this.#file(number), { force: true });
  }
}
