import type { ClipData, ClipMap } from "../../shared/clip";
import type { PrefabLayout } from "../../shared/layout/elements";
import { layoutValues } from "../../shared/layout/read";
import type { Rows } from "../../shared/tables";
import { type Collider, colliderFields, colliderKinds } from "./attacks/prefab";
import { boardDefaults } from "./board/HeroCtrl";
import { GameScene, type SceneValues, sceneDefaults } from "./scene";

/** What layouts and clips say about the rules. Page and server have it with the tables, whatever is still loading. */
interface BattleLayouts {
  scene: SceneValues;
  board: typeof boardDefaults;
  /** By the names of `skillPrefabCnf`. */
  shots: Record<string, Collider>;
  /** Ways of the bugs to the wall. */
  paths: Rows<ClipData>;
}

declare module "../../shared/tables" {
  interface Tables {
    /** The build makes it of layouts and clips. */
    battleLayouts: BattleLayouts;
  }
}

const Shot = /^resources\/prefab\/skill\/(.+)\.lh$/;
const Path = /^resources\/animation\/monster_path\/m(\d+)\.mc$/;

export function readLayouts(prefabs: readonly PrefabLayout[], clips: ClipMap): BattleLayouts {
  const scene = prefabs.find(({ address }) => address === GameScene);
  const layouts: BattleLayouts = {
    scene: layoutValues(scene, "NodeCtrl", sceneDefaults),
    board: layoutValues(scene, "HeroCtrl", boardDefaults),
    shots: {},
    paths: {},
  };
  for (const { address, root } of prefabs) {
    const name = Shot.exec(address)?.[1];
    const collider = name && readCollider(root);
    if (collider) layouts.shots[name] = collider;
  }
  for (const [address, clip] of Object.entries(clips)) {
    const id = Path.exec(address)?.[1];
    if (id) layouts.paths[Number(id)] = clip;
  }
  return layouts;
}

/** The script that makes a layout a shot; what only its picture reads is left out. */
function readCollider({ scripts = [] }: PrefabLayout["root"]): Collider | undefined {
  for (const { id, fields = {} } of scripts) {
    const kind = colliderKinds.find((known) => known === id);
    const rules = Object.entries(fields).filter(([name]) => name in colliderFields);
    if (kind) return { kind, fields: Object.fromEntries(rules) };
  }
  return undefined;
}
