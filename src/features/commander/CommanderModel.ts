import { AttrModelBase, CFG, Singleton } from "../../base";
import { AttrID, SystemAttrType } from "../../shared/attributes";
import { CondType } from "../../shared/conditions";
import { AttrModel } from "../hero/AttrModel";
import { ChapterModel } from "../home/ChapterModel";
import { PlayerModel } from "../player/PlayerModel";

/** The only one so far, at its first level. */
const first = { id: 1, level: 1 };

/** How far the player has come, by the type of a condition. */
const progress: Readonly<Record<number, ((value: number) => number) | undefined>> = {
  [CondType.Chapter]: () => ChapterModel.Ins.curChapterNum - 1,
  [CondType.Level]: () => PlayerModel.Ins.GetPlayerLevel() ?? 0,
  /** Active commanders: all, of a quality, from a level on. */
  41: () => 1,
  42: (quality) => (CFG.commanderConfig[first.id]?.quality === quality ? 1 : 0),
  43: (level) => (first.level >= level ? 1 : 0),
};

/** The player's commanders. Everybody has the first one. */
export class CommanderModel extends AttrModelBase {
  /** The commander in battle. */
  readonly battleId: number = first.id;
  protected override _systemAttrType = SystemAttrType.Commander;

  static get Ins(): CommanderModel {
    return Singleton(CommanderModel);
  }

  /** Extra attack of all heroes, from every source. */
  GetAllCommAtk(): number {
    return AttrModel.Ins.GetAllSystemAttrDic().get(AttrID.Atk) ?? 0;
  }

  /** Which conditions of a skill hold; the number to be reached stands last. */
  IsUnlock(unlockConds: readonly (readonly number[])[] = []): boolean[] {
    const reached = this.GetCommProgress(unlockConds);
    return unlockConds.map((condition, index) => reached[index] >= condition.at(-1)!);
  }

  GetCommProgress(unlockConds: readonly (readonly number[])[]): number[] {
    return unlockConds.map(([type = 0, value = 0]) => progress[type]?.(value) ?? 0);
  }

  protected override CalAttr(): void {
    this._attrDic.Set(AttrID.Atk, CFG.commanderupConfig[first.id]?.[first.level]?.atkUp ?? 0);
  }
}
