import { CLanguage, GameEvent } from "../../../base";
import { UiComponent, UiList, UiObject, UiText } from "../../../engine";
import { ResolvedQuality } from "../../../shared/tables/heroes";
import { format } from "../../../shared/text";
import { AddNotify_C, CommonBtn, CommonBtnBg, type LoopList, TcBaseView, UIMgr } from "../../../ui";
import { NextStep } from "../../../ui/NextStep";
import { ItemNumItem } from "../../common/ItemNumItem";
import { CheckConsume, NumTOKMA } from "../../common/MoneyHelp";
import { HeroData, HeroState } from "../HeroData";
import { HeroInfoModel } from "../HeroInfoModel";
import { HeroModel } from "../HeroModel";
import { CostRow } from "../page/CostRow";
import { InfoViewHeroCard } from "../page/InfoViewHeroCard";
import { SkillKind } from "../skills/HeroSkillInfoView";
import { HeroSkillItem } from "../skills/HeroSkillItem";
import type { HeroSkillItemData } from "../skills/HeroSkillItemData";
import { Remake } from "./ReMakeView";

declare module "../../../ui/windows" {
  interface WindowArgs {
    HeroUpStarView: HeroData;
  }
}

/** The window whose page this is. */
const host = "MainHeroTabView";

/** The next star of a hero: what it brings, and what it costs. */
export class HeroUpStarView extends TcBaseView {
  private hero!: HeroData;
  private readonly skills: HeroSkillItemData[] = [];
  private skillLoop!: LoopList<HeroSkillItemData>;
  private body!: UiComponent;
  /** Made once: the window comes back from the cache with its parts. */
  private costs: CostRow | null = null;
  private cards: InfoViewHeroCard[] = [];
  private step = new NextStep();

  override OnInitData(): void {
    this.hero = this.GetViewData<HeroData>()!;
    this.step = new NextStep();
  }

  override InitCell(): void {
    const body = this._animNode!;
    this.body = body;
    this.skillLoop = this.MakeList(body.child("SkillList", UiList), HeroSkillItem);
    this.skillLoop.SetItemClick((index) =>
      UIMgr.Instance.OpenWin("HeroSkillInfoView", [this.hero, this.skills[index], SkillKind.StarSkill]),
    );
    const costLoop = this.MakeList(body.child("ComsumeList", UiList), ItemNumItem);
    this.costs ??= new CostRow(costLoop, body.child("ComsumeTips", UiObject));
    if (this.cards.length === 0) {
      this.cards = ["CurHeroCard", "NextHeroCard"].map((name) => {
        const card = new InfoViewHeroCard();
        card.Init(body.child(name, UiComponent));
        return card;
      });
    }
    this.SetTitleTxt(this.hero.heroCon.name);
    this.UpdateView();
  }

