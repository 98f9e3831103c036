import { Bright, Button } from "../../../ui/layout";
import { battleView } from "../battleView";

export default battleView(
  "PassRouletteUI",
  {},
  <graph left={0} right={0} top={0} bottom={0} fillColor="#c82a1530" />,
  <component name="page" width={750} height={1000} centerX={0} centerY={0} touchThrough>
    <image src="ribbon" x={95} y={20} width={560} height={104} touchable={false} />
    <Bright
      text="好运转盘"
      size={46}
      x={175}
      y={26}
      width={400}
      height={76}
      align="center"
      touchable={false}
    />
    <component name="wheel" x={50} y={150} width={650} height={650} touchThrough>
      <image src="roulette_wheel" width={650} height={650} />
      <component name="cellRoot" x={325} y={325} width={0} height={0} />
      <component name="selectRoot" x={325} y={325} width={0} height={0} touchable={false} />
      <component x={225} y={220} width={200} height={210} touchable={false}>
        <image src="roulette_hub" width={200} height={210} />
        <Bright text="好运" size={50} width={200} height={190} align="center" />
      </component>
      <button name="btnStart" x={225} y={220} width={200} height={210}>
        <image src="roulette_hub" width={200} height={210} />
        <Bright text="开始" size={50} width={200} height={190} align="center" />
      </button>
    </component>
    <Button name="btnSkip" kind="no" label="跳过" x={260} y={840} />
    <component name="resultView" width={750} height={1000} touchThrough visible={false}>
      <list
        name="resultList"
        item="Battle/PassAwardItem"
        x={75}
        y={170}
        width={600}
        height={640}
        lineGap={12}
        vAlign="middle"
        scroll="none"
      />
    </component>
    <Button name="btnClose" kind="yes" label="收下" x={260} y={840} />
  </component>,
);
