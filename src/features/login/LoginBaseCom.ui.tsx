import { inPackage } from "#layout";
import { Bright, Holder } from "../../ui/layout";

/** All stands about the middle, as the backdrop does: taller screens show more of the sky and of the path. */
export default inPackage("LoginBase", {
  LoginBaseCom: (
    <component
      width={750}
      height={1334}
      touchThrough
      transitions={[
        {
          name: "Sway",
          autoPlay: true,
          times: -1,
          steps: [
            {
              target: "logo",
              prop: "rotation",
              from: -1.2,
              to: 1.2,
              duration: 2.4,
              ease: "quadInOut",
              repeat: 1,
              yoyo: true,
            },
            {
              target: "logo",
              prop: "scale",
              from: 1,
              to: 1.025,
              duration: 1.2,
              ease: "quadInOut",
              repeat: 3,
              yoyo: true,
            },
          ],
        },
      ]}
    >
      <component name="Backdrop" centerX={0} centerY={0} touchable={false}>
        <loader
          name="BgImg"
          url="resources/UI/Image/BigTexture/login_bg.png"
          x={-375}
          y={-812}
          width={750}
          height={1624}
        />
        <Holder name="EffectParent" />
      </component>
      <loader
        name="logo"
        url="resources/UI/Image/BigTexture/logo.png"
        width={520}
        height={501}
        centerX={0}
        centerY={-370}
        pivotX={0.5}
        pivotY={0.5}
        touchable={false}
      />
      <loader name="ShiLingBtn" url="ui://LoginBase/login_age" x={20} bottom={70} width={84} height={99} />
      <Bright name="VersionText" size={20} x={20} bottom={24} alpha={0.85} />
    </component>
  ),
});
