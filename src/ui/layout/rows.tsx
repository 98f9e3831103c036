import { textColors } from "../../../content/art/palette";
import type { ContainerProps, ListProps, TextProps } from "../../shared/layout/format";
import type { Child } from "../../shared/layout/jsx-runtime";
import { Bar } from "./bars";
import { Button } from "./button";
import { Card } from "./frame";
import { itemSize } from "./item";
import { page } from "./page";
import { Bright, Heading, Note } from "./text";

/*
 * What the tray of a page holds. The name and what it brings stand on the left, the button and how often on the right.
 */

type Children = { children?: Child };

/** A card that turns quiet by its "DoneBg", once there is nothing more to do. */
export const RowCard = ({ children, ...props }: ContainerProps & Children) => (
  <Card {...props}>
    <image name="DoneBg" src="card_quiet" left={0} right={0} top={0} bottom={0} visible={false} />
    {children}
  </Card>
);

/** Icons of awards in a row, for `ShowAwards` in code. */
export const AwardList = ({ width = 4 * itemSize + 36, ...props }: ListProps) => (
  <list
    name="AwardList"
    item="Comm/ItemIcon"
    width={width}
    height={itemSize}
    scaleX={0.9}
    scaleY={0.9}
    flow="row"
    columnGap={10}
    scroll="none"
    {...props}
  />
);

const height = 178;
const buttonX = page.row - 193;

/** A row of goods, for `OfferItem` in code: name, contents, limit and price. */
export const OfferRow = (props: ContainerProps) => (
  <RowCard width={page.row} height={height} {...props}>
    <Heading name="Name" size={30} x={26} y={12} width={400} height={42} />
    <AwardList x={24} y={56} />
    <Note name="CountTxt" size={22} x={buttonX - 13} y={26} width={200} height={34} align="center" />
    <Button name="BuyBtn" kind="rowGo" x={buttonX} y={66} />
    <Note name="OldTxt" size={20} x={buttonX} y={138} width={175} height={28} align="center" />
  </RowCard>
);

/** A row of something to be reached, for `GoalItem` in code: name, awards, how far, and the button that claims. */
export const GoalRow = ({ width = page.row, children, ...props }: ContainerProps & Children) => {
  const button = { x: width - 193, width: 175 };
  return (
    <RowCard width={width} height={height} {...props}>
      <Heading name="Name" size={28} x={26} y={12} width={width - 238} height={42} />
      <AwardList x={24} y={56} />
      <Bar name="Progress" thin color="leaf" {...button} y={50} />
      <Heading
        name="CountTxt"
        size={22}
        color={textColors.body}
        {...button}
        y={16}
        height={30}
        align="center"
      />
      <Button name="GetBtn" kind="rowYes" x={button.x} y={82} />
      {children}
    </RowCard>
  );
};

/** Goods in a grid of three, for `OfferItem` in code too. */
export const GoodsCell = (props: ContainerProps) => {
  const width = 222;
  return (
    <RowCard width={width} height={292} {...props}>
      <Heading name="Name" size={26} x={10} y={10} width={width - 20} height={38} align="center" />
      <image src="well" x={36} y={52} width={width - 72} height={126} />
      <AwardList x={36} y={60} width={(width - 72) / 0.9} align="center" />
      <component
        name="OffNode"
        x={-8}
        y={58}
        width={84}
        height={46}
        rotation={-8}
        touchable={false}
        visible={false}
      >
        <image src="tag" />
        <Bright name="OffTxt" size={24} width={78} height={42} align="center" />
      </component>
      <Note name="CountTxt" size={20} x={8} y={180} width={width - 16} height={28} align="center" />
      <Button name="BuyBtn" kind="rowGo" x={(width - 175) / 2} y={210} />
    </RowCard>
  );
};

/** The name of a part of a page. */
export const SectionHead = ({ text }: TextProps) => (
  <component name="Head" width={page.row} height={56} touchThrough>
    <image src="title_strip" x={page.row / 2 - 240} y={4} width={480} height={46} />
    <Heading name="Title" text={text} size={28} width={page.row} y={4} height={46} align="center" />
  </component>
);

type SectionProps = ContainerProps &
  Children &
  Pick<ListProps, "item" | "perLine" | "columnGap"> & { text: string; listTop?: number };

/** A named part of a page that scrolls as a whole: a grid, for `Section` in code. An `Empty` among its children stands in. */
export const SectionBody = ({
  text,
  item = "Comm/ItemIcon",
  perLine = 5,
  columnGap = 22,
  listTop = 64,
  children,
  ...props
}: SectionProps) => (
  <component width={page.row} height={190} touchThrough {...props}>
    <SectionHead text={text} />
    <list
      name="List"
      item={item}
      x={5}
      y={listTop}
      width={page.row - 5}
      height={itemSize}
      flow="flowRow"
      perLine={perLine}
      columnGap={columnGap}
      lineGap={18}
      clip={false}
    />
    {children}
  </component>
);

/** What an empty place says: a picture of what is missing, and where it comes from. */
export const Empty = ({
  picture,
  text,
  hint = "",
  ...props
}: ContainerProps & { picture: string; text: string; hint?: string }) => (
  <component name="EmptyNode" width={500} height={230} touchThrough {...props}>
    <image src={picture} x={200} width={100} height={100} alpha={0.7} />
    <Heading text={text} y={110} width={500} height={44} align="center" />
    <Note text={hint} size={24} y={154} width={500} height={36} align="center" />
  </component>
);

const rank = { height: 128, portrait: 100 };

/** A place in a ranking, for `RankItem` in code: who holds it, with what, and up to two awards. */
export const RankRow = ({ look, ...props }: ContainerProps & { look?: "chosen" }) => (
  <Card width={page.row} height={rank.height} look={look} {...props}>
    {[1, 2, 3].map((place) => (
      <image name={`Medal${place}`} src={`rank_${place}`} x={14} y={12} visible={false} />
    ))}
    <Heading name="RankTxt" size={38} x={16} y={16} width={96} height={90} align="center" />
    <loader name="Icon" x={134} y={20} width={84} height={84} touchable={false} />
    <loader name="Frame" x={126} y={12} width={rank.portrait} height={rank.portrait} touchable={false} />
    <Heading name="Name" rich={false} size={28} x={242} y={18} width={210} height={42} />
    <Note name="ValueTxt" size={24} color={textColors.body} x={242} y={64} width={210} height={38} />
    <Note name="FreeTxt" size={24} x={134} y={42} width={336} height={40} />
    <AwardList x={page.row - 218} y={14} width={250} scaleX={0.8} scaleY={0.8} align="right" />
  </Card>
);
