import { inPackage } from "#layout";
import {
  AwardList,
  Bright,
  Empty,
  HubPage,
  PriceButton,
  page,
  SectionBody,
  SectionHead,
  trayRows,
} from "../../ui/layout";

const pack = { width: page.row - 10, height: 252 };
const top = 64;

const Pack = ({ name }: { name?: string }) => (
  <component name={name} x={name ? 5 : 0} y={name ? top : 0} {...pack} pivotX={0.5} pivotY={0.5}>
    <loader name="Bg" {...pack} touchable={false} />
    <Bright name="NameTxt" size={34} x={34} y={16} width={330} height={50} touchable={false} />
    <component name="DisNode" x={384} y={18} width={104} height={46} rotation={-6} touchable={false}>
      <image src="tag" width={104} height={46} />
      <Bright name="DisTxt" size={26} width={94} height={42} align="center" />
    </component>
    <AwardList name="Awardlis" x={30} y={76} />
    <Bright name="endTime" size={22} x={34} y={194} width={430} height={40} touchable={false} />
    <PriceButton name="BuyBtn" kind="buy" x={pack.width - 216} y={156} />
  </component>
);

/** Leads to the pack before or after. */
const Arrow = ({ name, x, flip }: { name: string; x: number; flip?: "horizontal" }) => (
  <button name={name} x={x} y={0} width={60} height={60}>
    <image src="btn_arrow" flip={flip} width={60} height={60} />
  </button>
);

export default inPackage("TeHuiShop", {
  TeHuiShop: (
    <HubPage>
      <list name="ShopList" {...trayRows} lineGap={22} margin={[0, 0, 30, 0]}>
        <component name="ChapterShop" width={page.row} height={top + pack.height} touchThrough>
          <SectionHead text="路上的行囊" />
          <Pack name="Pack" />
          <Arrow name="leftBtn" x={8} />
          <Arrow name="rightBtn" x={page.row - 68} flip="horizontal" />
        </component>
        <SectionBody name="OtherShop" text="特惠礼包" item="TeHuiShop/TeHuiGoodsItem" perLine={1}>
          <Empty
            picture="item_icon_libao_2"
            text="礼包都被你带走啦"
            hint="明天再来看看"
            x={(page.row - 500) / 2}
            y={80}
          />
        </SectionBody>
      </list>
    </HubPage>
  ),

  TeHuiGoodsItem: <Pack />,
});
