import { CommanderAnim, FightState, type PlayType } from "../../../shared/battle";
import { heroSkill, type SkillRow } from "../../../shared/tables/skills";
import { Entry } from "../log/entries";
import { type Action, type Battle, type Context, type ExtraMap, type Numbers, Signal } from "../types";
import { ActionValue } from "./ActionBase";
import { OnDelay } from "./ActionDelay";
import { ActionGlobalAttr } from "./ActionGlobalAttr";
import { Class, runs } from "./classes";
import { Kind } from "./kinds";
import { Stack } from "./Stack";

/** All skills of the battle by id, their uses, and the commander's queue. */
export class ActionCtrl {
  /** Skills that cannot be made share an empty one. */
  readonly List: Record<number, Action> = {};
  /** What has changed since the battle was saved. */
  readonly BackupMap = new Set<number>();
  readonly Stack = new Stack();
  /** The running play type's bit. */
  PlayLimit = -1;
  ExtraMap: ExtraMap = { mixSkill: [], toySkill: [], toyPower: 0, display: {}, refEquip: {} };
  /** Uses by skill; -1: not counted. */
  readonly Using: Numbers = {};
  /** What the commander is to play; below 0 what the player asked for, which starts at once. */
  CommanderSkill: number[] = [];
  /** Charges by slot. */
  MixSkillRemain: number[] = [];
  ToySkillRemain: number[] = [];
  /** Within the running boss cycle. */
  HelpSkillUsed = 0;
  /** Helpers who wait until the board rests. */
  helpersDue = 0;
  /** Skills of helpers who have found the wall fallen. */
  readonly #helpersOutside: number[] = [];
  /** The help skills of this play type, one bit each. */
  HelpSkillEnable = 0;
  readonly CommanderTip = new Signal<number>();
  /** A skill that was played; null: the queue is done. */
  readonly CommanderAction = new Signal<number | null>();
  /** His last skill is played, and the pause after it is over. */
  isCommanderIdle = true;
  readonly #failed = new Set<number>();

  constructor(readonly battle: Battle) {}

  /** Made when it is first asked for. */
  Get(id: number): Action {
    const known = this.List[id];
    if (known) return known;
    const row = this.battle.env.tables.skillCnf[id];
    let action = this.#make(id);
    if (action) {
      this.List[id] = action;
      this.Using[id] = row.max < 0 ? -1 : 0;
      if (row.period && row.period !== "1") this.battle.periods.Add(row.period, id);
    } else {
      if (!row && id) console.error("找不到技能配置", id);
      if (row && this.battle.env.preview) console.warn("不可用于当前玩法", id);
      action = this.#empty();
      this.List[id] = action;
      this.Using[id] = -1;
    }
    this.BackupMap.add(id);
    return action;
  }

  /** For what a page tells of it. That alone does not make it: skills run in the order in which they were made. */
  Read(id: number): Action {
    return this.List[id] ?? this.#make(id) ?? this.#empty();
  }

