import { Body } from "../../../ui/layout";
import { battleView } from "../battleView";

/** Text and beak lie together above the place that they explain. */
export default battleView(
  "BubbleTip",
  {},
  <component name="scaleNode" width={0} height={0} touchable={false}>
    <component name="bubble" width={300} height={90} pivotX={0.5} pivotY={1} anchor y={-24}>
      <image src="common_img_homeTips" left={0} right={0} top={0} bottom={0} />
      <Body name="content" size={24} x={26} y={18} width={400} />
    </component>
    <image src="common_img_homeTips02" x={-22} y={-32} />
  </component>,
);
