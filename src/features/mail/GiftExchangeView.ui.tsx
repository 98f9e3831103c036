import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Button, Note, PopUp, Well } from "../../ui/layout";

const width = 560;
const edge = 44;

export default inPackage("GiftExchange", {
  GiftExchangeView: (
    <PopUp title="兑换码" width={width} height={340}>
      <Well x={edge} y={84} width={width - 2 * edge} height={92} touchable={false} />
      <input
        name="InputText"
        x={edge + 16}
        y={85}
        width={width - 2 * edge - 32}
        height={90}
        size={32}
        font="TITLE"
        align="center"
        color={textColors.strong}
        maxLength={32}
        prompt="请输入兑换码"
      />
      <Note name="ErrorTxt" x={edge} y={180} width={width - 2 * edge} height={30} align="center" />
      <Button name="OkBtn" kind="yes" label="兑换" x={(width - 230) / 2} y={210} />
    </PopUp>
  ),
});
