import { type PrefabLayout, prefab } from "#layout";
import { grounds } from "../art/moving";

const picture = (name: string) => ({ asset: `resources/UI/Image/Backdrop/${name}.png` });

/** Behind all windows; see Scene3DMgr. */
const scene = prefab(
  "resources/Scenes/BgScene.ls",
  <scene3d name="Scene3D" zOrder={-1}>
    <node3d name="Scene3DBg" active={false} />
  </scene3d>,
);

export default [
  scene,
  ...Object.keys(grounds).map((name) =>
    prefab(
      `resources/UI/3DBg/${name}.lh`,
      <node3d name={name}>
        <script
          id="2UAihRl7Rt6epf3EOGSrmQ"
          fields={{
            mainTexture: picture(`${name}_ground`),
            addTexture: picture(`${name}_tile`),
            moveImageWidth: 200,
            moveImageHeight: 200,
            u_OffsetSpeedX: 0.08,
            u_OffsetSpeedY: -0.12,
          }}
        />
      </node3d>,
    ),
  ),
] satisfies PrefabLayout[];
