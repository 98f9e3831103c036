import { CFG, EventSystem, GameEvent } from "../../../base";
import {
  Component,
  engineTimer,
  registerScript,
  type UiComponent,
  UiList,
  UiLoader,
  type UiObject,
  UiText,
} from "../../../engine";
import { NumTOKMA } from "../../../features/common/MoneyHelp";
import { Adaptive } from "../../../ui";
import { partOf } from "../../../ui/view/ViewBase";
import { GameCtrl } from "../../GameCtrl";
import { frameOf, portrait } from "../heroPictures";
import { Ranking } from "./ranking";

/** The damage list beside a running fight. */
export class StatsUI extends Component {
  // Set by the file
  /** Milliseconds from a hit until the list shows it, with all that came meanwhile. */
  delay = 500;
  /** Rows at most. */
  repeatY = 5;
  /** Pictures of the bars by job. */
  jobProgress: string[] = [];

  private list!: UiList;
  /** The whole line-up in its order, when there is room for it. */
  private heroes: number[] = [];
  private ranking: Ranking | null = null;
  private readonly shown = new Map<UiObject, number>();
  private readonly fullBar = new Map<UiObject, number>();
  private waits = false;

  override onAwake(): void {
    this.owner.y += Adaptive.GetAdaptOff(true);
    const { Pos } = GameCtrl.battle.info;
    const heroes = Array.from({ length: Pos.size - 1 }, (_, index) => Pos[index + 1]);
    this.list = partOf(this.owner, "list", UiList);
    this.list.itemRenderer = (index, row) => this.showRow(row as UiComponent, this.heroes[index]);
    if (heroes.length > this.repeatY) {
      this.ranking = new Ranking(heroes, this.repeatY, (hero) => this.damageOf(hero));
      this.heroes = this.ranking.rows;
    } else this.heroes = heroes;
  }

  override onEnable(): void {
    EventSystem.AddEvent(GameEvent.StatsDamage, this, this.onDamage);
    this.refresh();
  }

  override onDisable(): void {
    EventSystem.RemoveCallerEvent(this);
    engineTimer.clear(this, this.refresh);
  }

  /** A hero's damage to the kind of bugs that counts in this mode. */
  private damageOf(hero: number): number {
    const { HeroDamage, play } = GameCtrl.battle;
    return HeroDamage[play.damageStatsBase + hero] ?? 0;
  }

  private onDamage(hero: number): void {
    this.ranking?.hit(hero);
    if (this.waits) return;
    this.waits = true;
    engineTimer.once(this.delay, this, this.refresh);
  }

  private refresh(): void {
    this.waits = false;
    this.ranking?.update();
    this.list.numItems = this.heroes.length;
  }

  private showRow(row: UiComponent, hero: number): void {
    const bar = row.child("nodeC", UiLoader);
    if (this.shown.get(row) !== hero) {
      this.shown.set(row, hero);
      row.child("nodeA", UiLoader).url = frameOf(hero);
      row.child("nodeB", UiLoader).url = portrait(hero);
      bar.url = this.jobProgress[CFG.heroConfig[hero].job] ?? "";
    }
    let full = this.fullBar.get(row);
    if (full === undefined) {
      full = bar.width;
      this.fullBar.set(row, full);
    }
    const damage = this.damageOf(hero);
    const most = Math.max(1, ...this.heroes.map((each) => this.damageOf(each)));
    bar.width = (full * damage) / most;
    row.child("nodeD", UiText).text = NumTOKMA(damage);
  }
}

registerScript("StatsUI", StatsUI);
