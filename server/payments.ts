import { Deed } from "../src/shared/deeds";
import { DiamondsOfYuan, MoneyType } from "../src/shared/money";
import { did } from "./deeds";
import { grant } from "./goods";
import { sendLetter, takeBackLetter } from "./letters";
import { type Player, refuse } from "./player";

/** For each yuan. */
const VipExp = 10;

const productOf = ({ game }: Player, recharge: number) =>
  game.tables.zhigouRechargeConfig?.[recharge] ?? refuse("商品不存在");

/** What every yuan brings, whatever it buys. */
function thank(player: Player, yuan: number): void {
  grant(player, [{ type: MoneyType.AWARD_Vip, id: 0, count: VipExp * yuan }]);
  did(player, Deed.Yuan, yuan);
}

/** Gives what the window of a product showed. What is not for sale now is refused, so call it before anything is paid. */
export function sell(player: Player, recharge: number): void {
  const { money } = productOf(player, recharge);
  if (!player.game.features.some((feature) => feature.paid?.(player, recharge))) refuse("商品已下架");
  thank(player, money);
}

/** Diamonds for money that bought nothing. Several payments come in one letter, until the player has read it. */
function payBack(player: Player, count: number, story: string): void {
  const title = "付的钱，换成钻石了";
  const [before] = takeBackLetter(player, title);
  const sum = count + (before?.count ?? 0);
  sendLetter(player, {
    title,
    text: `${before ? "有几笔付款没能买成" : story}。\n你付的${sum / DiamondsOfYuan}元，换成${sum}钻石，一颗不少。`,
    awards: [{ type: MoneyType.AWARD_DIAMOND, id: 0, count: sum }],
  });
}

/**
 * A payment that has come, whoever tells of it: the platform or a developer. The player need not be there. It may come
 * too late, or twice: then its price lies in the letter-box as diamonds.
 */
export function paid(player: Player, recharge: number): void {
  const { productName, money } = productOf(player, recharge);
  const reason = player.attempt(() => sell(player, recharge));
  if (reason === undefined) return;
  thank(player, money);
  const count = DiamondsOfYuan * money;
  payBack(player, count, `“${productName}”这次没能买成：${reason}`);
  player.tell(reason);
  player.tell(`你付的${money}元换成了${count}钻石，在信箱里`);
}
