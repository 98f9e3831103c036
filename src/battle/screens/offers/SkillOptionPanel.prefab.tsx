import { Bar, Bright, Button } from "../../../ui/layout";
import { battleView } from "../battleView";

export default battleView(
  "SkillOptionPanel",
  {},
  <graph left={0} right={0} top={0} bottom={0} fillColor="#c82a1530" />,
  <component
    name="page"
    width={750}
    height={940}
    centerX={0}
    centerY={-10}
    touchThrough
    transitions={[
      {
        name: "deal",
        steps: [
          { target: "head", prop: "scale", from: 0.4, to: 1, duration: 0.28, ease: "backOut" },
          { target: "head", prop: "alpha", from: 0, to: 1, duration: 0.15 },
        ],
      },
    ]}
  >
    <component name="head" width={750} height={150} pivotX={0.5} pivotY={0.5} touchable={false}>
      <image src="ribbon" x={95} y={10} width={560} height={104} />
      <Bright name="txtTitle" size={46} x={175} y={16} width={400} height={76} align="center" />
    </component>
    <component name="expBar" x={175} y={122} width={400} height={44} touchable={false}>
      <Bright name="txtLv" size={28} width={90} height={44} align="center" />
      <Bar name="expProgress" thin color="grape" x={92} y={13} width={300} />
    </component>
    <list
      name="optionArea"
      item="Battle/SkillOptionItem"
      x={15}
      y={184}
      width={720}
      height={480}
      flow="row"
      columnGap={12}
      align="center"
      scroll="none"
    />
    <Button
      name="btnRefresh"
      kind="go"
      label="换一批"
      sign="ui://Comm/shangdian_btn_mini_lv_shiping"
      x={260}
      y={676}
    />
    <Bright name="txtRefresh" size={24} x={125} y={774} width={500} height={36} align="center" />
    <button name="btnHide" x={636} y={680} width={84} height={88}>
      <image src="btn_eye" />
    </button>
    <list
      name="usingList"
      item="Battle/SkillUsingIcon"
      x={25}
      y={822}
      width={700}
      height={96}
      flow="row"
      columnGap={8}
      align="center"
    />
  </component>,
);
