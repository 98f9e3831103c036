import { CFG, CLanguage, EventSystem, GameEvent } from "../../../base";
import {
  Events,
  UiButton,
  UiComponent,
  UiList,
  UiLoader,
  UiObject,
  UiProgressBar,
  UiText,
} from "../../../engine";
import { ItemIcon } from "../../../features/common/ItemIcon";
import { NumTOKMA } from "../../../features/common/MoneyHelp";
import { SetSToCItemDatas } from "../../../features/goods/awards";
import type { ItemIconData } from "../../../features/goods/ItemIconData";
import { GetItemName } from "../../../features/goods/itemNames";
import { DamageStatsGroup } from "../../../shared/battle";
import { format } from "../../../shared/text";
import { ViewBase } from "../../../ui/view/ViewBase";
import { BattleLine, type Settled } from "../../BattleLine";
import { GameCtrl } from "../../GameCtrl";
import { BubbleTip } from "../damage/BubbleTip";
import { frameOf, portrait } from "../heroPictures";
import { popIn } from "../popIn";

const tabs = [
  ["全部", "c275"],
  ["小怪", "c276"],
  ["BOSS", "c277"],
] as const;

/** The end of a battle: settles it with the server, and shows what it brought and who did how much. */
export abstract class ResultBase extends ViewBase {
  protected btnContinue!: UiButton;
  protected listAward!: UiList;
  private listDamage!: UiList;
  private tabList!: UiList;
  private continueY = 0;
  /** The line-up, by the damage of the chosen tab. */
  private heroes: number[] = [];
  private awards: ItemIconData[] = [];
  private readonly icons = new Map<UiObject, ItemIcon>();

  protected abstract get cheer(): "won" | "lost";

  override onAwake(): void {
    super.onAwake();
    this.btnContinue = this.part("btnContinue", UiButton);
    this.continueY = this.btnContinue.y;
    this.btnContinue.onClick(this, () => BattleLine.LeaveSettled(() => GameCtrl.Exit()));
    this.listAward = this.part("listAward", UiList);
    this.listAward.itemRenderer = (index, cell) => this.showAward(cell as UiComponent, this.awards[index]);
    this.listDamage = this.part("listDamage", UiList);
    this.listDamage.itemRenderer = (index, row) => this.showDamage(row as UiComponent, this.heroes[index]);
    this.tabList = this.part("damageTabList", UiList);
    this.tabList.itemRenderer = (index, tab) => {
      (tab as UiButton).title = tabs[index][0];
    };
    this.tabList.on(Events.ClickItem, this, this.sort);
  }

  override onEnable(): void {
    super.onEnable();
    const { battle } = GameCtrl;
    EventSystem.AddEvent(GameEvent.Settle, this, this.onSettle);
    battle.log.Upload();
    this.setAwards([]);
    BattleLine.SendSettle();

    const { Pos } = battle.info;
    this.heroes = Array.from({ length: Pos.size - 1 }, (_, index) => Pos[index + 1]);
    this.part("page", UiComponent).getTransition("open")?.play();
    this.showStory();
    this.tabList.numItems = tabs.length;
    this.tabList.selectedIndex = battle.play.resultInfo?.selectTab ?? 0;
    this.sort();
    this.showCheer();
  }

  override onDisable(): void {
    super.onDisable();
    EventSystem.RemoveCallerEvent(this);
    this.awards = [];
  }

  private showStory(): void {
    const { play, data } = GameCtrl.battle;
    const { newRecord = false, passDay = 0 } = play.resultInfo ?? {};
    this.part("record", UiObject).visible = newRecord;
    this.part("txtDay", UiText).text = `${passDay}`;
    // A fight against the clock knows no days, and nobody needs to read of none.
    this.part("days", UiObject).visible = !play.countdown && passDay > 0;
    const story = CFG.languageConfig.settle[data.playType] ?? "";
    this.part("txtChapter", UiText).text = format(story, play.MapName, data.chapter);
  }

  /** Those with most damage stand over the banner. */
  private showCheer(): void {
    const list = this.part("listCheer", UiList);
    const heroes = this.heroes.slice(0, cheering);
    list.itemRenderer = (index, cell) => {
      const hero = (cell as UiComponent).child("hero", UiLoader);
      hero.url = portrait(heroes[index]);
      hero.color = moods[this.cheer];
      (cell as UiComponent).getTransition(this.cheer)?.play(null, -1);
    };
    list.numItems = heroes.length;
  }

  // Damage

  private get group(): number {
    return Math.max(0, this.tabList.selectedIndex) * DamageStatsGroup;
  }

  private sort(): void {
    const { HeroDamage } = GameCtrl.battle;
    const { group } = this;
    const of = (hero: number) => HeroDamage[group + hero] ?? 0;
    this.heroes.sort((a, b) => of(b) - of(a));
    const text = CLanguage.GetText(tabs[group / DamageStatsGroup][1]);
    this.part("txtTotal", UiText).text = format(text, NumTOKMA(of(0)));
    this.listDamage.numItems = this.heroes.length;
  }

  private showDamage(row: UiComponent, hero: number): void {
    const { HeroDamage } = GameCtrl.battle;
    row.visible = !!CFG.heroConfig[hero];
    if (!row.visible) return;
    const damage = HeroDamage[this.group + hero] ?? 0;
    const total = HeroDamage[this.group] ?? 0;
    row.child("iconBg", UiLoader).url = frameOf(hero);
    row.child("icon", UiLoader).url = portrait(hero);
    row.child("txtDamage", UiText).text = NumTOKMA(damage);
    const bar = row.child("barDamage", UiProgressBar);
    bar.value = 0;
    bar.tweenValue(total > 0 ? damage / total : 0, 0.5);
  }

  // Awards

  private onSettle(reply: Settled): void {
    const first = "firstAwards" in reply ? reply.firstAwards : [];
    this.setAwards(SetSToCItemDatas([...first, ...reply.awards]));
  }

  private showAward(cell: UiComponent, award: ItemIconData): void {
    let icon = this.icons.get(cell);
    if (!icon) {
      icon = ItemIcon.Create();
      icon.InitItem(cell);
      this.icons.set(cell, icon);
    }
    icon.SetItemData(award);
    icon.SetClickFun(() => BubbleTip.Show(GetItemName(award) ?? "", cell));
  }

  /** Awards stand in as few rows as they need, and the buttons close below them. */
  protected setAwards(awards: ItemIconData[]): void {
    this.awards = awards;
    const { listAward, btnContinue } = this;
    listAward.visible = awards.length > 0;
    listAward.numItems = awards.length;
    popIn(listAward.children);
    const spare =
      awards.length > listAward.perLine ? 0 : (listAward.height - listAward.lineGap) / 2 + listAward.lineGap;
    btnContinue.y = awards.length > 0 ? this.continueY - spare : listAward.y;
  }
}

/** So many fit on the banner. */
const cheering = 4;
/** The light on them. */
const moods = { won: "#ffffff", lost: "#a3b1d1" };
