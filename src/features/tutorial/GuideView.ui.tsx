import { inPackage } from "#layout";
import { glove } from "../../../content/art/draw/glove";
import { textColors } from "../../../content/art/palette";
import { Button, Holder } from "../../ui/layout";

const bubble = { width: 560, height: 128 };
const face = 132;

/** Its parts are laid over the screen by code, wherever the step points at. */
export default inPackage("Guide", {
  GuideView: (
    <component width={750} height={1334} touchThrough>
      <component name="PMaskParent" width={0} height={0} />
      <component name="HollowOutMask" width={0} height={0} />
      <component name="ContentBg" {...bubble} touchable={false} visible={false}>
        <image src="common_img_homeTips" {...bubble} />
        <image src="guide_gardener" x={-14} y={-16} width={face} height={face} />
        <text
          name="Content"
          size={27}
          color={textColors.strong}
          leading={8}
          x={face - 2}
          y={12}
          width={bubble.width - face - 18}
          height={bubble.height - 32}
          vAlign="middle"
          autoSize="shrink"
        />
      </component>
      <Holder name="Arrow" />
      <component name="ShowZhi" width={0} height={0} touchable={false} visible={false}>
        <image src="guide_hand" x={-glove.tip.x} y={-glove.tip.y} />
      </component>
      <Button name="SkipBtn" kind="smallNo" label="跳 过" top={24} visible={false} />
    </component>
  ),
});
