import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { BottomNode, Bright, Heading, page } from "../../ui/layout";
import { SkillPage } from "../commander/loadout/page";

export default inPackage("ToySkill", {
  /** Its pages lie under it. */
  ToyTabView: (
    <component width={page.width} height={page.height} touchThrough>
      <BottomNode name="CommTab" bottom={0} />
    </component>
  ),

  ToySkillToyView: (
    <SkillPage color="honey" picture="banner_toy_skills" title="玩具技能" height={400}>
      <list
        name="SetList"
        item="Toy/ToyCommItem"
        x={24}
        y={176}
        width={330}
        height={207}
        flow="row"
        columnGap={14}
        scroll="none"
      />
      <Bright name="FreeTxt" size={26} x={34} y={220} width={300} height={50} />
      <Heading
        name="StarTxt"
        size={23}
        color={textColors.body}
        x={344}
        y={190}
        width={330}
        height={80}
        align="right"
        autoSize="none"
      />
    </SkillPage>
  ),
});
