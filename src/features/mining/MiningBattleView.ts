import { GameEvent, Language } from "../../base";
import { UiButton, UiComponent, UiList, UiObject } from "../../engine";
import { type LoopList, TcBaseView } from "../../ui";
import { MingSelectHeroItem } from "./MingSelectHeroItem";
import { MiningBattleWr } from "./MiningBattleWr";
import { type MingSelectHeroItemData, MiningModel } from "./MiningModel";
import type { MinMingPosData } from "./MinMingPosData";
import { plus, share } from "./share";

declare module "../../ui/windows" {
  interface WindowArgs {
    MiningBattleView: MinMingPosData;
  }
}

/** Chooses who digs in a pit. */
export class MiningBattleView extends TcBaseView {
  private pit!: MinMingPosData;
  private readonly heroes: MingSelectHeroItemData[] = [];
  private loop!: LoopList<MingSelectHeroItemData>;
  /** 0 = nobody yet. */
  private chosen = 0;
  private hasPlayed = false;

  override OnInitData(): void {
    this.pit = this.GetViewData<MinMingPosData>()!;
    this.chosen = 0;
    this.hasPlayed = false;
  }

  override InitCell(): void {
    this.SetTitleTxt(Language.GetStr("l128"));
    this.part("TNode").visible = false;
    this.Show("OldBattle", this.pit.heroId);
    this.Show("NewBattleInfo", 0);
    this.Show("BattleInfo", 0);
    MiningModel.Ins.SetShowHeroListSort(this.heroes, this.pit.heroId);
    this.loop = this.MakeList(this._animNode!.child("List", UiList), MingSelectHeroItem);
    this.loop.SetItemClick((index) => this.Select(index));
    this.loop.SetData(this.heroes);
    this.loop.StartCreate(false);
    if (this.isManned) this.SetTotal();
    else this.Select(0);
  }

  override OnEvent(): void {
    this.Follow(GameEvent.Event_Player_Init, () => {
      this.pit = MiningModel.Ins.posDatas.find(({ posId }) => posId === this.pit.posId)!;
      this.chosen = 0;
      this.InitCell();
    });
  }

  override OnBtnClick(): void {
    this._animNode!.child("OkBtn", UiButton).onClick(this, () => {
      if (!this.chosen) return;
      MiningModel.Ins.CMiningHero(this.pit.posId, this.chosen);
      this.CloseWin();
    });
  }

  private get isManned(): boolean {
    return this.pit.heroId > 0;
  }

  private part(name: string): UiComponent {
    return this._animNode!.child(name, UiComponent);
  }

  /** No hero has an id below 1: the place stays empty. */
  private Show(name: string, heroId: number): void {
    const place = this.part(name);
    place.visible = heroId > 0;
    if (place.visible) this.MakeCell(MiningBattleWr, place, this._viewIns).RefreshDataInfo(0, heroId);
  }

  private Select(index: number): void {
    const hero = this.heroes[index];
    if (!hero) return;
    for (const item of this.loop.GetItemList()) (item as MingSelectHeroItem).SetSelect(index);
    this.chosen = hero.heroId;
    this.Show(this.isManned ? "NewBattleInfo" : "BattleInfo", hero.heroId);
    if (this.isManned && !this.hasPlayed) {
      this.hasPlayed = true;
      this.part("TNode").visible = true;
      this._animNode!.getTransition("PlayReplaceAnim")?.play();
    }
    this.SetTotal();
  }

  /** What the whole mine has, and how the choice would change it. */
  private SetTotal(): void {
    const model = MiningModel.Ins;
    const change = this.chosen ? model.GetHeroWr(this.chosen) - model.GetHeroWr(this.pit.heroId) : 0;
    const changeText = change > 0 ? plus(change) : share(change);
    const text = change ? `${share(model.GetAllWr())} ${changeText}` : share(model.GetAllWr());
    this._animNode!.child("AllAddNum", UiObject).text = text;
  }
}
