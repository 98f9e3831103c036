import { prefab } from "#layout";
import { Bright, Button } from "../../../ui/layout";

const fields = { cd: 9, cdClose: 2, bindName: "count", bgColor: "#d92a1530" };

export default prefab(
  "resources/prefab/ui/ReviveUI.lh",
  <node name="ReviveUI" left={0} right={0} top={0} bottom={0}>
    <node name="page" width={750} height={900} centerX={0} centerY={-20}>
      <image src="ribbon" x={95} y={30} width={560} height={104} />
      <Bright text="围墙倒了" size={50} x={175} y={36} width={400} height={76} align="center" />
      <Bright
        text="砖头还热着，现在补还来得及"
        size={28}
        x={75}
        y={150}
        width={600}
        height={44}
        align="center"
      />
      <skeleton name="anim" src="resources/animation/battle/revive.skel" x={375} y={380}>
        <script id="SpineClip" fields={{ params: ["ring,0,0,0"], replayOnEnable: true }} />
      </skeleton>
      <Bright
        name="txtCountdown"
        size={76}
        x={375}
        y={390}
        width={140}
        height={92}
        align="center"
        pivotX={0.5}
        pivotY={0.5}
        anchor
      />
      <Button
        name="btnFree"
        kind="go"
        label="请人修"
        sign="ui://Comm/shangdian_btn_mini_lv_shiping"
        x={125}
        y={610}
      />
      <Button name="btnCost" kind="go" label="×30" sign="ui://Comm/common_huobi_btn_baoshi" x={395} y={610} />
      <Bright text="修好一半" size={24} x={125} y={704} width={230} height={36} align="center" />
      <Bright text="整面修好" size={24} x={395} y={704} width={230} height={36} align="center" />
      <button name="btnClose" x={275} y={764} width={200} height={64}>
        <Bright text="不修了" size={28} width={200} height={64} align="center" />
      </button>
    </node>
    <script id="ReviveUI" fields={fields} />
  </node>,
);
