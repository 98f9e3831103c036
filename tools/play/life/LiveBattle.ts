import { owned } from "../../../server/features/battle/owned";
import { Bot, type Game } from "../../../src/battle/rules/Bot";
import { loadout } from "../../../src/battle/rules/loadout";
import { MsgId } from "../../../src/net/schema/ProtoDict";
import { OfferKind, PlayType } from "../../../src/shared/battle";
import { type Content, chance } from "../games";
import type { Clock } from "./Clock";
import type { Phone } from "./Phone";

const settlements = {
  [PlayType.Mainline]: MsgId.fubenSettlement,
  [PlayType.SkyTower]: MsgId.skytowerSettlement,
  [PlayType.SuspensionTower]: MsgId.floatTowerSettlement,
  [PlayType.LostRelic]: MsgId.lostRelicSettlement,
} as const;

/** Milliseconds after which the board of a day is asked for again. */
const Patience = 500;
/** Answer to a revive that was paid with diamonds, for the whole wall. */
const Whole = 1;

/** The battle that the server has just begun, as the player's device plays it; the server follows its log. */
export class LiveBattle extends Bot {
  constructor(
    readonly phone: Phone,
    readonly clock: Clock,
    { tables, num }: Content,
    seed: number,
    readonly habits: Pick<Game, "careful" | "straight"> & {
      /** The ad that pays for a revive; without it nobody asks for one. */
      reviveAd?: number;
    } = {},
  ) {
    const { player } = phone;
    const init = phone.told(MsgId.fubenBattle) as Parameters<typeof loadout>[1];
    const start = loadout(tables, init, { ...owned(player), ...player.state.battle!.terms });
    const chances = { random: chance(seed + 0.5), choose: chance(seed) };
    const { careful, straight } = habits;
    const pace = { frame: 40, think: 1500, careful, straight };
    super({ tables, num, start, ...pace, ...chances, deal: () => [] });
    const { log } = this.battle;
    phone.heard = (id, message) => {
      const { step = 0, ecode = 0 } = message as { step?: number; ecode?: number };
      if (id === MsgId.fubenStep) log.Receive(step, ecode);
    };
    log.SetSocket((step, entries) => {
      phone.ask(MsgId.fubenStep, { step, action: entries.map((value) => ({ value })) });
    });
  }

  override step(): void {
    this.tap();
    const before = this.time;
    super.step();
    this.clock.pass(this.time - before);
  }

  override offer(pos: number): readonly number[] {
    if (!this.phone.ask(MsgId.fubenOpenBox, { pos })) throw new Error(`offer ${pos}: ${this.phone.refusal}`);
    const { skill = [], selectSkill = [] } = this.phone.told(MsgId.fubenOpenBox)!;
    return pos === OfferKind.Roulette ? selectSkill : skill;
  }

  override askBoard(): void {
    this.phone.ask(MsgId.fubendayInit);
    const board = this.phone.told(MsgId.fubendayInit)?.board;
    if (board) this.battle.days.RecvDay([...board]);
    else this.battle.real.once(Patience, this, this.askBoard);
  }

  override revive(): void {
    const { days, log } = this.battle;
    log.Upload();
    const { reviveAd } = this.habits;
    const type = reviveAd && this.phone.watch(reviveAd) && this.phone.told(MsgId.fubenRelive)?.type;
    if (type) days.Revive(type === Whole ? 1 : 0.5);
    else days.LackHP(false);
  }

  override refused(): void {
    throw new Error("An honest battle was not believed");
  }

  /** Plays to the end and is paid for it; whether it was won. */
  finish(): boolean {
    this.play();
    const { data, log } = this.battle;
    log.Upload();
    this.phone.heard = () => {};
    const settlement = settlements[data.playType];
    this.phone.ask(settlement, { id: data.chapter });
    const isWon = this.phone.told(settlement)?.win === 1;
    if (isWon !== this.won) throw new Error(`The page says ${this.won}, the server ${isWon}`);
    return isWon;
  }
}
