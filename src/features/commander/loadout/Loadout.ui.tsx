import { inPackage } from "#layout";
import { Bright, Holder, page } from "../../../ui/layout";
import { SkillPage, SlotRow, slots } from "./page";

const tasks = { x: 30, y: 152, width: 360, height: 70 };

export default inPackage("ToySkill", {
  ToySkillCommView: (
    <SkillPage color="sky" picture="banner_skills" title="指挥官技能" height={236} isAlone>
      <list
        name="TaskList"
        item="CommamderSkillItem"
        {...tasks}
        flow="column"
        lineGap={4}
        scroll="vertical"
      />
    </SkillPage>
  ),

  CommamderSkillItem: (
    <component width={tasks.width} height={44}>
      <image src="glass_round" width={tasks.width - 30} height={44} />
      <loader name="Dot" x={12} y={9} width={26} height={26} />
      <Bright name="Txt" size={24} x={48} width={230} height={44} />
      <loader name="Tick" url="ui://Comm/tick" x={286} y={6} width={34} height={32} />
    </component>
  ),

  ToySkillTipView: (
    <component width={page.width} height={page.height} touchThrough>
      <component name="Node" width={page.width} height={page.height} touchThrough>
        <SlotRow name="OfferList" item="ToyTipItem" />
        <Bright
          text="点一下，放进这里"
          size={24}
          y={slots.top + slots.height + 8}
          width={page.width}
          height={36}
          align="center"
          touchable={false}
        />
      </component>
    </component>
  ),

  ToyTipItem: (
    <button width={slots.width} height={slots.width} downEffect={0}>
      <Holder name="EffectNode" x={slots.width / 2} y={slots.width / 2} />
    </button>
  ),
});
