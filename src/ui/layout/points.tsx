import type { ContainerProps } from "../../shared/layout/format";
import { Bar } from "./bars";
import { Holder, RedDot } from "./marks";
import { page } from "./page";
import { Bright, Heading } from "./text";

const chest = { width: 92, height: 124 };
const badge = 96;

/** A chest on a bar of points, and how many it takes. */
export const PointChest = () => (
  <button width={chest.width} height={chest.height}>
    <image name="Glory" src="glory" x={-14} y={-20} width={120} height={120} touchable={false} />
    <image name="Closed" src="home_img_bx_lan" />
    <image name="Opened" src="home_img_bx_lan2" visible={false} />
    <loader name="Award" width={92} height={92} visible={false} touchable={false} />
    <Holder name="EffectNode" x={46} y={46} />
    <image name="Tick" src="tick" x={12} y={14} visible={false} touchable={false} />
    <Bright name="NeedTxt" size={24} y={88} width={chest.width} height={34} align="center" />
    <RedDot name="RedNode" x={70} y={-2} />
  </button>
);

/** Points that are gathered, and the chests that they open, for `PointBar` in code; `unit` says what counts. */
export const PointBar = ({ width = page.row, unit, ...props }: ContainerProps & { unit?: string }) => (
  <component name="PointBar" width={width} height={chest.height} touchThrough {...props}>
    <Bar name="Bar" color="honey" width={width - badge / 2} x={badge / 2} y={44} touchable={false} />
    <list
      name="ChestList"
      item="Comm/PointChest"
      x={badge + 14}
      width={width - badge - 14}
      height={chest.height}
      flow="row"
      scroll="none"
    />
    <image src="step_on" y={18} width={badge} height={78} touchable={false} />
    <Heading
      name="PointTxt"
      size={32}
      x={6}
      y={unit ? 16 : 18}
      width={badge - 12}
      height={unit ? 46 : 68}
      align="center"
    />
    {unit !== undefined && (
      <Heading text={unit} size={20} x={6} y={56} width={badge - 12} height={28} align="center" />
    )}
  </component>
);
