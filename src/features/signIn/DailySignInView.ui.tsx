import { inPackage } from "#layout";
import {
  Bar,
  Bright,
  CloseButton,
  Heading,
  Holder,
  ItemIcon,
  itemSize,
  Mask,
  Middle,
  Note,
  RedDot,
  TitlePlate,
} from "../../ui/layout";

const window = { width: 700, height: 976 };
const edge = 30;
const width = window.width - 2 * edge;

/** Chests stand over the ends of the bar's fifths. */
const chest = { width: 92, height: 124 };
const bar = { x: 118, y: 196, width: 500 };
const fifth = bar.width / 5;

const card = { width: 204, height: 196 };
const gap = (width - 3 * card.width) / 2;
const days = 250;
const week = { y: days + 2 * (card.height + gap), height: 208 };

export default inPackage("DailySignIn", {
  DailySignInView: (
    <component width={750} height={1334}>
      <Mask />
      <Middle {...window}>
        <image src="frame_window" left={0} right={0} top={0} bottom={0} />
        <TitlePlate text="每日签到" width={window.width} y={-50} />
        <Holder name="TitleAnimeNode" x={window.width / 2} y={-4} />
        <Note text="累计签到" size={22} x={edge + 2} y={126} width={110} height={34} />
        <image src="step_on" x={edge} y={164} width={86} height={78} touchable={false} />
        <Heading name="CountTxt" size={32} x={edge + 6} y={164} width={74} height={44} align="center" />
        <Heading text="天" size={20} x={edge + 6} y={202} width={74} height={28} align="center" />
        <Bar name="DayProgress" color="honey" {...bar} />
        <list
          name="DailyRewardList"
          item="DailyRewardItem"
          x={bar.x + fifth - chest.width / 2}
          y={bar.y - 120}
          width={5 * fifth}
          height={chest.height + 44}
          flow="row"
          columnGap={fifth - chest.width}
          scroll="none"
        />
        <list
          name="PaydayList"
          item="PaydayItem"
          x={edge}
          y={days}
          width={width}
          height={2 * card.height + gap}
          flow="flowRow"
          perLine={3}
          columnGap={gap}
          lineGap={gap}
          scroll="none"
        />
        <component name="Freeday" x={edge} y={week.y} width={width} height={week.height}>
          <loader name="Bg" width={width} height={week.height} fit="free" touchable={false} />
          <Heading name="DayTxt" size={28} x={20} y={10} width={130} height={40} />
          <loader name="Chest" x={30} y={22} width={220} height={180} fit="none" touchable={false} />
          <Heading name="RewardName" size={32} x={270} y={14} width={340} height={46} />
          <list
            name="ItemIconList"
            item="Comm/ItemIcon"
            x={270}
            y={66}
            width={350}
            height={itemSize}
            flow="row"
            columnGap={14}
            scroll="none"
            touchable={false}
          />
          <image name="Mask" src="qiandao_img_zhezhao" width={width} height={week.height} touchable={false} />
          <RedDot name="RedNode" x={width - 28} y={-6} />
        </component>
        <Note
          name="TimeTxt"
          size={24}
          x={edge}
          y={window.height - 78}
          width={width}
          height={40}
          align="center"
        />
        <CloseButton x={window.width - 58} y={-24} />
      </Middle>
    </component>
  ),
  PaydayItem: (
    <button {...card}>
      <loader name="Bg" {...card} fit="free" touchable={false} />
      <Heading name="DayTxt" size={26} y={8} width={card.width} height={38} align="center" />
      <ItemIcon name="ItemIcon" x={(card.width - itemSize) / 2} y={52} touchable={false} />
      <image name="Mask" src="qiandao_img_zhezhao" {...card} touchable={false} />
      <RedDot name="RedNode" x={card.width - 28} y={-6} />
    </button>
  ),
  DailyRewardItem: (
    <button {...chest}>
      <loader name="Chest" width={92} height={92} touchable={false} />
      <Holder name="EffectParentOpen" x={46} y={46} />
      <image src="step_off" x={16} y={112} width={60} height={46} touchable={false} />
      <Bright name="DayTxt" size={24} y={110} width={chest.width} height={46} align="center" />
      <RedDot name="RedNode" x={66} y={-2} />
    </button>
  ),
});
