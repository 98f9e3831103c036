import { MsgId } from "../src/net/schema/ProtoDict";
import { wordsToId } from "../src/shared/id64";
import type { AwardRecord } from "../src/shared/tables";
import { Day } from "../src/shared/time";
import { serverTime } from "./clock";
import { toMessage } from "./goods";
import type { Player } from "./player";

/** What somebody writes to a player. */
export interface Letter {
  title: string;
  text: string;
  /** The player takes them out of the letter. */
  awards?: readonly AwardRecord[];
  /**
   * A player gets one letter of a name, however often it is sent. Whoever writes to many gives one: when the server
   * stops half way, all of them can be written to again.
   */
  name?: string;
}

/** A letter in a player's box. Who has taken the awards has no letter any more. */
export interface KeptLetter {
  id: number;
  title: string;
  text: string;
  awards: readonly AwardRecord[];
  received: number;
  isRead?: boolean;
}

declare module "./player" {
  interface PlayerState {
    letters: KeptLetter[];
    /** Number of the last letter. */
    lastLetter: number;
    /** Names of letters that came once, and do not come again. */
    namedLetters: string[];
  }
}

/** Seconds for which a letter is kept. */
export const LetterTime = 365 * Day;

/**
 * Puts a letter into a player's box. The player need not be there, but as all changes this one belongs into a `run`:
 * `player.run(() => sendLetter(player, { title: "第一名", text: "...", awards, name: "race 12" }))`.
 */
export function sendLetter(player: Player, { title, text, awards = [], name }: Letter): void {
  const { state } = player;
  if (name !== undefined) {
    if (state.namedLetters.includes(name)) return;
    state.namedLetters.push(name);
  }
  state.lastLetter += 1;
  const letter: KeptLetter = { id: state.lastLetter, title, text, awards, received: serverTime() };
  state.letters.push(letter);
  player.send(MsgId.mailList, { list: [letterMessage(letter)] });
}

export function removeLetters(player: Player, gone: readonly KeptLetter[]): void {
  if (gone.length === 0) return;
  player.state.letters = player.state.letters.filter((letter) => !gone.includes(letter));
  player.send(MsgId.mailDelete, { mailIds: gone.map(letterId) });
}

/**
 * Takes back a letter that nobody has read, for a new one that brings its awards too: what may come any number of times
 * must not fill the box.
 */
export function takeBackLetter(player: Player, title: string): readonly AwardRecord[] {
  const letter = player.state.letters.find((one) => one.title === title && !one.isRead);
  if (!letter) return [];
  removeLetters(player, [letter]);
  return letter.awards;
}

/** How the messages name a letter. */
export const letterId = ({ id }: KeptLetter) => wordsToId({ low: id, high: 0 });

export const letterMessage = (letter: KeptLetter) => ({
  mailId: letterId(letter),
  title: letter.title,
  content: letter.text,
  status: letter.isRead ? 1 : 0,
  receiveTime: letter.received,
  expiredTime: letter.received + LetterTime,
  attachmentList: letter.awards.map(toMessage),
});
