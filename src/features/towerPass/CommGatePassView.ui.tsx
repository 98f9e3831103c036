import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import {
  Bar,
  Bright,
  Button,
  Footer,
  Heading,
  LadderRows,
  LadderStep,
  Note,
  Page,
  PageTitle,
  page,
  rowsAboveFooter,
  TimeChip,
} from "../../ui/layout";

export default inPackage("GatePass", {
  CommGatePassView: (
    <Page color="grape">
      <PageTitle size={52} y={56} height={70} />
      <Bright name="Tips" size={26} x={30} y={132} width={380} height={40} />
      <component name="GatePassBatching" x={28} y={184} width={420} height={80} touchable={false}>
        <Bar name="ProgressBar" color="honey" width={300} x={92} y={42} />
        <loader name="Mark" width={80} height={80} />
        <Bright name="GateLevel" size={28} x={94} width={260} height={40} />
      </component>
      <TimeChip x={28} y={278} />
      <LadderRows names={["免费奖励", "通行证奖励"]} item="CommGatePassListItem" rows={rowsAboveFooter} />
      <Footer name="BuyNode">
        <Heading text="右边一整列，一次买下" size={30} x={28} y={20} width={420} height={44} />
        <Note
          text="到了哪一级，领到哪一级"
          color={textColors.body}
          size={24}
          x={28}
          y={64}
          width={420}
          height={36}
        />
        <Button name="BuyBtn" kind="buy" x={page.row - 220} y={20} />
      </Footer>
    </Page>
  ),
  CommGatePassListItem: <LadderStep />,
});
