import { inPackage } from "#layout";
import { Bright } from "../../../ui/layout";

export default inPackage("Battle", {
  /** A hero of the live damage list: frame, face, bar and number. */
  StatsRow: (
    <component width={230} height={58} touchable={false}>
      <image src="well_dark" x={40} y={28} width={186} height={24} alpha={0.75} />
      <loader name="nodeC" x={48} y={31} width={172} height={18} fit="free" />
      <loader name="nodeA" width={56} height={56} />
      <loader name="nodeB" x={3} y={0} width={50} height={50} />
      <Bright name="nodeD" size={22} x={62} y={2} width={160} height={28} />
    </component>
  ),
});
