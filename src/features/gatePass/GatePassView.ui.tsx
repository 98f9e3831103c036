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
  LadderHead,
  LadderStep,
  Note,
  Page,
  PageTitle,
  page,
  rowsAboveFooter,
  TimeChip,
  trayRows,
} from "../../ui/layout";

const headHeight = 64;

export default inPackage("GatePass", {
  GatePassView: (
    <Page
      color="grape"
      picture="banner_pass"
      action={<Button name="RechargeBtn" kind="main" label="激活通行证" {...dockAction} />}
    >
      <PageTitle text="丰收战令" y={62} />
      <TimeChip x={28} y={146} />
      <HelpButton x={664} y={70} />
      <component name="GatePassBatching" x={28} y={206} width={420} height={60} touchThrough>
        <Bar name="LevelBar" color="honey" width={330} x={46} y={18} touchable={false} />
        <image src="step_on" x={0} y={0} touchable={false} />
        <Bright name="LevelTxt" size={30} x={4} width={70} height={52} align="center" />
      </component>
      <list
        name="AwardList"
        item="GatePassListItem"
        {...rowsAboveFooter}
        top={trayRows.top + headHeight - 12}
        flow="column"
        scroll="vertical"
        selection="none"
        margin={[10, 0, 10, 0]}
      />
      <LadderHead names={["免费奖励", "通行证奖励"]} x={page.edge} y={trayRows.top - 14} />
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
    </LadderStep>
  ),
});
