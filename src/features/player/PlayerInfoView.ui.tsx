import { inPackage } from "#layout";
import { ink } from "../../../content/art/palette";
import type { LoaderProps } from "../../shared/layout/format";
import {
  Bar,
  Body,
  Bright,
  Button,
  Card,
  Heading,
  ItemIcon,
  Note,
  PopUp,
  RedDot,
  TabPanel,
} from "../../ui/layout";

const width = 660;
const edge = 30;
const panel = width - 2 * edge;

const portrait = 140;
const avatar = 104;

/** Four portraits a line, and room for the light around the chosen one. */
const cell = { width: 142, height: 150 };

const list = { y: 268, height: 560 };
const foot = list.y + list.height + 14;

/** Avatar and frame, each with a shade over it while it is locked. */
const Layer = ({ name, size }: { name: string; size: number }) => {
  const edge = (portrait - size) / 2;
  const place = { x: edge, y: edge, width: size, height: size, touchable: false } satisfies LoaderProps;
  return (
    <>
      <loader name={name} {...place} />
      <loader name={`${name}Mask`} color={ink} alpha={0.5} {...place} />
    </>
  );
};

export default inPackage("PlayerInfoView", {
  /** For `IconFrameItem` in code. */
  IconFrameItem: (
    <component width={cell.width} height={cell.height}>
      <image name="Selecting" src="avatar_chosen" x={-7} y={-7} width={154} height={154} />
      <Layer name="Icon" size={avatar} />
      <Layer name="Frame" size={portrait} />
      <image name="Lock" src="lock" x={92} y={84} width={36} height={43} />
      <image name="InUseBg" src="glass_round" x={24} y={104} width={92} height={32} />
      <Bright name="InUse" text="使用中" size={20} x={24} y={104} width={92} height={32} align="center" />
      <group name="InUseGroup" members={["InUseBg", "InUse"]} />
      <RedDot name="RedNode" x={104} y={-2} />
    </component>
  ),

  PlayerInfoView: (
    <PopUp title="个人信息" width={width} height={foot + 148}>
      <Card x={edge} y={74} width={panel} height={176} />
      <component name="CurItem" src="IconFrameItem" x={edge + 18} y={90} touchable={false} />
      <Heading name="NameTxt" size={34} x={206} y={88} width={246} height={50} />
      <Button name="RenameBtn" kind="smallNo" label="改名" x={462} y={84} />
      <Heading name="LvTxt" size={26} x={206} y={148} width={90} height={36} />
      <Bar name="LvProgress" thin color="sky" x={300} y={157} width={308} />
      <Note name="IdTxt" size={24} x={206} y={196} width={400} height={36} />

      <TabPanel
        name="List"
        item="IconFrameItem"
        x={edge}
        y={list.y}
        width={panel}
        height={list.height}
        flow="flowRow"
        perLine={4}
        columnGap={4}
        lineGap={4}
        margin={[8, 0, 8, 4]}
      />

      <Body
        name="PropTxt"
        size={24}
        leading={6}
        x={edge + 8}
        y={foot + 4}
        width={236}
        height={64}
        vAlign="middle"
        autoSize="shrink"
      />
      <Note name="DesTxt" size={24} x={edge + 8} y={foot + 78} width={330} height={36} />
      <component name="CostGroup" x={276} y={foot} width={112} height={112} touchThrough>
        <Note text="需要" size={24} x={-76} y={66} width={64} height={36} align="right" />
        <ItemIcon name="CostItem" x={-4} y={-4} scaleX={0.9} scaleY={0.9} />
      </component>
      <Button name="ConfirmBtn" kind="yes" x={width - edge - 234} y={foot + 10} />
    </PopUp>
  ),
});
