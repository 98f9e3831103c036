import { inPackage } from "#layout";
import { Body, PopUp, Well } from "../../ui/layout";

const width = 660;
const page = { left: 40, right: 40, top: 84, bottom: 52 };
const margin = 24;

export default inPackage("Notice", {
  NoticeView: (
    <PopUp width={width} height={560}>
      <Well {...page} />
      <list name="NoticeContent" {...page} margin={[20, margin, 20, margin]}>
        <Body name="Content" size={26} leading={12} width={width - page.left - page.right - 2 * margin} />
      </list>
    </PopUp>
  ),
});
