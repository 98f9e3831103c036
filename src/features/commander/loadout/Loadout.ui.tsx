import { inPackage } from "#layout";
import { Bright, Holder, page } from "../../../ui/layout";
import { SkillPage, SlotRow, slots } from "./page";

/** Below the slots. */
const hint = { y: slots.top + slots.height + 5, width: 250 };
/** Right of the skill's name; the button that awakes the skill stands below. */
const tasks = { x: 310, y: 20, width: 230, height: 44 };

export default inPackage("ToySkill", {
  ToySkillCommView: (
    <SkillPage
      color="sky"
      picture="banner_skills"
      title="指挥官技能"
      height={170}
      text={{ size: 22, width: 346 }}
      isAlone
    >
      <list name="TaskList" item="CommamderSkillItem" {...tasks} lineGap={4} />
    </SkillPage>
  ),

  CommamderSkillItem: (
    <component width={tasks.width} height={44}>
      <image src="glass_round" width={190} height={44} />
      <loader name="Dot" x={10} y={9} width={26} height={26} />
      <Bright name="Txt" size={22} x={42} width={138} height={44} />
      <loader name="Tick" url="ui://Comm/tick" x={194} y={6} width={34} height={32} />
    </component>
  ),

  ToySkillTipView: (
    <component width={page.width} height={page.height} touchThrough>
      <component name="Node" width={page.width} height={page.height} touchThrough>
        <SlotRow name="OfferList" item="ToyTipItem" />
        <image
          src="glass_round"
          x={(page.width - hint.width) / 2}
          y={hint.y}
          width={hint.width}
          height={40}
          touchable={false}
        />
        <Bright
          text="点一下，放进这里"
          size={24}
          y={hint.y}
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
