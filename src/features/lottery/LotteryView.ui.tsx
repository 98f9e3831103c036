/*
 * Lays out the summon page at three levels: the page holds a list of sections, a section holds a
 * title and a list of pools, and a pool is a card with its banner, draw buttons and countdowns.
 * The lists name their rows by the keys used here, so a renamed row must be renamed in its list as
 * well.
 */
import { inPackage } from "#layout";
import {
  Body,
  Bright,
  Button,
  Card,
  Heading,
  HelpButton,
  Holder,
  Note,
  page,
  trayRows,
} from "../../ui/layout";
import { DrawButton } from "./pieces";
import { Wish } from "./wish";

/**
 * Leaves 9 on either side of the card. It ends at 299, and the glass strip with the description
 * covers its lowest 42, from 257 on.
 */
const banner = { x: 9, y: 9, width: page.row - 18, height: 290 };
/**
 * The row starts 13 below the banner and ends at 408, ten above the line for the end of the event.
 * The columns run from 18 to 240, 252 to 474 and 488 to 680; the ad countdown fits into the last.
 */
const buttons = { y: 312, height: 96 };

/**
 * PoolClock finds "timeTxt" and "endTimeTxt" by name and needs both, even for a pool that uses
 * neither.
 */
export default inPackage("Lottery", {
  LotteryView: (
    <component width={page.width} height={page.height} touchThrough>
      <list name="allList" item="LotteryChild" {...trayRows} />
    </component>
  ),

  LotteryChild: (
    <component width={page.row} height={500} touchThrough>
      <image src="title_strip" x={page.row / 2 - 240} y={8} width={480} height={46} />
      <Heading name="TitleTxt" size={28} y={8} width={page.row} height={46} align="center" />
      <list
        name="shopList"
        item="LotteryItem"
        y={66}
        width={page.row}
        height={470}
        lineGap={16}
        scroll="none"
      />
    </component>
  ),

  LotteryItem: (
    <Card width={page.row} height={470}>
      <loader name="bg" {...banner} fit="free" touchable={false} />
      <Holder name="EffectParent" x={banner.x + banner.width / 2} y={banner.y + banner.height / 2} />
      <image src="glass" x={banner.x} y={banner.y + banner.height - 42} width={banner.width} height={42} />
      <Bright
        name="desc"
        size={23}
        x={banner.x + 18}
        y={banner.y + banner.height - 42}
        width={banner.width - 36}
        height={40}
      />
      <component name="descNode" x={20} y={22} width={300} height={48} touchable={false}>
        <image src="draw_guest" width={300} height={48} />
        <Bright name="descTxt" size={27} x={18} width={270} height={44} />
      </component>
      <Wish x={page.row - 160} y={86} />
      <HelpButton name="helpBtn" x={page.row - 82} y={20} />
      <DrawButton name="lotteryBtn1" kind="rowNo" dot="redFree" x={18} width={222} {...buttons} />
      <DrawButton name="lotteryBtn2" kind="rowYes" dot="redEarn" x={252} width={222} {...buttons} />
      <Button name="ADBtn" kind="rowGo" width={192} x={488} y={324} />
      {/* Until the next draw for an ad, in the place of its button. */}
      <Body
        name="timeTxt"
        size={20}
        leading={4}
        x={496}
        y={326}
        width={176}
        height={70}
        align="center"
        vAlign="middle"
      />
      <Note name="endTimeTxt" x={20} y={418} width={page.row - 40} height={30} align="center" />
    </Card>
  ),
});
