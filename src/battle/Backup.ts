import { CFG, CheckBoxData, CheckBoxType, ports } from "../base";
import { storage } from "../engine";
import { HeroModel } from "../features/hero/HeroModel";
import { PlayerModel } from "../features/player/PlayerModel";
import { GuideModel } from "../features/tutorial/GuideModel";
import type { fuben } from "../net/schema/schema.js";
import { AddNotify_C } from "../ui";
import { owned } from "./loadout";
import { belongsTo, checkSkills, resume, type SavedBattle } from "./rules/log/saved";
import type { BattleStart } from "./rules/types";

/** A saved battle to go on with and the server's last step of its log; null: nothing is taken up again. */
type Answer = (saved: BattleStart | null, step: number) => void;

/** The unfinished battle that this device keeps for each actor. */
export class Backup {
  /** The player is asked about a saved battle, or has gone on with it and its end is not settled. */
  static isExistBattle = false;

  static get #key(): string {
    return `PlayingBackup${PlayerModel.Ins.playerData.actorId}`;
  }

  /** Null: there is none any more. */
  static store(text: string | null): void {
    if (text === null) this.isExistBattle = false;
    // An older state would not fit the server's any more.
    if (text === null || !storage.setItem(this.#key, text)) storage.removeItem(this.#key);
  }

  /** After a login: asks whether the battle that the server remembers goes on. */
  static ShowResume(last: fuben.SLastbattle, answer: Answer): void {
    const text = storage.getItem(this.#key);
    if (!text || !GuideModel.Instance.GetGuideOver(CFG.mainlineGlobalConfig.newPlayerGuide)) {
      this.#decline(answer);
      return;
    }
    try {
      const saved: SavedBattle = JSON.parse(text);
      if (!belongsTo(saved, last.bId)) {
        answer(null, 0);
        return;
      }
      const { cid, sid } = saved.verify;
      if (last.step !== cid && last.step < sid) {
        this.#decline(answer);
        return;
      }
      checkSkills(CFG, saved);
      this.#ask(
        () => this.#resume(saved, last.step, answer),
        // The server pays the days that were won, and shows it.
        () => {
          this.store(null);
          this.#decline(answer);
        },
      );
    } catch (error) {
      console.error("数据错误", error);
      this.#decline(answer);
    }
  }

  static #decline(answer: Answer): void {
    this.isExistBattle = false;
    answer(null, 0);
  }

  static #ask(okFun: () => void, cancelFun: () => void): void {
    this.isExistBattle = true;
    const { l192: desc } = CFG.languageConfig;
    const question = { desc, checkBoxType: CheckBoxType.CancelAndConfType, okFun, cancelFun };
    ports.windows.OpenWin("CheckBoxView", new CheckBoxData(question));
  }

  static #resume(saved: SavedBattle, step: number, answer: Answer): void {
    let start: BattleStart;
    try {
      const { record, factor, bless } = owned(saved.playType);
      start = { ...resume(saved), record, factor, bless };
      for (const hero of start.hero) hero.level = HeroModel.Ins.GetHeroData(hero.id)?.level;
    } catch (error) {
      console.error(saved, error);
      AddNotify_C("解析失败");
      this.#decline(answer);
      return;
    }
    answer(start, step);
  }
}
