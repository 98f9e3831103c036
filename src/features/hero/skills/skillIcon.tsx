import type { ContainerProps } from "../../../shared/layout/format";
import { Bright } from "../../../ui/layout";

/** Edge of a skill's icon. */
export const skill = 104;

/** A skill on the tile of its quality. */
export const SkillIcon = (props: ContainerProps) => (
  <component width={skill} height={skill + 6} {...props}>
    <loader name="QualityImg" width={skill} height={skill} />
    <loader name="IconImg" x={9} y={6} width={86} height={86} />
    <image name="ContentBg" src="glass" y={70} width={skill} height={34} visible={false} />
    <Bright name="ContentTxt" size={20} y={70} width={skill} height={34} align="center" touchable={false} />
    <Bright name="LvTxt" size={24} x={58} y={70} width={40} height={32} align="right" touchable={false} />
    <image name="SelImg" src="tick" x={20} y={20} visible={false} />
    <button name="SkillBtn" width={skill} height={skill} downEffect={0} />
  </component>
);

/** A star of a row of stars. */
export const Star = () => (
  <component width={25} height={30}>
    <loader name="HeroStar" x={-3} width={31} height={31} />
  </component>
);
