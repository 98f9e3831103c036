import { CFG } from "../base";
import { loader, page } from "../engine";
import { SuspensionTowerModel } from "../features/suspensionTower/SuspensionTowerModel";
import { MainSocket } from "../net/MainSocket";
import { MsgId } from "../net/schema/ProtoDict";
import type { View } from "../shared/battle";
import type { Tables } from "../shared/tables";
import { AddNotify_C } from "../ui";
import { LoadingMask } from "../ui/LoadingMask";
import { Backup } from "./Backup";
import { BattleLine } from "./BattleLine";
import { GameCtrl } from "./GameCtrl";
import type { Env } from "./rules/types";
import { GameUI } from "./screens/hud/GameUI";

/** What the page does for a battle. */
export class PageEnv implements Env {
  readonly tables: Tables = CFG;
  /** Loaded what the curtain waits for; until then who waits for it to open. */
  #isLoaded = false;
  #opened: (() => void) | null = null;
  /** Pictures that come behind what the curtain waits for. */
  readonly #asked = new Set<string>();

  constructor(readonly num: readonly number[]) {}

  readonly random = Math.random;
  readonly preview = page.preview;

  preload(address: string): void {
    if (this.#asked.has(address)) return;
    this.#asked.add(address);
    if (this.#isLoaded) loader.load(address);
  }

  open(view: View, closed?: () => void): void {
    // A battle may ask for a view before its screen is there.
    if (GameUI.Ins) GameUI.Open(view, closed);
    else GameCtrl.battle.later(this, () => GameUI.Open(view, closed));
  }

  curtain(opened: () => void, newMap?: number): void {
    if (newMap) GameCtrl.Node?.mapLayer.load(newMap, opened);
    else if (this.#isLoaded) this.#reveal(opened);
    else this.#opened = opened;
  }

  /** All that the curtain waits for is there, or will not come. */
  loaded(): void {
    this.#isLoaded = true;
    for (const address of this.#asked) loader.load(address);
    const opened = this.#opened;
    this.#opened = null;
    if (opened) this.#reveal(opened);
  }

  #reveal(opened: () => void): void {
    if (LoadingMask.isUp) LoadingMask.Close(0, opened);
    else GameCtrl.battle.later(this, opened);
  }

  /** Back to the tower, which climbs first and then begins the next floor. */
  nextFloor(): (() => void) | null {
    const tower = SuspensionTowerModel.Ins;
    const { chapter, day } = GameCtrl.Data;
    tower.nextFloor = false;
    if (!tower.CanGetNextFloor(chapter, day)) return null;
    return () => {
      tower.nextFloor = true;
      GameCtrl.Exit();
    };
  }

  askOffer(pos: number): void {
    BattleLine.askOffer(pos);
  }

  askBoard(): void {
    MainSocket.Ins.sendMsg(MsgId.fubendayInit);
  }

  notice(text: string): void {
    AddNotify_C(text);
  }

  refused(ecode: number): void {
    BattleLine.refused(ecode);
  }

  store(text: string | null): void {
    Backup.store(text);
  }
}
