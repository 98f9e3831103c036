import { inPackage } from "#layout";
import { Body, Bright, Card, Heading, HelpButton, Holder, Mask, Note, page, trayRows } from "../../ui/layout";
import { ToyPage } from "../toy/toyPage";
import { DrawButton } from "./pieces";
import { Wish } from "./wish";

const height = 840;
const buttons = { y: 660, width: 270 };

export default inPackage("ToySkill", {
  ToyLotteryView: (
    <ToyPage title="开盲袋">
      <Card name="Panel" x={trayRows.x} y={trayRows.top} width={page.row} height={height}>
        <loader
          url="resources/UI/Image/BigTexture/zhaohuan_img_banner_07.png"
          x={9}
          y={9}
          width={page.row - 18}
          height={560}
          fit="free"
          touchable={false}
        />
        <Holder name="BagNode" x={page.row / 2} y={300} />
        <Holder name="EffectParent" x={page.row / 2} y={240} />
        <component name="descNode" x={20} y={22} width={300} height={48} touchable={false}>
          <image src="draw_guest" width={300} height={48} />
          <Bright name="descTxt" size={27} x={18} width={270} height={44} />
        </component>
        <Heading name="desc" size={30} x={20} y={586} width={page.row - 40} height={48} align="center" />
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
        <Body name="timeTxt" size={20} x={70} y={770} width={270} height={30} align="center" />
        <Note name="endTimeTxt" x={20} y={800} width={page.row - 40} height={30} align="center" />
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
