import { CFG, CLanguage, GameEvent, Language, RedDotEvent } from "../../base";
import { UiComponent, UiList, UiObject } from "../../engine";
import { System } from "../../shared/systems";
import { SkillType } from "../../shared/tables/commanderSkills";
import { format } from "../../shared/text";
import { AddNotify_C, BaseView, CommonBtn, type LoopList, SpineAnimMgr, UIMgr } from "../../ui";
import { CommAwardTips } from "../common/CommAwardTips";
import { CommModel } from "../common/CommModel";
import type { CommonSkillItemData } from "../common/CommonSkillItemData";
import { GetMainMenuIsOpen, GetTabTipStr } from "../common/unlocks";
import { GetItemData } from "../goods/awards";
import { SystemOpenModel } from "../home/SystemOpenModel";
import { GSdk } from "../platform/GSdk";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { TalentModel } from "../talent/TalentModel";
import type { CommanderData } from "./CommanderData";
import { CommanderItem } from "./CommanderItem";
import { CommanderModel } from "./CommanderModel";
import { AngryTabMainItem, ToyTabMainItem } from "./SkillSlot";

const figureScale = 1.5;

interface Way {
  isOpen(): boolean;
  isCalling(): boolean;
  go(): void;
  /** Says what unlocks it. */
  tellLock(): void;
}

/** A way behind a menu. */
const behind = (menu: string, badge: string, go: () => void): Way => ({
  go,
  isOpen: () => GetMainMenuIsOpen(menu),
  isCalling: () => RedDotMgr.Ins.GetRedDotNum(badge) > 0,
  tellLock() {
    const { unlockCond, name = "" } = CommModel.Ins.GetMenuCon(menu) ?? {};
    AddNotify_C(GetTabTipStr(unlockCond, name));
  },
});

/** Where the four buttons lead, in their order. */
const ways: readonly Way[] = [
  behind("ToySkillToyView", "Reddot_ToySkill", () => UIMgr.Instance.OpenWin("ToyTabView", 0)),
  {
    isOpen: () => SystemOpenModel.Ins.GetSystemOpenState(System.Talent),
    isCalling: () => TalentModel.Ins.CheckRedNums() > 0,
    go: () => UIMgr.Instance.OpenWin("TalentView"),
    tellLock() {
      const { unlockCond, name = "" } = CFG.sysUnlockConfig[System.Talent] ?? {};
      AddNotify_C(GetTabTipStr(unlockCond, name));
    },
  },
  behind("ToyView", "Reddot_Toy", () => UIMgr.Instance.OpenWin("ToyTabView", 1)),
  {
    isOpen: () => true,
    isCalling: () => CommanderModel.Ins.GetSkillReds(SkillType.CommanderSkill) > 0,
    go: () => UIMgr.Instance.OpenWin("ToySkillCommView"),
    tellLock() {},
  },
];

/** The commander with the skills that go into battle, and all who serve. */
export class CommanderView extends BaseView {
  protected override _playOpenAnim = true;
  private cards!: LoopList<CommanderData>;
  private readonly slots = new Map<SkillType, (CommonSkillItemData | undefined)[]>();
  private slotLoops: LoopList<CommonSkillItemData | undefined>[] = [];
  private figure: number | undefined;
  /** The commander shows, not what is told of him. */
  private isFigureShown = true;

  private part(name: string): UiObject {
    return this._node!.child(name, UiObject);
  }

  override InitCell(): void {
    const node = this._node!;
    this.cards = this.MakeList(node.child("CardList", UiList), CommanderItem);
    this.cards.SetData(CommanderModel.Ins.GetCommValue());
    this.cards.StartCreate();
    this.slotLoops = [
      this.MakeSlots("SkillList", SkillType.CommanderSkill, AngryTabMainItem),
      this.MakeSlots("ToySkillList", SkillType.ToySkill, ToyTabMainItem),
    ];
    this.part("AtkLabel").text = Language.GetStr("l209");
    this.part("SkillLabel").text = Language.GetStr("l210");
    this.UpdateView();
    this.ShowCommander();
  }

  private MakeSlots(name: string, type: SkillType, row: typeof AngryTabMainItem | typeof ToyTabMainItem) {
    const data: (CommonSkillItemData | undefined)[] = [];
    this.slots.set(type, data);
    const loop = this.MakeList<CommonSkillItemData | undefined>(this._node!.child(name, UiList), row);
    CommanderModel.Ins.GetBattleSkillDatas(type, data);
    loop.SetData(data);
    loop.StartCreate(false);
    return loop;
  }

