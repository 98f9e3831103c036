import { CFG } from "../base";
import { CommanderModel } from "../features/commander/CommanderModel";
import { SoundFightStart, View } from "../shared/battle";
import { packageAddress } from "../shared/packages";
import { starters } from "../shared/starters";
import type { Rows } from "../shared/tables";
import type { DayRow } from "../shared/tables/chapters";
import { KeyBase } from "./rules/board/HeroInfo";
import { candidates } from "./rules/offers/offers";
import { GameScene } from "./rules/scene";
import type { Battle } from "./rules/types";
import { viewAddress } from "./screens/hud/ViewHost";
import { HeroIcon } from "./view/board/HeroIcon";
import { skeletonOf } from "./view/monsters/MonsterBody";
import { mapAddress } from "./view/scene/MapLayer";

/** The table of chance, which page and server share. */
export const seededNumbers = "resources/config/modnar.json";

const named = (files: (string | undefined)[]): string[] => files.flatMap((file) => file || []);

const commander = () => CFG.commanderConfig[CommanderModel.Ins.battleId];

/** What the curtain waits for. */
export function firstAssets(battle: Battle): string[] {
  const { play, days, start } = battle;
  const pictures: string[] = [];
  HeroIcon.Init(start.heroMap, pictures, battle.heroIcons);
  return named([...pictures, play.extraUI, commander()?.skel, mapAddress(days.map), GameScene]);
}

/** Small ones, but many: the first choice of a skill must not wait for them. */
function cardPictures({ data, start, display }: Battle): Set<string> {
  const heroes = start.hero.map(({ id }) => id);
  const cards = candidates({ tables: CFG, ...data, heroes, uses: () => 0, stands: () => true }, 0);
  return new Set(
    cards.flatMap(({ id }) => {
      const { Color, Icon } = display.Get(id)!;
      return [Color, Icon];
    }),
  );
}

/** The bugs of a chapter's days. */
function bugsOf(days: Rows<DayRow>): Set<string> {
  const { monsterCnf } = CFG;
  const bugs = new Set<string>();
  for (const { monster } of Object.values(days))
    for (let i = 0; i < monster.length && monster[i]; i += 4) {
      const row = monsterCnf[monster[i]];
      if (row) bugs.add(skeletonOf(row));
      else console.error(`找不到怪物配置 ${monster[i]}`);
    }
  return bugs;
}

/** What everybody's first battle shows, as far as it is known before the server has sent it. */
export function newcomerAssets(): string[] {
  const days = CFG.chapterCnf[1] ?? {};
  const pieces = [0, ...starters].flatMap((hero) =>
    [1, 2].map((stage) => HeroIcon.address(hero * KeyBase + stage)),
  );
  const maps = Object.values(days).flatMap(({ map }) => (map ? mapAddress(map) : []));
  return named([seededNumbers, ...pieces, commander()?.skel, ...maps, GameScene, ...bugsOf(days)]);
}

/** What the pause shows beside its own file. */
export const pausePackage = packageAddress("GamingPausingView");

/** What comes while the player makes the first moves. */
export function laterAssets(battle: Battle): string[] {
  const { soundsConfig, monsterBaseCnf } = CFG;
  const sound = soundsConfig[SoundFightStart];
  return named([
    sound && `resources/Music/${sound.name}`,
    ...[View.SkillOptionPanel, View.StartFightAnim, View.PauseUI].map(viewAddress),
    ...bugsOf(battle.play.ChapterCfg),
    monsterBaseCnf.entranceEffect,
    monsterBaseCnf.dieEffect,
    commander()?.castEffect,
    commander()?.screenEffect,
    ...cardPictures(battle),
    // The line may be gone when the battle comes to these, and would stand still.
    ...[View.ReviveUI, View.CelebrateAnim, View.ResultFail, View.ResultSuccess].map(viewAddress),
  ]);
}
