import { DamageStats, DamageStatsGroup, PlayType, View } from "../../../shared/battle";
import { StartSkills } from "../loadout";
import { Countdown } from "../monsters/Countdown";
import type { Battle } from "../types";
import { PlayTypeBase } from "./PlayTypeBase";

/** A timed fight with one boss, where damage counts. */
export class PlayTypeLostRelic extends PlayTypeBase {
  override readonly boxStage = 0;
  override damageStatsBase = DamageStats.Boss * DamageStatsGroup;
  override extraUI = "resources/prefab/ui/TotalDamageUI.lh";

  constructor(battle: Battle) {
    const { tables } = battle.env;
    super(
      battle,
      tables.lostRelicconfig,
      tables.lostRelicChaptconfig,
      tables.dungeonConfig[PlayType.LostRelic],
    );
    const { data, start } = battle;
    data.remainTime ??= tables.lostRelicGlobalConfig.fightTime;
    for (const hero of start.hero) hero.initStage ??= 2;
    if (!start.saved) this.#addCards();
  }

  /** All cards of the line-up from the start, and the blessings that are set. */
  #addCards(): void {
    const { tables } = this.battle.env;
    const { actionExtra, bless } = this.battle.start;
    actionExtra.initSkill ??= new StartSkills(tables);
    for (const id of Object.keys(actionExtra.display).map(Number)) {
      const max = tables.skillCnf[id]?.max ?? -2;
      if (max > -2) actionExtra.initSkill.add(id, Math.max(max, 1));
    }
    for (const [index, id] of tables.lostRelicGlobalConfig.helpSkill.entries())
      if (bless[index]) actionExtra.initSkill.add(id);
  }

  override onCreate(): void {
    this.hintStep = 0;
    this.countdown = new Countdown(this.battle);
    const { monsters, start } = this.battle;
    monsters.Monster_Entrance.on((uid) => {
      const monster = monsters.Get(uid);
      if (monster) monster.hp = monster.hpMax = Math.floor((monster.hpMax * start.factor) / 10000);
    });
  }

  override showResult(): void {
    this.setResultInfo({ selectTab: DamageStats.Boss });
    this.battle.env.open(this.battle.HeroDamage[0] > 0 ? View.ResultSuccess : View.ResultFail);
  }
}
