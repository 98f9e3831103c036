import { inPackage } from "#layout";
import { Bright } from "../../../ui/layout";

export default inPackage("Battle", {
  /** A charged skill: frame, picture, how often it can be used, or how long it rests. */
  SkillSlot: (
    <component width={100} height={100} pivotX={0.5} pivotY={0.5}>
      <loader name="frame" x={2} y={2} width={96} height={96} />
      <loader name="icon" x={9} y={7} width={82} height={82} />
      <graph name="cover" x={4} y={4} width={92} height={90} corner={16} fillColor="#a845233f" />
      <Bright name="seconds" size={40} x={0} y={0} width={100} height={96} align="center" />
      <graph
        name="badge"
        x={64}
        y={-6}
        width={40}
        height={40}
        corner={20}
        fillColor="#f5523d"
        lineColor="#45233f"
        lineSize={4}
      />
      <Bright name="count" size={26} x={64} y={-6} width={40} height={40} align="center" />
    </component>
  ),
});
