import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import {
  Bar,
  Bright,
  Button,
  dockAction,
  Footer,
  Heading,
  HelpButton,
  ItemIcon,
  LadderRows,
  LadderStep,
  Note,
  Page,
  PageTitle,
  page,
  RedDot,
  rowsAboveFooter,
  TimeChip,
} from "../../ui/layout";

export default inPackage("GatePass", {
  GatePassView: (
    <Page
      color="grape"
      picture="banner_pass"
      action={<Button name="RechargeBtn" kind="main" label="激活黄金通行证" {...dockAction} width={360} />}
    >
      <PageTitle text="冒险战令" y={62} />
      <TimeChip x={28} y={146} />
      <HelpButton x={664} y={70} />
      <component name="GatePassBatching" x={28} y={206} width={420} height={60} touchThrough>
        <Bar name="LevelBar" color="honey" width={330} x={46} y={18} touchable={false} />
        <component name="LevelNode" width={78} height={62} touchable={false}>
          <image src="step_on" />
          <Bright name="LevelTxt" size={30} x={4} width={70} height={52} align="center" />
        </component>
        <button name="BoxBtn" x={-8} y={-14} width={92} height={84}>
          <image src="home_img_bx_lan" />
          <Bright name="CountTxt" size={24} y={52} width={92} height={34} align="center" />
          <RedDot name="RedNode" x={64} y={0} />
        </button>
      </component>
      <LadderRows names={["免费奖励", "通行证奖励"]} item="GatePassListItem" rows={rowsAboveFooter} />
      <Footer name="GateBigAwardNode">
        <ItemIcon name="ItemIcon" x={16} y={-4} scaleX={0.9} scaleY={0.9} touchable={false} />
        <Note text="下一份大奖" color={textColors.body} size={24} x={150} y={18} width={300} height={34} />
        <Heading name="BigLevelTxt" size={36} x={150} y={54} width={300} height={48} />
        <Button name="GoBtn" kind="smallNo" label="看一看" x={page.row - 176} y={26} />
      </Footer>
    </Page>
  ),
  GatePassListItem: (
    <LadderStep>
      <Button name="UnlockBtn" kind="smallNo" x={page.row / 2 - 75} y={104} scaleX={0.8} scaleY={0.8} />
      <Note
        name="ChestTxt"
        size={24}
        color={textColors.body}
        x={page.row / 2 + 74}
        y={44}
        width={260}
        height={70}
        align="center"
      />
    </LadderStep>
  ),
});