  override OnBtnClick(): void {
    const click = (button: string, act: () => void) => this.body.child(button, UiObject).onClick(this, act);
    click("UpStartBtn", () => this.UpStar());
    click("resolveBtn", () => this.Resolve());
    click("reMakeBtnQua", () => this.Demote());
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Hero_Date, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_Player_Init, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_Hero_Money, this, () => {
      this.ShowRest();
      this.UpdateBtn();
    });
    this.AddEvent(GameEvent.Event_ViewClose, this, (name) => {
      if (name === "HeroSummonView") this.step.begin();
    });
  }

  override CloseWin(): void {
    UIMgr.Instance.CloseWin(host);
  }

  UpdateView(): void {
    const hero = HeroModel.Ins.GetHeroData(this.hero.heroCon.id);
    if (!hero) return;
    this.hero = hero;
    this.step.Show(`${hero.star}`);
    this.SetGains();
    this.SetCosts();
    this.SetSkills();
    this.cards[0].RefreshDataInfo(0, hero);
    this.cards[1].RefreshDataInfo(0, hero.IsMaxStar() ? hero : withNextStar(hero));
    this.UpdateBtn();
  }

  private write(field: string, text: string | number): void {
    this.body.child(field, UiText).text = `${text}`;
  }

  private SetGains(): void {
    const now = this.hero.GetCurStarConfig();
    const next = this.hero.GetNextStarConfig();
    const growth = next && now ? (next.atkGrowthCoef - now.atkGrowthCoef) / 100 : 0;
    this.write("FightUp1", `${growth}%`);
    this.write("FightUp2", next && now ? next.attr[1] - now.attr[1] : 0);
    this.write("curLevel", now?.lvlimit ?? "");
    this.write("nextLevel", next?.lvlimit ?? "");
    this.body.child("NextLevel", UiObject).visible = next !== undefined;
  }

  private SetCosts(): void {
    const isMax = this.hero.IsMaxStar();
    for (const name of ["UpStarNode", "ComsumeTips", "ComsumeList"])
      this.body.child(name, UiObject).visible = !isMax;
    this.body.child("MaxTips", UiObject).visible = isMax;
    if (!isMax) this.costs!.Show(this.hero.GetCurStarConfig()?.comsume ?? []);
    this.ShowRest();
  }

  /** Levels cost the same fragments: whoever gives them for a star should know what he keeps. */
  private ShowRest(): void {
    const { hero } = this;
    const [cost] = hero.GetCurStarConfig()?.comsume ?? [];
    const rest = hero.GetCurFragCout() - (cost?.count ?? 0);
    const text = this.body.child("RestTxt", UiText);
    text.visible = !hero.IsMaxStar() && rest >= 0;
    text.text = `升星后还剩${rest}个\n升级也要用它`;
  }

  private SetSkills(): void {
    HeroInfoModel.Ins.GetStarShowSkillList(this.hero.heroCon.id, this.skills);
    this.skillLoop.SetData(this.skills);
    this.skillLoop.StartCreate(false);
    this.skillLoop.SetBouncebackEffect(false);
    this.skillLoop.list.visible = this.skills.length > 0;
    this.body.child("NoSkilTips", UiObject).visible = this.skills.length === 0;
  }

  UpdateBtn(): void {
    const { hero, body } = this;
    const isMax = hero.IsMaxStar();
    const canResolve = isMax && hero.heroCon.quality === ResolvedQuality;
    const button = body.child("UpStartBtn", UiComponent);
    body.child("resolveBtn", UiObject).visible = canResolve;
    for (const name of ["fragNode", "Count"]) body.child(name, UiObject).visible = isMax;
    this.write("Count", NumTOKMA(hero.GetCurFragCout()));
    button.visible = !canResolve;
    const red = !isMax && CheckConsume(hero.GetCurStarConfig()?.comsume ?? []);
    CommonBtn.SetBtn(button, CommonBtnBg.midG, CLanguage.GetText(isMax ? "c136" : "c36"), "", red);
    CommonBtn.SetBtnState(button, !isMax);
  }

  private UpStar(): void {
    if (!this.step.Accepts()) return;
    const { comsume } = this.hero.GetCurStarConfig() ?? {};
    if (comsume && CheckConsume(comsume, true)) HeroModel.Ins.CStarUp(this.hero.heroCon.id);
  }

  private Resolve(): void {
    if (this.hero.GetCurFragCout() > 0) UIMgr.Instance.OpenWin("HeroDemotionView", this.hero.heroCon.id);
    else AddNotify_C(CLanguage.GetText("c105"));
  }

  private Demote(): void {
    const { heroCon, star, CheckHasHall } = this.hero;
    if (CheckHasHall) AddNotify_C(CLanguage.GetText("c252"));
    else if (HeroModel.Ins.GetCurDemotionCost(heroCon.quality, star) === -1)
      AddNotify_C(CLanguage.GetText("c308"));
    else if (star <= heroCon.defaultLevel)
      AddNotify_C(format(CLanguage.GetText("c309"), heroCon.defaultLevel + 1));
    else UIMgr.Instance.OpenWin("ReMakeView", [this.hero, Remake.resetQuality]);
  }

  override OnEnable(): void {
    for (const card of this.cards) card.Enable();
  }

  override OnHide(): void {
    for (const card of this.cards) card.Hide();
  }

  override OnReleaseUI(): void {
    for (const card of this.cards) card.dispose();
    this.cards = [];
    this.costs = null;
    this.skills.length = 0;
  }
}

function withNextStar({ heroCon, realLevel, star }: HeroData): HeroData {
  const hero = new HeroData(heroCon);
  return Object.assign(hero, {
    state: HeroState.Lock_4,
    level: realLevel,
    star: star + 1,
    maxStar: star + 1,
  });
}
