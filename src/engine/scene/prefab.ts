import type { PrefabFile } from "../../shared/layout/format";
import type { Callback } from "../core/callback";
import type { Node2D } from "../display/node";

export declare class Prefab {
  readonly url: string;
  readonly needs: readonly string[];
  constructor(url: string, file: PrefabFile);
  create(): Node2D;
}

export declare const scenes: {
  /** Beside the open scenes, or closing all others. */
  open(url: string, closeOther?: boolean, opened?: Callback | null): void;
  close(url: string): void;
  readonly opened: ReadonlyMap<string, Node2D>;
};
