import { prefab } from "#layout";

/** Around a bug that nothing can hurt: a soap bubble. */
export default prefab(
  "resources/prefab/effect/bug_safe.lh",
  <node3d name="Safe">
    <script
      id="SharedSpineRenderer"
      fields={{ source: "resources/animation/monster/effect/bubble.skel", animationName: "bubble" }}
    />
  </node3d>,
);
