import type { Battle, SavedBattle } from "../types";

/** The battle as text: what a device keeps to go on with, and the server too. */
export class Save {
  constructor(readonly battle: Battle) {}

  Init(): void {}

  Serialize(_section: number): void {}

  Save(_section?: number): void {}

  Clear(_del?: boolean): void {}

  DeserializeActionData(_data: SavedBattle): boolean {
    return false;
  }
}
