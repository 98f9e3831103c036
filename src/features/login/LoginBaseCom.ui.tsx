import { inPackage } from "#layout";
import { Bright, Holder } from "../../ui/layout";
import { Garden, Logo } from "./painting";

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
            { target: "logo", prop: "rotation", from: 0, to: 1.2, duration: 1.2 },
            { target: "logo", prop: "rotation", to: -1.2, start: 1.2, duration: 2.4, ease: "quadInOut" },
            { target: "logo", prop: "rotation", to: 0, start: 3.6, duration: 1.2, ease: "quadIn" },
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
        <Garden />
        <Holder name="EffectParent" />
      </component>
      <Logo centerX={0} centerY={-370} />
      <loader name="ShiLingBtn" url="ui://LoginBase/login_age" x={18} bottom={64} width={104} height={123} />
      <Bright name="VersionText" size={20} x={20} bottom={24} alpha={0.85} />
    </component>
  ),
});
