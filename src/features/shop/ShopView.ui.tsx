import { inPackage } from "#layout";
import { bannerSize } from "../../../content/art/draw/banner";
import { plain } from "../../../content/art/palette";
import { PageTitle, page, TabList, Tray, tabSize } from "../../ui/layout";

export default inPackage("MainShop", {
  /** Its pages are windows that fill the tray. */
  ShopView: (
    <component width={page.width} height={page.height}>
      <graph left={0} right={0} top={0} bottom={0} fillColor={plain("honey")} />
      <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
        <loader
          url="resources/UI/Image/BigTexture/banner_shop.png"
          y={-bannerSize.above}
          width={page.width}
          height={bannerSize.height + bannerSize.above}
          fit="none"
          touchable={false}
        />
        <PageTitle text="豆豆杂货铺" y={120} />
        <TabList x={page.edge} y={page.head - tabSize[1] + 12} width={page.row} />
        <Tray />
      </component>
    </component>
  ),
});
