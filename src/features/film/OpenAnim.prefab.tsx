import { type PrefabLayout, prefab } from "#layout";
import { Bright } from "../../ui/layout";

const folder = "resources/animation/AnimFolder/OpenAnim1";
const middle = { x: 375, y: 667 };

const flash = "resources/animation/083-heji1-dabao/083-heji_White.skel";
const bubble = "resources/animation/085-heji3-dabao/085-heji3_QiPao.skel";

interface Stage {
  scene: string;
  sentence: string;
  /** What shines over the scene, and how it goes. */
  over?: string;
  goes?: string;
}

const stages: readonly Stage[] = [
  { scene: "morning", sentence: "菜园的早晨，豆子刚睡醒。" },
  { scene: "bugs", sentence: "墙外有人，也刚睡醒。饿了。" },
  { scene: "beans", sentence: "三颗排成一排……", over: flash },
  { scene: "soldier", sentence: "……就是一个小兵！", over: flash, goes: "clear" },
  { scene: "fight", sentence: "虫子们排队回家。" },
  { scene: "gate", sentence: "园丁，该你了。", over: bubble },
];

const address = (index: number) => `${folder}/AnimOpenState${index + 1}.lh`;

/** Plays once, then hides with all that it holds: so the last stage ends the film. */
const stage = ({ scene, sentence, over, goes = "Run" }: Stage, index: number): PrefabLayout =>
  prefab(
    address(index),
    <skeleton name={`AnimOpenState${index + 1}`} src={`${folder}/${scene}.skel`} {...middle}>
      <script id="SpineClip" fields={{ params: ["Run,-1,0,0", ""] }} />
      {over ? <skeleton src={over} animation={goes} loop={false} /> : null}
      <Bright text={sentence} size={44} x={-360} y={1080 - middle.y} width={720} height={60} align="center" />
    </skeleton>,
  );

export default [
  ...stages.map(stage),
  prefab(
    `${folder}/OpenAnim.lh`,
    <node name="OpenAnim">
      <node name="OpenAnim1" />
    </node>,
  ),
];
