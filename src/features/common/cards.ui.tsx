import { inPackage } from "#layout";
import { Bar, Body, Bright, Card, Heading, Holder, RedDot } from "../../ui/layout";
import { SkillIcon, Star } from "../hero/skills/skillIcon";

const card = { width: 160, height: 230 };
const skill = { width: 104, height: 120 };
const namedSkill = { width: 339, height: 132 };

/** The parts of a skill's card. Its stars lie on the lower edge of the icon. */
const SkillCard = ({ x = 0, y = 0 }) => (
  <>
    <Holder name="EffectLoopDiNode" x={x + 52} y={y + 52} />
    <SkillIcon name="SkillItem" x={x} y={y} />
    <component name="StarNode" x={x} y={y + 83} width={skill.width} height={28} touchable={false}>
      <image src="glass_round" left={0} right={0} top={0} bottom={0} />
    </component>
    <list
      name="StarList"
      item="HeroStar"
      x={x}
      y={y + 81}
      width={skill.width}
      height={30}
      flow="row"
      align="center"
      scroll="none"
    />
    <component name="Lock" x={x + 62} y={y + 50} width={40} height={48} touchable={false}>
      <image src="lock" width={40} height={48} />
    </component>
    <component name="FightNode" x={x - 6} y={y - 6} width={40} height={40} touchable={false}>
      <image src="worn" />
    </component>
    <image name="Selecting" src="chosen_frame" x={x - 7} y={y - 7} visible={false} />
    <Holder name="EffectNode" x={x + 52} y={y + 52} />
    <Holder name="EffectLoopNode" x={x + 52} y={y + 52} />
    <RedDot name="RedNode" x={x + 80} y={y - 8} />
  </>
);

/** Cards of what is collected beside the heroes: toys, and the skills of commanders and toys. */
export default inPackage("ToyResource", {
  CommonItem: (
    <component {...card}>
      <loader name="Quality" width={160} height={200} />
      <loader name="Icon" x={24} y={36} width={112} height={112} />
      <loader name="Bg2" url="ui://Comm/glass_round" x={4} y={4} width={54} height={50} fit="free" />
      <loader name="JobBg" x={4} y={4} width={54} height={50} fit="free" />
      <Bright name="LevelTxt" size={22} x={16} y={154} width={128} height={36} align="center" />
      <loader name="JobImg" x={9} y={5} width={44} height={44} />
      <component name="PropertyNode" touchable={false} />
      <component name="Prg" x={10} y={196} width={140} height={30} touchThrough>
        <Bar name="bar" color="honey" width={140} />
      </component>
      <Bright name="CountTxt" size={20} x={10} y={196} width={140} height={30} align="center" />
      <list name="StarList" x={10} y={126} width={140} height={26} flow="row" align="center" scroll="none">
        {[0, 1, 2, 3, 4].map(() => (
          <loader url="ui://Comm/hero_img_star0" width={25} height={25} />
        ))}
      </list>
      <loader name="Selecting" url="ui://Comm/tick" x={46} y={56} width={68} height={64} visible={false} />
      <component name="Lock" x={108} y={140} width={40} height={48} touchable={false}>
        <image src="lock" width={40} height={48} />
      </component>
      <Holder name="EffectNode" x={80} y={100} />
      <RedDot name="RedNode" x={136} y={-8} />
    </component>
  ),

  HeroStar: <Star />,
  CommonSkillItem: (
    <component {...skill}>
      <SkillCard />
    </component>
  ),
  /** The same with its name and what it does. */
  NamedSkillItem: (
    <Card {...namedSkill}>
      <SkillCard x={14} y={12} />
      <Heading name="NameTxt" size={27} x={134} y={10} width={namedSkill.width - 150} height={38} />
      <Body
        name="DescTxt"
        size={20}
        x={134}
        y={46}
        width={namedSkill.width - 146}
        height={74}
        autoSize="shrink"
        leading={2}
      />
    </Card>
  ),
});
