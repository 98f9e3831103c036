import { inPackage } from "#layout";
import { textColors } from "../../../../content/art/palette";
import { Body, Heading } from "../../../ui/layout";

const width = 360;
const edge = 26;
const head = 48;

export default inPackage("BuffTips", {
  BuffTips: (
    <component width={750} height={1334} touchThrough>
      <component name="CloseBtnBom" left={0} right={0} top={0} bottom={0} />
      <component name="RootNode" width={width} height={130} pivotX={0.5} pivotY={1} anchor touchable={false}>
        <loader
          name="Bg"
          url="ui://Comm/common_img_homeTips"
          width={width}
          height={130}
          pivotX={0.5}
          fit="free"
        />
        <image name="Beak" src="common_img_homeTips02" centerX={0} bottom={-24} />
        <component name="ParentList" x={edge} y={18} width={width - 2 * edge} height={80} touchThrough>
          <component name="BuffTipsUnLockTxt" width={width - 2 * edge} height={34} touchThrough>
            <Heading
              name="DecTxtComm"
              size={24}
              color={textColors.good}
              width={width - 2 * edge}
              height={32}
            />
            <Heading name="DecTxtRed" size={24} color={textColors.bad} width={width - 2 * edge} height={32} />
          </component>
          <component name="BuffTipsTxt" y={36} width={width - 2 * edge} height={30} touchThrough>
            <Body name="DecTxt" size={22} leading={4} width={width - 2 * edge} />
          </component>
          <component name="BuffTipsList" y={70} width={width - 2 * edge} height={head} touchThrough>
            <list
              name="HeadIconList"
              item="HeroHeadMin"
              width={width - 2 * edge}
              height={2 * head + 4}
              flow="flowRow"
              perLine={6}
              columnGap={3}
              lineGap={4}
              scroll="none"
            />
          </component>
        </component>
      </component>
    </component>
  ),

  HeroHeadMin: (
    <component width={head} height={head}>
      <loader name="Bg" width={head} height={head} fit="free" />
      <component name="HeadNode" x={3} y={2} width={head - 6} height={head - 6} touchThrough>
        <loader name="HeadIcon" width={head - 6} height={head - 6} />
      </component>
    </component>
  ),
});
