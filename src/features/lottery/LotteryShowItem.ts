import { CFG, GElement } from "../../base";
import { type UiComponent, UiLoader, UiObject } from "../../engine";
import { IconName } from "../../shared/icons";
import { inFragments, MoneyType } from "../../shared/money";
import { HeroQuality } from "../../shared/tables/heroes";
import { format } from "../../shared/text";
import { GetImageUrl, SpineAnimMgr } from "../../ui";
import { GetItemIconUrl, GetLargeIconUrl, GetQua } from "../common/itemImages";
import type { ItemIconData } from "../goods/ItemIconData";
import { GetItemNameOrQua, NameOrQuaType } from "../goods/itemNames";
import { HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { LotteryModel } from "./LotteryModel";

/** Entries of the effects of a quality. */
const TenUp = 3;
const TenDown = 4;

/** Heroes stand in the middle of their pictures; things fill theirs to the edge. */
const heroScale = 111 / 133;
const thingScale = 0.46;

const frames = "zhaohuan_img_kapai";

/** What a card of the reveal shows. */
export class LotteryShowItem extends GElement {
  private com!: UiComponent;
  private data: ItemIconData | null = null;
  private upId: number | undefined;
  private downId: number | undefined;
  /** The upper effect that plays. */
  private playing = 0;

  /** A large card needs larger pictures. */
  constructor(private readonly isLarge = false) {
    super();
  }

  InitItem(com: UiComponent): void {
    this.com = com;
  }

  private part(path: string): UiObject {
    return this.com.getChildByPath(path)!;
  }

  private image(name: string): UiLoader {
    return this.com.child(name, UiLoader);
  }

  get quality(): number {
    return (this.data && GetItemNameOrQua(this.data, NameOrQuaType.qua)) ?? 0;
  }

  SetData(data: ItemIconData): void {
    this.data = data;
    const name = GetItemNameOrQua(data, NameOrQuaType.name);
    if (name) this.part("hide.name").text = name;
    this.part("hide.numTxt").text = `X${data.count}`;
    const icon = this.image("icon");
    icon.url = (this.isLarge ? GetLargeIconUrl : GetItemIconUrl)(data) ?? "";
    const scale = data.moneyType === MoneyType.AWARD_HERO ? heroScale : thingScale;
    icon.setScale(scale, scale);
    this.image("bg").url = GetQua(null, data, frames) ?? "";
    this.SetLevel(data);
    this.SetMark(data);
    this.SetEff();
  }

  /** A hero who can be called from now on is news; all others have come in fragments. */
  private SetMark({ moneyType, childId = 0 }: ItemIconData): void {
    const isNew =
      moneyType === MoneyType.AWARD_HERO && HeroModel.Ins.GetHeroUnlockState(childId) === HeroState.Lock_3;
    this.part("New").visible = isNew;
    this.part("Frag").visible = !isNew && inFragments.includes(moneyType);
  }

  private SetLevel({ moneyType, childId = 0 }: ItemIconData): void {
    const levels: Readonly<Record<number, number | undefined>> = {
      [MoneyType.AWARD_HERO]: CFG.heroConfig[childId]?.cardLevel,
      [MoneyType.AWARD_ITEM]: CFG.itemConfig[childId]?.sLevel,
    };
    const level = levels[moneyType ?? 0] ?? 0;
    const badge = this.image("Level");
    badge.visible = level > 0;
    if (level > 0) badge.url = GetImageUrl(format(IconName.hero_icon_slevel, level)) ?? "";
  }

  SetHide(shown: boolean): void {
    this.part("hide").visible = shown;
  }

  /** Lights around the better ones. */
  SetEff(): void {
    const effects = LotteryModel.Ins.GetEffData(Math.min(this.quality, HeroQuality.Legend));
    if (!effects) {
      this.StopSpine();
      return;
    }
    const [up, down] = [this.com.child("effUp", UiObject), this.com.child("effDown", UiObject)];
    up.visible = true;
    down.visible = true;
    if (this.playing === effects[TenUp]) {
      SpineAnimMgr.Replay(this.upId);
      SpineAnimMgr.Replay(this.downId);
      return;
    }
    this.RemoveSpine();
    this.playing = effects[TenUp];
    this.upId = SpineAnimMgr.PlaySpAnim(effects[TenUp], up.node);
    this.downId = SpineAnimMgr.PlaySpAnim(effects[TenDown], down.node);
  }

  StopSpine(): void {
    for (const name of ["effUp", "effDown"]) this.part(name).visible = false;
    SpineAnimMgr.StopAnim(this.upId);
    SpineAnimMgr.StopAnim(this.downId);
  }

  RemoveSpine(): void {
    SpineAnimMgr.RemoveSp(this.upId);
    SpineAnimMgr.RemoveSp(this.downId);
    this.upId = undefined;
    this.downId = undefined;
    this.playing = 0;
  }

  override OnDispose(): void {
    super.OnDispose();
    this.RemoveSpine();
    this.data = null;
  }
}
