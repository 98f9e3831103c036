import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Bright, Button, Card, Frame, Heading, ListPanel, Well } from "../../ui/layout";

const width = 560;
const edge = 30;
const panel = width - 2 * edge;
const row = panel - 20;

export default inPackage("GM", {
  GmWin: (
    <component width={750} height={1334} touchThrough>
      <button name="OpenGmBtn" y={222} width={44} height={44}>
        <image src="glass" width={44} height={44} />
        <Bright text="GM" size={20} width={44} height={44} align="center" />
      </button>
      <Frame name="GM_Main" title="GM" width={width} height={640} centerX={0} centerY={0}>
        <ListPanel name="List" item="GmItem" x={edge} y={72} width={panel} height={430} />
        <Well x={edge} y={522} width={panel - 170} height={74} touchable={false} />
        <input
          name="CodeSending"
          x={edge + 14}
          y={522}
          width={panel - 198}
          height={72}
          size={26}
          color={textColors.strong}
          maxLength={80}
          prompt="@award 3 0 1000"
        />
        <Button name="SendCodeBtn" kind="smallYes" x={width - edge - 150} y={526} />
      </Frame>
    </component>
  ),

  GmItem: (
    <Card width={row} height={72}>
      <Heading name="CodeName" x={24} width={row - 48} height={66} />
      <button name="GmBtn" width={row} height={72} downEffect={0} />
    </Card>
  ),
});
