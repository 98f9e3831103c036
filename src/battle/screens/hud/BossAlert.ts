import { CFG } from "../../../base";
import { KitTween, type Node3D, stage, type UiComponent, UiObject, UiPackage, UiText } from "../../../engine";
import { HeroOperate } from "../../../shared/battle";
import { soundNumbers } from "../../../shared/soundNumbers";
import { BossDay } from "../../../shared/tables/chapters";
import type { MonsterRow } from "../../../shared/tables/monsters";
import { format } from "../../../shared/text";
import { Adaptive, SoundMgr } from "../../../ui";
import { partOf } from "../../../ui/view/ViewBase";
import type { Battle } from "../../rules/types";
import { BossFigure } from "./BossFigure";
import { bossColumns, bossOf, nameOf } from "./bossColumns";

const inDays = "{0} 天后来";
const today = "今天来袭";
/** Waits for no moves any more. */
const told = 0xffffff;
/** Pixels between the board and the row of alerts. */
const bossAlertY = 60;
/** A long screen has room for the boss itself: pixels of its figure. */
const figure = 200;
/** Pixels down to its sign from below the notch. With fewer the words about the last moves would cover its head. */
const roomForFigure = 490;
const dimmed = 0.2;
/** Seconds until a finger rests: taps dim nothing. */
const pressTime = 0.15;
const bossComes = soundNumbers.bossComes;

/** Announces the boss over the columns where it will come, and marks them on its day. */
export class BossAlert {
  /** Moves left from which the alert shows. */
  #step = told;

  constructor(
    private readonly row: UiComponent,
    /** Holds the marks on the board. */
    private readonly area: Node3D | null,
    private readonly battle: Battle,
  ) {}

  get waits(): boolean {
    return this.#step !== told;
  }

  updateDay(): void {
    const { play, days } = this.battle;
    this.#step = play.PlayTypeCfg.bossStepCD ?? told;
    this.update();
    if (this.area) KitTween.kill(this.area);
    if (days.BossCD !== BossDay) return;
    SoundMgr.PlaySound(bossComes);
    if (this.area) KitTween.to(1, 0.5, 0.7).setRepeat(-1, true).setTarget(this.area, "alpha");
  }

  /** Makes way for a piece that is pulled up there, and for the bin over a finger that rests. */
  dim(code: HeroOperate): void {
    const { row } = this;
    KitTween.kill(row);
    if (code === HeroOperate.SELECT) KitTween.to(1, dimmed, 0.1).setDelay(pressTime).setTarget(row, "alpha");
    else row.alpha = code === HeroOperate.START ? dimmed : 1;
  }

  hide(): void {
    this.row.removeChildren(0, this.row.numChildren - 1, true);
  }

  update(): void {
    const { days, attr, data, play } = this.battle;
    const isDue = days.BossCD >= 0 && attr.Step <= this.#step;
    this.hide();
    if (this.area) this.area.active = isDue && days.BossCD === BossDay;
    if (!isDue) return;
    this.#step = told;
    const runs = bossColumns(play.ChapterCfg[data.day + days.BossCD], CFG.monsterCnf);
    if (!days.Fighting)
      this.#showAlerts(runs, bossOf(play.ChapterCfg[data.day + days.BossCD], CFG.monsterCnf));
    if (days.BossCD === BossDay) this.#mark(runs);
  }

  #showAlerts(runs: [number, number][], boss: MonsterRow | undefined): void {
    const { grid, days } = this.battle;
    const { row } = this;
    const text = days.BossCD > 0 ? format(inDays, days.BossCD) : today;
    const y = row.height - stage.designHeight / 2 - grid.offsetY - grid.height / 2 - bossAlertY;
    for (const run of runs) {
      const alert = row.addChild(UiPackage.create("Battle", "BossAlert") as UiComponent);
      alert.setXY(row.width / 2 + this.#middle(run), y);
      partOf(alert.node, "txtAlert", UiText).text = boss ? nameOf(boss) : "";
      partOf(alert.node, "txtDay", UiText).text = text;
      if (boss && y - Adaptive.GetAdaptOff(true) > roomForFigure) this.#stand(alert, boss);
    }
  }

  /** On its sign, in place of the common face: that one shows only where the boss itself does not come. */
  #stand(alert: UiComponent, boss: MonsterRow): void {
    const node = alert.node.addChild(new BossFigure());
    node.pos(alert.width / 2, 14);
    const show = (isFace: boolean) => {
      alert.child("boss", UiObject).visible = isFace;
      for (const name of ["txtAlert", "txtDay"]) partOf(alert.node, name, UiText).x += isFace ? 24 : -24;
    };
    show(false);
    node.stand(boss, figure, () => show(true));
  }

  /** From the middle of the board. */
  #middle([first, last]: [number, number]): number {
    const { column, size } = this.battle.grid;
    return ((first + last + 1 - column) / 2) * size;
  }

  #mark(runs: [number, number][]): void {
    const texture = UiPackage.findImage("Battle/hud_zone", null)?.texture;
    if (!this.area || !texture) return;
    const { size, height } = this.battle.grid;
    const { graphics } = this.area;
    graphics.clear();
    for (const run of runs) {
      const width = (run[1] - run[0] + 1) * size;
      // The picture hangs down from its upper edge, as y points up.
      graphics.drawImage(texture, this.#middle(run) - width / 2, height / 2, width, -height);
    }
  }
}
