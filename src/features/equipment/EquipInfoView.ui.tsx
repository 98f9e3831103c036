import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Body, Bright, Button, Heading, ItemIcon, itemSize, Note, PopUp, Well } from "../../ui/layout";

const width = 640;
const edge = 30;
const inner = width - 2 * edge;
const banner = { y: 66, height: 172 };
const skills = { y: 318, line: 40, count: 8 };
const bottom = skills.y + skills.line * skills.count + 44;

/** What belongs to raising a piece. Where a piece is only looked at, the window ends above it. */
const upgrade = { height: 246 };

export default inPackage("EquipInfo", {
  EquipInfoView: (
    <PopUp width={width} height={bottom + upgrade.height}>
      <loader
        name="QualityBg"
        x={edge}
        y={banner.y}
        width={inner}
        height={banner.height}
        fit="free"
        touchable={false}
      />
      <ItemIcon name="EquipIcon" x={edge + 34} y={banner.y + 26} touchable={false} />
      <Bright text="等级" size={28} x={edge + 194} y={banner.y + 30} width={70} height={44} />
      <Bright name="LevelTxt" size={34} x={edge + 270} y={banner.y + 28} width={180} height={48} />
      <loader name="AtkIcon" x={edge + 194} y={banner.y + 92} width={50} height={50} />
      <Bright
        name="AtkTxt"
        size={42}
        color={textColors.bright}
        x={edge + 256}
        y={banner.y + 90}
        width={200}
        height={54}
        pivotY={0.5}
      />
      <Button name="DemoteBtn" kind="smallNo" label="重 置" x={width - edge - 166} y={banner.y + 16} />
      <Body name="DescTxt" size={24} x={edge + 10} y={banner.y + banner.height + 14} width={inner - 20} />
      <Well x={edge} y={skills.y - 10} width={inner} height={skills.line * skills.count + 20} />
      <list
        name="SkillList"
        item="EquipSkillItem"
        x={edge + 16}
        y={skills.y}
        width={inner - 32}
        height={skills.line * skills.count}
        scroll="none"
      />
      <component name="UpNode" x={edge} y={bottom} width={inner} height={upgrade.height} touchThrough>
        <list
          name="CostList"
          item="EquipCostItem"
          width={inner}
          height={120}
          y={-14}
          flow="row"
          align="center"
          columnGap={20}
          scroll="none"
        />
        <Button name="PutBtn" kind="rowNo" x={4} y={124} width={176} />
        <Button name="LevelBtn" kind="rowYes" label="升 级" x={202} y={124} width={176} />
        <Button name="OneKeyBtn" kind="rowGo" label="一键升级" x={400} y={124} width={176} />
        <Heading name="MaxTxt" size={28} y={8} width={inner} height={44} align="center" />
        <Button name="MaxPutBtn" kind="no" x={(inner - 230) / 2} y={82} />
      </component>
    </PopUp>
  ),

  EquipSkillItem: (
    <component width={inner - 32} height={skills.line}>
      <loader name="Icon" y={5} width={30} height={30} />
      <Note name="Txt" size={24} color={textColors.strong} x={42} width={inner - 80} height={skills.line} />
    </component>
  ),

  EquipCostItem: (
    <component width={260} height={itemSize}>
      <ItemIcon name="itemIcon" x={-8} y={0} scaleX={0.9} scaleY={0.9} />
      <text
        name="itemNum"
        font="TITLE"
        size={28}
        color={textColors.strong}
        x={itemSize}
        width={150}
        height={itemSize}
        vAlign="middle"
        autoSize="shrink"
      />
    </component>
  ),
});
