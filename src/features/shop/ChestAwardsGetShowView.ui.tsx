import { inPackage } from "#layout";
import { Bright, Celebration, celebration } from "../../ui/layout";
import { cardSize, HeroCardBody } from "../hero/roster/card";

/** Heroes stand large in the light. */
const cardScale = 1.25;
const cards = { width: celebration.width / cardScale, height: cardSize.height + 20 };

export default inPackage("MainShop", {
  HeroCardGoods: <HeroCardBody />,

  ChestAwardsGetShowView: (
    <Celebration news="宝箱开啦">
      <list
        name="AwardList"
        item="MainShop/HeroCardGoods"
        y={-20}
        {...cards}
        scaleX={cardScale}
        scaleY={cardScale}
        flow="row"
        columnGap={16}
        align="center"
        vAlign="middle"
        touchThrough
      />
      <Bright
        text="碎片已经收好，点一下继续"
        size={28}
        x={80}
        y={460}
        width={540}
        height={48}
        align="center"
        touchable={false}
      />
    </Celebration>
  ),
});
