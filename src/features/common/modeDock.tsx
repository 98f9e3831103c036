import type { ButtonProps } from "../../shared/layout/format";
import { Bright, RedDot } from "../../ui/layout";

/** What leads on from a challenge mode's window, in its dock, for `ModeWays` in code: its own way, pass and shop. */
export const WayRow = ({ picture, label }: { picture: string; label: string }) => (
  <component name="BottomBtnList" x={146} bottom={4} width={190 * 3} height={100} touchThrough>
    {[
      [picture, label],
      ["xkt_icon_tongxingzheng", "通行证"],
      ["xkt_icon_shangdian", "商店"],
    ].map(([picture, label], index) => (
      <button name={`Way${index}`} x={index * 190} width={180} height={100}>
        <image src={picture} x={52} width={76} height={76} touchable={false} />
        <Bright text={label} size={24} y={66} width={180} height={32} align="center" />
        <RedDot name="RedNode" x={126} />
      </button>
    ))}
  </component>
);

/** A picture with its name, beside what the window is about. */
export const Tool = ({ picture, label, ...props }: ButtonProps & { picture: string; label: string }) => (
  <button width={130} height={124} {...props}>
    <image src="glass" x={11} y={4} width={108} height={100} />
    <image name="Bg" src={picture} x={23} y={8} width={84} height={84} />
    <Bright text={label} size={26} y={84} width={130} height={38} align="center" />
    <RedDot name="RedNode" x={94} y={-4} />
  </button>
);
