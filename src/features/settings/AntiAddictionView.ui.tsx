import { inPackage } from "#layout";
import { Body, Button, PopUp, Well } from "../../ui/layout";

const width = 660;
const page = { left: 40, right: 40, top: 84, bottom: 156 };
const margin = 22;

export default inPackage("AntiAddiction", {
  AntiAddictionView: (
    <PopUp title="未成年人须知" width={width} height={900}>
      <Well {...page} />
      <list name="Content" {...page} margin={[20, margin, 20, margin]}>
        <Body name="Content" size={24} leading={10} width={width - page.left - page.right - 2 * margin} />
      </list>
      <Button name="OkBtn" kind="main" centerX={0} bottom={36} />
    </PopUp>
  ),
});