  /** Null: this play type has none. */
  #make(id: number): Action | null {
    const { skillCnf, skillBaseCnf } = this.battle.env.tables;
    const row = skillCnf[id];
    if (!row || !(row.playLimit & this.PlayLimit)) return null;
    const action = new Class[skillBaseCnf.typeMap[id]]!(this.battle);
    action.init(row);
    return action;
  }

  #empty(): Action {
    const known = this.List[0];
    if (known) return known;
    const empty = new ActionValue(this.battle);
    empty.period = true;
    this.Using[0] = -1;
    this.List[0] = empty;
    return empty;
  }

  /** For a new battle. */
  Reset(playType: PlayType): ActionGlobalAttr {
    this.Clear(true);
    this.PlayLimit = 1 << playType;
    this.battle.periods.Reset();
    const { skillCnf, skillBaseCnf } = this.battle.env.tables;
    const { globalAttr, helpSkillId } = skillBaseCnf;
    const attr = new ActionGlobalAttr(this.battle);
    this.battle.attr = attr;
    attr.init(skillCnf[globalAttr + playType]);
    this.List[globalAttr] = attr;
    this.Using[globalAttr] = -1;
    this.BackupMap.add(globalAttr);
    this.HelpSkillEnable = 0;
    helpSkillId.forEach((id, i) => {
      if (skillCnf[id] && skillCnf[id].playLimit & this.PlayLimit) this.HelpSkillEnable |= 1 << i;
    });
    return attr;
  }

  /** After a fight; with `all` after the whole battle. */
  Clear(all = false): void {
    const { speed, real } = this.battle;
    speed.clear(this, OnDelay);
    if (!all) return;
    real.clear(this, this.NextCommanderSkill);
    real.clear(this, this.UseCommanderDelay);
    this.isCommanderIdle = true;
    this.CommanderSkill = [];
    this.MixSkillRemain = [];
    this.ToySkillRemain = [];
    this.HelpSkillUsed = this.helpersDue = this.#helpersOutside.length = 0;
    for (const id in this.Using) delete this.Using[id];
    for (const id in this.List) delete this.List[id];
    this.BackupMap.clear();
    this.Stack.clear();
  }

  /** Makes the skills of a list. Those with a colour wait until the player picks them. */
  InitList(listID: number): void {
    const { skillCnf } = this.battle.env.tables;
    for (const id of skillCnf[listID]?.param ?? []) if (skillCnf[id] && !skillCnf[id].color) this.Get(id);
  }

  /** Makes every cast that a skill can reach, so that its pictures are there in time. */
  InitRef(id: number, seen = new Set<number>()): void {
    const { skillCnf, skillBaseCnf } = this.battle.env.tables;
    const row: SkillRow | undefined = skillCnf[id];
    if (!row || seen.has(id)) return;
    seen.add(id);
    const opcode = skillBaseCnf.typeMap[id];
    const action = opcode === Kind.cast ? this.Get(id) : this.List[id];
    for (const index of runs(opcode, row.param))
      this.InitRef(action ? action.value(index) : (row.param?.[index] ?? 0), seen);
  }

  /** Runs it if it is enabled. A broken skill costs itself, not what has set it off. */
  Execute(id: number, data: Context | null = null, from?: number): void {
    if (!id) return;
    try {
      const action = this.Get(id);
      if (action.enable) action.executeFrom(data, from);
    } catch (error) {
      this.failed(id, error);
    }
  }

  /** The player's use of a skill, or an award's; `verify` writes it into the log. */
  Use(id: number, verify = true): void {
    this.#guard(id, () => {
      if (verify) this.battle.log.Cache(Entry.Card, id);
      const action = this.Get(id);
      if (action.period) action.enable = true;
      else action.executeFrom(null);
      this.count(id);
      this.BackupMap.add(id);
      this.battle.playCommander.send(CommanderAnim.Cast);
    });
  }

  /** The wall stands again. */
  letHelpersIn(): void {
    for (const id of this.#helpersOutside.splice(0)) this.Help(id);
  }

  /** A helper comes; to the board when it rests. While the wall is down he waits: the log tells of nothing then. */
  Help(id: number): void {
    const { log, board, data, attr } = this.battle;
    if (attr.HP <= 0) {
      this.#helpersOutside.push(id);
      return;
    }
    if (data.state === FightState.Ing) {
      log.Cache(Entry.Helper, id);
      this.Use(id, false);
      return;
    }
    this.helpersDue++;
    board.IdleCall(() => {
      this.helpersDue--;
      this.Use(id, false);
    });
  }

  /** One use more, where uses are counted. */
  count(id: number): void {
    const uses = this.Using[id];
    if (uses !== undefined && uses >= 0) this.Using[id] = uses + 1;
  }

  /** Ids of the battle-wide skills in use, then the heroes' by their places. */
  GetUsingList(result: number[] = []): number[] {
    const { env, attr, info } = this.battle;
    result.length = 0;
    const lists = [attr.Action];
    for (let place = 1; place < info.Pos.size; place++) {
      const main = this.List[heroSkill(info.Pos[place], 1)];
      if (main) lists.push(main.value(SubID));
    }
    for (const list of lists)
      for (const id of env.tables.skillCnf[list]?.param ?? []) if (this.Using[id] > 0) result.push(id);
    return result;
  }

  /** 0 only wakes a queue that rests. */
  UseByCommander(id: number): void {
    if (id) this.CommanderSkill.push(id);
    if (this.isCommanderIdle) this.NextCommanderSkill();
  }

  NextCommanderSkill(): void {
    const head = this.CommanderSkill[0];
    this.isCommanderIdle = head === undefined;
    if (head === undefined) {
      this.CommanderAction.send(null);
      return;
    }
    this.CommanderTip.send(Math.abs(head));
    this.battle.playCommander.send(CommanderAnim.Cast);
    if (head < 0) this.UseCommanderDelay();
    else this.#after(this.battle.scene.commanderActionDelay0, this.UseCommanderDelay);
  }

  UseCommanderDelay(): void {
    const { log, data } = this.battle;
    const head = this.CommanderSkill.shift();
    // A lost battle empties the queue.
    if (head !== undefined) {
      if (data.state !== FightState.Ing) log.Cache(Entry.Commander, head);
      const id = Math.abs(head);
      this.#guard(id, () => this.Execute(id));
      this.CommanderAction.send(id);
    }
    this.#after(this.battle.scene.commanderActionDelay1, this.NextCommanderSkill);
  }

  /** The commander's pauses take the same time at every pace of the battle. */
  #after(delay: number, step: () => void): void {
    this.battle.real.once(delay, this, step);
  }

  /** A broken skill costs itself, not the battle. */
  #guard(id: number, run: () => void): void {
    try {
      run();
    } catch (error) {
      this.failed(id, error);
    }
  }

  /** Told once for each skill: it may run many times a second. */
  failed(id: number, error: unknown): void {
    if (this.#failed.has(id)) return;
    this.#failed.add(id);
    console.error("技能出错", id, error);
    this.battle.env.notice(`技能出错 ${id}`);
  }
}

/** Parameter of a main action that names the hero's further skills. */
const SubID = 4;
