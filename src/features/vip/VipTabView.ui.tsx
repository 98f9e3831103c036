/*
 * Lays out the tab frame and the window for a VIP level, with the level tab and the privilege row
 * that its lists repeat. A strip of tabs runs down the left; the column beside it is stacked from
 * the bottom up: the gift of the day, the gift of the level, then the privileges in the height
 * that remains. VipView finds the parts by name and decides which of those sharing a spot is seen,
 * such as the price button and the tick.
 */
import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import {
  AwardList,
  Bar,
  Body,
  Bright,
  Button,
  Card,
  Empty,
  Heading,
  Holder,
  HubPage,
  Note,
  Page,
  page,
  RedDot,
  Well,
} from "../../ui/layout";

/**
 * Strip and gap take 166 from the row and the side column gets the rest, so the two together end
 * at the row's right edge.
 */
const strip = { width: 150, gap: 16 };
/**
 * The parts inside are placed for this height: the item name ends at 112 + 28 = 140.
 */
const tab = { width: strip.width, height: 146 };
/** Beside the strip of levels. */
const side = { x: page.edge + strip.width + strip.gap, width: page.row - strip.width - strip.gap };
/**
 * The title spans top - 4 to top + 46, the well begins at top + 52, and its list at top + 66,
 * which is 14 inside the well.
 */
const top = page.head + 34;
/**
 * Both the strip and the side column stand on this line.
 */
const bottom = page.dock + 6;
/**
 * The parts above are measured from this one, so a taller button shortens the privilege list and
 * leaves the strip as it is.
 */
const daily = { bottom, height: 150 };
/**
 * Rests 10 above the gift of the day, at bottom + 160. The well ends 10 above this card, at bottom
 * + 366, and the list 14 higher still.
 */
const gift = { bottom: daily.bottom + daily.height + 10, height: 196 };

/**
 * The lists name their items VipLevelTab and VipPrivilegeItem, which must match the keys here. In
 * DayAward both effect holders share one point, so that the opening chest appears just where the
 * waiting one stood.
 */
export default inPackage("Vip", {
  VipTabView: <Page picture="banner_vip" color="grape" />,

  VipView: (
    <HubPage>
      <Bright text="VIP" size={52} x={30} y={42} width={110} height={70} />
      <Bright name="LevelTxt" size={72} color={textColors.bright} x={146} y={36} width={120} height={78} />
      <Bar name="VipPrg" color="honey" width={350} x={30} y={130} />
      <Bright name="ExpTex" size={22} x={30} y={129} width={350} height={30} align="center" />
      <Bright name="TipsTxt" size={22} x={30} y={180} width={370} height={34} />

      <list
        name="TabList"
        item="VipLevelTab"
        x={page.edge}
        width={strip.width}
        top={top}
        bottom={bottom}
        lineGap={10}
      />

      <Heading name="TitleTxt" size={34} {...side} y={top - 4} height={50} align="center" />
      <Well {...side} top={top + 52} bottom={gift.bottom + gift.height + 10} />
      <Empty
        picture="home_icon_15"
        text="特权从VIP1开始"
        hint="每天的礼包，现在就是你的"
        x={side.x + (side.width - 500) / 2}
        y={top + 130}
        touchable={false}
      />
      <list
        name="VipPrivilegeList"
        item="VipPrivilegeItem"
        x={side.x + 16}
        width={side.width - 32}
        top={top + 66}
        bottom={gift.bottom + gift.height + 24}
        lineGap={6}
      />

      <Card {...side} {...gift}>
        <Heading text="本级礼包" size={26} x={22} y={12} />
      </Card>
      <AwardList x={side.x + 20} width={280} bottom={gift.bottom + 14} />
      <component
        name="OldPrice"
        x={side.x + 296}
        bottom={gift.bottom + 116}
        width={196}
        height={36}
        touchable={false}
      >
        <Note text="原价" size={22} x={18} width={50} height={36} />
        <loader name="Icon" x={70} width={34} height={34} />
        <Heading name="Count" size={24} color={textColors.quiet} x={110} width={70} height={36} />
        <graph x={104} y={18} width={70} height={3} fillColor={textColors.bad} />
      </component>
      <Button name="NewPrice" kind="buy" x={side.x + 296} bottom={gift.bottom + 26} />
      <image name="BuyOver" src="tick" x={side.x + 360} bottom={gift.bottom + 30} />

      <button name="DayAward" {...side} {...daily} downEffect={0}>
        <Card look="chosen" width={side.width} height={daily.height} touchThrough />
        <Holder name="EffectParent" x={84} y={80} />
        <Holder name="EffectOpenParent" x={84} y={80} />
        <Heading name="DayAwardTxt" size={28} x={170} y={36} width={340} height={42} />
        <Body text="每天一份，点点宝箱" size={24} x={170} y={84} />
        <component name="OverAward" x={34} y={20} width={100} height={100} touchable={false}>
          <image src="home_img_bx_lan2" />
          <image src="tick" x={40} y={44} />
        </component>
        <RedDot name="DayReddot" x={120} y={18} />
      </button>
    </HubPage>
  ),

  VipLevelTab: (
    <button {...tab} downEffect={0}>
      <loader name="BgDim" url="ui://Comm/card" {...tab} fit="free" touchable={false} />
      <loader name="BgBright" url="ui://Comm/card_chosen" {...tab} fit="free" touchable={false} />
      <loader name="NameDim" x={40} y={42} width={70} height={70} alpha={0.75} touchable={false} />
      <loader name="NameBright" x={40} y={42} width={70} height={70} touchable={false} />
      <Heading name="Name" size={26} x={10} y={6} width={tab.width - 20} height={36} align="center" />
      <Note
        name="ItemName"
        size={20}
        color={textColors.body}
        x={8}
        y={112}
        width={tab.width - 16}
        height={28}
        align="center"
      />
      <image name="LockIcon" src="lock" x={8} y={44} width={34} height={40} />
      <RedDot name="Tab1RedDot" x={tab.width - 34} y={-2} />
    </button>
  ),

  VipPrivilegeItem: (
    <component width={side.width - 32} height={44}>
      <loader url="ui://Comm/tick" x={4} y={8} width={30} height={28} />
      <text
        name="Des"
        size={25}
        color={textColors.body}
        x={44}
        width={side.width - 84}
        height={44}
        vAlign="middle"
        autoSize="shrink"
      />
    </component>
  ),
});
