import { CFG, CheckBoxData, CheckBoxType, CLanguage, GameEvent, RedDotEvent, TimeMgr } from "../../base";
import { Ease, Events, KitTween, UiButton, UiComponent, UiList, UiObject } from "../../engine";
import { PlayType } from "../../shared/battle";
import { effectNumbers } from "../../shared/effectNumbers";
import { MoneyType } from "../../shared/money";
import { ShopType } from "../../shared/shop";
import { soundNumbers } from "../../shared/soundNumbers";
import type { AwardRecord } from "../../shared/tables";
import { RankCommType } from "../../shared/tables/rankComm";
import { ModePass } from "../../shared/tables/towerPass";
import { format } from "../../shared/text";
import {
  Adaptive,
  AddNotify_C,
  BaseView,
  BottomNode,
  CommonBtn,
  type LoopList,
  SoundMgr,
  SpineAnimMgr,
  UIMgr,
} from "../../ui";
import { NextStep } from "../../ui/NextStep";
import { Balances } from "../common/Balances";
import { CommonSweepingView } from "../common/CommonSweepingView";
import { ModeWays, OpenAside } from "../common/ModeWays";
import { CheckConsume, GetHbCount } from "../common/MoneyHelp";
import { RankCommModel } from "../rankComm/RankCommModel";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { GetPriceIcon } from "../shop/price";
import type { NewSkyTowerFloorData } from "./NewSkyTowerFloorData";
import { Reddot_NewSky, SkyRedType } from "./Reddot_NewSky";
import { SkyProgressScript } from "./SkyProgressScript";
import { SuspensionTowerLineUpModel } from "./SuspensionTowerLineUpModel";
import { groundHeight, SuspensionTowerListItem } from "./SuspensionTowerListItem";
import { SuspensionTowerModel } from "./SuspensionTowerModel";

const chestRow = 0;
/** Where the sign hangs its name, below the bone. */
const signBone = "ban4";
const signDrop = 16;

/** Seconds of the way to the next tower: the sign flies up, then one tower leaves and the other comes. */
const way = { signUp: 0.15, leave: 0.5, come: 0.5 };

const shop = { shopType: ShopType.ImpendingTowerShop, moneyTyp: MoneyType.AWARD_Syk };

/** The floating tower: its floors, and the way up. */
export class SuspensionTowerView extends BaseView {
  private floors!: LoopList<NewSkyTowerFloorData>;
  private progress!: SkyProgressScript;
  private sweeping!: CommonSweepingView;
  private ways!: ModeWays;
  private controls!: UiComponent;
  private sign: number | undefined;
  /** The list goes to a floor, and nobody may touch it meanwhile. */
  private isClimbing = false;
  /** The player comes from a battle and wants the next one as soon as he has climbed. */
  private fightsOn = false;
  /** The box beside the tower was tapped: the chest answers when it has come into view. */
  private asksChest = false;
  /** Of the large button: it leads to the next tower, and there it fights. */
  private readonly next = new NextStep();
  private listX = 0;
  /** Of the tower on the way to the next one. */
  private moving: KitTween | null = null;

  private get model(): SuspensionTowerModel {
    return SuspensionTowerModel.Ins;
  }

  private get list(): UiList {
    return this.floors.list;
  }

