import type { LoaderProps, ProgressProps } from "../../shared/layout/format";
import { Bright } from "../../ui/layout";

/** What all screens before the game show, about their middle; the page's own splash has it too. */
const folder = "resources/UI/Image/BigTexture";

export const Garden = () => (
  <loader
    name="BgImg"
    url={`${folder}/login_bg.png`}
    x={-375}
    y={-812}
    width={750}
    height={1624}
    touchable={false}
  />
);

export const Logo = (props: LoaderProps) => (
  <loader
    name="logo"
    url={`${folder}/logo.png`}
    width={520}
    height={501}
    pivotX={0.5}
    pivotY={0.5}
    touchable={false}
    {...props}
  />
);

export const barWidth = 500;
export const barHeight = 34;
/** The loading bar's upper edge, from the middle of the screen. */
export const barY = 453;
const tipHeight = 40;
const height = barHeight + 15 + tipHeight;

/** How far a load has come, and what it is doing. The page's splash has the bar at the same place. */
export const LoadBar = (props: ProgressProps) => (
  <component
    name="LoadBar"
    width={620}
    height={height}
    centerX={0}
    centerY={barY + height / 2}
    touchable={false}
  >
    <progress name="ProgressBar" x={60} width={barWidth} height={barHeight} max={1} {...props}>
      <image src="login_bar" left={0} right={0} top={0} bottom={0} />
      <image name="bar" src="login_bar_fill" x={5} y={5} width={barWidth - 10} height={barHeight - 10} />
      <Bright name="title" size={20} width={barWidth} height={32} align="center" />
    </progress>
    <Bright name="TipLabel" size={24} y={height - tipHeight} width={620} height={tipHeight} align="center" />
  </component>
);
