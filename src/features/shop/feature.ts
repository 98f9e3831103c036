import type { Feature } from "../feature";
import { ShopModel } from "./ShopModel";
import { TeHuiShopModel } from "./TeHuiShopModel";

export default { models: { ShopModel, TeHuiShopModel } } satisfies Feature;
