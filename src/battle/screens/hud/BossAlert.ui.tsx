import { inPackage } from "#layout";
import { Bright } from "../../../ui/layout";

export default inPackage("Battle", {
  /** Stands over the columns where a boss comes; it swings. */
  BossAlert: (
    <component
      width={250}
      height={96}
      pivotX={0.5}
      pivotY={0.5}
      anchor
      touchable={false}
      transitions={[
        {
          name: "Swing",
          autoPlay: true,
          times: -1,
          steps: [
            {
              target: "boss",
              prop: "rotation",
              from: -7,
              to: 7,
              duration: 0.5,
              ease: "quadInOut",
              repeat: 1,
              yoyo: true,
            },
          ],
        },
        {
          name: "Unroll",
          autoPlay: true,
          steps: [{ target: "ribbon", prop: "scaleX", from: 0, to: 1, duration: 0.35, ease: "backOut" }],
        },
      ]}
    >
      <component name="ribbon" x={25} y={6} width={225} height={84} pivotX={0.1} pivotY={0.5}>
        <image src="hud_alert" width={225} height={84} />
        <Bright name="txtAlert" size={26} x={58} y={8} width={156} height={36} align="center" />
        <Bright
          name="txtDay"
          size={24}
          color="#ffe45c"
          x={58}
          y={42}
          width={156}
          height={32}
          align="center"
        />
      </component>
      <image name="boss" src="hud_boss" y={3} width={88} height={88} pivotX={0.5} pivotY={0.5} />
    </component>
  ),
});
