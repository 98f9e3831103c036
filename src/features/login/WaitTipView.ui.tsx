import { inPackage } from "#layout";
import type { TransitionProps } from "../../shared/layout/format";
import { Bright, Holder } from "../../ui/layout";

/** Takes taps at once, but shows only when there is something to wait for: most windows come sooner. */
const appear: TransitionProps = {
  name: "Appear",
  steps: [{ prop: "alpha", from: 0, to: 1, start: 0.25, duration: 0.15 }],
};

export default inPackage("WaitTip", {
  WaitTipView: (
    <component width={750} height={1334} touchThrough>
      <component name="ShowNode" left={0} right={0} top={0} bottom={0} visible={false} transitions={[appear]}>
        <component name="Mask1" left={0} right={0} top={0} bottom={0}>
          <graph left={0} right={0} top={0} bottom={0} fillColor="#b32a1530" />
        </component>
        <Holder name="EffectParent" centerX={0} centerY={0} />
        <Bright name="Desc" size={28} width={620} height={44} centerX={0} centerY={60} align="center" />
      </component>
    </component>
  ),
});
