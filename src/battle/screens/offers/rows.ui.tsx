import { inPackage } from "#layout";
import type { TransitionProps } from "../../../shared/layout/format";
import { Body, Bright, Card, Heading, Note } from "../../../ui/layout";

/** The star that a pick would fill. */
const flash: TransitionProps = {
  name: "flash",
  autoPlay: true,
  times: -1,
  steps: [
    {
      target: "flash",
      prop: "alpha",
      from: 1,
      to: 0.25,
      duration: 0.5,
      ease: "quadInOut",
      repeat: 1,
      yoyo: true,
    },
  ],
};

export default inPackage("Battle", {
  SkillOptionItem: (
    <button width={228} height={470} transitions={[flash]}>
      <loader name="background" width={228} height={470} touchable={false} />
      <loader name="ownerIcon" x={14} y={12} width={52} height={52} touchable={false} />
      <Bright name="ownerName" size={24} x={70} y={16} width={146} height={44} />
      <loader name="icon" x={56} y={72} width={116} height={116} touchable={false} />
      <Heading name="title" size={28} x={24} y={214} width={180} height={42} align="center" />
      <Body
        name="desc"
        size={21}
        leading={5}
        x={24}
        y={258}
        width={180}
        height={140}
        autoSize="shrink"
        align="center"
      />
      <component name="stars" width={0} height={0} touchable={false} />
      <loader name="flash" width={34} height={34} touchable={false} />
      <Note
        name="unlimited"
        text="不限次数"
        size={20}
        x={24}
        y={406}
        width={180}
        height={32}
        align="center"
      />
      <component name="tipsArea" x={116} y={146} width={108} height={56} touchable={false}>
        <image src="offer_count" width={108} height={56} />
        <loader name="tipsIcon" x={2} y={-10} width={60} height={60} />
        <Bright name="tipsMsg" size={26} x={54} y={2} width={48} height={44} align="center" />
      </component>
    </button>
  ),
  /** A skill that was won. */
  PassAwardItem: (
    <Card width={600} height={116} touchable={false}>
      <loader name="nodeA" x={12} y={8} width={96} height={96} />
      <loader name="nodeB" x={17} y={10} width={86} height={86} />
      <Body name="nodeC" size={24} x={118} y={10} width={474} height={90} vAlign="middle" autoSize="shrink" />
    </Card>
  ),
  /** A place on the wheel. */
  RouletteCell: (
    <component width={112} height={112} pivotX={0.5} pivotY={0.5} anchor touchable={false}>
      <loader name="nodeA" width={112} height={112} />
      <loader name="nodeB" x={6} y={3} width={100} height={100} />
    </component>
  ),
});
