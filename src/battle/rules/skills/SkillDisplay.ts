import { heroOfSkill } from "../../../shared/tables/skills";
import { format } from "../../../shared/text";
import type { Battle } from "../types";

/** {p0} {h0}: names of the hero at a place; {2} {2@12001} {2:P0}: a skill's parameter, also as a percentage. */
const Placeholder = /\{([ph]?)(\d+)(?:@(\d+))?(?::P(\d+))?\}/g;

/** How a skill is shown. One record for all: the next `Get` overwrites it. */
export class SkillDisplay {
  ID = 0;
  /** 0: no hero's. */
  HeroID = 0;
  ColorID = 0;
  /** Image of its frame. */
  Color = "";
  Icon = "";
  #desc = "";

  constructor(readonly battle: Battle) {}

  /** Null for an unknown skill. `onlyDesc`: frame and icon stay those of the skill before. */
  Get(id: number, onlyDesc = false): SkillDisplay | null {
    const { actions, env } = this.battle;
    const { skillCnf, heroGlobalConfig } = env.tables;
    const row = skillCnf[id];
    if (!row) return null;
    this.ID = id;
    this.HeroID = heroOfSkill(id);
    // A hero's level or a toy's star may have put another skill in its place.
    this.#desc = (skillCnf[actions.ExtraMap.display[id]] ?? row).desc;
    if (onlyDesc) return this;
    this.ColorID = heroGlobalConfig.color[row.color ?? 0] ?? 0;
    this.Color = format("atlas/skill/common_img_daojuk_{0}.png", this.ColorID);
    this.Icon = `atlas/skill/${row.icon < 0 ? this.#heroOfText() - row.icon : row.icon}.png`;
    return this;
  }

  /** Filled with names and with the numbers that hold now. */
  get Desc(): string {
    return this.#desc.replace(
      Placeholder,
      (whole, letter: string, index: string, from?: string, digits?: string) => {
        if (letter) {
          const hero = this.battle.env.tables.heroConfig[this.#heroAt(Number(index))];
          return (letter === "p" ? hero?.petname : hero?.name) ?? whole;
        }
        const value = this.battle.actions.Read(Number(from ?? this.ID)).value(Number(index));
        return digits === undefined ? `${value}` : `${(value / 100).toFixed(Number(digits))}%`;
      },
    );
  }

  #heroAt(place: number): number {
    return this.battle.info.Pos[place] || this.HeroID;
  }

  /** The first hero that the text names. */
  #heroOfText(): number {
    const place = /\{[ph](\d+)\}/.exec(this.#desc)?.[1];
    return place === undefined ? this.HeroID : this.#heroAt(Number(place));
  }
}
