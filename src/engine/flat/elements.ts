import { applyNodeProps, registerElement } from "../scene/build";
import { registerScript } from "../scene/component";
import { AnimationClipPlayer3D } from "./clipplayer3d";
import { AtlasAnimationRenderer } from "./flipbook";
import { Scale9GridRenderer } from "./nineslice";
import { Node3D } from "./node3d";
import { ParticleCtrl } from "./particlectrl";
import { ParticleLayout } from "./particlelayout";
import { ParticleSystem } from "./particles";
import { QuadMeshRenderer } from "./quad";
import { Scene3D } from "./scene3d";
import { SharedSpineRenderer } from "./sharedspine";
import { SpineMeshRenderer } from "./spine";

registerElement("node3d", (props, children, build) => {
  const node = new Node3D();
  applyNodeProps(node, props);
  node.z = props.z ?? 0;
  node.active = props.active ?? true;
  for (const child of children) node.addChild(build(child));
  return node;
});

registerElement("scene3d", (props, children, build) => {
  const scene = new Scene3D();
  applyNodeProps(scene, props);
  const { cameraX: x = 0, cameraY: y = 0, cameraSize: orthographicVerticalSize = 0 } = props;
  Object.assign(scene.camera, { x, y, orthographicVerticalSize });
  for (const child of children) scene.addChild(build(child));
  return scene;
});

const scripts = {
  AnimationClipPlayer3D,
  AtlasAnimationRenderer,
  ParticleCtrl,
  ParticleLayout,
  ParticleSystem,
  QuadMeshRenderer,
  Scale9GridRenderer,
  SharedSpineRenderer,
  SpineMeshRenderer,
};
for (const [name, type] of Object.entries(scripts)) registerScript(name, type);
