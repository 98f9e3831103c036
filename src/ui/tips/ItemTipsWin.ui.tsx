import { inPackage } from "#layout";
import { Body, Heading } from "../layout";

const width = 280;
/** The beak covers the lower edge of the bubble. */
const beak = { height: 32, overlap: 8 };

export default inPackage("Tips", {
  ItemTipsWin: (
    <component
      width={750}
      height={1334}
      transitions={[
        {
          name: "show",
          autoPlay: true,
          steps: [{ target: "MoveNode", prop: "scale", from: 0.6, to: 1, duration: 0.16, ease: "backOut" }],
        },
      ]}
    >
      <component name="Mask" left={0} right={0} top={0} bottom={0} />
      <component name="MoveNode" width={width} height={170} touchable={false}>
        <loader
          name="Bg"
          url="ui://Comm/common_img_homeTips"
          pivotX={0.5}
          left={0}
          right={0}
          top={0}
          bottom={beak.height - beak.overlap}
          fit="free"
        />
        <image name="Beak" src="common_img_homeTips02" centerX={0} bottom={0} />
        <Heading name="Title" size={28} x={24} y={20} width={width - 48} height={36} align="center" />
        <Body name="Content" size={24} x={24} y={62} width={width - 48} />
      </component>
    </component>
  ),
});
