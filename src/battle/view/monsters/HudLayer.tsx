/** Tints of numbers by the job of who struck; 0 has none. */
const tints = ["#ffffff", "#ffd0b8", "#c4e9ff", "#d6f7b4", "#e6d0ff", "#f5ddb8", "#fff3b0"];

/** Numbers and boss bars, over the scene and under the buttons. */
export const HudLayer = () => (
  <node name="Numbers" left={0} right={0} top={0} bottom={0} touchable={false}>
    <node name="HudLayer" centerX={0} centerY={0}>
      <script
        id="HeadUpDisplay"
        fields={{
          flowAnimation: { asset: "resources/animation/flow.mc" },
          flowSmall: { asset: "resources/animation/flow_small.mc" },
          bossHPPrefab: { asset: "resources/prefab/ui/BossHPBar.lh" },
          flowColor: tints,
        }}
      />
    </node>
  </node>
);
