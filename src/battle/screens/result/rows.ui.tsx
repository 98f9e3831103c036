import { inPackage } from "#layout";
import { Bar, Bright, Heading, RedDot } from "../../../ui/layout";

export default inPackage("Battle", {
  /** A hero of the line-up that cheers or hangs its head. */
  ResultCheer: (
    <component
      width={150}
      height={190}
      transitions={[
        {
          name: "won",
          times: -1,
          steps: [
            {
              target: "hero",
              prop: "y",
              from: 20,
              to: -14,
              duration: 0.28,
              ease: "quadOut",
              repeat: 1,
              yoyo: true,
            },
            { target: "hero", prop: "scaleY", from: 0.92, to: 1, duration: 0.14, repeat: 1, yoyo: true },
            { target: "hero", prop: "rotation", from: 0, to: 0, start: 0.56, duration: 0.4 },
          ],
        },
        {
          name: "lost",
          times: -1,
          steps: [
            {
              target: "hero",
              prop: "rotation",
              from: -6,
              to: 6,
              duration: 1.6,
              ease: "quadInOut",
              repeat: 1,
              yoyo: true,
            },
          ],
        },
      ]}
    >
      <loader name="hero" x={-15} y={20} width={180} height={180} pivotX={0.5} pivotY={0.95} />
    </component>
  ),
  DamageTab: (
    <button mode="radio" width={200} height={62} downEffect={0}>
      <image src="tab_dim" width={200} height={62} states={["up", "down", "over"]} />
      <image src="tab_bright" width={200} height={62} states={["selected", "selectedOver"]} />
      <Bright name="title" size={26} width={200} height={60} align="center" />
    </button>
  ),
  ResultHeroItem: (
    <component width={616} height={66} touchable={false}>
      <loader name="iconBg" x={4} y={1} width={64} height={64} />
      <loader name="icon" x={6} y={0} width={60} height={60} />
      <Bar name="barDamage" color="honey" x={82} y={18} width={400} />
      <Heading name="txtDamage" size={28} x={490} y={12} width={120} height={42} align="right" />
    </component>
  ),
  GrowUpItem: (
    <button width={132} height={118}>
      <image src="card" width={132} height={118} />
      <loader name="icon" x={28} y={4} width={76} height={76} />
      <Heading name="title" size={23} x={4} y={78} width={124} height={32} align="center" />
      <RedDot name="redDot" x={104} y={-6} />
    </button>
  ),
});
