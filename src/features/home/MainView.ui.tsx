import { inPackage } from "#layout";
import type { TransitionProps } from "../../shared/layout/format";
import { Bar, Bright, Button, Holder } from "../../ui/layout";
import { island } from "./homeAssets";

/** A currency with its balance; it takes no taps. */
const Balance = ({ name, icon, x }: { name: string; icon: string; x: number }) => (
  <component name={name} x={x} y={36} width={140} height={54} touchable={false}>
    <image src="glass_round" x={14} y={5} width={126} height={44} />
    <image src={icon} width={54} height={54} />
    <Bright name="Count" size={24} x={54} y={5} width={78} height={44} align="center" />
  </component>
);

/** The island rises and sinks for ever. */
const float: TransitionProps = {
  name: "Float",
  autoPlay: true,
  times: -1,
  steps: [
    { target: "Island", prop: "y", from: -10, to: 10, duration: 3, ease: "quadInOut", repeat: 1, yoyo: true },
  ],
};

export default inPackage("Main", {
  MainView: (
    <component width={750} height={1334}>
      <graph left={0} right={0} top={0} bottom={0} fillColor="#8fdaf0" />
      <Holder name="Garden" centerX={0} centerY={0} />
      <component width={640} height={460} centerX={0} centerY={-190} touchable={false} transitions={[float]}>
        <loader name="Island" url={island} width={640} height={460} />
      </component>
      <component name="Node" width={750} height={180} touchThrough>
        <image src="glass" x={86} y={42} width={226} height={92} />
        <Bright name="NameTxt" size={26} x={158} y={46} width={146} height={40} align="left" ellipsis />
        <Bar name="LevelProgressBar" thin color="sky" x={156} y={98} width={146} />
        <component name="IconFrame" x={10} y={20} width={140} height={140} touchable={false}>
          <loader name="Icon" x={18} y={18} width={104} height={104} />
          <loader name="IconFrame" width={140} height={140} />
        </component>
        <Bright name="LvTxt" size={26} x={30} y={126} width={100} height={36} align="center" />
        <Balance name="Item4" icon="common_daoju_tili" x={320} />
        <Balance name="Item2" icon="common_daoju_jinbi" x={463} />
        <Balance name="Item3" icon="common_daoju_baoshi" x={606} />
        <button name="SetBtn" x={656} y={112} width={84} height={84}>
          <image src="main_btn_set" />
        </button>
      </component>
      <Button name="StartBtn" kind="main" label="出发" centerX={0} bottom={190} />
    </component>
  ),
});
