import { textColors } from "../../../content/art/palette";
import { Bright, Button, Footer, Heading, LadderRows, Note, page, rowsAboveFooter } from "../../ui/layout";

/** Columns of a ladder with three: the buttons stand below theirs. */
const column = { first: 306, width: 196 };
const names = ["免费", "基金", "至尊基金"] as const;

/** The ladder of a fund, and below it the two columns that are sold; `FundFooter` in code shows them. */
export const FundLadder = ({ item }: { item: string }) => (
  <>
    <LadderRows names={names} item={item} rows={rowsAboveFooter} />
    <Footer name="FundFooter">
      <Heading text="一次买下整列" size={30} x={26} y={20} width={270} height={44} />
      <Note text="达成一级，领一级" color={textColors.body} size={24} x={26} y={64} width={270} height={36} />
      {[0, 1].map((place) => (
        <>
          <Button
            name={`BuyBtn${place}`}
            kind="buy"
            width={column.width - 12}
            x={column.first + place * column.width + 2}
            y={20}
          />
          <component
            name={`ChargeTips${place}`}
            x={column.first + place * column.width}
            width={column.width - 8}
            height={100}
            touchable={false}
          >
            <image src="tick" x={66} y={4} />
            <Bright name="Txt" size={28} y={60} width={column.width - 8} height={40} align="center" />
          </component>
        </>
      ))}
    </Footer>
  </>
);

/** A line of the head that tells a number with its picture. */
export const HeadCount = ({ label, y }: { label: string; y: number }) => (
  <component name="CountNode" x={30} y={y} width={380} height={52} touchable={false}>
    <loader name="Icon" width={50} height={50} />
    <Bright text={label} size={26} x={60} width={140} height={50} />
    <Bright
      name="Count"
      size={38}
      color={textColors.bright}
      x={206}
      width={page.width / 2 - 206}
      height={50}
    />
  </component>
);
