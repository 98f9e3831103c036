/*
 * Fills the window that shows one hero at his top: name and text, properties, skills, and the row
 * of stages with their awards. The hero comes in as window data, while the stages are read from
 * the model's page, which news can change. The first fill and later events go through the same
 * setters. The one for the stages also redraws the hero's picture, since a taken award can change
 * it, and it needs the stage list to exist already.
 */
import { GameEvent } from "../../base";
import { UiComponent, UiList, UiText } from "../../engine";
import { type LoopList, TcBaseView, UIMgr } from "../../ui";
import type { HeroData } from "../hero/HeroData";
import { HeroInfoModel, type HeroPropertyItemData } from "../hero/HeroInfoModel";
import { HeroPropertyItem } from "../hero/page/HeroPropertyItem";
import { SkillKind } from "../hero/skills/HeroSkillInfoView";
import { HeroSkillItem } from "../hero/skills/HeroSkillItem";
import type { HeroSkillItemData } from "../hero/skills/HeroSkillItemData";
import { HandbookCardInfoItem } from "./HandbookCardInfoItem";
import type { HandbookHeroData } from "./HandbookHeroData";
import type { HandbookInfoData } from "./HandbookInfoData";
import { HandbookInfoViewHeroCard } from "./HandbookInfoViewHeroCard";
import { HandbookModel } from "./HandbookModel";

/**
 * Declares the data that goes with this window's name; HandbookHeroCard passes a separate HeroData
 * with top star and level.
 */
declare module "../../ui/windows" {
  interface WindowArgs {
    /** The hero as he will be at his top. */
    HandbookInfoView: HeroData;
  }
}

/** A hero's page of the handbook: what he can become, and an award for each stage he was merged to. */
export class HandbookInfoView extends TcBaseView {
  private hero!: HeroData;
  private stages!: LoopList<HandbookInfoData>;
  private card: HandbookInfoViewHeroCard | null = null;

  override OnInitData(): void {
    this.hero = this.GetViewData<HeroData>()!;
  }

  /**
   * Looked up anew at each use. For a hero without a page it is undefined, and the row of stages
   * is then empty.
   */
  private get page(): HandbookHeroData | undefined {
    return HandbookModel.Ins.GetHeroMapData(this.hero.heroCon.id);
  }

  override InitCell(): void {
    this.SetBaseInfo();
    this.SetPropertyList();
    this.SetBuffList();
    this.stages = this.MakeList(this._animNode!.child("CardList", UiList), HandbookCardInfoItem);
    // The list starts empty; SetInfoCardList below puts the stages in, the same way as at a later
    // refresh.
    this.stages.SetData([]);
    this.stages.StartCreate(false);
    this.SetInfoCardList();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_HandBookRef, this, this.SetInfoCardList);
    this.Follow(GameEvent.Event_TodayBless, this.SetPropertyList);
    this.Follow(GameEvent.Event_Player_Init, () => {
      this.SetPropertyList();
      this.SetInfoCardList();
    });
  }

  private SetBaseInfo(): void {
    const { name, heroDec } = this.hero.heroCon;
    this.SetTitleTxt(name);
    this._animNode!.child("SkillDes", UiText).text = heroDec;
  }

  private SetHeroCard(): void {
    // The card is built once and then only refreshed, as this runs again with each handbook event.
    if (!this.card) {
      this.card = new HandbookInfoViewHeroCard();
      this.card.Init(this._animNode!.child("HeroCardNode", UiComponent));
    }
    this.card.RefreshDataInfo(0, this.hero);
  }

  private SetPropertyList(): void {
    const loop = this.MakeList<HeroPropertyItemData>(
      this._animNode!.child("PropertyList", UiList),
      HeroPropertyItem,
    );
    loop.SetData(HeroInfoModel.Ins.GetPropertyData(this.hero.heroCon.id, [], this.hero));
    loop.StartCreate(false);
  }

  private SetBuffList(): void {
    const skills: HeroSkillItemData[] = [];
    // Fills `skills` in place. The click handler reads the same array, so a tapped index finds the
    // skill shown there.
    HeroInfoModel.Ins.GetShowBuffList(this.hero.heroCon.id, skills, this.hero);
    const loop = this.MakeList(this._animNode!.child("BuffList", UiList), HeroSkillItem);
    loop.SetItemClick((index) =>
      UIMgr.Instance.OpenWin("HeroSkillInfoView", [this.hero, skills[index], SkillKind.LevelSkill]),
    );
    loop.SetData(skills);
    loop.StartCreate(false);
    loop.SetBouncebackEffect(false);
  }

  /** The hero looks as at the highest stage taken. */
  private SetInfoCardList(): void {
    this.stages.SetData(this.page?.GetInfoValue() ?? []);
    this.stages.RefreshVirtualList();
    this.SetHeroCard();
  }

  override OnReleaseUI(): void {
    this.card?.dispose();
    this.card = null;
  }
}
