import type { Feature } from "../feature";
import { Reddot_Shop } from "./Reddot_Shop";
import { ShopModel } from "./ShopModel";
import { TeHuiShopModel } from "./TeHuiShopModel";

export default { models: { ShopModel, TeHuiShopModel }, redDots: { Reddot_Shop } } satisfies Feature;
