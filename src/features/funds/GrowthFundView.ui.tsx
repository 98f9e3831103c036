import { inPackage } from "#layout";
import { Bright, LadderStep, Page, PageTitle } from "../../ui/layout";
import { FundLadder, HeadCount } from "./pieces";

export default inPackage("GrowthFund", {
  GrowthFundView: (
    <Page color="leaf" picture="banner_growth">
      <PageTitle text="成长基金" y={56} />
      <HeadCount label="这一档共有" y={146} />
      <Bright name="TipsTxt" size={26} leading={10} x={30} y={210} width={400} height={90} />
      <FundLadder item="GrowthFundListItem" />
    </Page>
  ),
  GrowthFundListItem: <LadderStep columns={3} />,
});
