import { inPackage } from "#layout";
import { Body, Frame, Mask, Note, Well } from "../layout";

const width = 660;
const height = 560;
const page = { left: 44, right: 44, top: 84, bottom: 92 };

export default inPackage("HelpTip", {
  HelpTipView: (
    <component width={750} height={1334}>
      <Mask />
      <component
        name="AnimNode"
        width={width}
        height={height}
        pivotX={0.5}
        pivotY={0.5}
        centerX={0}
        centerY={0}
      >
        <Frame
          name="BatchingAnim"
          title="说 明"
          width={width}
          height={height}
          left={0}
          right={0}
          top={0}
          bottom={0}
        >
          <Well {...page} />
          <list name="Page" {...page} scroll="vertical" selection="none" margin={[20, 24, 20, 24]}>
            <Body name="content" text="暂无说明" size={26} width={width - 88 - 48} />
          </list>
          <Note text="点击空白处关闭" bottom={34} centerX={0} />
        </Frame>
      </component>
    </component>
  ),
});
