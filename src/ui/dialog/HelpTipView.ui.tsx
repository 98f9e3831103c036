import { inPackage } from "#layout";
import { Body, Note, PopUp, Well } from "../layout";

const width = 660;
const page = { left: 44, right: 44, top: 84, bottom: 92 };
const margin = 24;

export default inPackage("HelpTip", {
  HelpTipView: (
    <PopUp title="说 明" width={width} height={560}>
      <Well {...page} />
      <list name="Page" {...page} margin={[20, margin, 20, margin]}>
        <Body name="content" text="暂无说明" size={26} width={width - page.left - page.right - 2 * margin} />
      </list>
      <Note text="点击空白处关闭" bottom={34} centerX={0} />
    </PopUp>
  ),
});
