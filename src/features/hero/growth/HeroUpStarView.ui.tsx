import { inPackage } from "#layout";
import { textColors } from "../../../../content/art/palette";
import { Button, Card, Heading, Note, TitleNode, Well } from "../../../ui/layout";
import { Costs, HeroPage, page } from "../page/page";
import { cardSize, HeroCardBody } from "../roster/card";

const { width, height, edge, inner } = page;
const scale = 1.15;

/** What the star changes. */
const line = { height: 54, top: 420 };
const at = (index: number) => line.top + index * (line.height + 8);
const Line = ({ index, label }: { index: number; label: string }) => (
  <Card x={edge} y={at(index)} width={inner} height={line.height} touchThrough>
    <Note text={label} size={24} color={textColors.body} x={26} width={240} height={line.height - 4} />
  </Card>
);

/** How much it adds. */
const Gain = ({ index, sign, name }: { index: number; sign: string; name: string }) => (
  <>
    <Heading
      name={sign}
      text="+"
      size={28}
      color={textColors.good}
      x={edge + 420}
      y={at(index)}
      width={24}
      height={line.height - 4}
    />
    <Heading
      name={name}
      size={28}
      color={textColors.good}
      x={edge + 444}
      y={at(index)}
      width={140}
      height={line.height - 4}
    />
  </>
);

const HeroCard = ({ name, x }: { name: string; x: number }) => (
  <HeroCardBody name={name} x={x} y={94} pivotX={0.5} pivotY={0.5} scaleX={scale} scaleY={scale} />
);

export default inPackage("HeroUpStar", {
  HeroUpStarView: (
    <HeroPage>
      <HeroCard name="CurHeroCard" x={width / 2 - cardSize.width - 66} />
      <image
        src="arrow_up"
        x={width / 2 - 30}
        y={196}
        width={60}
        height={50}
        rotation={90}
        pivotX={0.5}
        pivotY={0.5}
      />
      <HeroCard name="NextHeroCard" x={width / 2 + 66} />

      <Line index={0} label="等级上限" />
      <Heading
        name="curLevel"
        size={28}
        x={edge + 290}
        y={at(0)}
        width={90}
        height={line.height - 4}
        align="center"
      />
      <image
        name="LevelArrow"
        src="arrow_up"
        x={edge + 400}
        y={at(0) + 14}
        width={26}
        height={22}
        rotation={90}
        pivotX={0.5}
        pivotY={0.5}
      />
      <Heading
        name="nextLevel"
        size={30}
        color={textColors.good}
        x={edge + 440}
        y={at(0)}
        width={90}
        height={line.height - 4}
        align="center"
      />
      <group name="NextLevel" members={["LevelArrow", "nextLevel"]} />
      <Line index={1} label="攻击力成长" />
      <Gain index={1} sign="FightText1" name="FightUp1" />
      <Line index={2} label="额外攻击力" />
      <Gain index={2} sign="FightText2" name="FightUp2" />

      <Well x={edge} y={616} width={inner} height={168}>
        <Note text="星级本领" color={textColors.body} size={22} x={20} y={4} width={200} height={34} />
      </Well>
      <list
        name="SkillList"
        item="MainHero/SkillItem"
        x={edge + 12}
        y={658}
        width={inner - 24}
        height={112}
        flow="row"
        columnGap={18}
        align="center"
      />
      <Note
        name="NoSkilTips"
        color={textColors.body}
        text="暂时没有"
        size={24}
        x={edge}
        y={680}
        width={inner}
        height={50}
        align="center"
      />

      <component name="UpStarNode" x={edge} y={800} width={inner} height={170} touchable={false} />
      <Costs name="ComsumeList" />
      <Note
        name="RestTxt"
        size={22}
        color={textColors.body}
        x={edge + 400}
        y={816}
        width={inner - 404}
        height={70}
        leading={4}
      />
      <Heading
        name="MaxTips"
        text="星星都摘到啦"
        size={30}
        x={edge}
        y={810}
        width={inner}
        height={60}
        align="center"
      />
      <component name="fragNode" x={edge} y={876} width={inner} height={44} touchable={false}>
        <image src="fragment" x={inner / 2 - 60} y={2} width={40} height={40} />
      </component>
      <Heading name="Count" size={28} x={edge + inner / 2 - 10} y={876} width={140} height={44} />
      <Button name="UpStartBtn" kind="yes" x={(width - 230) / 2} y={height - 144} scaleX={1.1} scaleY={1.1} />
      <Button name="resolveBtn" kind="no" label="分解碎片" x={(width - 230) / 2} y={height - 144} />
      <Button name="reMakeBtnQua" kind="smallExtra" label="降星" x={edge} y={height - 128} />
      <TitleNode width={width} y={-50} />
    </HeroPage>
  ),
});
