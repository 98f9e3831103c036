import { Deed } from "../src/shared/deeds";
import { MoneyType } from "../src/shared/money";
import { did } from "./deeds";
import { grant } from "./goods";
import { type Player, refuse } from "./player";

/** VIP experience for each yuan. */
const VipExp = 10;

/**
 * A payment that has come, whoever tells of it: the platform, a voucher, a developer. Its feature gives what its window
 * showed. The player need not be there.
 */
export function paid(player: Player, recharge: number): void {
  const row = player.game.tables.zhigouRechargeConfig?.[recharge] ?? refuse("商品不存在");
  if (!player.game.features.some((feature) => feature.paid?.(player, recharge))) refuse("商品已下架");
  grant(player, [{ type: MoneyType.AWARD_Vip, id: 0, count: VipExp * row.money }]);
  did(player, Deed.Yuan, row.money);
}
