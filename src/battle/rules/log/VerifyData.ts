import type { Battle, Numbers, Send } from "../types";
import { Entry, FightPhase, isOfFight } from "./entries";

/** Why nothing is recorded any more. */
enum Stop {
  /** The server has refused an upload. */
  Refused = 1,
  /** The battle ends, or a revive is offered. */
  Ending = 2,
}

/** One upload, kept until the server holds it. */
interface Step {
  entries: number[][];
  /** For the save, made once. */
  text?: string;
}

/** What the save keeps of the log. */
export interface SavedLog {
  /** Newest upload, and the last one that the server held. */
  cid: number;
  sid: number;
  /** 1 when `cache` has the uploads between them. */
  v?: number;
  cache?: number[][][];
}

/**
 * The log of a battle, as the server checks it: whatever matters is written as it happens, in entries of whole
 * numbers, and goes up in numbered steps.
 */
export class VerifyData {
  /** Entries written so far. */
  Deal = 0;
  /** First number of the entries that a skill sets off. */
  ActionKey: Numbers = {};
  /** So many may wait; the next one sends them. */
  CacheMax = 200;

  #waiting: number[][] = [];
  /** Milliseconds until entries go up by themselves; 0 outside fights. */
  #uploadDelay = 0;
  #disable = 0;
  #steps = new Map<number, Step>();
  /** Newest step, the last one that the server has acknowledged in order, and the newest as the fight began. */
  #cid = 0;
  #sid = 0;
  #fightCid = 0;
  #fights = false;
  #socket: Send | null = null;
  #resend: { last: number; socket: Send; endCall?: () => void } | null = null;

  constructor(readonly battle: Battle) {}

