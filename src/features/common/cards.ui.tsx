import { inPackage } from "#layout";
import { Bar, Bright, Holder, RedDot } from "../../ui/layout";
import { SkillIcon, Star } from "../hero/skills/skillIcon";

const card = { width: 160, height: 230 };
const skill = { width: 104, height: 140 };

/** Cards of what is collected beside the heroes: toys, and the skills of commanders and toys. */
export default inPackage("ToyResource", {
  CommonItem: (
    <component {...card}>
      <loader name="Quality" width={160} height={200} />
      <loader name="Bg2" url="ui://Comm/glass_round" x={4} y={4} width={50} height={50} fit="free" />
      <loader name="Icon" x={24} y={30} width={112} height={112} />
      <loader name="JobBg" x={20} y={148} width={120} height={40} fit="free" />
      <Bright name="LevelTxt" size={22} x={20} y={148} width={120} height={36} align="center" />
      <loader name="JobImg" x={6} y={6} width={46} height={46} />
      <component name="PropertyNode" touchable={false} />
      <component name="Prg" x={10} y={196} width={140} height={30} touchThrough>
        <Bar name="bar" color="honey" width={140} />
      </component>
      <Bright name="CountTxt" size={20} x={10} y={196} width={140} height={30} align="center" />
      <list
        name="StarList"
        x={10}
        y={126}
        width={140}
        height={26}
        flow="row"
        align="center"
        scroll="none"
        selection="none"
      >
        {[0, 1, 2, 3, 4].map(() => (
          <loader url="ui://Comm/hero_img_star0" width={25} height={25} />
        ))}
      </list>
      <loader name="Selecting" url="ui://Comm/tick" x={46} y={56} width={68} height={64} visible={false} />
      <component name="Lock" x={52} y={60} width={56} height={68} touchable={false}>
        <image src="lock" />
      </component>
      <Holder name="EffectNode" x={80} y={100} />
      <RedDot name="RedNode" x={136} y={-8} />
    </component>
  ),

  HeroStar: <Star />,
  CommonSkillItem: (
    <component {...skill}>
      <SkillIcon name="SkillItem" />
      <component name="StarNode" y={108} width={skill.width} height={30} touchable={false}>
        <image src="glass_round" left={0} right={0} top={0} bottom={0} />
      </component>
      <list
        name="StarList"
        item="HeroStar"
        y={108}
        width={skill.width}
        height={30}
        flow="row"
        align="center"
        scroll="none"
        selection="none"
      />
      <component name="Lock" x={24} y={18} width={56} height={68} touchable={false}>
        <image src="lock" />
      </component>
      <component name="FightNode" x={-6} y={-6} width={40} height={40} touchable={false}>
        <image src="worn" />
      </component>
      <loader name="Selecting" url="ui://Comm/tick" x={18} y={20} width={68} height={64} visible={false} />
      <Holder name="EffectLoopDiNode" x={52} y={52} />
      <Holder name="EffectNode" x={52} y={52} />
      <Holder name="EffectLoopNode" x={52} y={52} />
      <RedDot name="RedNode" x={80} y={-8} />
    </component>
  ),
});
