import { BackupType } from "../../../shared/battle";
import { ActionStruct, type ActionValue } from "../skills/ActionBase";
import { Class } from "../skills/classes";
import type { Action, Battle, Numbers, SavedBattle } from "../types";
import { actionOffset, SaveVersion } from "./saved";

type Section = (battle: Battle) => unknown;

/** A number for each place of the line-up, 0 the coin. */
const byPlace =
  (read: (battle: Battle, type: number) => number | undefined): Section =>
  (battle) =>
    Array.from({ length: battle.info.Pos.size }, (_, place) => read(battle, battle.info.Pos[place]) ?? 0);

/** In the order in which they stand in the save. What is undefined is left out. */
const sections: Record<Exclude<BackupType, BackupType.Static | BackupType.Base>, Section> = {
  [BackupType.HeroPos]: byPlace((_, type) => type),
  [BackupType.HeroPower]: byPlace(({ info }, type) => info.Power[type]),
  // A board of the server that waits to be dealt counts as the board.
  [BackupType.HeroKey]: ({ board, grid }) =>
    board.Random0Param?.length ? board.Random0Param.slice(0, grid.column * grid.row) : board.LayoutKey,
  [BackupType.HeroInitStage]: byPlace(({ info }, type) => info.InitStage[type]),
  [BackupType.HeroMaxStage]: byPlace(({ info }, type) => info.MaxStage[type]),
  [BackupType.HeroDamage]: ({ HeroDamage }) => HeroDamage,
  [BackupType.ActionData]: () => undefined,
  [BackupType.ActionPeriod]: ({ periods }) => periods.Map,
  [BackupType.ActionCommander]: ({ actions }) =>
    actions.CommanderSkill.length ? actions.CommanderSkill : undefined,
  [BackupType.MixSkill]: ({ actions }) => actions.MixSkillRemain,
  [BackupType.ToySkill]: ({ actions }) => actions.ToySkillRemain,
  [BackupType.TodayMix]: ({ board }) => board.TodayMixState || undefined,
  [BackupType.HelpSkill]: ({ actions }) => actions.HelpSkillUsed || undefined,
  [BackupType.ComboMix]: ({ board }) => board.ComboMixState || undefined,
};

/** A JSON object's members without its braces. */
const members = (record: object) => JSON.stringify(record).slice(1, -1);

/**
 * The battle as text, for a device that is closed in the middle. Each section is kept as text until its owner says that
 * it has changed, since the whole is written after every move.
 */
export class Save {
  /** Members that never change; empty: nothing is saved. */
  #static = "";
  #texts = new Map<BackupType, string>();
  /** Skills as rows in the order of their first change, and where each stands. */
  #rows: string[] = [];
  #places = new Map<number, number>();
  #isFighting = false;

  constructor(readonly battle: Battle) {}

