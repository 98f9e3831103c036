import { bannerSize } from "../../../content/art/draw/banner";
import { plain } from "../../../content/art/palette";
import type { Child } from "../../shared/layout/jsx-runtime";
import { PageTitle, page, Tray } from "../../ui/layout";

/** A page of the toys' window, whose bar lies over it. */
export const ToyPage = ({ title, children }: { title: string; children: Child }) => (
  <component width={page.width} height={page.height}>
    <graph left={0} right={0} top={0} bottom={0} fillColor={plain("honey")} />
    <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
      <loader
        url="resources/UI/Image/BigTexture/banner_toys.png"
        y={-bannerSize.above}
        width={page.width}
        height={bannerSize.height + bannerSize.above}
        fit="none"
        touchable={false}
      />
      <PageTitle text={title} />
      <Tray />
      {children}
    </component>
  </component>
);
