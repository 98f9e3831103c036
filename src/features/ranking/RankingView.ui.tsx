import { inPackage } from "#layout";
import { Page, PageTitle, page, RankRow, rowsAboveFooter, TimeChip } from "../../ui/layout";

export default inPackage("Rank", {
  RankingView: (
    <Page picture="banner_ranks" color="honey">
      <PageTitle name="ActName" />
      <TimeChip x={28} y={176} />
      <list name="RankList" item="RankItem" {...rowsAboveFooter} lineGap={10} />
      <RankRow name="MyRankNode" look="chosen" x={page.edge} bottom={page.dock + 5} />
    </Page>
  ),
  RankItem: <RankRow />,
});
