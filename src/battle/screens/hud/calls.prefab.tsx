import { prefab } from "#layout";

/** Short animations that call out what begins; they close by themselves. */
const call = (name: "StartFightAnim" | "CelebrateAnim", skeleton: string, sound: number) =>
  prefab(
    `resources/prefab/ui/${name}.lh`,
    <node name={name} left={0} right={0} top={0} bottom={0} touchable={false}>
      <skeleton
        src={`resources/animation/battle/${skeleton}.skel`}
        animation="call"
        loop={false}
        centerX={0}
        centerY={0}
      />
      <script id="PlayAnimUI" fields={{ sound }} />
    </node>,
  );

export default [call("StartFightAnim", "startFight", 215), call("CelebrateAnim", "celebrate", 104)];
