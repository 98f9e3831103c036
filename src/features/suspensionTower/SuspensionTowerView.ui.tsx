import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import type { NodeProps } from "../../shared/layout/format";
import {
  AwardList,
  BalanceBar,
  BottomNode,
  Bright,
  Button,
  Heading,
  HelpButton,
  Holder,
  page,
  TwoLineButton,
} from "../../ui/layout";
import { Tool, WayRow } from "../common/modeDock";
import { SweepPanel } from "../common/sweepPanel";

const row = { width: 640, height: 236 };
const listTop = 168;
/** What stands under the list: the buttons, on their cloud. */
const controls = 196;
const foot = page.dock + controls;
const steps = { x: 662, width: 76, height: 66 };
const chest = { width: 130, height: 130, x: 255, y: 36 };
/** On the slate of a storey. */
const slate = { x: 290, width: 286 };

const Torch = ({ name, x }: NodeProps) => (
  <>
    <image src="tower_torch" x={(x ?? 0) - 22} y={4} touchable={false} />
    <Holder name={name} x={x} y={66} />
  </>
);

export default inPackage("SuspensionTower", {
  SuspensionTowerView: (
    <component width={page.width} height={page.height}>
      {/* The sky is a large file of its own: it may come after the tower. */}
      <graph left={0} right={0} top={0} bottom={0} fillColor="#8fdaf0" />
      <loader
        url="resources/UI/Image/BigTexture/tower_sky.png"
        left={0}
        right={0}
        top={0}
        bottom={0}
        fit="cover"
        touchable={false}
      />
      <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
        <list name="List" item="FloorRow" x={10} width={row.width} top={listTop} bottom={foot + 34} />
        <image name="CloudTopImg" src="tower_mist" y={listTop - 112} touchable={false} />
        <image name="CloudBotImg" src="tower_clouds" bottom={foot - 40} touchable={false} />
        <graph left={0} right={0} height={foot - 40} bottom={0} fillColor="#fffbea" touchable={false} />
        <component name="Progress" x={steps.x} y={listTop + 30} width={steps.width} height={560} touchThrough>
          <component name="ChestNode" width={steps.width} height={84} touchThrough>
            <loader name="Image" width={steps.width} height={steps.width} />
            <Holder name="effWaitObj" x={steps.width / 2} y={40} scaleX={0.5} scaleY={0.5} />
            <button name="BoxClick" width={steps.width} height={84} />
          </component>
          <list
            name="ProList"
            item="StepRow"
            y={94}
            width={steps.width}
            height={460}
            scroll="none"
            touchable={false}
          />
        </component>
        <Holder name="BoardAnimeNode" x={page.width / 2} y={118} />
        <BalanceBar count={2} />
        <HelpButton x={page.width - 78} y={12} />

        <component name="Controls" width={page.width} height={controls} bottom={page.dock} touchThrough>
          <Heading name="FreeTxt" size={28} x={175} y={6} width={400} height={44} align="center" />
          <Heading
            name="TopTxt"
            size={32}
            color={textColors.body}
            x={185}
            y={60}
            width={380}
            height={90}
            align="center"
          />
          <Tool name="FormationBtn" picture="tower_lineup" label="布阵" x={30} y={46} />
          <Button name="ConfirmBtn" kind="main" x={225} y={56} />
          <TwoLineButton name="PayToConfirmBtn" kind="main" x={225} y={56} />
          <Tool name="SweepingBtn" picture="xkt_icon_saodang" label="扫荡" x={590} y={46} />
        </component>
      </component>
      <BottomNode name="CommTab" bottom={0} />
      <WayRow picture="xkt_icon_paihang" label="排行" />
      {/* Its name follows a bone of the sign, in places of the stage. */}
      <Bright
        name="CurFloorTxt"
        size={44}
        color={textColors.bright}
        x={225}
        y={92}
        width={300}
        height={60}
        align="center"
        touchable={false}
      />
      <SweepPanel />
    </component>
  ),

  FloorRow: (
    <component {...row} touchThrough>
      <loader name="Bg" {...row} fit="none" touchable={false} />
      <component name="FloorGroup" {...row} touchThrough>
        <Torch name="FireNode1" x={34} />
        <Torch name="FireNode2" x={606} />
        <Holder name="BossEffectNode" x={154} y={160} />
        <component name="PassedGroup" {...row} touchable={false}>
          <image src="tower_won" x={84} y={46} />
          <Heading
            name="PassedTxt"
            text="已通关"
            size={36}
            color={textColors.good}
            {...slate}
            y={96}
            height={64}
            align="center"
          />
        </component>
        <component
          name="BattlePointGroup"
          x={slate.x}
          y={62}
          width={slate.width}
          height={38}
          touchable={false}
        >
          <image src="tower_power" x={62} y={2} />
          <Heading name="BattlePointTxt" size={26} color={textColors.body} x={102} width={170} height={38} />
        </component>
        <component name="AwardGroup" x={slate.x} y={102} width={slate.width} height={96} touchThrough>
          <AwardList width={slate.width / 0.72} scaleX={0.72} scaleY={0.72} align="center" />
        </component>
      </component>
      <component name="ChestGroup" {...row} touchThrough>
        <loader name="ChestTopImg" {...chest} touchable={false} />
        <Holder name="effWaitObj" x={row.width / 2} y={chest.y + 70} />
        <Holder name="effOpenObj" x={row.width / 2} y={chest.y + 70} />
        <button name="ChestBtn" {...chest} downEffect={0} />
      </component>
      <Heading name="TitleTxt" size={32} {...slate} y={18} height={44} align="center" touchable={false} />
    </component>
  ),

  StepRow: (
    <component {...steps} x={0} touchThrough>
      <image name="ProgressDark" src="tower_step_dim" x={6} />
      <image name="ProgressLight" src="tower_step" x={6} pivotX={0.5} pivotY={0.5} />
      <Bright name="curCount" size={20} width={steps.width} height={62} align="center" />
      <image name="CurProTipNode" src="tower_here" x={-30} y={10} flip="horizontal" />
    </component>
  ),
});
