import { CFG, CLanguage, GameEvent } from "../../base";
import { type KitTween, UiComponent, UiList, UiLoader, UiObject, UiText } from "../../engine";
import { EquipLevel, pieceAttack } from "../../shared/equipment";
import { IconName } from "../../shared/icons";
import { BagType } from "../../shared/items";
import { soundNumbers } from "../../shared/soundNumbers";
import { format } from "../../shared/text";
import { AnimHelper, CommonBtn, GetImageUrl, type LoopList, SoundMgr, TcBaseView, UIMgr } from "../../ui";
import { BagModel } from "../bag/BagModel";
import { ItemIcon } from "../common/ItemIcon";
import { GetUpLvConsumeList, type ItemNumData } from "../common/ItemNumData";
import { GetItemInfoToItemData } from "../goods/awards";
import { ItemClickType } from "../goods/ItemIconData";
import type { ItemInfo } from "../goods/ItemInfo";
import { EquipCostItem } from "./EquipCostItem";
import { EquipModel, type EquipSkillItemData, levelOf, qualityOf, toPiece } from "./EquipModel";
import { EquipSkillItem } from "./EquipSkillItem";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The click type tells whether the piece can be put on, taken off, or only looked at. */
    EquipInfoView: [piece: ItemInfo | undefined, clickType?: ItemClickType];
  }
}

const bump = { scale: 1.2, time: 0.1 };

/** A piece of equipment: what it is worth, what it can do, and what raises it. */
export class EquipInfoView extends TcBaseView {
  private piece!: ItemInfo;
  private clickType: ItemClickType | undefined;
  private icon: ItemIcon | null = null;
  private readonly costs: ItemNumData[] = [];
  private costList: LoopList<ItemNumData> | null = null;
  private skillList: LoopList<EquipSkillItemData> | null = null;
  private bumping: KitTween | null = null;

  override InitCell(): void {
    const node = this._animNode!;
    if (!this.icon) {
      this.icon = ItemIcon.Create();
      this.icon.InitItem(node.child("EquipIcon", UiComponent));
    }
    this.costList = this.MakeList(this.upNode.child("CostList", UiList), EquipCostItem);
    this.skillList = this.MakeList(node.child("SkillList", UiList), EquipSkillItem);
    for (const list of [this.costList, this.skillList]) {
      list.SetData([]);
      list.StartCreate(false);
    }
    this.Open();
  }

