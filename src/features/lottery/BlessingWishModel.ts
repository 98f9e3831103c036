import { CFG, Dictionary, GameEvent, GameModelBase, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import type { PoolRow } from "../../shared/tables/lottery";
import { LotteryModel } from "./LotteryModel";

/** No wish is being chosen. */
const none = -1;

/** Whom the player wishes for in a summon pool. */
export class BlessingWishModel extends GameModelBase {
  private readonly configs = new Dictionary<number, PoolRow>();
  /** In the open window. */
  selectingIndex = none;

  static get Ins(): BlessingWishModel {
    return Singleton(BlessingWishModel);
  }

  override OnInitCache(): void {
    for (const [id, row] of Object.entries(CFG.lotterytypeConfig)) this.configs.Set(Number(id), row);
  }

  override OnPlayerInit(): void {
    this.selectingIndex = 0;
  }

  GetConfig(pool: number): PoolRow | undefined {
    return this.configs.Get(pool);
  }

  ConfirmBlessing(index: number, pool: number): void {
    this.CLotterySelect(index, pool);
  }

  private CLotterySelect(select: number, type: number): void {
    MainSocket.Ins.sendMsg(MsgId.lotterySelect, { type, select }, this.SLotterySelect, this);
  }

  SLotterySelect({ type, select }: other.LotterySelect): void {
    const pool = LotteryModel.Ins.GetLotteryData(type);
    if (pool) pool.curSelected = select;
    this.DispatchEvent(GameEvent.Event_BlessingWish);
  }
}