  Cache(...entry: [op: number, ...fields: number[]]): void {
    if (this.#disable || entry[0] <= 0) return;
    const { length } = this.#waiting;
    if (!isOfFight(entry[0]) && entry[0] !== Entry.Ticks) this.#noteTicks();
    this.#waiting.push(entry);
    if (length === 0 && this.#uploadDelay > 0) this.battle.real.once(this.#uploadDelay, this, this.Upload);
    else if (length >= this.CacheMax) this.Upload();
    this.Deal += 1;
  }

  #ticksTold = 0;
  #paceTold = -1;

  /** How far the fight is: whatever follows happens then. */
  #noteTicks(): void {
    const { count } = this.battle.ticks;
    if (!this.#fights || count === this.#ticksTold) return;
    this.#ticksTold = count;
    this.#waiting.push([Entry.Ticks, count]);
  }

  tellTicks(): void {
    const { count } = this.battle.ticks;
    if (!this.#fights || count === this.#ticksTold) return;
    this.#ticksTold = count;
    this.Cache(Entry.Ticks, count);
  }

  /** Before each tick. */
  tellPace(): void {
    const { scale } = this.battle.speed;
    if (scale === this.#paceTold) return;
    this.#paceTold = scale;
    this.Cache(Entry.Pace, scale);
  }

  /** An entry of the skill that runs now: who set it off stands before `tail`. */
  CacheAction(...tail: number[]): void {
    if (this.#disable) return;
    const { Stack } = this.battle.actions;
    const hasSource = Stack.length > Stack.base;
    const op = this.ActionKey[hasSource ? Stack[Stack.base] : tail[0]] || Entry.Skill;
    Stack[1] = Stack.length - Stack.base + 1;
    this.Cache(op, ...Stack, ...tail);
  }

  Upload(): void {
    if (!this.#disable) this.#noteTicks();
    if (this.#waiting.length === 0 || this.#disable) return;
    this.battle.real.clear(this, this.Upload);
    const entries = this.#waiting;
    this.#waiting = [];
    this.#cid += 1;
    this.#steps.set(this.#cid, { entries });
    // A resend under way comes to it by itself.
    if (!this.#resend) this.#socket?.(this.#cid, entries);
    if (this.#uploadDelay === 0) this.battle.save.Save();
  }

  SetFighting(state: FightPhase, delay: number): void {
    if (state === FightPhase.Start) {
      this.Upload();
      this.#fightCid = this.#cid;
      this.battle.save.Save();
      this.#uploadDelay = delay;
      this.Cache(Entry.Phase, state);
      this.#fights = true;
      this.#ticksTold = 0;
      this.#paceTold = -1;
      return;
    }
    this.#disable &= ~Stop.Ending;
    this.#noteTicks();
    this.#fights = false;
    this.#fightCid = 0;
    this.battle.save.AfterFight();
    this.#disable &= ~Stop.Ending;
    if (state !== FightPhase.Revived) this.Cache(Entry.Phase, state);
    this.#uploadDelay = 0;
    this.Upload();
    if (state === FightPhase.Lost) this.#disable |= Stop.Ending;
  }

  /** True sends what waits first. */
  StopUpload(disable: boolean): void {
    if (disable) this.Upload();
    if (disable) this.#disable |= Stop.Ending;
    else this.#disable &= ~Stop.Ending;
  }

  /** Without one, steps wait for a resend. */
  SetSocket(socket: Send | null): void {
    this.#socket = socket;
    if (!socket) this.#resend = null;
  }

  /** Sends again what came after the server's last step, one step a frame. False: the server has a longer log. */
  ReUpload(step: number, socket: Send, endCall?: () => void): boolean {
    this.#resend = null;
    if (this.#cid < step) {
      console.error("验证ID有误", step, this.#cid);
      return false;
    }
    if (this.#sid <= step) {
      this.#acknowledge(step);
      if (step < this.#cid) {
        this.#disable = 0;
        this.#resend = { last: step, socket, endCall };
        this.#resendNext();
        return true;
      }
    }
    endCall?.();
    return true;
  }

  #resendNext(): void {
    const resend = this.#resend;
    if (!resend) return;
    const step = this.#steps.get(resend.last + 1);
    if (step) {
      resend.last += 1;
      resend.socket(resend.last, step.entries);
    }
    if (resend.last < this.#cid) {
      this.battle.later(this, this.#resendLater);
      return;
    }
    this.#resend = null;
    resend.endCall?.();
  }

  readonly #resendLater = () => this.#resendNext();

  /** The server's answer to a step. */
  Receive(step: number, ecode: number): void {
    if (ecode !== 0) {
      this.#disable |= Stop.Refused;
      const entries = this.#steps.get(step)?.entries ?? [];
      console.error("VerifyFail", ecode, step, entries.join(";"));
      this.battle.env.refused(ecode);
      this.battle.speed.pause();
    }
    if (step === this.#sid + 1) this.#acknowledge(step);
  }

  #acknowledge(step: number): void {
    while (this.#sid < step) this.#steps.delete(++this.#sid);
  }

  /** For the save. During a fight it ends where the fight began. */
  Serialize(): string {
    const cid = this.#fightCid || this.#cid;
    const sid = this.#sid;
    if (sid >= cid) return JSON.stringify({ cid, sid });
    const texts = Array.from({ length: cid - sid }, (_, index) => {
      const step = this.#steps.get(sid + 1 + index)!;
      step.text ??= JSON.stringify(step.entries);
      return step.text;
    });
    return `{"v":1,"cid":${cid},"sid":${sid},"cache":[${texts.join()}]}`;
  }

  /** Makes the steps that the server lacks anew; the resend that follows the load sends them. */
  Deserialize({ v, cid, sid, cache = [] }: SavedLog, step: number): void {
    if (sid > step) return;
    this.#sid = step;
    this.#cid = step;
    if (step >= cid || v !== 1) return;
    for (const entries of cache.slice(step - sid, cid - sid)) this.#steps.set(++this.#cid, { entries });
  }

  Clear(): void {
    this.battle.real.clear(this, this.Upload);
    this.SetSocket(null);
    this.ActionKey = {};
    this.#waiting = [];
    this.#steps.clear();
    this.#uploadDelay = this.#disable = this.Deal = this.#cid = this.#sid = this.#fightCid = 0;
  }
}
