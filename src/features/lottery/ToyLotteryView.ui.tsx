import { inPackage } from "#layout";
import { Body, Bright, Card, Heading, HelpButton, Holder, Mask, Note, page, trayRows } from "../../ui/layout";
import { ToyPage } from "../toy/toyPage";
import { DrawButton } from "./pieces";
import { Wish } from "./wish";

const buttons = { bottom: 58, width: 270, height: 104 };
/** It fills the paper; code takes off the line that tells how long the pool stays. */
const panel = { ...trayRows, bottom: page.dock - 22, height: page.height - trayRows.top - page.dock + 22 };
const edge = 9;
/** What lies below the picture. */
const foot = 226;
const picture = { x: edge, width: page.row - 2 * edge, height: panel.height - edge - foot };

export default inPackage("ToySkill", {
  ToyLotteryView: (
    <ToyPage title="盲袋">
      <Card name="Panel" {...panel}>
        <component {...picture} top={edge} bottom={foot} clip touchable={false}>
          <loader
            url="resources/UI/Image/BigTexture/zhaohuan_img_banner_07.png"
            width={picture.width}
            height={880}
            centerY={0}
          />
        </component>
        <Holder name="BagNode" x={page.row / 2} centerY={(edge - foot) / 2} />
        <Holder name="EffectParent" x={page.row / 2} centerY={(edge - foot) / 2 - 60} />
        <component name="descNode" x={20} y={22} width={300} height={48} touchable={false}>
          <image src="draw_guest" width={300} height={48} />
          <Bright name="descTxt" size={27} x={18} width={270} height={44} />
        </component>
        <Heading
          name="desc"
          size={30}
          x={20}
          bottom={foot - 58}
          width={page.row - 40}
          height={48}
          align="center"
        />
        <Wish x={page.row - 160} y={100} />
        <HelpButton name="helpBtn" x={page.row - 82} y={20} />
        <DrawButton name="lotteryBtn1" kind="yes" x={70} {...buttons}>
          <Bright
            name="FreeTxt"
            text="免费"
            size={28}
            y={48}
            width={buttons.width}
            height={40}
            align="center"
          />
        </DrawButton>
        <DrawButton name="lotteryBtn2" kind="go" x={page.row - 270 - 70} {...buttons} />
        <Body name="timeTxt" size={20} x={70} bottom={18} width={270} height={30} align="center" />
        <Note name="endTimeTxt" x={page.row - 340} bottom={18} width={270} height={30} align="center" />
      </Card>
    </ToyPage>
  ),
  ToySkillEffView: (
    <component width={750} height={1334}>
      <Mask name="Shade" />
      <Holder name="Effect" centerX={0} centerY={-40} />
    </component>
  ),
});
