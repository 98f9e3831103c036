import { textColors } from "../../../content/art/palette";
import type { ContainerProps } from "../../shared/layout/format";
import { Bright } from "../../ui/layout";

/** What a piece gains with the next quality, for `PropertyNode` in code. */
export const PropertyRows = (props: ContainerProps) => (
  <component name="PropertyNode" width={600} height={88} touchable={false} visible={false} {...props}>
    <component name="FightNode" x={96} width={452} height={46}>
      <Bright name="Name" size={28} width={130} height={46} align="right" />
      <Bright name="CurTxt" size={32} x={142} width={110} height={46} align="center" />
      <image src="gain" x={256} y={5} width={32} height={36} rotation={90} pivotX={0.5} pivotY={0.5} />
      <Bright name="NextTxt" size={36} color={textColors.bright} x={300} width={140} height={46} />
    </component>
    <Bright
      name="SkillTxt"
      size={26}
      color={textColors.bright}
      y={48}
      width={600}
      height={38}
      align="center"
    />
  </component>
);
