import { prefab } from "#layout";
import { Bright } from "../../../ui/layout";

/** What the boss has taken, and the time left. */
export default prefab(
  "resources/prefab/ui/TotalDamageUI.lh",
  <component name="TotalDamageUI" width={750} height={0} left={0} right={0} touchable={false}>
    <component name="panel" width={268} height={86} centerX={0} y={163}>
      <image src="glass" left={0} right={0} top={0} bottom={0} />
      <image src="boss_crest" x={14} y={2} />
      <Bright
        name="txtDamage"
        size={40}
        color="#ffe45c"
        x={76}
        y={1}
        width={184}
        height={50}
        align="center"
      />
      <Bright name="txtTime" size={34} x={14} y={44} width={240} height={40} align="center" />
    </component>
    <script id="TotalDamageUI" fields={{ formatTime: "{0}:{1}" }} />
  </component>,
);