  override OnBtnClick(): void {
    for (const [index, way] of ways.entries())
      this.part(`Way${index}`).onClick(this, () => (way.isOpen() ? way.go() : way.tellLock()));
    this.part("HelpBtn").onClick(this, () => this.ShowFigure(!this.isFigureShown));
    this.part("ADBtn").onClick(this, () => GSdk.GSDKAd(CFG.commanderGlobalConfig.ad.id));
  }

  override OnEvent(): void {
    const on = (events: (keyof typeof GameEvent)[], act: () => void) => {
      for (const event of events) this.AddEvent(GameEvent[event], this, act);
    };
    on(["Event_Commander", "Event_CommanderChange"], this.ShowCommander);
    this.Follow(GameEvent.Event_Player_Init, this.OnEnable);
    on(["Event_CommanderAngrySkill"], () => {
      this.RefSlots();
      this.RefWays();
    });
    on(["Event_PlayerInformation_Refresh", "Event_ToyInfo_Update", "Event_TalentActive"], () => {
      this.RefAttack();
      this.RefWays();
    });
    on(["Event_CommanderADRef"], this.RefAd);
    on(["Event_ToySkill_UpStar"], this.RefSlots);
    this.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.RefWays);
  }

  private UpdateView(): void {
    this.RefAttack();
    this.RefAd();
    this.RefSlots();
    this.RefWays();
  }

  /** The one who goes into battle. */
  private ShowCommander(): void {
    const data = CommanderModel.Ins.GetCommData(CommanderModel.Ins.battleId);
    if (!data) return;
    const { name, commanderDesc, effId, size } = data.GetCommCons();
    const stage = this._node!.child("FullNode", UiComponent);
    const holder = stage.child("FigureNode", UiObject);
    holder.setScale(figureScale * size, figureScale * size);
    SpineAnimMgr.RemoveSp(this.figure);
    this.figure = this.CreateSp(effId, holder.node);
    stage.child("NameTxt", UiObject).text = name;
    const about = this._node!.child("DescNode", UiComponent);
    about.child("NameTxt", UiObject).text = name;
    about.child("DescTxt", UiObject).text = commanderDesc;
    this.ShowFigure(this.isFigureShown);
    // After a lost line the commanders are told anew.
    this.cards.SetData(CommanderModel.Ins.GetCommValue());
    this.cards.RefreshVirtualList();
    this.RefAttack();
    this.RefWays();
  }

  private ShowFigure(show: boolean): void {
    this.isFigureShown = show;
    this.part("FullNode").visible = show;
    this.part("DescNode").visible = !show;
  }

  private RefAttack(): void {
    this.part("AtkTxt").text = `${CommanderModel.Ins.GetAllCommAtk()}`;
  }

  private RefAd(): void {
    const { adTimes, adAward } = CFG.commanderGlobalConfig;
    const button = this._node!.child("ADBtn", UiComponent);
    const award = this._node!.child("AwardTips", UiComponent);
    const isShown = CommanderModel.Ins.ShowAdBtn();
    button.visible = isShown;
    award.visible = isShown;
    if (!isShown) return;
    const text = format(CLanguage.GetText("c16"), adTimes - CommanderModel.Ins.adTimes);
    CommonBtn.SetBtn(button, "common_btn_mini_lan", text, "shangdian_btn_huang_max_shiping", true);
    this.MakeCell(CommAwardTips, award, this._viewIns).CellRefresh(GetItemData(adAward));
  }

  private RefSlots(): void {
    for (const [type, data] of this.slots) CommanderModel.Ins.GetBattleSkillDatas(type, data);
    for (const loop of this.slotLoops) loop.RefreshVirtualList();
  }

  private RefWays(): void {
    for (const [index, way] of ways.entries()) {
      const button = this._node!.child(`Way${index}`, UiComponent);
      const isOpen = way.isOpen();
      CommonBtn.SetBtn(button, `zhuangban_icon_0${index + 1}`, "", "", isOpen && way.isCalling());
      CommonBtn.SetBtnState(button, isOpen, true);
    }
  }

  override OnEnable(): void {
    this.UpdateView();
    this.ShowCommander();
  }

  override OnHide(): void {
    SpineAnimMgr.StopAnim(this.figure);
  }

  override OnReleaseUI(): void {
    this.slots.clear();
    this.slotLoops = [];
    this.isFigureShown = true;
  }
}
