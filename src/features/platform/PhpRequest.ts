import { glog, TimeMgr, waitForAnswer } from "../../base";
import { HttpHelp } from "./HttpHelp";
import { Q7Platform } from "./Q7Platform";
import type { WebMsgBase } from "./WebMsg";

interface Question<Reply extends object> {
  url: string | undefined;
  message: WebMsgBase;
  /** A ready piece of the address. */
  addParm?: string;
  answered(reply: Reply): void;
  /** After each failure; the player has been told. */
  failed?(): void;
  /** The login waits for it: asks again a second after each failure until there is an answer. */
  isRepeated?: boolean;
}

/** Error codes of the login service that the client gives itself. */
const NoAnswer = 4;
const TooLate = 5;
/** Seconds that an answer may take. */
const TimeLimit = 10;
/** Milliseconds after which the player sees that the login waits for one. */
export const Patience = 1000;

/** A question to the login service. Neither addresses nor replies are ever logged: they hold sessions and passwords. */
export class PhpRequest<Reply extends object> {
  /** Waits for an answer, or for the next try. */
  private isOpen = true;
  private answerCame = () => {};

  constructor(private readonly question: Question<Reply>) {
    // Later tries keep no taps away: he may choose something else.
    if (question.isRepeated) this.answerCame = waitForAnswer(Patience);
    this.ask();
  }

  /** Nothing more is heard of it. */
  Cancel(): void {
    this.isOpen = false;
    this.answerCame();
    TimeMgr.clearAll(this);
  }

  private ask(): void {
    const { url, message, addParm } = this.question;
    TimeMgr.onceSec(TimeLimit, this, this.fail, [TooLate]);
    if (url) HttpHelp.Get(url, message, (content) => this.take(content), addParm);
    else this.fail(NoAnswer);
  }

  /** An answer counts even when the next try is under way already. */
  private take(content: string): void {
    if (!this.isOpen) return;
    const reply = readReply<Reply>(content);
    if (reply === null || typeof reply === "number") {
      // An empty text says nothing, though it counts as code 0 where the player waits.
      this.fail(reply ?? NoAnswer, reply !== null && content.trim() !== "");
      return;
    }
    this.Cancel();
    this.question.answered(reply);
  }

  private fail(code: number, isAnswer = false): void {
    this.answerCame();
    TimeMgr.clear(this, this.fail);
    if (this.question.isRepeated) TimeMgr.onceSec(1, this, this.ask);
    else this.isOpen = false;
    // What nobody waits for may stay away without a word to the player.
    if (this.question.isRepeated || isAnswer) Q7Platform.ShowErrorTips(code);
    else glog.Error("php请求失败", code);
    this.question.failed?.();
  }
}

/** A bare number, an empty text too, is an error code; null is no answer at all. */
function readReply<Reply extends object>(content: string): Reply | number | null {
  const code = Number(content);
  if (!Number.isNaN(code)) return code;
  try {
    const reply: unknown = JSON.parse(content);
    if (typeof reply === "object" && reply) return reply as Reply;
  } catch {
    // The parser's message would quote the reply.
  }
  return null;
}
