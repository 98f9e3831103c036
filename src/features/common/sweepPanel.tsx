import type { ContainerProps } from "../../shared/layout/format";
import { AwardList, Button, Frame, Heading, Mask, Note, Well } from "../../ui/layout";

const box = { width: 580, height: 514 };
const middle = { x: 40, width: box.width - 80, align: "center" } as const;

/** The panel of a mode that gives a floor's goods without a fight, for `CommonSweepingView` in code. */
export const SweepPanel = (props: ContainerProps) => (
  <component name="SweepingView" left={0} right={0} top={0} bottom={0} visible={false} {...props}>
    <Mask />
    <Frame name="TcPopNode" {...box} pivotX={0.5} pivotY={0.5} centerX={0} centerY={0}>
      <Heading name="TitleTxt" size={32} {...middle} y={70} height={44} />
      <Note name="ContentTxt" size={24} {...middle} y={114} height={34} />
      <Well {...middle} y={156} height={150} />
      <AwardList name="AwardsList" x={50} y={177} width={(box.width - 100) / 0.9} align="center" />
      <Note name="TimesTxt" size={24} {...middle} y={312} height={36} />
      <Button name="SweepBtn" kind="no" x={44} y={356} />
      <Button name="DSweepBtn" kind="yes" x={box.width - 274} y={356} />
    </Frame>
  </component>
);
