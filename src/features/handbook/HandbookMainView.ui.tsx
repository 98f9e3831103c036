/*
 * Lays out the handbook window and the two kinds of item that its lists repeat: a tab and a hero's
 * card. The tree is static: loaders without a url, texts without words and Holders are named
 * places for other code to fill. The main page sets the milestone bar and its buttons above a list
 * of cards, four to a line, and puts the tabs into the page's action slot. A hero's cell wraps
 * HeroCardBody and hands it BookNode as a child, so stars, locks and button are placed together
 * with the card.
 */
import { inPackage } from "#layout";
import { Bar, Bright, Holder, On, Page, PageTitle, page, RedDot, tabSize, trayRows } from "../../ui/layout";
import { cardSize, HeroCardBody } from "../hero/roster/card";

/** Tabs stand in the dock, beside the way back. */
const tab = { width: 198, height: tabSize[1] };
/**
 * The width follows the roster's card, the height is the book's own. HbHeroItem and BookNode both
 * take it, so what BookNode places has to end above 275: its button ends at 204 + 58 = 262.
 */
const bookCard = { width: cardSize.width, height: 275 };
/**
 * Height of a whole cell in HeroList. The list is given a column gap but no line gap, so the 300 -
 * 275 = 25 units under a card keep the lines apart.
 */
const row = 300;
/**
 * Stands between the cards of one line. HeroList counts it three times for four cards, in its
 * width and in the x that centres them; another number per line means changing those factors too.
 */
const gap = 8;

/**
 * maskNode and pointBtn both spread this rectangle, so showing both would stack one on the other.
 * Its top edge, 204, is where the glass strip of the stars ends: 170 + 34.
 */
const button = { x: 8, y: 204, width: 152, height: 58 };
/**
 * Edge of a star's square. The stars touch, so five of them take 5 * 30 = 150 units.
 */
const star = 30;
/**
 * The five stars are centred as one block: on a card 170 wide the first would stand at (170 - 150)
 * / 2 = 10 and the last at 10 + 4 * 30 = 130. The number starts at 1 and becomes part of the
 * names, StarGray1 and Star1.
 */
const stars = Array.from({ length: 5 }, (_, index) => ({
  number: index + 1,
  x: (bookCard.width - 5 * star) / 2 + index * star,
}));
/**
 * The grey and the bright row use the same places, so hiding Star3 leaves StarGray3 to be seen
 * there. The strip starts 2 higher and is 34 high, which leaves 2 units above and below a star;
 * effLock sits at 172 + 15 = 187, the middle of both.
 */
const starsTop = 172;

/** The book's own things on a hero's card: the stars that were registered, and the button for the next one. */
const BookNode = () => (
  <component name="HandBookNode" {...bookCard} touchThrough>
    <image src="glass" x={6} y={starsTop - 2} width={bookCard.width - 12} height={34} alpha={0.7} />
    {stars.map(({ number, x }) => (
      <loader
        name={`StarGray${number}`}
        x={x}
        y={starsTop}
        width={star}
        height={star}
        greyed
        alpha={0.45}
        touchable={false}
      />
    ))}
    {stars.map(({ number, x }) => (
      <loader name={`Star${number}`} x={x} y={starsTop} width={star} height={star} touchable={false} />
    ))}
    <component
      name="maskLock"
      x={6}
      y={starsTop - 2}
      width={bookCard.width - 12}
      height={34}
      touchable={false}
    >
      <image src="glass" left={0} right={0} top={0} bottom={0} />
      <image src="lock" x={(bookCard.width - 12 - 26) / 2} y={1} width={26} height={31} />
    </component>
    <Holder name="effLock" x={bookCard.width / 2} y={starsTop + 15} />
    <component name="maskNode" {...button} touchable={false}>
      <image src="glass" left={0} right={0} top={0} bottom={0} />
      <Bright text="尚未召唤" size={24} width={button.width} height={button.height} align="center" />
    </component>
    <button name="pointBtn" {...button}>
      <loader
        name="Bg"
        url="ui://Comm/shangdian_btn_mini_lv"
        width={button.width}
        height={button.height}
        fit="free"
        touchable={false}
      />
      <loader name="Icon" x={18} y={6} width={42} height={42} touchable={false} />
      <On
        ground="leaf"
        name="Txt"
        size={28}
        x={64}
        y={4}
        width={76}
        height={44}
        align="center"
        touchable={false}
      />
      <group name="commNode" members={["Icon", "Txt"]} />
      <On
        ground="leaf"
        name="maxTxt"
        size={20}
        x={6}
        y={4}
        width={button.width - 12}
        height={44}
        align="center"
        touchable={false}
      />
      <Holder name="effBtn" x={button.width / 2} y={button.height / 2} />
      <Holder name="effBtnOnce" x={button.width / 2} y={button.height / 2} />
    </button>
  </component>
);

