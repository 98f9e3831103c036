import { BackupType, CommanderAnim, FightState, HeroToggle, ID, Period, View } from "../../../shared/battle";
import { BossDay, type DayRow, MovingDay } from "../../../shared/tables/chapters";
import { Entry, FightPhase } from "../log/entries";
import { type Battle, Signal } from "../types";

/** `BossCD` of a day whose row has none. */
const NoBoss = -2;
/** While a revive on a boss day ends the fight. */
const Revived = -3;

/** From the first board to the last day: fights, days, the wall at 0 and revives. */
export class Days {
  /** Days until the boss, `BossDay`, `MovingDay`, or one of the two above. */
  BossCD = NoBoss;
  /** The tutorial holds the clock. */
  guidePauseFight = false;
  readonly FightState = new Signal<FightState>();
  readonly NextDay = new Signal();
  readonly HelpSkill = new Signal();
  /** For the picture: a fight comes, runs or has ended, and the wall falls. */
  readonly FightPrepare = new Signal();
  readonly FightView = new Signal<boolean>();
  readonly WallFall = new Signal();
  #waitsForCommander = false;
  /** A new board was asked for and has not come. */
  #asksBoard = false;

  constructor(readonly battle: Battle) {}

  awake(): void {
    const { attr, actions } = this.battle;
    actions.CommanderAction.on((skill) => {
      if (this.#waitsForCommander && skill === null) this.#applyState();
    });
    attr.GlobalAttr.on((id) => {
      if (id === ID.HP) this.LackHP();
    });
    this.LackHP();
  }

  /** Map of the day: that of the last day that names one. */
  get map(): number {
    const { play, data } = this.battle;
    for (let day = data.day; day > 0; day--) {
      const map = play.ChapterCfg[day]?.map;
      if (map) return map;
    }
    return 0;
  }

  get Fighting(): boolean {
    const { state } = this.battle.data;
    return state === FightState.Ing || state === FightState.Prepare;
  }

  /** Asks for a fight once the moves are spent, or ends one. */
  set Fighting(value: boolean) {
    const { data, periods, actions, save } = this.battle;
    if (value) {
      if (data.state !== FightState.Free) return;
      save.BeforeFight();
      data.state = FightState.Prepare;
      this.battle.setLuck(true);
      this.FightPrepare.send();
      periods.Execute(null, Period.P_FightPrepare);
      if (actions.CommanderSkill.length > 0) {
        this.#waitsForCommander = true;
        this.FightState.send(data.state);
        return;
      }
    } else {
      if (!this.Fighting) return;
      data.state = FightState.End;
    }
    this.#applyState();
  }

  #applyState(): void {
    this.#waitsForCommander = false;
    const { data, speed, attr, log, scene, play, periods, attacks, monsters } = this.battle;
    const fighting = this.Fighting;
    if (fighting) {
      data.state = FightState.Ing;
      this.battle.ticks.start();
      attacks.setFightHero();
    } else if (attr.HP <= 0) {
      speed.state = 2;
      speed.pause();
      log.SetFighting(FightPhase.Lost, 0);
      return;
    }
    if (!fighting) this.battle.setLuck(false);
    speed.state = fighting ? 1 : 0;
    speed.resume();
    const phase = fighting ? FightPhase.Start : FightPhase.Won;
    log.SetFighting(this.BossCD === Revived ? FightPhase.Revived : phase, scene.fightVerifyDelay);
    this.FightView.send(fighting);
    if (fighting) monsters.start();
    else {
      monsters.stop();
      attacks.end();
    }
    if (fighting) periods.Execute(null, Period.P_FightStart);
    else if (play.ChapterCfg[data.day + 1]) periods.Execute(null, Period.P_FightEnd);
    this.FightState.send(data.state);
  }

  GuidePauseFight(isPause: boolean): void {
    const { speed } = this.battle;
    this.guidePauseFight = isPause;
    if (isPause) speed.pause();
    else speed.resume();
  }

  /** The end of a won fight. */
  DelayEndFight(): void {
    const { battle } = this;
    this.Fighting = false;
    if (battle.attr.HP <= 0) return;
    this.UpdateDay();
    if (battle.data.wallDamage === 0) battle.playCommander.send(CommanderAnim.Cheer);
  }

