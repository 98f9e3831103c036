import type { Node2D } from "../display/node";

/** A script on a node. Life: made, fields filled, onAfterDeserialize, onAwake, onEnable, onStart, updates, onDisable, onDestroy. */
export declare abstract class Component {
  readonly owner: Node2D;
  enabled: boolean;
  readonly destroyed: boolean;
  onAfterDeserialize(): void;
  onAwake(): void;
  onEnable(): void;
  onStart(): void;
  onUpdate?(): void;
  onLateUpdate?(): void;
  onPreRender?(): void;
  onPostRender?(): void;
  onDisable(): void;
  onDestroy(): void;
  destroy(): void;
}

/** Binds the id that files use to a class. */
export declare function registerScript(id: string, type: new () => Component): void;
