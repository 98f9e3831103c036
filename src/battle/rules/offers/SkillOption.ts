import { OfferKind, View } from "../../../shared/battle";
import { type Battle, type Offer, Signal } from "../types";
import { groupOf } from "./offers";

interface Request {
  pos: number;
  /** Of the battle, when it was asked for. */
  level: number;
  closed: () => void;
}

/** Boxes of this stage offer skills; below it stands the coin. */
const BoxStage = 2;

/** The choices between skills: the server makes them, one after the other. */
export class SkillOption {
  /** Requests may be sent. */
  ProtoEnable = false;
  /** The server's answer for the open offer. */
  ProtoDataS: Offer | null = null;
  /** Battle level when the open offer was asked for. */
  Level = 0;
  /** Heroes whose skills were picked. */
  UseSkillHeros: number[] = [];
  readonly SkillOption = new Signal<Offer>();
  readonly SelectSkill = new Signal<number>();
  #open: Request | null = null;
  #queue: Request[] = [];
  #last: (() => void)[] = [];

  constructor(readonly battle: Battle) {}

  /** False: there is no offer of this kind now. `pos`: the cell of a box, or an `OfferKind`. */
  Open(pos: number, closed: () => void): boolean {
    if (!this.#isAvailable(pos)) return false;
    const request = { pos, level: this.battle.data.level, closed };
    if (this.#open) this.#queue.push(request);
    else this.#next(request);
    return true;
  }

  /** Calls once no offer is open: what opened above one would be taken before it, though it came later. */
  After(call: () => void): void {
    if (this.#open) this.#last.push(call);
    else call();
  }

  #isAvailable(pos: number): boolean {
    const { data, env, days, board } = this.battle;
    const kinds = env.tables.skillBaseCnf.playGroupBase[data.playType];
    if (pos < OfferKind.Roulette || !kinds?.[groupOf(pos)] || data.day <= 0) return false;
    if (pos === OfferKind.Level) return days.Fighting;
    return pos < 0 || (board.List[pos]?.data.stage ?? 0) >= BoxStage;
  }

  #next(request: Request): void {
    const { log, env } = this.battle;
    // The server must hold every move that led to the offer.
    log.Upload();
    this.#open = request;
    this.ProtoDataS = null;
    this.Require();
    this.Level = request.level;
    const view = request.pos === OfferKind.Roulette ? View.PassRouletteUI : View.SkillOptionPanel;
    env.open(view, () => this.#close(request));
  }

  /** Asks for the open offer, unless the answer is there. */
  Require(): void {
    if (this.#open && !this.ProtoDataS && this.ProtoEnable) this.battle.env.askOffer(this.#open.pos);
  }

  Receive(offer: Offer): void {
    if (!this.#open) return;
    this.ProtoDataS = offer;
    this.SkillOption.send(offer);
  }

  #close(request: Request): void {
    if (this.#open !== request) return;
    this.#open = null;
    this.ProtoDataS = null;
    request.closed();
    // The callback may have opened one already.
    if (this.#open) return;
    const next = this.#queue.shift();
    if (next) this.#next(next);
    else for (const call of this.#last.splice(0)) call();
  }

  /** Notes whose skill was picked. */
  SetSkillUseHero(skill: number): void {
    const { tables } = this.battle.env;
    const hero = this.battle.display.Get(skill)?.HeroID ?? 0;
    const heroes = this.UseSkillHeros;
    const isFull = heroes.length >= tables.skillBaseCnf.heroCount;
    if (!tables.heroConfig[hero] || isFull || heroes.includes(hero)) return;
    heroes.push(hero);
    this.SelectSkill.send(skill);
  }

  Clear(): void {
    this.#open = null;
    this.#queue = [];
    this.#last = [];
    this.ProtoDataS = null;
    this.ProtoEnable = false;
    this.UseSkillHeros = [];
  }
}