  /** Ends the day, or opens the next one: also called when the extras of a day's end are closed. */
  UpdateDay(): void {
    const { data, play, log, save } = this.battle;
    const last = data.state;
    // The player has gone home while an extra of the day's end was on its way.
    if (last === FightState.Settle) return;
    const ended = last === FightState.End || last === FightState.AfterEnd;
    const day = ended ? data.day + 1 : data.day;
    const row = play.ChapterCfg[day];
    if (!row) {
      data.state = FightState.Settle;
      play.showResult(true);
      log.StopUpload(true);
      // What the device keeps goes once the server has heard of the victory.
      save.Clear(false);
      return;
    }
    if (last === FightState.End && this.BossCD !== Revived && this.#offerExtra())
      data.state = FightState.AfterEnd;
    else this.#openDay(day, row, ended);
    if (day > 1 || ended) this.#save();
  }

  /** At most one a day. */
  #offerExtra(): boolean {
    const { data, play, env, board, offers, real, scene } = this.battle;
    const { passAwardSkill, turntableDay } = play.PlayTypeCfg;
    const next = () => this.UpdateDay();
    if (passAwardSkill[data.day]) {
      const open = () => {
        // The player may have gone home meanwhile.
        if (data.state !== FightState.Settle) env.open(View.PassAwardUI, () => board.IdleCall(next));
      };
      real.once(scene.passAwardDelay, this, () => offers.After(open), null, false);
      return true;
    }
    return offers.Open(-2, next) || (turntableDay.includes(data.day) && offers.Open(-4, next));
  }

  #openDay(day: number, row: DayRow, ended: boolean): void {
    const { data, attr, actions, log, periods, save } = this.battle;
    const isMoving = ended && row.bossCD === MovingDay;
    if (data.state !== FightState.Reset) data.state = isMoving ? FightState.Reset : FightState.Free;
    if (isMoving || this.BossCD === BossDay) {
      actions.HelpSkillUsed = actions.helpersDue;
      save.Serialize(BackupType.HelpSkill);
      this.HelpSkill.send();
    }
    this.BossCD = row.bossCD ?? NoBoss;
    data.day = day;
    data.wallDamage = 0;
    if (ended) {
      attr.updateParam(ID.Step, 1, attr.StepDaily);
      log.Cache(Entry.Phase, FightPhase.NewDay);
      periods.Execute(null, Period.P_Day);
      log.Upload();
    }
    this.NextDay.send();
  }

  #save(): void {
    const { save } = this.battle;
    for (const section of [BackupType.Base, BackupType.HeroDamage, BackupType.HelpSkill])
      save.Serialize(section);
    save.Save();
  }

  /** Asks for the board of a promotion day; again until it has come. */
  SendDay(): void {
    this.#asksBoard = true;
    // The server deals it around the heroes of which the log tells.
    this.battle.log.Upload();
    this.battle.env.askBoard();
  }

  /** The new board. What comes twice is not dealt twice. */
  RecvDay(board: number[]): void {
    if (!this.#asksBoard) return;
    this.#asksBoard = false;
    const { data, save } = this.battle;
    this.battle.board.Random0Param = board;
    if (data.state !== FightState.Reset && data.state !== FightState.Free) return;
    data.state = FightState.Free;
    save.Serialize(BackupType.Base);
    save.Save();
  }

  /** The player goes home: the wall falls, and nobody offers to mend it. */
  giveUp(): void {
    const { attr } = this.battle;
    attr.updateParam(ID.Revive, 0, 0);
    attr.updateParam(ID.HP, 0, 0);
    // The wall may be down already, and nobody has asked about it yet.
    this.LackHP();
  }

  /** The wall is at 0: a revive is offered, or all is lost. */
  LackHP(checkRevive = true): void {
    const { data, attr, actions, log, save, env } = this.battle;
    if (attr.HP > 0) return;
    if (checkRevive && attr.Revive > 0) {
      log.StopUpload(true);
      env.open(View.ReviveUI);
      return;
    }
    actions.CommanderSkill.length = 0;
    if (data.state === FightState.Settle) return;
    this.Fighting = false;
    data.state = FightState.Settle;
    save.Clear();
    log.StopUpload(true);
    this.WallFall.send();
    this.battle.board.toggle(HeroToggle.Fight);
    this.battle.playCommander.send(CommanderAnim.Defeat);
    this.battle.real.once(this.battle.scene.resultFailDelay, this, this.#showDefeat);
  }

  readonly #showDefeat = () => this.battle.play.showResult(false);

  /** `percent`: share of the whole wall that stands again. */
  Revive(percent: number): void {
    const { data, attr, log, periods, board, monsters, save, actions } = this.battle;
    if (attr.HP > 0) {
      console.warn("Revive");
      return;
    }
    log.StopUpload(false);
    attr.updateParam(ID.HP, 0, Math.floor(attr.HPMax * percent));
    attr.updateParam(ID.Revive, 1, -1);
    periods.Execute(null, Period.P_Revive);
    this.battle.later(actions, actions.letHelpersIn);
    if (!this.Fighting) return;
    if (this.BossCD !== BossDay) {
      monsters.end(true);
      return;
    }
    // The boss day is fought again, with a day's moves.
    this.BossCD = Revived;
    this.Fighting = false;
    this.BossCD = BossDay;
    attr.updateParam(ID.Step, 1, attr.StepDaily);
    board.toggle(HeroToggle.None, HeroToggle.Mix | HeroToggle.Reset | HeroToggle.Fight);
    data.state = FightState.Free;
    this.#save();
    log.Cache(Entry.Phase, FightPhase.Revived);
    // The server goes on from here.
    save.Now();
  }
}
