import { inPackage } from "#layout";
import { Bright, Button, HelpButton, Page, PageTitle, TimeChip } from "../../ui/layout";

export default inPackage("OperationalAct", {
  OperationalActView: (
    <Page color="berry">
      <PageTitle name="ActName" y={66} />
      <Bright name="AboutTxt" size={26} x={32} y={144} width={410} height={40} touchable={false} />
      <TimeChip x={28} y={192} />
      <Button name="ActBtn" kind="smallYes" label="去菜园" x={30} y={248} />
      <HelpButton x={664} y={90} />
    </Page>
  ),
});
