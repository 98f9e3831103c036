import { inPackage } from "#layout";
import { Bright, LadderStep, Page, PageTitle, TimeChip } from "../../ui/layout";
import { FundLadder, HeadCount } from "./pieces";

export default inPackage("NewBeeHero", {
  NewBeeHeroView: (
    <Page color="sky">
      {/* The currency bar stays above this page. */}
      <PageTitle text="英雄基金" size={50} y={78} height={62} />
      <TimeChip x={28} y={142} />
      <HeadCount label="已经守住" y={190} />
      <Bright name="TipsTxt" size={24} leading={8} x={30} y={248} width={400} height={70} />
      <FundLadder item="NewBeeHeroListItem" />
    </Page>
  ),
  NewBeeHeroListItem: <LadderStep columns={3} />,
});
