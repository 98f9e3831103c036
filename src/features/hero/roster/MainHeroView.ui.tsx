import { inPackage } from "#layout";
import { Bright, Button, Heading, Note, On, RedDot } from "../../../ui/layout";
import { Star } from "../skills/skillIcon";
import { cardSize, HeroCardBody } from "./card";

const gap = 10;
const margin = (750 - 4 * cardSize.width - 3 * gap) / 2;
const placeOf = (slot: number) => margin + slot * (cardSize.width + gap);
/** The line-up stands above the board that holds all others. */
const lineUpTop = 176;
const boardTop = lineUpTop + cardSize.height + 34;
const dock = 112;
const design = 1334;
/** Today's blessing, the first on the board. */
const blessing = 148;
/** Below it, what a player reads who has no others yet. */
const hint = { top: boardTop + 24 + blessing, picture: { width: 608, height: 370 } };

/** Entries beside the list; each is there once its feature is. */
const entries = [
  { name: "HandbookBtn", x: 410 },
  { name: "HeroHallBtn", x: 570 },
];

/** What still locks an entry stands on its upper edge. */
const Lock = ({ name, x }: (typeof entries)[number]) => (
  <component name={`${name}Lock`} x={x + 2} y={boardTop - 46} width={146} height={32} touchable={false}>
    <image src="glass_round" width={146} height={32} />
    <image src="lock" x={10} y={2} width={22} height={26} />
    <Bright name="LockTxt" size={20} x={36} width={104} height={30} align="center" />
  </component>
);

export default inPackage("MainHero", {
  HeroCard: <HeroCardBody />,
  HeroStar: <Star />,

  MainHeroView: (
    <component width={750} height={design}>
      <loader name="Bg" left={0} right={0} top={0} bottom={0} fit="cover" touchable={false} />
      <component name="Node" width={750} height={design} top={0} bottom={0} touchThrough>
        <image src="home_sign" width={300} height={74} centerX={0} y={94} touchable={false} />
        <On
          ground="wood"
          text="出战阵容"
          size={30}
          width={250}
          height={50}
          centerX={0}
          y={104}
          align="center"
          touchable={false}
        />
        <image src="frame_window" x={-18} width={786} top={boardTop} bottom={dock - 30} />
        <list
          name="BottomList"
          x={0}
          width={750}
          top={boardTop + 24}
          height={design - boardTop - dock - 24}
          bottom={dock}
          scroll="vertical"
        />
        <component
          name="JumpNode"
          width={690}
          height={design - hint.top - dock}
          centerX={0}
          top={hint.top}
          bottom={dock}
          visible={false}
          touchThrough
        >
          <loader name="Way" {...hint.picture} centerX={0} centerY={-90} touchable={false} />
          <Heading text="其他豆子还在路上" size={30} width={690} height={44} centerY={125} align="center" />
          <Note text="集齐碎片，就能请来新伙伴" width={690} height={32} centerY={166} align="center" />
          <Button name="JumpText" kind="smallYes" label="去看看" x={270} centerY={224} />
        </component>
        {entries.map((entry) => (
          <Button {...entry} kind="smallExtra" y={boardTop - 26} visible={false} />
        ))}
        {[0, 1, 2, 3].map((slot) => (
          <component x={placeOf(slot)} y={lineUpTop} {...cardSize} touchable={false}>
            <image src="hero_slot" alpha={0.75} {...cardSize} />
            <image src="equip_img_add" x={56} y={98} />
          </component>
        ))}
        {[0, 1, 2, 3].map((slot) => (
          <HeroCardBody name={`battle${slot}`} x={placeOf(slot)} y={lineUpTop} />
        ))}
        {entries.map(Lock)}
        <component name="BattleCloseBtn" width={750} height={92} y={boardTop + 14} visible={false}>
          <image src="card_chosen" x={24} width={702} height={84} />
          <Heading text="点一位队友，让出位置" size={28} x={52} width={420} height={80} />
          <Button kind="smallNo" label="取 消" x={550} y={10} touchable={false} />
        </component>
      </component>
    </component>
  ),

  JobNode: (
    <component width={750} height={blessing}>
      <button name="TodayBlessNode" x={margin} y={16} width={750 - 2 * margin} height={120}>
        <image src="card" left={0} right={0} top={0} bottom={0} />
        <loader name="attrIcon" x={18} y={14} width={88} height={88} />
        <Heading name="attrName" x={122} y={14} width={50} height={44} />
        <Note text="今日祝福" size={22} x={172} y={14} width={132} height={44} />
        <Note name="attrValue" size={24} x={122} y={60} width={410} height={40} />
      </button>
      <Button name="AttrAgainstNode" kind="smallNo" label="克制" x={750 - margin - 168} y={42} />
    </component>
  ),

  UnLockNode: (
    <component width={750} height={300} touchThrough>
      <component name="TitleNode" width={750} height={60} touchThrough>
        <image src="title_strip" x={135} y={0} width={480} height={42} />
        <Heading name="Title" size={28} width={750} y={0} height={42} align="center" />
      </component>
      <Note
        name="GreyTxt"
        text="灰色的还没来，集齐碎片就能召唤"
        size={20}
        width={750}
        y={42}
        height={26}
        align="center"
      />
      <list
        name="unLockList"
        item="MainHero/HeroCard"
        x={0}
        y={70}
        width={750}
        height={230}
        margin={[0, margin, 0, margin]}
        flow="flowRow"
        perLine={4}
        columnGap={gap}
        lineGap={16}
        scroll="none"
      />
      <RedDot name="RedNode" x={0} y={0} />
    </component>
  ),

  NoUnLockNode: (
    <component width={750} height={0} touchThrough>
      <component name="TitleNode" width={750} height={60} touchThrough>
        <Heading name="Title" size={28} width={750} height={46} align="center" />
      </component>
      <list name="NoUnLockList" item="MainHero/HeroCard" x={0} y={60} width={750} height={0} scroll="none" />
    </component>
  ),
});
