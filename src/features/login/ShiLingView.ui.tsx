import { inPackage } from "#layout";
import { brand } from "../../../content/art/brand";
import { Body, PopUp } from "../../ui/layout";

const text = `1. 《${brand.name}》是一款合成与守城相结合的休闲游戏，适用于年满8周岁及以上的用户，建议未成年人在家长监护下使用游戏产品。

2. 本游戏以菜园里的小豆英雄抵御害虫为背景，画面明亮，音乐轻快，没有真实的暴力内容，也不与现实生活混淆。

3. 未成年人的游戏时间与消费，由登录平台按照国家有关规定加以限制。

4. 本游戏锻炼玩家的观察、规划与反应能力，帮助玩家在轻松的游戏中收获成长的乐趣。`;

export default inPackage("ShiLingView", {
  ShiLingView: (
    <PopUp title="适龄提示" width={640} height={680}>
      <Body text={text} size={26} width={540} centerX={0} y={90} />
    </PopUp>
  ),
});
