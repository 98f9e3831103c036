import { Bright } from "../../../ui/layout";
import { resultScreen } from "./screen";

export default resultScreen("ResultFail", {
  banner: "result_banner_lost",
  title: "这次没守住",
  awards: 780,
  children: (
    <component name="growUpGroup" x={47} y={1154} width={656} height={170}>
      <image src="glass" left={0} right={0} top={0} bottom={0} />
      <Bright
        text="这里能帮上忙"
        size={24}
        color="#ffe45c"
        x={20}
        y={4}
        width={616}
        height={36}
        align="center"
      />
      <Bright name="txtTip" size={28} x={20} y={66} width={616} height={60} align="center" />
      <list
        name="listGrowUp"
        item="Battle/GrowUpItem"
        x={20}
        y={36}
        width={616}
        height={130}
        margin={[10, 0, 0, 0]}
        flow="row"
        columnGap={16}
        align="center"
      />
    </component>
  ),
});