/**
 * The item strings of tabList and HeroList have to match the keys HbTabItem and HbHeroItem.
 * tabList is cut for three tabs, 3 * 198 + 2 * 6 = 606, and does not scroll, so a fourth tab needs
 * a new width.
 */
export default inPackage("Handbook", {
  HandbookMainView: (
    <Page
      color="leaf"
      picture="banner_handbook"
      action={
        <list
          name="tabList"
          item="HbTabItem"
          x={132}
          bottom={page.dock - 20 - tab.height}
          width={3 * tab.width + 12}
          height={tab.height}
          flow="row"
          columnGap={6}
          scroll="none"
        />
      }
    >
      <PageTitle text="图鉴" y={62} />
      <image src="glass_round" x={28} y={146} width={170} height={44} touchable={false} />
      <Bright text="认识" size={22} x={46} y={146} width={60} height={42} touchable={false} />
      <Bright
        name="heroNum"
        size={26}
        x={104}
        y={146}
        width={80}
        height={42}
        align="center"
        touchable={false}
      />
      <button name="pointImg2" x={208} y={136} width={64} height={64}>
        <image src="tujian_img_list" />
      </button>
      <component name="PointNode" x={28} y={206} width={460} height={96} touchThrough>
        <Bar name="pointBar" color="honey" width={330} x={44} y={34} />
        <button name="pointImg" x={-6} y={12} width={76} height={76}>
          <image src="tujian_img_jifeng" width={76} height={76} />
        </button>
        <button name="pointBtn" x={352} y={-2} width={92} height={92}>
          <image name="Icon" src="home_img_bx_lan" />
        </button>
        <Holder name="pointEff" x={398} y={42} />
        <Holder name="pointOpenEff" x={398} y={42} />
        <RedDot name="pointRed" x={430} y={0} />
      </component>
      <Holder name="idleEffParent" x={600} y={180} />
      <list
        name="HeroList"
        item="HbHeroItem"
        x={(page.width - 4 * bookCard.width - 3 * gap) / 2}
        width={4 * bookCard.width + 3 * gap + 12}
        top={trayRows.top}
        bottom={page.dock}
        flow="flowRow"
        perLine={4}
        columnGap={gap}
        margin={[8, 0, 8, 0]}
      />
    </Page>
  ),

  HbTabItem: (
    <button {...tab} downEffect={0}>
      <image src="tujian_btn_teb" {...tab} touchable={false} />
      <loader name="NorBg" {...tab} touchable={false} />
      <loader name="SelBg" {...tab} fit="free" touchable={false} />
      <Bright name="TitleName" size={28} {...tab} y={6} align="center" touchable={false} />
      <RedDot name="RedDot" x={tab.width - 36} />
    </button>
  ),

  HbHeroItem: (
    <component width={bookCard.width} height={row} touchThrough>
      <HeroCardBody name="HeroCard" height={bookCard.height}>
        <BookNode />
      </HeroCardBody>
      <RedDot name="RedNode" x={bookCard.width - 28} y={-6} />
    </component>
  ),
});
