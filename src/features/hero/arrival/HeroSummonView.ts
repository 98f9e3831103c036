import { CFG, TimeMgr } from "../../../base";
import { Sprite, UiComponent, UiList, UiObject, UiText } from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { soundNumbers } from "../../../shared/soundNumbers";
import { HeroQuality } from "../../../shared/tables/heroes";
import { CelebrationView, SoundMgr } from "../../../ui";
import { type HeroData, newcomer } from "../HeroData";
import { HeroInfoModel, type HeroPropertyItemData, HeroShow } from "../HeroInfoModel";
import { revealRows } from "../page/HeroPropertyItemAnim";
import { InfoViewHeroCard } from "../page/InfoViewHeroCard";
import { HeroCardAnim, HeroCardSummonAnim, HeroCardUpStarAnim } from "../roster/HeroCardAnim";
import { showNewSkill } from "../skills/NewSkillNode";
import { starLook } from "../stars";

declare module "../../../ui/windows" {
  interface WindowArgs {
    HeroSummonView: readonly [hero: HeroData, show: HeroShow];
  }
}

/** Rows of `rtConfig`: the hero appears, and stands there. */
const appears = 1;
const stands = 2;
const burstEffect = effectNumbers.awardBurst;
const starEffect = effectNumbers.heroStarWon;
const { prize, rarePrize } = soundNumbers;
/** Seconds after which the card shows the hero as it is now. */
const cardTime = 1.125;
/** Seconds after which a won star begins to fall; it lands as the card shows it. */
const starTime = 0.7;
/** Between the middles of two stars. */
const starStep = 25;

const titles = {
  [HeroShow.Summon]: "新伙伴来啦",
  [HeroShow.LevelSkill]: "学会新本领",
  [HeroShow.Star]: "升星成功",
};

/** Celebrates a hero who has joined, learned something or won a star. */
export class HeroSummonView extends CelebrationView {
  private hero!: HeroData;
  private show = HeroShow.Summon;
  private readonly rows: HeroPropertyItemData[] = [];
  private skills: readonly number[] = [];
  private played: HeroCardAnim | HeroCardSummonAnim | HeroCardUpStarAnim | null = null;
  private card: InfoViewHeroCard | null = null;
  /** Brings the rows that are still to come. */
  private revealAll: (() => boolean) | null = null;

  /** All of it stands in the middle of the screen, far from any notch. */
  override Adaptive(): void {}

  private get cardNode(): UiComponent {
    return this._node!.child("CardHero", UiComponent);
  }

  override OnInitData(): void {
    [this.hero, this.show] = this.GetViewData<readonly [HeroData, HeroShow]>()!;
    const data = HeroInfoModel.Ins.GetHeroAnimOffData(this.hero.heroCon.id, this.rows, this.show);
    this.skills = data?.skills ?? [];
  }

  override InitCell(): void {
    const node = this._node!;
    node.visible = false;
    node.child("BuffNode", UiObject).visible = false;
    node.child("TitleTxt", UiText).text = titles[this.show];
    const scene = (holder: string, id: number, loaded: (() => void) | null) => {
      const sprite = new Sprite();
      this._viewIns.child(holder, UiObject).node.addChild(sprite);
      this.CreateRt(sprite, id, this.cardNode.node, loaded);
    };
    scene("XingXIngRtLoadEff", appears, () => this.ShowCard());
    scene("NewRtLoadEff", stands, null);
  }

  /** The hero as it was, and how it changes. */
  private ShowCard(): void {
    const { hero, show } = this;
    const { heroCon } = hero;
    this._node!.visible = true;
    this.unread.begin();
    this.CreateSp(burstEffect, this._viewIns.child("Burst", UiObject).node);
    SoundMgr.PlaySound(heroCon.quality < HeroQuality.Epic ? prize : rarePrize);
    this._node!.child("NameTxt", UiText).text = heroCon.name;
    const card = this.MakeCard();
    this.played = card;
    card.Init(this.cardNode);
    card.SetPlayComplete(() => this.DropCard());
    card.RefreshDataInfo(0, show === HeroShow.Summon ? newcomer(hero.heroCon) : hero);
    if (show === HeroShow.Summon) card.SetIconImg(CFG.heroStarConfig[heroCon.id]?.[heroCon.defaultLevel]);
    TimeMgr.clearAll(this);
    TimeMgr.onceSec(cardTime, this, this.ShowResult);
    if (show === HeroShow.Star) TimeMgr.onceSec(starTime, this, this.DropStar);
  }

  /** To the end of the row that it makes longer. */
  private DropStar(): void {
    const layer = this.cardNode.child("AnimNode", UiComponent).child("UpperLayer", UiComponent);
    const place = layer.child("StarEff", UiObject);
    place.x += ((starLook(this.hero.star).count - 1) * starStep) / 2;
    this.CreateSp(starEffect, place.node);
  }

  private MakeCard() {
    if (this.show === HeroShow.Summon) return new HeroCardSummonAnim();
    return this.show === HeroShow.Star ? new HeroCardUpStarAnim() : new HeroCardAnim();
  }

  private DropCard(): void {
    this.played?.dispose();
    this.played = null;
  }

  private ShowResult(): void {
    this.card = new InfoViewHeroCard();
    this.card.Init(this.cardNode);
    this.card.RefreshDataInfo(0, this.hero);
    const node = this._node!;
    this.revealAll = revealRows(this, node.child("PropertyList", UiList), this.rows, () =>
      showNewSkill(node.child("BuffNode", UiComponent), this.skills.at(-1)),
    );
  }

  /** Without its card, which may never come, there is nothing to show. */
  protected override ShowEnd(): boolean {
    if (this._node!.visible && !this.card) {
      TimeMgr.clearAll(this);
      this.cardNode.getTransition("SummonAnim")?.stop(true);
      this.DropCard();
      this.ShowResult();
    }
    return this.revealAll?.() ?? false;
  }

  override OnReleaseUI(): void {
    this.revealAll = null;
    this.DropCard();
    this.card?.dispose();
    this.card = null;
    this.rows.length = 0;
  }
}
