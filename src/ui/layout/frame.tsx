import { textColors } from "../../../content/art/palette";
import type { ButtonProps, ContainerProps, TextProps } from "../../shared/layout/format";
import type { Child } from "../../shared/layout/jsx-runtime";
import { Holder, Mask } from "./marks";
import { Bright, On } from "./text";

type Children = { children?: Child };

/** The plate with a window's name, for windows of the given width. */
export const TitlePlate = ({ width, y = 0, ...props }: TextProps & { width: number; y?: number }) => {
  const plate = Math.min(width - 120, 500);
  return (
    <>
      <image src="title_bar" width={plate} centerX={0} y={y} touchable={false} />
      <On
        ground="honey"
        size={40}
        centerX={0}
        y={y + 20}
        width={plate - 160}
        height={56}
        align="center"
        {...props}
      />
    </>
  );
};

/** The cross in the upper right corner of a window. */
export const CloseButton = (props: ButtonProps) => (
  <button name="CloseBtn" width={68} height={72} {...props}>
    <image src="btn_close" />
  </button>
);

/** Name plate with the close button: the window bases find both by name. */
export const TitleNode = ({
  title = "",
  width,
  ...props
}: ContainerProps & { title?: string; width: number }) => (
  <component name="TcTitleNode" width={width} height={104} touchThrough {...props}>
    <TitlePlate name="TitleTxt" text={title} width={width} />
    <CloseButton x={width - 58} y={26} />
  </component>
);

type FrameProps = ContainerProps & Children & { width: number; height: number; title?: string };

/** The tray of paper with its title bar, which stands out above it. Children count from the tray's corner. */
export const Frame = ({ title, children, ...props }: FrameProps) => (
  <component {...props}>
    <image src="frame_window" left={0} right={0} top={0} bottom={0} />
    {children}
    <TitleNode title={title} width={props.width} y={-50} />
  </component>
);

/** A whole pop-up: mask, and a frame in the middle that springs open. */
export const PopUp = ({ title, width, height, children, ...props }: FrameProps) => (
  <component width={750} height={1334} {...props}>
    <Mask />
    <Frame
      name="AnimNode"
      title={title}
      width={width}
      height={height}
      pivotX={0.5}
      pivotY={0.5}
      centerX={0}
      centerY={0}
    >
      {children}
    </Frame>
  </component>
);

/** What springs open in the middle of a window. */
export const Middle = ({ children, ...props }: ContainerProps & Children) => (
  <component name="AnimNode" pivotX={0.5} pivotY={0.5} centerX={0} centerY={0} {...props}>
    {children}
  </component>
);

/** Width of a celebration, and the middle of its picture, which stands in the light above the ribbon. */
export const celebration = { width: 700, picture: { x: 350, y: 225 } };

/** A whole window that has good news: a picture in a burst of light, the news on a ribbon, and what they bring. */
export const Celebration = ({ news, children }: Children & { news: string }) => (
  <component width={750} height={1334}>
    <Mask />
    <Middle width={celebration.width} height={800} centerY={-20} touchThrough>
      <Holder name="AnimationNode" {...celebration.picture} />
      <image src="ribbon" x={70} y={330} width={560} height={104} />
      <Bright
        text={news}
        size={50}
        color={textColors.bright}
        x={190}
        y={336}
        width={320}
        height={76}
        align="center"
      />
      {children}
    </Middle>
  </component>
);

/** Ground of a row or a card on the paper; `quiet` for what is done or closed. */
export const Card = ({
  look = "",
  children,
  ...props
}: ContainerProps & Children & { look?: "" | "quiet" | "chosen" }) => (
  <component {...props}>
    <image name="CardBg" src={look ? `card_${look}` : "card"} left={0} right={0} top={0} bottom={0} />
    {children}
  </component>
);

/** A hollow in the paper for lists and texts. */
export const Well = ({ children, ...props }: ContainerProps & Children) => (
  <component {...props}>
    <image src="well" left={0} right={0} top={0} bottom={0} />
    {children}
  </component>
);
