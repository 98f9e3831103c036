import { CFG, GameEvent, Language } from "../../../base";
import { Events, stage, UiComponent, UiGraph, UiGroup, UiLoader, UiObject, UiText } from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { format } from "../../../shared/text";
import { AddNotify_C, BaseView, GetJobImage, SpineAnimMgr } from "../../../ui";
import { TodayBlessModel } from "../../blessing/TodayBlessModel";
import { HeroModel } from "../../hero/HeroModel";
import { ChapterModel } from "../ChapterModel";
import { backdrops, type Hour, hourNow, skyEffects } from "../homeAssets";
import { ActiveHorNode, ActiveNode } from "../menu/ActiveNode";
import { MenuList } from "../menu/MenuList";
import { BattleNode } from "./BattleNode";
import { ChapterNode } from "./ChapterNode";
import { MainNode } from "./MainNode";
import { NewmanTaskNode } from "./NewmanTaskNode";
import { TopNode } from "./TopNode";

/** On the chapter's island, at night. */
const moonlight = "#c3bfee";

/** The light that passes over the start button. */
const shine = effectNumbers.buttonShine;

/** What lives in the sky: when it shows, its holder, and which animation of the hour's effect it is. */
const sky: readonly { hour: Hour; holder: string; animation: number }[] = [
  { hour: "day", holder: "BirdsEffectNode", animation: 1 },
  { hour: "day", holder: "CloudsEffectNode", animation: 0 },
  { hour: "night", holder: "StarsFallEffectNode", animation: 0 },
];

/** The garden: the player's heroes, the chapter that waits, and the button that starts its battle. */
export class MainLevelView extends BaseView {
  private chapter!: ChapterNode;
  /** Buttons that stand on the screen by themselves. */
  private readonly menus = new MenuList();
  private skyIds: (number | undefined)[] = [];
  /** On the button of today's blessing: whom it favours. */
  private blessing!: UiLoader;

  override OnLoad(view: UiComponent): void {
    super.OnLoad(view);
    this.ManualAdaptive();
    stage.on(Events.Resize, this, this.ManualAdaptive);
    this.LoadEffect();
    this.SwitchByTime();
  }

  override InitCell(): void {
    const view = this._viewIns;
    const part = (name: string) => view.child(name, UiComponent);
    this.MakeCell(TopNode, part("Node"), view);
    this.MakeCell(MainNode, part("TabNode"), view);
    this.MakeCell(ActiveNode, part("Left"), view, "left");
    this.MakeCell(ActiveNode, part("Right"), view, "right");
    this.MakeCell(ActiveHorNode, part("MidNode"), view, "mid");
    this.chapter = this.MakeCell(ChapterNode, view, view);
    this.MakeCell(BattleNode, part("BattleNode"), view);
    this.MakeCell(NewmanTaskNode, part("taskObjNode"), view);
    this.blessing = part("DayChallBtn").child("JobImg", UiLoader);
    this.menus.CreateCell("DailyMainWin", part("DayChallBtn"));
    this.menus.CreateCell("ActivityBeatMainWin", part("ChapterBtn"));
    this.menus.CreateCell("GameMomentView", part("GameMomentView"), true);
    this.menus.StartCheck();
    this.UpdateConsumeTxt();
    this.ShowBlessing();
  }

  override OnBtnClick(): void {
    this._viewIns.child("StartBtn", UiObject).onClick(this, this.StartBtnOnClick);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Fuben_Pass, this, this.UpdateConsumeTxt);
    this.AddEvent(GameEvent.Event_TodayBless, this, this.ShowBlessing);
  }

  /** The currency bar stands beside it. */
  GetTopNode(): UiComponent {
    return this._viewIns.child("Node", UiComponent);
  }

  StartBtnOnClick(): void {
    if (HeroModel.Ins.BattleIsMax()) ChapterModel.Ins.CBattle(this.chapter.showChapterId);
    else AddNotify_C(format(Language.GetStr("l43"), CFG.heroGlobalConfig.maxWarNum));
  }

  UpdateConsumeTxt(): void {
    const { count = 5 } = CFG.mainlineGlobalConfig?.startConsume ?? {};
    this._viewIns.child("StartBtn", UiComponent).child("ConsumeTxt", UiText).text = `-${count}`;
  }

  private ShowBlessing(): void {
    const { job } = TodayBlessModel.Ins;
    this.blessing.url = (job && GetJobImage(job)) || "";
  }

  /** Looked at whenever the screen comes up: day does not break while somebody watches. */
  SwitchByTime(): void {
    const now = hourNow();
    this._viewIns.child("Bg", UiLoader).url = backdrops[now];
    this._viewIns.child("ChapterBgImg", UiLoader).color = now === "night" ? moonlight : "#ffffff";
    for (const [index, { holder, animation, hour }] of sky.entries()) {
      this._viewIns.child(holder, UiGraph).visible = hour === now;
      if (hour === now) SpineAnimMgr.Replay(this.skyIds[index], animation);
      else SpineAnimMgr.StopAnim(this.skyIds[index]);
    }
  }

  private LoadEffect(): void {
    this.CreateSp(shine, this._viewIns.child("StartBtn", UiComponent).child("Shine", UiObject).node);
    this.skyIds = sky.map(({ hour, holder, animation }, index) => {
      const node = this._viewIns.child(holder, UiGraph).node;
      // Once it has arrived it may not be its hour any more.
      return this.CreateSp(skyEffects[hour], node, () => {
        if (node.visible) SpineAnimMgr.playAnimIndex(this.skyIds[index], animation);
      });
    });
  }

  /** Puts the settings and the strip of menus where the screen's height leaves room for them. */
  private ManualAdaptive(): void {
    const view = this._viewIns;
    const [top, settings, strip, heroes] = ["Node", "TabNode", "MidNode", "BattleNode"].map((name) =>
      view.child(name, UiComponent),
    ) as [UiComponent, UiComponent, UiComponent, UiComponent];
    settings.y = (top.y + top.height / 2 + view.child("SideNode", UiGroup).y) / 2;
    const picture = view.child("ChapterImgGroup", UiGroup);
    const heroesTop = heroes.y - heroes.height / 2;
    const gap = heroesTop - (picture.y + picture.height);
    strip.y = heroesTop - Math.max(gap, strip.height) / 2;
  }

  override OnEnable(): void {
    this.menus.OnEnable();
    this.SwitchByTime();
  }

  override OnHide(): void {
    this.menus.OnHide();
    for (const id of this.skyIds) SpineAnimMgr.StopAnim(id);
  }

  override OnReleaseUI(): void {
    stage.off(Events.Resize, this);
    this.menus.OnReleaseUI();
    this.skyIds = [];
  }
}
