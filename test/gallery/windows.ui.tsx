import { inPackage } from "#layout";
import { Body, Heading, PopUp } from "../../src/ui/layout";

/** Windows for the browser tests, which give them their layers. */
const Sample = ({ name }: { name: string }) => (
  <PopUp title={name} width={560} height={360}>
    <Body text="窗口、层级与排队" size={30} width={440} x={60} y={140} align="center" />
  </PopUp>
);

export default inPackage("Gallery", {
  SamplePage: (
    <component width={750} height={1334}>
      <graph left={0} right={0} top={0} bottom={0} fillColor="#1fa99a" />
      <component name="TcTitleNode" left={0} right={0} top={0} height={110}>
        <Heading name="TitleTxt" text="全屏页面" size={40} centerX={0} y={30} />
        <button name="CloseBtn" x={640} y={20} width={68} height={72}>
          <image src="btn_close" />
        </button>
      </component>
    </component>
  ),
  SamplePopUp: <Sample name="普通弹窗" />,
  SampleActivity: <Sample name="活动" />,
  SampleFirst: <Sample name="结算一" />,
  SampleSecond: <Sample name="结算二" />,
});
