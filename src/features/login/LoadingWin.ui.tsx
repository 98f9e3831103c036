import { inPackage } from "#layout";
import { Bright } from "../../ui/layout";
import { barPlace } from "./painting";

const { width } = barPlace;

/** The page's own splash has shown the first half of the start: the bar goes on from there. */
const range = { min: -1, max: 1 };

export default inPackage("Loading", {
  LoadingWin: (
    <component width={750} height={1334}>
      <component name="LoginBaseCom" src="LoginBase/LoginBaseCom" left={0} right={0} top={0} bottom={0} />
      <progress name="ProgressBar" {...barPlace} caption="percent" {...range}>
        <image src="login_bar" left={0} right={0} top={0} bottom={0} />
        <image name="bar" src="login_bar_fill" x={5} y={5} width={width - 10} height={24} />
        <Bright name="title" size={20} width={width} height={32} align="center" />
      </progress>
      <Bright name="TipLabel" size={24} width={620} height={40} centerX={0} centerY={522} align="center" />
    </component>
  ),
});
