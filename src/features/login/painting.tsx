import type { LoaderProps } from "../../shared/layout/format";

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

/** Where the bar stands that shows how far the start has come. */
export const barPlace = { width: 500, height: 34, centerX: 0, centerY: 470 };