  Init(): void {
    const { data, actions, log, start } = this.battle;
    const { uid, playType, chapter } = data;
    const versions: Numbers = {};
    for (const [opcode, type] of Object.entries(Class)) if (type?.Ver) versions[Number(opcode)] = type.Ver;
    this.#static = [
      members({
        ver: SaveVersion,
        uid,
        playType,
        chapter,
        sysAttr: start.sysAttr,
        actionOffset,
        actionExtra: actions.ExtraMap,
        actionVersion: versions,
        VerifyKey: log.ActionKey,
      }),
      this.#member(BackupType.HeroPos),
      this.#member(BackupType.HeroPower),
    ].join();
    for (let type = BackupType.Base; type <= BackupType.ComboMix; type++) this.Serialize(type);
  }

  /** Takes a section as it stands now; the board's with what its merges have come to. */
  Serialize(section: BackupType): void {
    if (section === BackupType.HeroKey)
      for (const part of [BackupType.TodayMix, BackupType.ComboMix]) this.Serialize(part);
    if (section !== BackupType.Base) {
      this.#texts.set(section, this.#member(section));
      return;
    }
    const { day, exp, level, newPlay, state, wallDamage, remainTime } = this.battle.data;
    this.#texts.set(section, members({ day, exp, level, newPlay, state, wallDamage, remainTime }));
  }

  #member(section: BackupType): string {
    const value = sections[section as keyof typeof sections](this.battle);
    return value === undefined ? "" : `"${BackupType[section]}":${JSON.stringify(value)}`;
  }

  /** Writes at the end of the step. */
  Save(section?: BackupType): void {
    if (section !== undefined) this.Serialize(section);
    if (!this.#isFighting) this.battle.later(this, this.#write);
  }

  /** Uploads and writes at once: a page that is hidden may have seen its last frame. */
  Now(): void {
    this.battle.log.Upload();
    this.#write();
  }

  /**
   * A fight is about to be prepared. What is saved during it is the battle as it stands now: whoever goes on with it
   * fights again from the beginning, with all that a fight's start sets off.
   */
  BeforeFight(): void {
    this.Now();
    this.#isFighting = true;
  }

  AfterFight(): void {
    this.#isFighting = false;
  }

  readonly #write = () => {
    // The wall is never saved as fallen.
    const { attr, board } = this.battle;
    if (!this.#static || this.#isFighting || attr.HP <= 0 || board.isSwapping) return;
    // The log that is saved tells of all that has led here.
    this.battle.log.Upload();
    this.battle.env.store(this.text());
  };

  /** The whole battle. */
  text(): string {
    this.#updateRows();
    // These change at many places.
    for (const section of [BackupType.ActionCommander, BackupType.HeroKey]) this.Serialize(section);
    const texts = [this.#static];
    for (let type = BackupType.Base; type <= BackupType.ComboMix; type++)
      texts.push(
        type === BackupType.ActionData ? `"ActionData":[${this.#rows}]` : (this.#texts.get(type) ?? ""),
      );
    texts.push(`"randomIndex":${this.battle.data.randomIndex}`, `"verify":${this.battle.log.Serialize()}`);
    return `{${texts.filter(Boolean).join()}}`;
  }

  /** Rows of the skills that have changed. */
  #updateRows(): void {
    const { BackupMap, List, Using } = this.battle.actions;
    for (const id of BackupMap) {
      const action = List[id];
      // What stands for skills that cannot be made.
      if (!action || action === List[0]) continue;
      let place = this.#places.get(id);
      if (place === undefined) {
        place = this.#rows.length;
        this.#places.set(id, place);
        // The action may have joined the moments at which skills run.
        if (action.period) this.Serialize(BackupType.ActionPeriod);
      }
      this.#rows[place] = JSON.stringify([
        id,
        Using[id],
        Number(action.enable),
        Number(action.period),
        ...parametersOf(action),
      ]);
    }
    BackupMap.clear();
  }

  /** Forgets the save; `del` also what is stored. */
  Clear(del = true): void {
    if (del) this.battle.env.store(null);
    this.#static = "";
    this.#texts.clear();
    this.#rows = [];
    this.#places.clear();
    this.#isFighting = false;
  }

  /** Brings back skills, charges and moments. False: the save cannot be read. */
  DeserializeActionData(saved: SavedBattle): boolean {
    const { actions, periods, board, log, env } = this.battle;
    try {
      actions.ExtraMap = saved.actionExtra;
      if (saved.VerifyKey) log.ActionKey = saved.VerifyKey;
      const { id, num, enable, param } = saved.actionOffset;
      for (const row of saved.ActionData) {
        const action = actions.Get(row[id]);
        action.enable = row[enable] !== 0;
        if (row[num] > 0) actions.Using[row[id]] = row[num];
        this.#setParameters(action, row.slice(param));
      }
      if (saved.ActionPeriod) {
        for (const key in periods.Map) delete periods.Map[key];
        Object.assign(periods.Map, saved.ActionPeriod);
      }
      actions.CommanderSkill.push(...(saved.ActionCommander ?? []));
      const { mixSkill, toySkill } = saved.actionExtra;
      actions.MixSkillRemain = mixSkill.map((_, slot) => saved.MixSkill?.[slot] ?? 0);
      actions.ToySkillRemain = toySkill.map((_, slot) => saved.ToySkill?.[slot] ?? 0);
      actions.HelpSkillUsed = saved.HelpSkill ?? 0;
      board.TodayMixState = saved.TodayMix ?? 0;
      board.ComboMixState = saved.ComboMix ?? 0;
      Object.assign(this.battle.HeroDamage, saved.HeroDamage);
      return true;
    } catch (error) {
      console.error(saved, error);
      env.notice("技能解析失败");
      return false;
    }
  }

  #setParameters(action: Action, values: number[]): void {
    // The battle's own attributes are set beside their limits and without setting anything off.
    if (action === this.battle.attr)
      for (const [index, value] of values.entries()) setField(this.battle.attr, index, value);
    for (const [index, value] of values.entries())
      if (action.value(index) !== value) action.updateParam(index, 0, value);
  }
}

function parametersOf(action: Action): readonly number[] {
  if (action instanceof ActionStruct) return action.i2f.map((_, index) => action.value(index));
  return (action as ActionValue).param;
}

function setField(action: ActionStruct, index: number, value: number): void {
  (action as unknown as Numbers)[action.i2f[index] as unknown as number] = value;
}
