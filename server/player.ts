import { MsgId, type Response } from "../src/net/schema/ProtoDict";
import type { Fields } from "../src/net/schema/schema.js";
import { TipType } from "../src/shared/tips";
import { dayOf, isNextDay, serverTime } from "./clock";
import type { Connection } from "./connection";
import type { Feature } from "./feature";
import { writeMessage } from "./frames";
import type { Game } from "./game";

/** Everything that is kept of a player, as it stands in the file. Each feature declares its own part. */
export interface PlayerState {
  account: string;
  actorId: number;
  name: string;
  /** Server time. */
  created: number;
  /** The day that last began for the player, see `dayOf`. */
  day: number;
  banned?: boolean;
}

/** Ends a request that cannot be granted; the player sees the text. */
export class Refusal extends Error {}

export function refuse(text: string): never {
  throw new Refusal(text);
}

interface Answer {
  connection: Connection | undefined;
  frames: Uint8Array[];
  /** It tells of a change, and holds only when that one is kept. */
  isNews: boolean;
  kept?: (() => void) | undefined;
}

/** One account with its actor. */
export class Player {
  state: PlayerState;
  /** The state after the last change that was done, as text. */
  #text: string;
  /** What the work in hand sends. */
  #frames: Uint8Array[] = [];
  /** What it tells again if it is refused. */
  #doubted: MsgId[] = [];
  /** Work that is done but not on disk yet, and what is sent then. */
  #answers: Answer[] = [];
  #isWaiting = false;

  constructor(
    readonly game: Game,
    readonly file: string,
    /** What the file holds. */
    private saved: string,
  ) {
    this.state = this.#read();
    const text = JSON.stringify(this.state);
    this.#text = text === saved ? saved : text;
  }

  /** The state as the file has it, with the parts that features have added since. */
  #read(): PlayerState {
    this.state = JSON.parse(this.saved);
    if (!this.state.account || !this.state.actorId) throw new Error("no player");
    for (const feature of this.game.features) Object.assign(this.state, missing(this, feature));
    return this.state;
  }

  /**
   * Every change of a player happens in here: all of it or nothing. What the work sends leaves only after
   * the new state is on disk, so nothing that a client was told can be lost. Then `kept` is called, too.
   */
  run(work: () => void, kept?: () => void): void {
    const before = this.#text;
    try {
      this.startDay();
      work();
      for (const feature of this.game.features) feature.settle?.(this);
      this.#text = JSON.stringify(this.state);
    } catch (error) {
      this.state = JSON.parse(this.#text);
      this.#frames = [];
      this.explain(error);
      for (const id of this.#doubted) this.push(id);
    }
    this.#doubted = [];
    this.game.people.see(this);
    const isNews = this.#text !== before;
    this.#answers.push({ connection: this.game.connectionOf(this), frames: this.#frames, isNews, kept });
    this.#frames = [];
    // Answers keep their order: none overtakes those that wait for the disk.
    if (this.#isWaiting || this.#text !== this.saved) {
      this.#isWaiting = true;
      this.game.saves.add(this);
    } else {
      this.#answer(this.#answers.splice(0));
    }
  }

  /** Answers what neither reads nor changes the state: in order, but without the work of `run`. */
  answer<Id extends MsgId>(id: Id, message: Fields<Response<Id>>): void {
    const frames = [writeMessage(id, message)];
    const answer = { connection: this.game.connectionOf(this), frames, isNews: false };
    if (this.#isWaiting) {
      this.#answers.push(answer);
      this.game.saves.add(this);
    } else this.#answer([answer]);
  }

  /** A part of the work in hand. When it fails nothing of it stays, the rest goes on, and the reason is returned. */
  attempt(part: () => void): string | undefined {
    const before = JSON.stringify(this.state);
    const sent = this.#frames.length;
    try {
      part();
      return undefined;
    } catch (error) {
      this.state = JSON.parse(before);
      this.#frames.length = sent;
      if (error instanceof Refusal) return error.message;
      console.error(`player ${this.state.actorId}:`, error);
      return "服务器繁忙";
    }
  }

  /**
   * The state as it stands, if it is still to be written. `end` then tells the player, or takes everything back that was
   * not written.
   */
  store(): { text: string | undefined; end: (isKept: boolean) => void } {
    const text = this.#text;
    const answers = this.#answers.splice(0);
    const end = (isKept: boolean) => {
      if (!isKept) {
        this.#undo(answers);
        return;
      }
      this.saved = text;
      this.#isWaiting = this.#answers.length > 0;
      this.#answer(answers);
    };
    return { text: text === this.saved ? undefined : text, end };
  }

  #answer(answers: readonly Answer[]): void {
    for (const { connection, frames, kept } of answers) {
      if (frames.length > 0) connection?.send(...frames);
      kept?.();
    }
  }

  /** Also what was built on the lost change meanwhile goes. What changed nothing is answered all the same. */
  #undo(answers: readonly Answer[]): void {
    this.#text = JSON.stringify(this.#read());
    this.game.people.see(this);
    const others = [...answers, ...this.#answers.splice(0)].filter(({ isNews }) => !isNews);
    this.#isWaiting = false;
    this.#tellFault();
    const news = { connection: this.game.connectionOf(this), frames: this.#frames.splice(0), isNews: false };
    this.#answer([...others, news]);
  }

  send<Id extends MsgId>(id: Id, message: Fields<Response<Id>>): void {
    this.#frames.push(writeMessage(id, message));
  }

  /** Shows the player a sentence, as a refusal does, without ending the request. */
  tell(text: string): void {
    this.send(MsgId.commTipmsg, { type: TipType.TT_TIPS, msg: text });
  }

  /** Sends the present state that travels under an id. */
  push(id: MsgId): void {
    const view = this.game.views.get(id);
    for (const message of view ? [view(this)].flat() : []) this.send(id, message as never);
  }

  /** If the work in hand is refused, the client has shown a state that is not true: it gets this one again. */
  retellIfRefused(id: MsgId): void {
    this.#doubted.push(id);
  }

  private startDay(): void {
    const today = dayOf(serverTime());
    const last = this.state.day;
    if (!isNextDay(today, last)) return;
    this.state.day = today;
    if (today < last) return;
    for (const { daily } of this.game.features) daily?.reset(this);
  }

  private explain(error: unknown): void {
    if (error instanceof Refusal) {
      this.tell(error.message);
    } else {
      console.error(`player ${this.state.actorId}:`, error);
      this.#tellFault();
    }
  }

  #tellFault(): void {
    this.send(MsgId.commTipmsg, { type: TipType.TT_SRV_ERR, msg: "服务器繁忙，请稍后再试" });
  }
}

/** Which feature keeps a part of the state, and the parts of each. */
const keepers = new Map<string, Feature>();
const partsOf = new Map<Feature, readonly string[]>();

/** The parts of a feature's first state that the player does not have yet. */
function missing(player: Player, feature: Feature): Partial<PlayerState> {
  // Mostly there are none: thousands of players are read when the server starts.
  if (partsOf.get(feature)?.every((part) => part in player.state)) return {};
  const parts = Object.entries(feature.start?.(player) ?? {});
  for (const [part] of parts) {
    if ((keepers.get(part) ?? feature) !== feature)
      throw new Error(`Two features keep "${part}" of a player.`);
    keepers.set(part, feature);
  }
  partsOf.set(
    feature,
    parts.map(([part]) => part),
  );
  return Object.fromEntries(parts.filter(([part]) => !(part in player.state)));
}
