import { EventSystem, GameEvent, glog } from "../../base";
import { UiComponent, UiList, UiObject, UiProgressBar } from "../../engine";
import type { AwardRecord } from "../../shared/tables";
import type { PoolRow } from "../../shared/tables/lottery";
import { type LoopList, TcBaseView } from "../../ui";
import { IconRow } from "../common/IconRow";
import { ItemIcon } from "../common/ItemIcon";
import { GetHbConfig, GetItemData, GetNewHbConfigId } from "../goods/awards";
import { ItemClickType, ItemDataType } from "../goods/ItemIconData";
import { BlessingWishModel } from "./BlessingWishModel";
import { LotteryModel } from "./LotteryModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The pool. */
    BlessingWishView: number;
  }
}

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** Another wish is marked in the open window. */
    BlessWishItemSelect: [];
  }
}

const chosen = "BlessWishItemSelect";
const none = -1;

/** Somebody to wish for. */
class BlessingWishItem extends IconRow<AwardRecord> {
  override RefreshDataInfo(index: number, award: AwardRecord): void {
    super.RefreshDataInfo(index, award);
    const record = GetItemData(award, ItemDataType.offfLine, true, ItemClickType.NoInfo);
    record.isShowSelNode = index === BlessingWishModel.Ins.selectingIndex;
    this.icon.SetItemData(record);
    this.com.child("NameTxt", UiObject).text =
      GetHbConfig(GetNewHbConfigId(award.type, award.id))?.name ?? "";
    this.com.onClick(this, () => {
      BlessingWishModel.Ins.selectingIndex = index;
      EventSystem.DispatchEvent(chosen);
    });
  }
}

/** The player chooses whom a pool's last sure draw brings. Who leaves beside the window has chosen. */
export class BlessingWishView extends TcBaseView {
  private poolId = none;
  private readonly wished = ItemIcon.Create();
  private loop!: LoopList<AwardRecord>;

  private get model(): BlessingWishModel {
    return BlessingWishModel.Ins;
  }

  override OnInitData(): void {
    this.poolId = this.GetViewData<number>() ?? none;
    this.Begin();
  }

  /** With the wish that stands. */
  private Begin(): void {
    this.model.selectingIndex = LotteryModel.Ins.GetLotteryData(this.poolId)?.curSelected ?? 0;
  }

  override InitCell(): void {
    this.SetCloseBtnVisible(false);
    const row = this.model.GetConfig(this.poolId);
    if (!row) {
      glog.Error("传入的界面参数有误！");
      return;
    }
    const node = this._animNode!;
    this.wished.InitItem(node.child("SelectingItem", UiComponent));
    this.loop = this.MakeList<AwardRecord>(node.child("List", UiList), BlessingWishItem);
    this.loop.SetData(row.list ?? []);
    this.loop.StartCreate();
    this.ShowBless(row);
    this.ShowWish();
  }

  private ShowBless(row: PoolRow): void {
    const node = this._animNode!;
    const bless = LotteryModel.Ins.GetLotteryData(this.poolId)?.bless ?? 0;
    const bar = node.child("Progress", UiProgressBar);
    bar.max = row.wish ?? 1;
    bar.value = bless;
    node.child("ProgressTxt", UiObject).text = `${bless}/${row.wish}`;
    node.child("DesTxt", UiObject).text = row.wishDes ?? "";
  }

  override OnBtnClick(): void {
    this._Mask!.onClick(this, this.Confirm);
  }

  override OnEvent(): void {
    this.AddEvent(chosen, this, this.ShowWish);
    this.Follow(GameEvent.Event_Player_Init, () => {
      this.Begin();
      this.ShowBless(this.model.GetConfig(this.poolId)!);
      this.ShowWish();
    });
  }

  private ShowWish(): void {
    this.loop.RefreshVirtualList();
    const award = this.model.GetConfig(this.poolId)?.list?.[this.model.selectingIndex];
    if (award) this.wished.SetItemData(GetItemData(award));
  }

  private Confirm(): void {
    const { selectingIndex } = this.model;
    const pool = LotteryModel.Ins.GetLotteryData(this.poolId);
    if (pool && selectingIndex !== pool.curSelected) this.model.ConfirmBlessing(selectingIndex, this.poolId);
    this.CloseWin();
  }

  override OnReleaseUI(): void {
    this.model.selectingIndex = none;
  }
}
