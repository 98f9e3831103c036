import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import {
  Bar,
  Bright,
  Button,
  Card,
  GoodsCell,
  Heading,
  HelpButton,
  HubPage,
  Note,
  page,
  SectionBody,
  SectionHead,
  TimeChip,
  trayRows,
} from "../../ui/layout";

const gap = 14;
const third = 222;
const chestTop = 122;
const chest = { width: third, height: 292 };

/** All three side by side: the deals of the day, which are looked at daily, begin in sight. */
const Chest = ({
  id,
  name,
  holds,
  isBest,
}: {
  id: number;
  name: string;
  holds: string;
  isBest?: boolean;
}) => (
  <button name={`BoxGoods${id}`} x={(id - 1) * (third + gap)} y={chestTop} {...chest}>
    <Card {...chest} touchable={false} look={isBest ? "chosen" : undefined}>
      <image src="glory" x={third / 2 - 110} y={-24} width={220} height={220} alpha={0.8} />
    </Card>
    <loader name="BoxItemIcon" x={(third - 146) / 2} y={6} width={146} height={146} touchable={false} />
    <Heading text={name} size={30} y={140} width={third} height={42} align="center" />
    <Note text={holds} y={178} width={third} height={30} align="center" />
    <Button name="BuyBtnNo" kind="rowGo" x={(third - 175) / 2} y={212} touchable={false} />
  </button>
);

export default inPackage("MainShop", {
  MainShopView: (
    <HubPage>
      <list name="ShopList" {...trayRows} lineGap={26} margin={[0, 0, 30, 0]}>
        <component name="BoxShop" width={page.row} height={chestTop + chest.height} touchThrough>
          <SectionHead text="英雄宝箱" />
          <Heading name="LevelTxt" size={30} x={8} y={66} width={90} height={44} />
          <Bar name="ExpBar" color="honey" width={480} x={104} y={74} />
          <Bright
            name="ExpTxt"
            size={20}
            x={104}
            y={74}
            width={480}
            height={30}
            align="center"
            touchable={false}
          />
          <HelpButton x={page.row - 70} y={56} />
          <Chest id={1} name="木纹宝箱" holds="5个精良碎片" />
          <Chest id={2} name="银角宝箱" holds="5个史诗碎片" />
          <Chest id={3} name="星辉宝箱" holds="5个传说碎片" isBest />
        </component>
        <SectionBody
          name="DiscountsShop"
          text="每日特惠"
          item="MainShop/DealCell"
          perLine={3}
          columnGap={gap}
          listTop={132}
        >
          <TimeChip y={70} />
          <Button name="RefreshBtn" kind="smallGo" x={page.row - 232} y={60} />
          <Note
            name="NoRefTips"
            text="今天不能再刷新了"
            x={page.row - 300}
            y={70}
            width={220}
            height={44}
            align="right"
          />
          <HelpButton x={page.row - 66} y={58} />
        </SectionBody>
        <SectionBody name="DiamondShop" text="钻石" item="MainShop/GoodsItem" perLine={3} columnGap={gap} />
        <SectionBody name="GoldShop" text="金币" item="MainShop/GoodsItem" perLine={3} columnGap={gap} />
      </list>
    </HubPage>
  ),

  DealCell: <GoodsCell />,

  GoodsItem: (
    <button width={third} height={262}>
      <image src="card" left={0} right={0} top={0} bottom={0} />
      <image name="DoneBg" src="card_quiet" left={0} right={0} top={0} bottom={0} visible={false} />
      <loader name="GoodsIcon" x={11} y={-2} width={200} height={150} touchable={false} />
      <loader name="HeroCard" x={11} y={2} width={200} height={146} touchable={false} />
      <Heading name="Name" size={28} x={8} y={146} width={third - 16} height={38} align="center" />
      <component name="GiveNode" x={-10} y={12} width={126} height={64} rotation={-8} touchable={false}>
        <image src="tag" width={126} height={64} />
        <loader name="IconImg" x={12} y={4} width={32} height={32} />
        <Bright name="NumTxt" size={24} x={46} y={2} width={70} height={36} />
        <Bright name="ExtAwardNumText" size={18} y={34} width={116} height={24} align="center" />
      </component>
      <component name="LineNode" x={third - 98} y={10} width={88} height={30} touchable={false}>
        <Note name="OldPriceTxt" size={22} width={88} height={30} align="center" />
        <graph x={8} y={14} width={72} height={3} fillColor={textColors.body} />
      </component>
      <Button name="BuyBtn" kind="rowGo" x={(third - 175) / 2} y={182} touchable={false} />
    </button>
  ),
});
