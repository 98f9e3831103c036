import type { Samples } from "../samples";

/** From now on the event runs. */
const begin = (id: number) => models.ActivityModel!.Ins.SOperActUpdate({ id, begTime: 1, endTime: 4e9 });

export default {
  OperationalActView: () => {
    begin(4001);
    // Events of this menu wait for a player who has grown.
    const player = models.PlayerModel!.Ins;
    const level = 1;
    player.playerData.SetPropValue(level, Math.max(30, player.GetPlayerLevel()));
    return "OperationalActView1";
  },
  RankingView: () => begin(3001),
  GatePassView: () => begin(1001),
  NewBeeHeroView: () => {
    begin(2001);
    models.NewBeeHeroModel!.Ins.SGrowFundInfo({ id: 2001, buy: 0, progress: 1, award: [0] });
  },
  NewTopupOperativeView: () => begin(7001),
  ActADView: () => {
    begin(2001);
    return 2001;
  },
  LoginGiftView: () => 4001,
  OperationStarUpView: () => 4002,
  ContinuousRechargeView: () => 4003,
  OnlyDiscountView: () => 4004,
  DailyDealView: () => 5001,
  PeriodicGiftView: () => 5003,
  RechargeGiftView: () => 5013,
  ActExchangeShopView: () => 5012,
} satisfies Samples;
