/*
 * Lays out the window with the two card panels, and the row that fills their privilege lists. Both
 * panels come from Panel and differ in name, title, picture and place, so a change there affects
 * both. HeroUpCardItem looks up the inner parts by name; TopTxt and StatusTxt share one spot
 * because it shows just one of them at a time.
 */
import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { AwardList, Button, Card, Heading, HubPage, itemSize, Note, PageTitle, page } from "../../ui/layout";

/**
 * Panels follow each other in steps of 414 + 16 = 430.
 */
const card = { height: 414, gap: 16 };
const top = page.head + 36;
/**
 * Left edge of the daily awards; their caption starts 4 further right, as the one over the first
 * list does.
 */
const second = 262;

/**
 * The privilege list is 206 high and does not scroll: three rows of 60 with gaps of 10 take 200, a
 * fourth would not fit.
 */
const Panel = ({
  name,
  title,
  picture,
  place,
}: {
  /**
   * HeroUpCardMainView finds the panel by this name.
   */
  name: string;
  title: string;
  picture: string;
  place: number;
}) => (
  <component
    name={name}
    x={page.edge}
    y={top + place * (card.height + card.gap)}
    width={page.row}
    height={card.height}
  >
    <Card width={page.row} height={card.height} touchThrough />
    <image src={picture} x={30} y={10} touchable={false} />
    <Heading text={title} size={36} x={20} y={150} width={190} height={48} align="center" />
    <text
      name="TopTxt"
      font="TITLE"
      size={24}
      color={textColors.body}
      x={20}
      y={196}
      width={190}
      height={34}
      align="center"
      vAlign="middle"
    />
    <Note name="StatusTxt" size={24} x={20} y={196} width={190} height={34} align="center" />
    <list
      name="PgList"
      item="PgItem"
      x={226}
      y={26}
      width={page.row - 250}
      height={206}
      lineGap={10}
      scroll="none"
    />
    <Note text="立刻得到" size={24} x={28} y={238} width={200} height={34} />
    <AwardList name="AwardList1" x={24} y={276} width={2 * itemSize + 10} />
    <Note text="每天再领" size={24} x={second + 4} y={238} width={200} height={34} />
    <AwardList name="AwardList2" x={second} y={276} width={2 * itemSize + 10} />
    <Button name="BuyBtn" kind="rowGo" x={page.row - 192} y={296} />
  </component>
);

/** The weekly and the monthly card. */
export default inPackage("HeroUpCard", {
  HeroUpCardMainView: (
    <HubPage>
      <PageTitle text="特权卡" />
      <Panel name="Weekly" title="周卡" picture="card_weekly" place={0} />
      <Panel name="Monthly" title="月卡" picture="card_monthly" place={1} />
    </HubPage>
  ),
  PgItem: (
    <component width={page.row - 250} height={60}>
      <Card name="NormalPg" width={page.row - 250} height={60} look="quiet" />
      <Card name="SpecialPg" width={page.row - 250} height={60} look="chosen" />
      <Heading name="Txt" size={25} x={22} width={page.row - 294} height={56} />
    </component>
  ),
});
