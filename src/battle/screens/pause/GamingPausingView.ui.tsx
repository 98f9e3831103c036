import { inPackage } from "#layout";
import { Body, Frame, Note } from "../../../ui/layout";

const width = 620;
/** Of the icons: six have room side by side. */
const scale = 0.74;

export default inPackage("GamingPausingView", {
  GamingPausingView: (
    <component width={750} height={1334} touchThrough>
      <Frame name="BatchingAnim" width={width} height={196} centerX={0} centerY={440}>
        <list
          name="List"
          item="Comm/ItemIcon"
          x={24}
          y={66}
          width={(width - 48) / scale}
          height={124}
          flow="row"
          columnGap={8}
          align="center"
          scaleX={scale}
          scaleY={scale}
        />
        <Note name="empty" text="今天轻装上阵，跑得快。" y={62} width={width} height={110} align="center" />
      </Frame>
      <component name="BubbleView" left={0} right={0} top={0} bottom={0}>
        <component name="BubbleTip" width={0} height={0}>
          <loader
            name="BubbleMain"
            url="ui://Comm/common_img_homeTips"
            width={200}
            height={80}
            fit="free"
            pivotX={0.5}
            pivotY={1}
            anchor
          />
          <component name="ContentsContainer" touchThrough />
        </component>
      </component>
    </component>
  ),
  BubbleContent: (
    <component width={440} height={30} touchable={false}>
      <loader name="Icon" y={2} width={26} height={26} />
      <Body name="Txt" x={34} size={22} />
    </component>
  ),
});
