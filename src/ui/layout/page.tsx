import { bannerSize } from "../../../content/art/draw/banner";
import { type Color, plain, tones } from "../../../content/art/palette";
import type { ButtonProps, ContainerProps, ListProps, TextProps } from "../../shared/layout/format";
import type { Child } from "../../shared/layout/jsx-runtime";
import { MoneyChip } from "./bars";
import { Card } from "./frame";
import { BottomNode } from "./tabs";
import { Bright } from "./text";

type Children = { children?: Child };

/**
 * The measures of full-screen pages, in a design of 750 x 1334: a head with picture and name, a tray of paper, and the
 * dock with the way back. Rows are as wide as `row`, with `edge` on both sides.
 */
export const page = { width: 750, height: 1334, head: 330, dock: 112, edge: 26, row: 698 };

/** Where the rows of a page lie in its tray: from under its edge down to the dock. */
export const trayRows = { x: page.edge, width: page.row, top: page.head + 34, bottom: page.dock } as const;

/** Width of a list of cards: the red dot of a line's last card reaches beyond the row. */
export const cardsWidth = page.row + 12;

const footer = { height: 122, gap: 10 };

/** The same above a `Footer`. */
export const rowsAboveFooter = { ...trayRows, bottom: trayRows.bottom + footer.height + footer.gap } as const;

/** The plain ground of pages without a picture. */
export const Ground = ({ color }: { color: Color }) => (
  <component left={0} right={0} top={0} bottom={0}>
    <graph left={0} right={0} top={0} bottom={0} fillColor={tones(color).dark} />
    <image src="page_pattern" left={0} right={0} top={0} bottom={0} alpha={0.12} />
    <image src="page_light" left={0} right={0} top={0} height={520} alpha={0.4} />
  </component>
);

/** The paper that holds a page's rows; it reaches over both sides of the screen. */
export const Tray = ({ top = page.head, ...props }: ContainerProps) => (
  <image src="frame_window" x={-18} width={page.width + 36} top={top} bottom={page.dock - 30} {...props} />
);

/**
 * What windows keep clear of a notch: code moves it down, and it still ends at the lower edge. What reaches down to the
 * dock has `top` and `bottom`.
 */
const Node = ({ children }: Children) => (
  <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
    {children}
  </component>
);

type PageProps = Children & {
  /** The head's colour until its picture is there. */
  color?: Color;
  /** Name of the head's picture, drawn by `banner`; code may change it by the loader "Bg". */
  picture?: string;
  /** The one thing to do on a page without tabs: a main button with `dockAction`. */
  action?: Child;
  /** The dock's list, where its tabs are no plain ones. */
  tabs?: ListProps;
};

/** What a page's head shows, in the "Node" of its window. */
export const HeadPicture = ({ picture }: { picture?: string }) => (
  <loader
    name="Bg"
    url={picture && `resources/UI/Image/BigTexture/${picture}.png`}
    y={-bannerSize.above}
    width={page.width}
    height={bannerSize.height + bannerSize.above}
    fit="none"
    touchable={false}
  />
);

/** A whole full-screen window; `BottomNode` keeps its dock. */
export const Page = ({ color = "sky", picture, action, tabs, children }: PageProps) => (
  <component width={page.width} height={page.height}>
    <graph left={0} right={0} top={0} bottom={0} fillColor={plain(color)} />
    <Node>
      <HeadPicture picture={picture} />
      <Tray />
      {children}
    </Node>
    <BottomNode name="CommTab" bottom={0} tabs={tabs} />
    {action}
  </component>
);

/** Place of a main button in the dock. */
export const dockAction = { x: 280, bottom: 6 };

/** A window that fills the tray of a hub, which stands behind it with picture, name and tabs. */
export const HubPage = ({ children }: Children) => (
  <component width={page.width} height={page.height} touchThrough>
    <Node>{children}</Node>
  </component>
);

/** What always stands below the rows of a tray: the best offer, the next great award. */
export const Footer = ({ children, ...props }: ContainerProps & Children) => (
  <Card
    look="chosen"
    x={page.edge}
    width={page.row}
    height={footer.height}
    bottom={page.dock + footer.gap / 2}
    {...props}
  >
    {children}
  </Card>
);

/** The page's name, large on its picture. */
export const PageTitle = (props: TextProps) => (
  <Bright name="TitleTxt" size={60} x={30} y={86} width={400} height={80} {...props} />
);

/**
 * What the player has of the goods that a page takes, for `Balances` in code: full-screen pages hide the currency bar of
 * the home screen.
 */
export const BalanceBar = ({ count = 2, ...props }: ContainerProps & { count?: 1 | 2 | 3 }) => (
  <component name="Balances" width={count * 186} height={60} x={24} y={14} touchThrough {...props}>
    {Array.from({ length: count }, (_, index) => (
      <MoneyChip name={`Item${index + 1}`} width={180} x={index * 186} />
    ))}
  </component>
);

/** How long something goes on; `TimeNode` in code tells it. */
export const TimeChip = ({ width = 310, ...props }: ContainerProps) => (
  <component name="TimeNode" width={width} height={44} touchable={false} {...props}>
    <image src="glass_round" x={14} y={2} width={width - 14} height={40} />
    <image src="sign_clock" />
    <Bright name="Time" size={22} x={50} width={width - 66} height={44} />
  </component>
);

/** The round question mark that opens a help text. */
export const HelpButton = (props: ButtonProps) => (
  <button name="HelpBtn" width={60} height={64} {...props}>
    <image src="common_btn_xiangqing_lan" />
  </button>
);
