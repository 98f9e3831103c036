import { inPackage } from "#layout";
import { Body, Heading } from "../layout";

const width = 300;

export default inPackage("Tips", {
  ItemTipsWin: (
    <component width={750} height={1334}>
      <component name="Mask" left={0} right={0} top={0} bottom={0} />
      <component name="MoveNode" width={width} height={170} touchable={false}>
        <loader
          name="Bg"
          url="ui://Comm/common_img_homeTips"
          left={0}
          right={0}
          top={0}
          bottom={0}
          fit="free"
        />
        <Heading name="Title" size={28} x={24} y={20} width={width - 48} height={36} align="center" />
        <Body name="Content" size={24} x={24} y={62} width={width - 48} />
      </component>
    </component>
  ),
});
