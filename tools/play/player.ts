import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { owned } from "../../server/features/battle/owned";
import { heroPower } from "../../server/features/heroes";
import { Game } from "../../server/game";
import { Player } from "../../server/player";
import { Bot } from "../../src/battle/rules/Bot";
import { loadout } from "../../src/battle/rules/loadout";
import { SystemAttrType } from "../../src/shared/attributes";
import { BroughtBy } from "../../src/shared/brought";
import { type Content, makeGame } from "./games";

/** What makes strong beside the heroes: its bonuses, and who brings its skills. */
const sources: Readonly<Record<string, { bonus: SystemAttrType; skills?: BroughtBy }>> = {
  equipment: { bonus: SystemAttrType.Equip, skills: BroughtBy.Equipment },
  commanders: { bonus: SystemAttrType.Commander, skills: BroughtBy.Commanders },
  talents: { bonus: SystemAttrType.Talent, skills: BroughtBy.Talents },
  toys: { bonus: SystemAttrType.Toy },
  blessing: { bonus: SystemAttrType.TodayBless },
  frames: { bonus: SystemAttrType.Head },
};

/** A player out of a file of the server. What the file leaves out is as with a new one. */
export function loadPlayer({ tables, num }: Content, file: string): Player {
  const folder = mkdtempSync(join(tmpdir(), "play-"));
  try {
    return new Player(new Game(folder, tables, { ver: 1, num: [...num] }), file, readFileSync(file, "utf8"));
  } finally {
    rmSync(folder, { recursive: true });
  }
}

/** The same player without the bonuses of a source, and without the skills that it brings if it is named. */
function without(player: Player, bonus: SystemAttrType, skills?: BroughtBy): Player {
  const features = player.game.features.map((feature) => {
    const bonuses = { ...feature.bonuses };
    delete bonuses[bonus];
    return { ...feature, bonuses };
  });
  const brought = new Map([...player.game.brought].filter(([by]) => by !== skills));
  const game = Object.create(player.game, { features: { value: features }, brought: { value: brought } });
  return Object.create(player, { game: { value: game } });
}

/** The tables with bugs that never fall and do no harm. */
function endless({ tables, ...rest }: Content): Content {
  const rows = Object.entries(tables.monsterCnf).map(([id, row]) => {
    const hp = row.hp.map(() => Number.MAX_SAFE_INTEGER);
    return [id, { ...row, hp, power: 0 }];
  });
  return { ...rest, tables: { ...tables, monsterCnf: Object.fromEntries(rows) } };
}

/** In the chapter at which the player is. */
function damageOf(content: Content, player: Player, games: number): number {
  const { chapter, lineUp } = player.state;
  const heroes = lineUp.filter(Boolean);
  const hero = heroes.map((id) => ({ ...player.state.heroes[id], id, power: heroPower(player, id) }));
  let damage = 0;
  for (let seed = 1; seed <= games; seed++) {
    const game = makeGame(content, { seed, chapter, heroes, frame: 40 });
    const { data, globalAttr: attr, heroMap: board } = game.start;
    const random = { randomIdx: data.randomIndex ?? 0 };
    const init = { id: chapter, bId: 1, bType: 1, isNew: 0, ...random, attr, board, hero };
    const { battle } = new Bot({ ...game, start: loadout(content.tables, init, owned(player)) }).play();
    damage += Object.values(battle.HeroDamage).reduce((sum, part) => sum + part, 0);
  }
  return damage / games;
}

interface Share {
  name: string;
  /** Lost without its bonuses, and without its skills too. */
  bonuses: number;
  all: number;
}

/** What the player does in a battle, and the share of it that each source adds. */
export function strengthOf(real: Content, player: Player, games: number) {
  const content = endless(real);
  const damage = damageOf(content, player, games);
  const lost = (...source: [SystemAttrType, BroughtBy?]) =>
    1 - damageOf(content, without(player, ...source), games) / damage;
  const shares = Object.entries(sources).map(([name, { bonus, skills }]): Share => {
    const bonuses = lost(bonus);
    return { name, bonuses, all: skills === undefined ? bonuses : lost(bonus, skills) };
  });
  return { damage, shares };
}
