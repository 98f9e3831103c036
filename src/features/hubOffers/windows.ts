export { ActExchangeShopView } from "./ActExchangeShopView";
export { DailyDealView } from "./DailyDealView";
export { OnlyDiscountView } from "./OnlyDiscountView";
export { PeriodicGiftView } from "./PeriodicGiftView";
