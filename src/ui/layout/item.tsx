import { textColors } from "../../../content/art/palette";
import type { ContainerProps, LoaderProps } from "../../shared/layout/format";
import { Holder, RedDot } from "./marks";
import { Bright } from "./text";

/** Edge of an item icon. */
export const itemSize = 120;

const comm = (image: string) => `ui://Comm/${image}`;

/** A mark whose picture code chooses, kept in its box. */
const Mark = (props: LoaderProps) => <loader touchable={false} {...props} />;

const Corner = (props: LoaderProps) => <Mark width={40} height={40} visible={false} {...props} />;

/**
 * Any award, currency, hero or piece of equipment as a square icon, with all its marks. Of those that share a corner the
 * code moves one away.
 */
export const ItemIcon = (props: ContainerProps) => (
  <component width={itemSize} height={itemSize} pivotX={0.5} pivotY={0.5} {...props}>
    <Mark name="Quality" width={itemSize} height={itemSize} />
    <component name="BatchingNode" width={itemSize} height={itemSize} touchThrough>
      <Mark name="Icon" x={8} y={5} width={104} height={104} />
      <Corner name="EquipBgImg" x={2} y={78} />
      <Corner name="EquipTypeImg" x={7} y={83} width={30} height={30} />
      <Corner name="Level" x={-6} y={-8} width={52} height={46} />
      <Corner name="RightImg" url={comm("gift_tag")} x={76} y={-4} width={50} height={50} />
      <Corner name="Frag" url={comm("fragment")} x={82} y={2} width={36} height={36} />
      <Corner name="Lock" url={comm("lock")} x={84} y={2} width={32} height={38} />
      <Corner name="QuaExt" x={80} y={2} width={38} height={38} />
      <Bright name="QuaTxt" size={20} x={80} y={4} width={38} height={32} align="center" visible={false} />
      <Bright name="LevelTxt" size={20} x={40} y={84} width={74} height={28} align="right" visible={false} />
      <Bright name="Count" size={24} x={10} y={82} width={102} height={32} align="right" />
      <component
        name="criticalNode"
        x={0}
        y={-14}
        width={itemSize}
        height={34}
        touchable={false}
        visible={false}
      >
        <image src="glass" width={itemSize} height={34} />
      </component>
      <Bright
        name="criticalTxt"
        size={22}
        y={-14}
        width={itemSize}
        height={34}
        align="center"
        color={textColors.bright}
      />
      <component name="Dress" x={-4} y={-8} width={40} height={40} touchable={false} visible={false}>
        <image src="worn" />
      </component>
      <component name="MidLock" x={36} y={26} width={48} height={58} touchable={false} visible={false}>
        <image src="lock" width={48} height={57} />
      </component>
      <component name="SelectNode" width={itemSize} height={itemSize} touchable={false} visible={false}>
        <image src="tick" x={28} y={26} />
      </component>
      <Holder name="Hook" />
      <RedDot name="Red" x={98} y={-10} />
      <button name="ClickBtn" width={itemSize} height={itemSize} downEffect={0} />
    </component>
    <Holder name="EffectParent" />
    <Holder name="Animation_Flash" x={itemSize / 2} y={itemSize / 2} />
    <Holder name="Animation_Circle" x={itemSize / 2} y={itemSize / 2} />
  </component>
);

/** A slot that holds a worn piece: a ring in the colour of its quality, no count, no click of its own. */
export const EquipIcon = (props: ContainerProps) => (
  <component width={itemSize} height={itemSize} {...props}>
    <image src="well" x={5} y={5} width={itemSize - 10} height={itemSize - 10} />
    <Mark name="Quality" width={itemSize} height={itemSize} />
    <Mark name="Icon" x={14} y={12} width={92} height={92} />
    <Corner name="EquipBgImg" x={2} y={78} />
    <Corner name="EquipTypeImg" x={7} y={83} width={30} height={30} />
    <Corner name="Level" x={-6} y={-8} width={52} height={46} />
    <Corner name="QuaExt" x={80} y={2} width={38} height={38} />
    <Bright name="QuaTxt" size={20} x={80} y={4} width={38} height={32} align="center" visible={false} />
    <Bright name="LevelTxt" size={22} x={34} y={84} width={80} height={30} align="right" visible={false} />
    <Holder name="Animation_Circle" x={itemSize / 2} y={itemSize / 2} />
  </component>
);

/** A row of an upgrade's cost: what is needed, and below it how much of it is there. */
export const CostItem = (props: ContainerProps) => (
  <component width={itemSize} height={itemSize + 40} {...props}>
    <ItemIcon name="itemIcon" />
    <text
      name="itemNum"
      font="TITLE"
      size={24}
      color={textColors.strong}
      x={-10}
      y={itemSize + 4}
      width={itemSize + 20}
      height={34}
      align="center"
      vAlign="middle"
      autoSize="shrink"
    />
  </component>
);
