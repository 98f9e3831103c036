import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import type { ContainerProps } from "../../shared/layout/format";
import type { Child } from "../../shared/layout/jsx-runtime";
import { Button, Frame, Heading, ItemIcon, itemSize, Mask, Note, Toggle, Well } from "../../ui/layout";
import { cardSize, HeroCardBody } from "../hero/roster/card";

const width = 600;
const edge = 44;
const inner = width - 2 * edge;

/** One of the questions; the code shows it alone. */
const Question = ({
  height,
  ...props
}: ContainerProps & { height: number; title?: string; children?: Child }) => (
  <Frame
    width={width}
    height={height}
    centerX={0}
    centerY={0}
    pivotX={0.5}
    pivotY={0.5}
    visible={false}
    {...props}
  />
);

/** The two answers. */
const Answers = ({ y }: { y: number }) => (
  <>
    <Button name="CancelBtn" kind="no" label="取 消" x={edge + 6} y={y} />
    <Button name="OkBtn" kind="yes" label="确 认" x={width - edge - 236} y={y} />
  </>
);

/** An amount beside its picture, and a line that tells what about it. */
const Amount = ({ icon, count, x = 0, y }: { icon: string; count: string; x?: number; y: number }) => (
  <>
    <loader name={icon} x={x} y={y} width={52} height={52} />
    <Heading name={count} size={34} x={x + 62} y={y} width={150} height={52} />
  </>
);

/** What is said of the goods. */
const About = (props: { name: string; size: number; y: number }) => (
  <Note {...props} color={textColors.body} x={edge + 16} width={inner - 32} height={60} align="center" />
);

interface LineProps {
  name: string;
  y: number;
  before: string;
  after: string;
  /** Room for the amount: prices are long, what is said about keys is. */
  count: number;
}

/** A cost of a summon: what it takes, and how much there is. */
const Line = ({ name, y, before, after, count }: LineProps) => (
  <>
    <Heading name={before} size={28} x={edge + 16} y={y} width={90} height={70} />
    <component name={name} x={edge + 106} y={y + 5} width={64 + count} height={60}>
      <loader name="Icon" width={60} height={60} />
      <Heading name="Count" size={30} x={64} width={count} height={60} />
    </component>
    <Note
      name={after}
      size={21}
      color={textColors.body}
      x={edge + 174 + count}
      y={y}
      width={inner - 178 - count}
      height={70}
    />
  </>
);

export default inPackage("BuyBoxView", {
  BuyBoxView: (
    <component width={750} height={1334}>
      <Mask />
      <component
        name="AnimNode"
        width={750}
        height={1000}
        pivotX={0.5}
        pivotY={0.5}
        centerX={0}
        centerY={0}
        touchThrough
      >
        <Question name="BuyTipsNode" height={500}>
          <Well x={edge} y={72} width={inner} height={260} />
          <image src="glory" x={width / 2 - 150} y={32} width={300} height={300} touchable={false} />
          <ItemIcon name="ItemIcon" x={(width - itemSize) / 2} y={112} scaleX={1.2} scaleY={1.2} />
          <Heading name="Count" size={32} x={edge} y={262} width={inner} height={52} align="center" />
          <Button name="BuyBtn" kind="go" x={(width - 230) / 2} y={354} />
        </Question>

        <Question name="HeroBuyNode" height={640}>
          <Well x={edge} y={72} width={inner} height={400} />
          <image src="glory" x={width / 2 - 180} y={40} width={360} height={360} touchable={false} />
          <HeroCardBody name="HeroCard" x={(width - cardSize.width) / 2} y={92} />
          <Heading name="NameTxt" size={32} x={edge} y={358} width={inner} height={46} align="center" />
          <About name="DesTxt" size={24} y={404} />
          <Button name="HeroBuyBtn" kind="go" x={(width - 230) / 2} y={494} />
        </Question>

        <Question name="BuyMinTipsNode" height={414}>
          <Well x={edge} y={76} width={inner} height={168} />
          <Amount icon="MinIcon" count="MinCount" x={width / 2 - 80} y={94} />
          <About name="MinDesc" size={26} y={160} />
          <Button name="MinBuyBtn" kind="yes" x={(width - 230) / 2} y={270} />
        </Question>

        <Question name="VoucherNode" title="确 认" height={446}>
          <Well x={edge} y={76} width={inner} height={200} />
          <Heading name="Title1" size={30} x={edge + 20} y={100} width={120} height={52} align="right" />
          <Amount icon="MinIcon1" count="num1" x={edge + 156} y={100} />
          <Heading
            name="Title2"
            size={30}
            x={edge + 16}
            y={158}
            width={inner - 32}
            height={44}
            align="center"
          />
          <Note name="Owned" text="现在有" x={edge + 110} y={212} width={100} height={44} align="right" />
          <loader name="MinIcon2" x={edge + 220} y={212} width={40} height={40} />
          <Note name="num2" size={24} x={edge + 266} y={212} width={160} height={44} />
          <Answers y={302} />
        </Question>

        <Question name="LotteryCheckNode" title="不够啦" height={530}>
          <Well x={edge} y={76} width={inner} height={200} />
          <Line name="useItem" y={92} before="Txt1_1" after="Txt1_2" count={110} />
          <Line name="haveItem" y={178} before="Txt2_1" after="Txt2_2" count={62} />
          <Toggle name="CheckBtn" look="check" x={edge + 110} y={302} />
          <Note text="下次登录前不再提醒" size={24} x={edge + 170} y={302} width={240} height={48} />
          <Answers y={388} />
        </Question>
      </component>
    </component>
  ),
});
