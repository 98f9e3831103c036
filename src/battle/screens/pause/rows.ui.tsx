import { inPackage } from "#layout";
import { Body, Bright, Button, Card } from "../../../ui/layout";

const edge = 96;

export default inPackage("Battle", {
  SkillUsingIcon: (
    <component width={edge} height={edge}>
      <loader name="frame" width={edge} height={edge} touchable={false} />
      <loader name="icon" x={5} y={2} width={edge - 10} height={edge - 10} touchable={false} />
      <Bright name="count" size={24} x={30} y={62} width={62} height={30} align="right" />
    </component>
  ),
  HelpSkill: (
    <Card width={200} height={352}>
      <loader name="frame" x={42} y={20} width={116} height={116} touchable={false} />
      <loader name="icon" x={48} y={23} width={104} height={104} touchable={false} />
      <Body name="desc" size={22} x={12} y={146} width={176} height={116} autoSize="shrink" align="center" />
      <Button
        name="btnWatch"
        kind="smallGo"
        label="观看"
        sign="ui://Comm/shangdian_btn_mini_lv_shiping"
        x={25}
        y={270}
      />
    </Card>
  ),
  HeroHeadItem: (
    <component width={64} height={64} touchable={false}>
      <image src="well" width={64} height={64} />
      <loader name="head" x={2} y={0} width={60} height={60} />
    </component>
  ),
});
