import { inPackage } from "#layout";
import { GoalRow, GoodsCell, LadderStep, PointBar, page, RankRow } from "../../src/ui/layout";

const list = { width: page.row, scroll: "none" } as const;

/** What lists of windows show, each in its states. */
export default inPackage("Gallery", {
  Rows: (
    <component width={750} height={1240}>
      <graph width={750} height={1240} fillColor="#fff2d6" touchable={false} />
      <list name="page" x={page.edge} y={10} width={page.row} height={1230} lineGap={14} scroll="vertical">
        <PointBar />
        <list name="goals" item="GoalRow" height={550} flow="column" lineGap={8} {...list} />
        <list name="goods" item="GoodsCell" height={292} flow="row" columnGap={16} {...list} />
        <list name="ranks" item="RankRow" height={400} flow="column" lineGap={8} {...list} />
        <list name="steps" item="LadderStep" height={340} flow="column" {...list} />
      </list>
    </component>
  ),
  GoalRow: <GoalRow />,
  GoodsCell: <GoodsCell />,
  RankRow: <RankRow />,
  LadderStep: <LadderStep columns={3} />,
});
