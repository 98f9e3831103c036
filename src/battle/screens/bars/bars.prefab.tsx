import { prefab } from "#layout";
import { Bar, Bright } from "../../../ui/layout";

/** Beside the commander, under the wall and the experience. */
const place = { x: 210, width: 440, height: 150, bottom: 80 };

const bar = (name: string, color: "honey" | "sky") =>
  prefab(
    `resources/prefab/ui/${name}.lh`,
    <node name={name} {...place}>
      <list
        name="skillLayout"
        item="Battle/SkillSlot"
        x={0}
        y={4}
        width={440}
        height={104}
        flow="row"
        columnGap={12}
        scroll="none"
      />
      <Bar name="expProgress" thin color={color} x={0} y={116} width={324} />
      <Bright
        name="expValue"
        size={20}
        x={0}
        y={110}
        width={324}
        height={32}
        align="center"
        touchable={false}
      />
      <skeleton name="flyIcon" src="resources/animation/battle/charge.skel" animation="" x={324} y={126} />
      <script id={name} fields={{ tipsDelay: 500 }} />
    </node>,
  );

export default [bar("CommanderMixSkill", "honey"), bar("CommanderToySkill", "sky")];
