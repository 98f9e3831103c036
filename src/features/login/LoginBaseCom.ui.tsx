import { inPackage } from "#layout";
import { Bright } from "../../ui/layout";

export default inPackage("LoginBase", {
  LoginBaseCom: (
    <component width={750} height={1334} touchThrough>
      <loader name="BgImg" url="resources/UI/Image/BigTexture/login_bg.png" width={750} height={1624} centerX={0} centerY={0} />
      <loader name="logo" url="resources/UI/Image/BigTexture/logo.png" width={560} height={540} centerX={0} y={60} />
      <component name="EffectParent" centerX={0} centerY={0} />
      <Bright name="VersionText" size={20} x={20} bottom={20} />
    </component>
  ),
});
