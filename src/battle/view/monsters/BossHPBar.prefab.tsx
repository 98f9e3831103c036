import { prefab } from "#layout";
import { Bright } from "../../../ui/layout";

const width = 230;
const inner = { x: 7, y: 7, width: width - 14, height: 22 };
const layers = [0, 1, 2, 3, 4].map((index) => `ui://Battle/boss_hp_${index}`);

/** A boss's health, over its head. */
export default prefab(
  "resources/prefab/ui/BossHPBar.lh",
  <component name="BossHPBar" width={width} height={36} touchable={false}>
    <image src="boss_hp" width={width} height={36} />
    <loader name="barNext" fit="free" {...inner} />
    <loader name="tail" fit="free" url="ui://Battle/boss_hp_tail" {...inner} />
    <loader name="bar" fit="free" {...inner} />
    <image src="boss_crest" x={-26} y={-8} />
    <Bright name="layerNum" size={22} x={width - 78} y={4} width={66} height={28} align="right" />
    <script id="BossHPBar" fields={{ layer: layers, offsetY: 118 }} />
  </component>,
);
