import { inPackage } from "#layout";
import { Button, HelpButton, Page, PageTitle, TimeChip } from "../../ui/layout";

export default inPackage("OperationalAct", {
  OperationalActView: (
    <Page color="berry">
      <PageTitle name="ActName" />
      <TimeChip x={28} y={176} />
      <Button name="ActBtn" kind="smallYes" label="前 往" x={30} y={236} />
      <HelpButton x={664} y={90} />
    </Page>
  ),
});
