import { inPackage } from "#layout";
import {
  BottomNode,
  Bright,
  Button,
  dockAction,
  Filter,
  Ground,
  ItemIcon,
  itemSize,
  PageTitle,
  page,
  Tray,
} from "../../ui/layout";
import { PropertyRows } from "./pieces";

const head = 580;
const middle = page.width / 2;
/** The piece and what becomes of it, on both sides of the arrow. */
const pieces = { y: 122, main: middle - 190 - itemSize / 2, next: middle + 190 - itemSize / 2 };
const materials = { width: 292, x: middle - 146, y: 392, step: 148 };

const Place = ({ name, index }: { name: string; index: number }) => (
  <ItemIcon name={name} x={12 + index * materials.step} y={12} visible={false} />
);

export default inPackage("EquipComp", {
  EquipCompView: (
    <component
      width={page.width}
      height={page.height}
      transitions={[
        {
          name: "CompBtnAnim",
          steps: [{ target: "CompBtn", prop: "scale", from: 0.6, to: 1, duration: 0.3, ease: "backOut" }],
        },
        {
          name: "FrameNodeAnim",
          steps: [{ target: "Node.FrameNode", prop: "alpha", from: 0, to: 1, duration: 0.25 }],
        },
        {
          name: "PlayConsAnim",
          steps: [
            { target: "Node.MatNode", prop: "alpha", from: 0, to: 1, duration: 0.2 },
            { target: "Node.MatNode", prop: "scale", from: 0.7, to: 1, duration: 0.3, ease: "backOut" },
          ],
        },
      ]}
    >
      <Ground color="grape" />
      <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
        <PageTitle text="合成" size={52} x={30} y={24} />
        <Button name="OneKeyBtn" kind="smallExtra" label="一键合成" x={page.width - 184} y={32} />
        <component
          name="FrameNode"
          x={24}
          y={98}
          width={page.width - 48}
          height={head - 124}
          touchable={false}
          visible={false}
        >
          <image src="comp_frame" left={0} right={0} top={0} bottom={0} />
        </component>
        <image src="comp_place" x={pieces.main - 12} y={pieces.y - 12} touchable={false} />
        <image src="comp_place" x={pieces.next - 12} y={pieces.y - 12} touchable={false} />
        <image src="comp_before" x={pieces.main} y={pieces.y} touchable={false} />
        <image src="comp_after" x={pieces.next} y={pieces.y} touchable={false} />
        <image src="comp_arrow" x={middle - 42} y={pieces.y + 24} touchable={false} />
        <image src="comp_anvil" x={middle - 185} y={head - 186} touchable={false} />
        <Bright
          name="HintTxt"
          text="从下面挑一件想升品的装备"
          size={30}
          x={60}
          y={282}
          width={page.width - 120}
          height={60}
          align="center"
          touchable={false}
        />
        <Bright
          name="NameTxt"
          size={26}
          x={pieces.main - 60}
          y={pieces.y + 132}
          width={240}
          height={40}
          align="center"
          touchable={false}
          visible={false}
        />
        <PropertyRows x={middle - 300} y={pieces.y + 176} />
        <Tray name="ListBg" top={head} />
        <component
          name="NeedNode"
          x={middle - 250}
          y={head + 34}
          width={500}
          height={44}
          touchable={false}
          visible={false}
        >
          <image src="glass_round" left={0} right={0} top={-5} bottom={-5} />
          <text
            name="NeedTxt"
            font="TITLE"
            size={30}
            stroke={5}
            strokeColor="#45233f"
            width={500}
            height={44}
            align="center"
            vAlign="middle"
          />
          <loader name="PartIcon" y={2} width={40} height={40} />
        </component>
        <list
          name="EquipList"
          item="Comm/ItemIcon"
          x={page.edge + 5}
          width={page.row}
          top={head + 96}
          bottom={page.dock}
          flow="flowRow"
          perLine={5}
          columnGap={22}
          lineGap={18}
          margin={[10, 0, 30, 0]}
        />
        <Filter x={page.edge + 10} y={head + 24} />
        <ItemIcon name="NextSlot" x={pieces.next} y={pieces.y} visible={false} />
        <ItemIcon name="MainSlot" x={pieces.main} y={pieces.y} visible={false} />
        <component
          name="MatNode"
          x={materials.x}
          y={materials.y}
          width={materials.width}
          height={144}
          pivotX={0.5}
          pivotY={0.5}
          touchThrough
          visible={false}
        >
          <loader name="MatBg" width={materials.width} height={144} fit="none" touchable={false} />
          <Place name="Place0" index={0} />
          <Place name="Place1" index={1} />
          <Place name="Slot0" index={0} />
          <Place name="Slot1" index={1} />
        </component>
      </component>
      <BottomNode name="CommTab" bottom={0} />
      <Button name="CompBtn" kind="main" label="合 成" {...dockAction} visible={false} />
    </component>
  ),
});
