import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import type { ListProps } from "../../shared/layout/format";
import {
  Body,
  BottomNode,
  Bright,
  Button,
  Heading,
  HelpButton,
  Holder,
  Note,
  On,
  PageTitle,
  PopUp,
  page,
  Tray,
  Well,
} from "../../ui/layout";
import { Star } from "../hero/skills/skillIcon";
import { HallPlace, placeSize } from "./place";

/** The meadow around the spring; the places lie in the tray below it. */
const meadow = { above: 80, height: 800 };
const trayTop = 744;
const listTop = trayTop + 92;
const gap = 12;

const choose = { width: 640, height: 800 };
const leave = { width: 580, height: 560 };
const rest = { width: 560, height: 500 };

/** A line on the face of a button. */
const line = { x: 10, width: 210, height: 32, align: "center", touchable: false } as const;

const Places = (props: ListProps) => (
  <list name="HeroList" item="HallPlace" flow="flowRow" columnGap={gap} lineGap={gap} {...props} />
);

export default inPackage("HeroHall", {
  HallPlace: <HallPlace />,
  HeroStar: <Star />,

  HeroHallView: (
    <component width={page.width} height={page.height}>
      <graph left={0} right={0} top={0} bottom={0} fillColor="#7bcb56" />
      <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
        <loader
          url="resources/UI/Image/BigTexture/spring.png"
          y={-meadow.above}
          width={page.width}
          height={meadow.height + meadow.above}
          fit="none"
          touchable={false}
        />
        <PageTitle text="共鸣之泉" />
        <HelpButton x={664} y={92} />
        <image src="glass_round" x={26} y={172} width={300} height={50} touchable={false} />
        <Bright name="HallLevelTxt" size={28} x={46} y={172} width={270} height={48} touchable={false} />
        <Holder name="EffectNode" x={375} y={470} />
        <Tray top={trayTop} />
        <Heading
          name="Tips"
          text="住进泉水，就和第四强的豆子一样高"
          size={28}
          x={36}
          y={trayTop + 28}
          width={500}
          height={44}
        />
        <Note
          name="Tips1"
          text="已入住"
          size={24}
          x={540}
          y={trayTop + 28}
          width={84}
          height={44}
          align="right"
        />
        <Heading
          name="NumTxt"
          size={30}
          x={632}
          y={trayTop + 28}
          width={90}
          height={44}
          align="center"
          color={textColors.strong}
        />
        <Places
          x={(page.width - 5 * placeSize.width - 4 * gap) / 2 - 8}
          width={5 * placeSize.width + 4 * gap + 16}
          top={listTop}
          bottom={page.dock}
          perLine={5}
          margin={[8, 8, 16, 8]}
        />
      </component>
      <BottomNode name="CommTab" bottom={0} />
    </component>
  ),

  /** One of the four whose strength feeds the spring. */
  HallHeroItem: (
    <component
      width={152}
      height={176}
      touchable={false}
      transitions={[
        {
          name: "idle",
          steps: [
            { target: "HeroImage", prop: "scaleY", from: 1, to: 1.05, duration: 1.2, ease: "quadInOut" },
            { target: "HeroImage", prop: "scaleY", to: 1, start: 1.2, duration: 1.2, ease: "quadInOut" },
          ],
        },
      ]}
    >
      <image src="home_shade" x={21} y={134} width={110} height={26} />
      <loader name="HeroImage" x={76} y={152} width={160} height={160} pivotX={0.5} pivotY={1} anchor />
      <image src="glass_round" x={20} y={151} width={112} height={34} />
      <Bright name="Level" size={24} x={1} y={150} width={150} height={34} align="center" />
    </component>
  ),

  HeroSelView: (
    <PopUp {...choose}>
      <Well x={34} y={76} width={choose.width - 68} height={choose.height - 220} />
      <Places
        x={(choose.width - 4 * placeSize.width - 3 * gap) / 2 - 4}
        y={88}
        width={4 * placeSize.width + 3 * gap + 8}
        height={choose.height - 244}
        perLine={4}
        margin={[8, 4, 8, 4]}
      />
      <Button name="StartBtn" kind="yes" x={(choose.width - 230) / 2} y={choose.height - 126} />
    </PopUp>
  ),

  HallHeroUnloadView: (
    <PopUp {...leave}>
      <Body
        name="Desc"
        text="离开泉水，就回到自己的等级。位子要歇一会儿才能再用。"
        size={26}
        x={50}
        y={82}
        width={leave.width - 100}
        height={80}
        align="center"
      />
      <Well x={50} y={178} width={leave.width - 100} height={216} />
      <HallPlace name="HeroItem1" x={106} y={206} touchable={false} />
      <image
        src="arrow_up"
        x={leave.width / 2 - 22}
        y={266}
        width={44}
        height={40}
        rotation={90}
        pivotX={0.5}
        pivotY={0.5}
      />
      <HallPlace name="HeroItem2" x={leave.width - 106 - placeSize.width} y={206} touchable={false} />
      <Button name="CancelBtn" kind="no" label="再泡会儿" x={46} y={424} />
      <Button name="OkBtn" kind="go" label="卸 下" x={leave.width - 276} y={424} />
    </PopUp>
  ),

  HeroHallRefCheckView: (
    <PopUp title="泉水在歇息" {...rest}>
      <image name="SubBg" src="well" x={40} y={84} width={rest.width - 80} height={230} />
      <Body
        name="ContentTxt"
        text="刚刚有豆子离开，这个位子歇够了就能再用。"
        size={26}
        x={64}
        y={106}
        width={rest.width - 128}
        height={80}
        align="center"
      />
      <image name="TimeImg" src="sign_clock" x={148} y={216} width={60} height={60} />
      <Heading name="TimeTxt" size={44} x={222} y={216} width={220} height={60} />
      <Button name="AdBtn" kind="go" x={40} y={352}>
        <On ground="honey" name="Txt1" size={26} {...line} y={10} />
        <On ground="honey" name="Txt2" size={24} {...line} y={42} />
      </Button>
      <Button name="DiamondBtn" kind="go" x={rest.width - 270} y={352}>
        <On ground="honey" text="马上好" size={26} {...line} y={10} />
        <loader name="PriceImg" x={64} y={40} width={36} height={36} touchable={false} />
        <On ground="honey" name="Txt2" size={26} x={106} y={42} width={80} height={32} touchable={false} />
      </Button>
    </PopUp>
  ),
});