  override OnBtnClick(): void {
    const { Ins } = EquipModel;
    const { upNode } = this;
    const click = (button: string, act: (series: string) => void, parent = upNode) =>
      parent.child(button, UiObject).onClick(this, () => act(this.piece.series!));
    click("PutBtn", () => this.Put());
    click("MaxPutBtn", () => this.Put());
    click("LevelBtn", (series) => Ins.CEquipLevel(series, EquipLevel.Up));
    click("OneKeyBtn", (series) => Ins.CEquipLevel(series, EquipLevel.UpAll));
    click("DemoteBtn", (series) => UIMgr.Instance.OpenWin("EquipDemotionView", series), this._animNode!);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Bag_UpdateItem, this, this.UpdatePiece);
    this.AddEvent(GameEvent.Event_Update_Money, this, this.ShowCosts);
    this.Follow(GameEvent.Event_Player_Init, this.FindPiece);
  }

  /** Told of another piece while it is open. */
  override OnEnable(): void {
    this.Open();
  }

  private Open(): void {
    const [piece, clickType] = this.GetViewData<[ItemInfo, ItemClickType?]>()!;
    this.piece = piece;
    this.clickType = clickType;
    this.UpdateView();
  }

  private get upNode(): UiComponent {
    return this._animNode!.child("UpNode", UiComponent);
  }

  private get isPreview(): boolean {
    return this.clickType === ItemClickType.PreviewEquipInfo;
  }

  /** All pieces have been told anew; this one may be gone. */
  private FindPiece(): void {
    if (this.isPreview) return;
    const piece = BagModel.Ins.GetItemInfoData(this.piece.series);
    if (!piece) this.CloseWin();
    else {
      this.piece = piece;
      this.UpdateView();
    }
  }

  /** Something in the bag has changed, this piece as a rule. */
  private UpdatePiece(): void {
    const piece = BagModel.Ins.GetItemInfoData(this.piece.series);
    if (this.isPreview || !piece) return;
    this.piece = piece;
    const attack = this.attackText.text;
    this.UpdateView();
    if (this.attackText.text !== attack) SoundMgr.PlaySound(soundNumbers.heroChanged);
    this.Bump();
  }

  private get attackText(): UiText {
    return this._animNode!.child("AtkTxt", UiText);
  }

  private UpdateView(): void {
    const { piece, upNode, isPreview } = this;
    upNode.visible = !isPreview;
    this._animNode!.height = upNode.y + (isPreview ? 0 : upNode.height);
    this.ShowButtons();
    this.icon!.SetItemData(GetItemInfoToItemData(piece, ItemClickType.NoClick));
    this.ShowTexts();
    this.ShowCosts();
    this.skillList!.SetData(EquipModel.Ins.GetEquipSkillInfo(piece));
    this.skillList!.RefreshVirtualList();
  }

  private ShowButtons(): void {
    const { upNode } = this;
    const isTop = this.isTop;
    const put = CLanguage.GetText(this.clickType === ItemClickType.BagEquipInfo ? "c31" : "c32");
    for (const name of ["PutBtn", "MaxPutBtn"]) CommonBtn.SetBtn(upNode.child(name, UiComponent), "", put);
    for (const name of ["PutBtn", "LevelBtn", "OneKeyBtn", "CostList"])
      upNode.child(name, UiObject).visible = !isTop;
    for (const name of ["MaxPutBtn", "MaxTxt"]) upNode.child(name, UiObject).visible = isTop;
    upNode.child("MaxTxt", UiText).text = CLanguage.GetText("c33");
    this._animNode!.child("DemoteBtn", UiObject).visible = !this.isPreview;
  }

  private get isTop(): boolean {
    const limit = EquipModel.Ins.GetEquipTypeMaxLevel(qualityOf(this.piece));
    return limit !== undefined && levelOf(this.piece) >= limit;
  }

  private ShowTexts(): void {
    const { piece } = this;
    const node = this._animNode!;
    const quality = qualityOf(piece);
    const row = CFG.equipQualityConfig[quality];
    if (row && piece.config) {
      this.SetTitleTxt(piece.config.name);
      node.child("DescTxt", UiText).text = piece.config.desc;
      node.child("QualityBg", UiLoader).url =
        GetImageUrl(format(IconName.equip_qualityBg, row.qualityTitle)) ?? "";
    }
    node.child("LevelTxt", UiText).text = [levelOf(piece), row?.levelLimit ?? ""].join("/");
    const attack = CFG.equipConfig[piece.id]?.attr[quality];
    node.child("AtkIcon", UiLoader).url =
      (attack && GetImageUrl(format(IconName.equip_attrIcon, attack[0]))) ?? "";
    this.attackText.text = attack ? `+${pieceAttack(CFG, toPiece(piece))}` : "";
  }

  private ShowCosts(): void {
    if (this.isPreview) return;
    const levels = EquipModel.Ins.equipLevelConfigs.get(this.piece.config?.type ?? 0) ?? [];
    GetUpLvConsumeList(levels[levelOf(this.piece) - 1]?.consume ?? [], this.costs);
    this.costList!.SetData(this.costs);
    this.costList!.RefreshVirtualList();
  }

  private Put(): void {
    const series = this.piece.series!;
    if (this.clickType === ItemClickType.BagEquipInfo)
      this.DispatchEvent(GameEvent.Event_Bag_PutOnEquip, series);
    else EquipModel.Ins.CTakeOff(BagType.CommanderEquip, series);
    this.CloseWin();
  }

  /** The piece jumps, then its attack; meanwhile nothing can be tapped. */
  private Bump(): void {
    if (this.bumping) return;
    const icon = this._animNode!.child("EquipIcon", UiComponent);
    const text = this.attackText;
    const { scale, time } = bump;
    const size = icon.scaleX;
    this.SetTouchable(false);
    const settle = () => {
      this.bumping = AnimHelper.PlayScaleAnime(text, scale, 1, time, time, undefined, () => {
        this.bumping = null;
        this.SetTouchable(true);
      });
    };
    const back = () => {
      this.bumping = AnimHelper.PlayScaleAnime(icon, scale, size, 0, time, undefined, settle);
    };
    this.bumping = AnimHelper.PlayScaleAnime(icon, size, scale, 0, time, undefined, back);
  }

  private SetTouchable(touchable: boolean): void {
    this.upNode.touchable = touchable;
    this._animNode!.child("DemoteBtn", UiObject).touchable = touchable;
  }

  override OnHide(): void {
    this.bumping?.kill();
    this.bumping = null;
    this.SetTouchable(true);
    this._animNode!.child("EquipIcon", UiComponent).setScale(1, 1);
    this.attackText.setScale(1, 1);
  }
}