  override InitCell(): void {
    const node = this._node!;
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns);
    bottom.CellRefresh(this.winName);
    bottom.SetListVisible(false);
    const { playConsume1, playConsume2 } = CFG.impendingTowerGlobalConfig;
    this.MakeCell(Balances, node.child("Balances", UiComponent), node).Show(playConsume1, playConsume2);
    this.controls = node.child("Controls", UiComponent);
    this.floors = this.MakeList(node.child("List", UiList), SuspensionTowerListItem);
    this.listX = this.list.x;
    this.list.scrollItemToViewOnClick = false;
    this.list.on(Events.Scroll, this, this.OnScroll);
    this.list.on(Events.ScrollEnd, this, this.OnScrollEnd);
    this.progress = this.MakeCell(SkyProgressScript, node.child("Progress", UiComponent), node);
    this.sweeping = this.MakeCell(
      CommonSweepingView,
      this._viewIns.child("SweepingView", UiComponent),
      this._viewIns,
      [this.model, CFG.impendingTowerGlobalConfig],
    );
    this.floors.SetData(this.model.GetViewTowerDatasSort());
    this.floors.StartCreate();
    this.HangSign();
    this.ShowWays();
    this.RefreshView();
    TimeMgr.frameOnce(1, this, this.ShowWhereItStands);
  }

  /** After a battle first the floor where the player stood; the climb follows. */
  private ShowWhereItStands(): void {
    const { lastFloor } = this.model;
    this.ScrollToCurFloor(lastFloor, lastFloor === -1);
  }

  /** Its name stands where it will hang, also as long as there is no sign. */
  private HangSign(): void {
    const name = this._viewIns.child("CurFloorTxt", UiObject);
    const holder = this._node!.child("BoardAnimeNode", UiObject);
    name.y = this._node!.y + holder.y + signDrop - name.height / 2;
    const offset = { x: Adaptive.GetLowRatioOff(), y: signDrop };
    this.sign = this.CreateSp(effectNumbers.towerSign, holder.node, () =>
      SpineAnimMgr.AddBoneSlot(this.sign, name.node, [signBone, signBone, signBone], offset),
    );
  }

  override OnBtnClick(): void {
    const tap = (name: string, act: () => void) => this.controls.child(name, UiObject).onClick(this, act);
    for (const name of ["ConfirmBtn", "PayToConfirmBtn"])
      tap(name, () => this.next.Accepts() && this.Confirm());
    tap("FormationBtn", () => OpenAside(this.winName, "SuspensionTowerLineUpView"));
    tap("SweepingBtn", () => {
      if (this.model.curFloor > 0) this.sweeping.OpenView();
      else AddNotify_C(format(CLanguage.GetText("c326"), 1));
    });
    this._node!.child("HelpBtn", UiObject).onClick(this, () =>
      UIMgr.Instance.OpenWin("HelpTipView", CFG.dungeonConfig[PlayType.SuspensionTower].ruletextId),
    );
    this._node!.child("Progress", UiComponent)
      .child("ChestNode", UiComponent)
      .child("BoxClick", UiObject)
      .onClick(this, this.AskChest);
  }

  override OnEvent(): void {
    this.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.ShowLineUpDot);
    this.AddEvent(GameEvent.Event_SuspensionTower_Info, this, this.RefreshView);
    this.AddEvent(GameEvent.Event_SuspensionTower_Sweep, this, this.ShowSweepDot);
    this.AddEvent(GameEvent.Event_LoadingMask_Close, this, () => TimeMgr.frameOnce(1, this, this.Climb));
  }

  /** Back from one of the windows beside it. */
  override OnEnable(): void {
    this.floors.SetTouchEffect(true);
    this.RefreshView();
    this.ShowWhereItStands();
  }

  private ShowWays(): void {
    const dot = Reddot_NewSky.GetTypeName;
    this.ways = this.MakeCell(ModeWays, this._viewIns.child("BottomBtnList", UiComponent), this._viewIns);
    this.ways.Show(this.winName, {
      first: {
        dot: dot(SkyRedType.Ranking),
        open: () => OpenAside(this.winName, "RankCommView", RankCommType.ImpendingTower),
      },
      pass: [ModePass.Tower, dot(SkyRedType.Pass)],
      shop: [shop, dot(SkyRedType.Shop)],
    });
  }

  // What it shows

  RefreshView(): void {
    const { model } = this;
    this._viewIns.child("CurFloorTxt", UiObject).text = format(CLanguage.GetText("c231"), model.curTowerId);
    this.floors.SetData(model.GetViewTowerDatasSort());
    this.floors.RefreshVirtualList();
    const tries = `${model.freeTimes}/${CFG.impendingTowerGlobalConfig.allCount}`;
    this.controls.child("FreeTxt", UiObject).text = format(CLanguage.GetText("c334"), tries);
    this.SetBtns();
    this.progress.UpdateView();
    this.ShowLineUpDot();
    this.ShowSweepDot();
    this.ways.UpdateView();
  }

  /** One large button: to fight for nothing, to fight for a price, or to move on. On top it may be the chest's turn. */
  private SetBtns(): void {
    const { isOnTop, canMoveOn, canOpenChest, freeTimes } = this.model;
    const free = this.controls.child("ConfirmBtn", UiButton);
    const paid = this.controls.child("PayToConfirmBtn", UiButton);
    const isFree = isOnTop ? canMoveOn : freeTimes > 0;
    free.visible = isFree;
    paid.visible = !isOnTop && !isFree;
    CommonBtn.SetBtn(free, "", CLanguage.GetText(isOnTop ? "c230" : "c227"), "", !isOnTop);
    const [price, text] = this.price;
    CommonBtn.SetTwoLineBtn({
      btn: paid,
      iconName: GetPriceIcon(price),
      content1: CLanguage.GetText("c227"),
      content2: text,
      red: false,
    });
    const top = this.controls.child("TopTxt", UiObject);
    top.visible = isOnTop && !canMoveOn;
    top.text = canOpenChest ? "宝箱在塔顶等你" : "最高的塔也登上啦";
  }

  /** Of a try that is not free. Tickets go first. */
  private get price(): [AwardRecord, text: string] {
    const { playConsume1, playConsume2 } = CFG.impendingTowerGlobalConfig;
    const tickets = GetHbCount(playConsume1.type, playConsume1.id) ?? 0;
    return tickets >= playConsume1.count
      ? [playConsume1, `${tickets}/${playConsume1.count}`]
      : [playConsume2, `${playConsume2.count}`];
  }

  private ShowLineUpDot(): void {
    const count = RedDotMgr.Ins.GetRedDotNum(Reddot_NewSky.GetTypeName(SkyRedType.LineUp));
    CommonBtn.SetBtnRedNode(this.controls.child("FormationBtn", UiButton), count > 0);
  }

  private ShowSweepDot(): void {
    CommonBtn.SetBtnRedNode(this.controls.child("SweepingBtn", UiButton), this.model.canSweep);
  }

  // What the player does

  /** Fights for the next floor, or moves on to the next tower. */
  Confirm(): void {
    const { model } = this;
    if (model.isOnTop) {
      if (model.canMoveOn) this.NextTowerAnime();
      return;
    }
    const { playConsume1, playConsume2, limitHeroCount } = CFG.impendingTowerGlobalConfig;
    if (model.freeTimes <= 0 && !CheckConsume(playConsume1) && !CheckConsume(playConsume2))
      AddNotify_C(CLanguage.GetText("c335"));
    else if (SuspensionTowerLineUpModel.Ins.GetFightingNum() >= limitHeroCount)
      model.StartBattle(model.curFloor + 1);
    else this.AskForHeroes(limitHeroCount);
  }

  private AskForHeroes(count: number): void {
    const question = {
      desc: format(CLanguage.GetText("c140"), count),
      checkBoxType: CheckBoxType.CancelAndConfType,
      okFun: () => UIMgr.Instance.OpenWin("SuspensionTowerLineUpView"),
    };
    UIMgr.Instance.OpenWin("CheckBoxView", new CheckBoxData(question));
  }

  private AskChest(): void {
    this.asksChest = true;
    if (this.list.atTop) this.OnScrollEnd();
    else this.list.scrollTop(true);
  }

  // The way up

  /** Back from a battle: up to the floor that was won. */
  private Climb(): void {
    const { lastFloor, curFloor } = this.model;
    if (lastFloor >= 0 && curFloor > lastFloor)
      SoundMgr.PlaySound(soundNumbers.floorWon + ((this.model.GetViewFloor() - 1) % 5));
    this.fightsOn = this.model.nextFloor;
    this.model.nextFloor = false;
    this.model.lastFloor = -1;
    this.ScrollToCurFloor();
  }

  /** The floor to fight for comes to the lower edge, above those that were won. */
  private ScrollToCurFloor(floorId = -1, animated = true): void {
    const { list } = this;
    // The ground is lower than the floors.
    const row = Math.max(0, ...list.children.map(({ height }) => height));
    const below = list.numItems - 1 - this.model.GetViewFloor(floorId);
    const most = list.contentHeight - list.height;
    const target = Math.max(0, Math.min(most, below * row + groundHeight - list.height));
    this.SetClimbing(animated);
    if (animated && Math.abs(list.scrollY - target) > 0.05) list.scrollAlong(target, true);
    else {
      list.scrollAlong(target);
      this.OnScrollEnd();
    }
  }

  private SetClimbing(isClimbing: boolean): void {
    this.isClimbing = isClimbing;
    this._viewIns.touchable = !isClimbing;
    this.floors.SetTouchEffect(!isClimbing);
  }

  private OnScroll(): void {
    if (!this.model.awardsTip) return;
    this.model.awardsTip = false;
    this.DispatchEvent(GameEvent.Event_AwardsTips_Close);
  }

  private OnScrollEnd(): void {
    if (this.asksChest) {
      this.asksChest = false;
      (this.floors.GetItemList()[chestRow] as SuspensionTowerListItem).GetAward();
    }
    if (!this.isClimbing) return;
    this.SetClimbing(false);
    if (!this.fightsOn) return;
    this.fightsOn = false;
    this.Confirm();
  }

  /** The tower leaves to the left, and the next one comes from the right. */
  private NextTowerAnime(): void {
    const { list } = this;
    const progress = this._node!.child("Progress", UiObject);
    const sign = this._node!.child("BoardAnimeNode", UiObject);
    const { y } = sign;
    this.next.begin();
    this._viewIns.touchable = false;
    progress.visible = false;
    this.controls.child("ConfirmBtn", UiButton).visible = false;
    KitTween.to(y, y - 400, way.signUp)
      .setEase(Ease.cubicIn)
      .setTarget(sign, "y");
    const move = (from: number, to: number, seconds: number) => {
      this.moving = KitTween.to(from, to, seconds).setTarget(list, "x");
      return this.moving;
    };
    const arrived = () => {
      progress.visible = true;
      KitTween.kill(sign);
      sign.y = y;
      SpineAnimMgr.Replay(this.sign);
      this.ScrollToCurFloor();
    };
    move(this.listX, -list.width, way.leave)
      .setDelay(way.signUp)
      .setEase(Ease.cubicIn)
      .onComplete(null, () => {
        this.model.GetToNextTower();
        this.RefreshView();
        move(list.width, this.listX, way.come).setEase(Ease.cubicOut).onComplete(null, arrived);
      });
  }

  override OnReleaseUI(): void {
    this.moving?.kill();
    this.moving = null;
    // The hub shows the player's place.
    RankCommModel.Ins.CRankActInfo(RankCommType.ImpendingTower);
  }
}
