import type { ButtonProps, ContainerProps, NodeProps } from "../../shared/layout/format";
import { Bright } from "./text";

/** A red dot; code that counts shows "RedImgWithNum" and "RedNum" in its place. */
export const RedDot = (props: ContainerProps) => (
  <component width={34} height={34} touchable={false} visible={false} {...props}>
    <image name="RedImg" src="red_dot" />
    <image name="RedImgWithNum" src="red_dot" visible={false} />
    <Bright name="RedNum" size={24} x={17} y={16} pivotX={0.5} pivotY={0.5} anchor visible={false} />
  </component>
);

/** The dimmed ground behind a pop-up; a tap on it closes the window. */
export const Mask = (props: ContainerProps) => (
  <component name="Mask" left={0} right={0} top={0} bottom={0} {...props}>
    <graph left={0} right={0} top={0} bottom={0} fillColor="#b32a1530" />
  </component>
);

/** An empty place where code puts an effect. */
export const Holder = (props: NodeProps) => <component width={0} height={0} touchable={false} {...props} />;

/** On or off: a switch for settings, a box to tick for agreements. */
export const Toggle = ({ look = "switch", ...props }: ButtonProps & { look?: "switch" | "check" }) => {
  const [width, height] = look === "switch" ? [108, 54] : [48, 48];
  return (
    <button mode="check" width={width} height={height} {...props}>
      <image src={`${look}_off`} states={["up", "down", "over", "disabled"]} />
      <image src={`${look}_on`} states={["selected", "selectedOver", "selectedDisabled"]} />
    </button>
  );
};
