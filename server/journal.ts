import { readdirSync, readFileSync, rmSync } from "node:fs";
import { type FileHandle, open, rm } from "node:fs/promises";
import { basename, join } from "node:path";
import { createFile, replaceFile, syncFolder } from "./disk";

/** Milliseconds after which changes go on from the journal into their own files. */
const Rest = 30_000;
/** Files that are written at a time. */
const AtOnce = 4;

const Name = /^changes-(\d+)$/;

/**
 * Many small files of a folder change each second, and the disk takes its time for each. So all that changes at once is
 * first written into one file, a line for each text: then it is kept. The files follow some time later. Whatever stops
 * the machine in between, the next start finishes it.
 */
export class Journal {
  #number = 0;
  #handle: FileHandle | null = null;
  /** Bytes of whole lines. */
  #size = 0;
  /** By file: texts that the journal has and the files don't, and those that are on their way there. */
  #changed = new Map<string, string>();
  #moving = new Map<string, string>();
  #timer: NodeJS.Timeout | undefined;
  #isWriting = false;
  /** It is time for the files. */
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
      // Whoever sent them hears that they are not kept.
      await handle.truncate(this.#size);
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
      while (texts.length > 0 && !this.#isOver)
        await Promise.all(texts.splice(0, AtOnce).map(([file, text]) => replaceFile(file, text)));
      await syncFolder(this.folder);
      if (!this.#isOver) await rm(this.#file(number), { force: true });
    } catch (error) {
      console.error(`${this.folder} is behind its journal:`, error);
      this.#changed = new Map([...this.#moving, ...this.#changed]);
    }
    this.#moving = new Map();
    this.#timer = undefined;
    if (this.#changed.size > 0) this.#moveLater();
  }

  /** Brings all files up to date at once: people may mend them until the next start. */
  end(): void {
    if (this.#isOver) return;
    this.#isOver = true;
    clearTimeout(this.#timer);
    this.#finish();
  }

  #finish(): void {
    const texts = new Map<string, string>();
    const journals = readdirSync(this.folder)
      .filter((name) => Name.test(name))
      .sort((a, b) => Number(Name.exec(a)![1]) - Number(Name.exec(b)![1]))
      .map((name) => join(this.folder, name));
    // Behind the last line break is what was not written to its end, and so not kept.
    for (const journal of journals)
      for (const line of readFileSync(journal, "utf8").split("\n").slice(0, -1)) {
        const end = line.indexOf(" ");
        if (!line.includes("\0")) texts.set(line.slice(0, end), line.slice(end + 1));
      }
    for (const [name, text] of texts) createFile(join(this.folder, name), text);
    for (const journal of journals) rmSync(journal);
  }
}
