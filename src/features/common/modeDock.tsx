import type { ButtonProps, ContainerProps } from "../../shared/layout/format";
import { Bright, RedDot } from "../../ui/layout";

/** What leads on from a challenge mode's window, in its dock, for `ModeWays` in code: pictures and their names. */
export const WayRow = ({
  ways,
  ...props
}: ContainerProps & { ways: readonly (readonly [picture: string, label: string])[] }) => (
  <component
    name="BottomBtnList"
    x={146}
    bottom={4}
    width={190 * ways.length}
    height={100}
    touchThrough
    {...props}
  >
    {ways.map(([picture, label], index) => (
      <button name={`Way${index}`} x={index * 190} width={180} height={100}>
        <image src={picture} x={52} width={76} height={76} touchable={false} />
        <Bright text={label} size={24} y={66} width={180} height={32} align="center" touchable={false} />
        <RedDot name="RedNode" x={126} />
      </button>
    ))}
  </component>
);

/** A picture with its name, beside what the window is about. */
export const Tool = ({ picture, label, ...props }: ButtonProps & { picture: string; label: string }) => (
  <button width={130} height={124} pivotX={0.5} pivotY={0.5} {...props}>
    <image src="glass" x={11} y={4} width={108} height={100} />
    <image name="Bg" src={picture} x={23} y={8} width={84} height={84} />
    <Bright text={label} size={26} y={84} width={130} height={38} align="center" touchable={false} />
    <RedDot name="RedNode" x={94} y={-4} />
  </button>
);
