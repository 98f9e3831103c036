import { type PrefabLayout, prefab } from "#layout";
import { soundNumbers } from "../../src/shared/soundNumbers";
import { linkLength } from "../skeletons/shots/bits";
import { marks as markPictures } from "../skeletons/shots/marks";
import { flies, grown, type Shot, shots } from "./shots";

const skill = (name: string) => `resources/prefab/skill/${name}.lh`;
const animation = (name: string | number) => `resources/animation/shot/${name}.skel`;

const Look = ({ name, size }: { name: string; size: number }) => (
  <node3d name="look" scaleX={size} scaleY={size}>
    <script id="SpineMeshRenderer" fields={{ templet: { asset: animation(name) } }} />
  </node3d>
);

/** From the depth of shots down to the ground, between the cells and who stands on them. */
const ground = -36;

/** `grow`: how much larger than at the first stage. */
function shotPrefab(name: string, id: number, shot: Shot, grow: number): PrefabLayout {
  const { kind, look: [look, size] = [id, 1], sound, sparks, shape, low, ...fields } = shot;
  const isChain = kind === "LinkSkillCollider";
  return prefab(
    skill(name),
    <node3d name={`shot ${id}`} z={low ? ground : 0}>
      {!isChain && <Look name={`${look}`} size={size * grow} />}
      <script
        id={kind}
        fields={{
          ...(fields as object),
          ...(shape && { shape: { ...shape } }),
          ...(sound && { sound: soundNumbers[sound] }),
          ...(sparks && { damageEffect: animation(`spark_${sparks}`) }),
          ...(isChain && { linkEffect: { asset: skill(`link_${look}`) }, length: linkLength }),
        }}
      />
    </node3d>,
  );
}

const links = [12, 307].map((look) =>
  prefab(
    skill(`link_${look}`),
    <node3d name="link">
      <script id="SpineMeshRenderer" fields={{ templet: { asset: animation(`link_${look}`) } }} />
    </node3d>,
  ),
);

/** Marks stay on a bug or a hero, all of a kind in the same pose. */
const marks = Object.keys(markPictures).map((name) =>
  prefab(
    `resources/prefab/effect/${name}.lh`,
    <node3d name={name}>
      <script id="SharedSpineRenderer" fields={{ templet: { asset: animation(name) }, animationName: "0" }} />
    </node3d>,
  ),
);

export default [
  ...links,
  ...marks,
  ...Object.entries(shots).flatMap(([name, shot]) => {
    const id = Number(name);
    const first = shotPrefab(name, id, shot, 1);
    return id > 0 && flies(shot) ? [first, shotPrefab(`${name}_4`, id, shot, grown)] : [first];
  }),
] satisfies PrefabLayout[];
