/*
 * Lays out the milestone window: the list, the button that leads back, and the row that the list
 * repeats. HbPointView finds the parts by their names and shows the button, which starts hidden.
 */
import { inPackage } from "#layout";
import { AwardList, Bar, Bright, Heading, Note, On, Page, PageTitle, page, trayRows } from "../../ui/layout";

/** As `HbPointView` counts them. */
const row = { width: page.row, height: 200 };
/**
 * The step that carries the milestone's number. SubBar starts at y 138 and is 130 + 18 = 148 long;
 * turned by -90 degrees it ends at 138 - 148 = -10. That is 190 in the row above, within that
 * row's step, which spans 130 to 196.
 */
const badge = { x: 14, y: 130, width: 92, height: 66 };
/**
 * Both bg and mask take this rectangle, so the mask hides the tick until HbPointView takes it
 * away.
 */
const card = { x: 130, width: row.width - 130, height: 176, y: 16 };

export default inPackage("Handbook", {
  HbPointView: (
    <Page color="leaf" picture="banner_handbook">
      <PageTitle text="图鉴里程" y={86} />
      <Bright text="登记星星，攒积分" size={26} x={34} y={170} width={360} height={40} touchable={false} />
      <list name="awardList" item="HbPointItem" {...trayRows} />
      <button name="returnBtn" x={642} bottom={page.dock + 20} width={84} height={84} visible={false}>
        <loader name="returnBtnImage" width={84} height={84} touchable={false} />
      </button>
    </Page>
  ),

  HbPointItem: (
    <component {...row}>
      <component name="bg" {...card}>
        <image src="card_quiet" left={0} right={0} top={0} bottom={0} />
        <image src="tick" x={card.width - 92} y={50} />
      </component>
      <component name="mask" {...card}>
        <image src="card" left={0} right={0} top={0} bottom={0} />
      </component>
      <AwardList name="itemList" x={card.x + 22} y={card.y + 32} width={320} />
      <Note name="desc" size={24} x={card.x + 340} y={card.y + 60} width={130} height={50} align="center" />
      <Bar
        name="SubBar"
        thin
        color="honey"
        x={badge.x + badge.width / 2 - 10}
        y={badge.y + 8}
        width={badge.y + 18}
        rotation={-90}
        pivotX={0}
        pivotY={0}
      />
      <image src="step_on" {...badge} />
      <Heading name="count" size={28} {...badge} height={56} align="center" />
      <component
        name="curCountNode"
        x={badge.x - 8}
        width={110}
        height={44}
        pivotX={0}
        pivotY={0.5}
        anchor
        touchable={false}
      >
        <image src="common_btn_mini_lan" width={110} height={44} />
        <On ground="sky" name="curCount" size={24} width={110} height={38} align="center" />
      </component>
    </component>
  ),
});
