import { ImageSource, Texture as PixiTexture } from "pixi.js";
import {
  AtlasAnimationRenderer,
  DrawList,
  FrameLoop,
  Node2D,
  Node3D,
  QuadMeshRenderer,
  RenderTexture,
  Scene3D,
  SharedMaterial,
  SharedSpineRenderer,
  SkeletonData,
  Sprite,
  stage,
  startEngine,
  Texture,
} from "../../src/engine";
import type { Draw } from "../scene";
import * as art from "./art";
import { counts, kinds } from "./art";

const textureOf = (picture: HTMLCanvasElement) =>
  new Texture(new PixiTexture({ source: new ImageSource({ resource: picture }) }));

const each = <T>(count: number, make: (index: number) => T) =>
  Array.from({ length: count }, (_, i) => make(i));

/** All pieces show cells of one texture that was drawn before. */
function pieces(layer: Node3D): Draw[] {
  const rows = 20;
  const cells = new RenderTexture(100, 100 * rows);
  const brush = new Sprite();
  for (let row = 0; row < 12; row++) {
    brush.size(100, 100).image = textureOf(art.heroPicture(row));
    cells.draw(brush, 0, row * 100, row === 0);
  }
  const material = new SharedMaterial();
  material.albedoTexture = cells;
  for (let i = 0; i < counts.pieces; i++) {
    const { x, y } = art.piecePlace(i);
    const icon = layer.addChild(new Node3D().pos(x, y)).addComponent(QuadMeshRenderer);
    icon.setSize(100, 100);
    icon.material = material;
    icon.setUV(0, (i % 12) / rows, 1, ((i % 12) + 1) / rows);
  }
  return [];
}

function bugs(layer: Node3D): Draw[] {
  const data = each(kinds, (kind) => new SkeletonData(`bug${kind}`, art.bug, [textureOf(art.bugPage(kind))]));
  return each(counts.monsters, (i) => {
    const bug = layer.addChild(new Node3D());
    const picture = bug.addChild(new Node3D()).addComponent(SharedSpineRenderer);
    picture.templet = data[i % kinds];
    picture.play(0, true);
    return (frame) => {
      const { x, y } = art.monsterPlace(i, frame);
      bug.pos(x, y);
    };
  });
}

function effects(layer: Node3D): Draw[] {
  const materials = each(4, (book) => {
    const material = new SharedMaterial(book % 2 ? "additive" : "default");
    material.albedoTexture = textureOf(art.bookPage(book));
    return material;
  });
  return each(counts.effects, (i) => {
    const node = layer.addChild(new Node3D());
    const book = node.addComponent(AtlasAnimationRenderer);
    Object.assign(book, { numX: 4, numY: 2, numMax: 8, loop: true });
    book.setSize(64, 64);
    book.material = materials[i % 4];
    book.replay();
    return (frame) => {
      const { x, y } = art.effectPlace(i, frame);
      node.pos(x, y);
    };
  });
}

function numbers(): Draw[] {
  const page = textureOf(art.digitsPage());
  const digits = each(10, (i) => page.part([i * 32, 0, 32, 40]));
  const layer = stage.addChild(new Node2D());
  return each(counts.numbers, (i) => {
    const list = new DrawList();
    const node = layer.addChild(new Sprite(list));
    const at = art.numberPlace(i);
    return (frame) => {
      const step = frame + i;
      if (step % 50 === 0 || list.callCount === 0) {
        const text = art.numberText(i, step);
        list.clear();
        for (let digit = 0; digit < 4; digit++)
          list.drawImage(digits[Number(text[digit])], digit * 32 - 64, -40);
      }
      const [x, y, scale, alpha] = art.fly((step % 50) / 50);
      node.pos(at.x + x, at.y + y).scale(scale, scale);
      node.alpha = alpha;
    };
  });
}

export async function start(host: HTMLElement): Promise<Draw> {
  await startEngine(host);
  FrameLoop.stop();
  const scene = stage.addChild(new Scene3D());
  const layer = (z: number) => {
    const node = scene.addChild(new Node3D());
    node.z = z;
    return node;
  };
  const draws = [...pieces(layer(1)), ...bugs(layer(2)), ...effects(layer(3)), ...numbers()];
  return (frame) => {
    for (const draw of draws) draw(frame);
    FrameLoop.step(16);
  };
}
