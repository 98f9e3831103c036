import { inPackage } from "#layout";
import { Bright, Holder } from "../../ui/layout";

export default inPackage("OpenAnimView", {
  OpenAnimView: (
    <component width={750} height={1334}>
      {/* Keeps taps from what lies behind. */}
      <component name="Mask1" left={0} right={0} top={0} bottom={0} />
      <Holder name="Film" />
      <button name="ClipBtn" width={150} height={64} right={24} top={28}>
        <image src="login_glass" left={0} right={0} top={0} bottom={0} />
        <Bright text="跳 过" size={28} width={150} height={62} align="center" />
      </button>
    </component>
  ),
});
