export const GameScene = "resources/Scenes/Game.ls";

/**
 * Times, measures and caps that belong to the battle's scene. These are the defaults: its layout may set its own, for
 * rules and pictures alike.
 */
export const sceneDefaults = {
  /** What the fight's view shows, as a factor on the stage's height. */
  fightCameraScale: 1.48,
  tweenCameraT: 200,
  /** Pauses around each skill that the commander plays. */
  commanderActionDelay0: 1000,
  commanderActionDelay1: 1000,
  /** Pulse of an attacking hero. */
  heroFightScale: 1.5,
  heroFightScaleTime: 150,
  /** Least time between two effects of one kind at one monster. */
  monsterFixEffectCD: 0,
  monsterFixEffectMax: 20,
  monsterUnfixEffectMax: 20,
  skillEffectMax: 10,
  /** A new monster stands hidden as long. */
  monsterEntranceDelay: 300,
  /** Real time until the first wave, and from the last monster to the end of the fight. */
  fightMonsterDelay: 2000,
  fightEndDelay: 800,
  fightAnimDelay: 200,
  /** A fight's log waits as long, or until it holds so many entries. */
  fightVerifyDelay: 1000,
  maxVerifyCache: 200,
  /** From the fall of the wall to the defeat's window. */
  resultFailDelay: 2300,
  wallFallCameraY: -140,
  wallFallCameraT: 350,
  passAwardDelay: 600,
  /** Height at which monsters meet the wall, from the middle of the first board. */
  wallTop: -400,
};

export type SceneValues = typeof sceneDefaults;
