import { inPackage } from "#layout";
import { Bright, CloseButton, Heading, ItemIcon, itemSize, Mask, Middle, TitlePlate } from "../../ui/layout";

const window = { width: 620, height: 760 };
const edge = 40;
const width = window.width - 2 * edge;

export default inPackage("TodayBless", {
  TodayBlessView: (
    <component width={750} height={1334}>
      <Mask />
      <Middle {...window}>
        <image src="frame_window" left={0} right={0} top={0} bottom={0} />
        <image src="bless_scene" x={26} y={26} />
        <TitlePlate text="今日祝福" width={window.width} y={-50} />
        <loader name="attrIcon" x={(window.width - 132) / 2} y={130} width={132} height={132} />
        <Heading name="attrName" size={50} y={318} width={window.width} height={64} align="center" />
        <image
          src="glass_round"
          x={(window.width - 400) / 2}
          y={388}
          width={400}
          height={48}
          touchable={false}
        />
        <Bright name="attrValue" size={32} y={386} width={window.width} height={50} align="center" />
        <Heading name="heroTitle" size={26} y={446} width={window.width} height={44} align="center" />
        <image name="nobody" src="bless_nobody" x={(window.width - 110) / 2} y={512} alpha={0.7} />
        <list
          name="heroList"
          item="TodayHeroItem"
          x={edge + 14}
          y={510}
          width={width - 28}
          height={itemSize}
          flow="row"
          align="center"
          columnGap={12}
        />
        <image
          src="glass_round"
          x={(window.width - 260) / 2}
          y={670}
          width={260}
          height={42}
          touchable={false}
        />
        <Bright name="endTime" size={24} y={668} width={window.width} height={44} align="center" />
        <CloseButton name="closeBtn" x={window.width - 58} y={-14} />
      </Middle>
    </component>
  ),
  TodayHeroItem: (
    <component width={itemSize} height={itemSize}>
      <ItemIcon name="ItemIcon" />
    </component>
  ),
});
