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
import {
  bookPage,
  bug,
  bugPage,
  counts,
  type Draw,
  digitsPage,
  effectPlace,
  fly,
  heroPicture,
  kinds,
  monsterPlace,
  numberPlace,
  numberText,
  type Part,
  piecePlace,
} from "./art";

const texture = (element: HTMLCanvasElement) =>
  new Texture(new PixiTexture({ source: new ImageSource({ resource: element }) }));
const material = (picture: Texture, mode: "default" | "additive" = "default") => {
  const made = new SharedMaterial(mode);
  made.albedoTexture = picture;
  return made;
};

export async function start(host: HTMLElement, parts: Part[], options: string[]): Promise<Draw> {
  await startEngine(host);
  FrameLoop.stop();
  const scene = stage.addChild(new Scene3D());
  const layer = (z: number) => {
    const node = scene.addChild(new Node3D());
    node.z = z;
    return node;
  };
  const draws: Draw[] = [];
  if (options.includes("grid")) {
    const tile = new RenderTexture(40, 40);
    const brush = new Sprite();
    brush.graphics.drawRect(0, 0, 20, 20, "#88aa55");
    brush.graphics.drawRect(20, 0, 20, 20, "#557733");
    brush.graphics.drawRect(0, 20, 20, 20, "#557733");
    brush.graphics.drawRect(20, 20, 20, 20, "#88aa55");
    tile.draw(brush);
    tile.pixi.source.style.addressMode = "repeat";
    tile.pixi.source.style.update();
    const ground = layer(0).addChild(new Node3D()).addComponent(QuadMeshRenderer);
    ground.setSize(700, 600);
    ground.material = material(tile);
    ground.setUV(0, 0, 3.5, 3);
  }
  if (parts.includes("pieces")) {
    const max = 20;
    const atlas = new RenderTexture(100, 100 * max);
    const brush = new Sprite();
    const heroes = Array.from({ length: 12 }, (_, row) => texture(heroPicture(row)));
    const paint = () => {
      for (let row = 0; row < 12; row++) {
        brush.size(100, 100).image = heroes[row];
        atlas.draw(brush, 0, row * 100, row === 0);
      }
    };
    paint();
    document.querySelector("canvas")!.addEventListener("webglcontextrestored", paint);
    const shared = material(atlas);
    const board = layer(1);
    for (let i = 0; i < counts.pieces; i++) {
      const icon = board.addChild(new Node3D());
      const quad = icon.addComponent(QuadMeshRenderer);
      quad.setSize(100, 100);
      quad.material = shared;
      const row = i % 12;
      quad.setUV(0, row / max, 1, (row + 1) / max);
      const { x, y } = piecePlace(i);
      icon.pos(x, y);
    }
  }
  if (parts.includes("monsters")) {
    const field = layer(2);
    const data = Array.from(
      { length: kinds },
      (_, kind) => new SkeletonData(`bug${kind}`, bug, [texture(bugPage(kind))]),
    );
    for (let i = 0; i < counts.monsters; i++) {
      const monster = field.addChild(new Node3D());
      const picture = monster.addChild(new Node3D());
      const spine = picture.addComponent(SharedSpineRenderer);
      spine.templet = data[i % kinds];
      spine.play(0, true);
      draws.push((frame) => {
        const { x, y } = monsterPlace(i, frame);
        monster.pos(x, y);
      });
    }
  }
  if (parts.includes("effects")) {
    const effects = layer(3);
    const sparks = Array.from({ length: 4 }, (_, k) =>
      material(texture(bookPage(k)), k % 2 ? "additive" : "default"),
    );
    for (let i = 0; i < counts.effects; i++) {
      const node = effects.addChild(new Node3D());
      const book = node.addComponent(AtlasAnimationRenderer);
      book.setSize(64, 64);
      book.material = sparks[i % 4];
      Object.assign(book, { numX: 4, numY: 2, numMax: 8, loop: true });
      book.replay();
      draws.push((frame) => {
        const { x, y } = effectPlace(i, frame);
        node.pos(x, y);
      });
    }
  }
  if (parts.includes("numbers")) {
    const page = texture(digitsPage());
    const digits = Array.from({ length: 10 }, (_, i) => page.part([i * 32, 0, 32, 40]));
    const hud = stage.addChild(new Node2D());
    for (let i = 0; i < counts.numbers; i++) {
      const list = new DrawList();
      const node = hud.addChild(new Sprite(list));
      const at = numberPlace(i);
      draws.push((frame) => {
        const step = frame + i;
        if (step % 50 === 0 || list.callCount === 0) {
          const text = numberText(i, step);
          list.clear();
          for (let d = 0; d < 4; d++) list.drawImage(digits[Number(text[d])], d * 32 - 64, -40);
        }
        const [x, y, scale, alpha] = fly((step % 50) / 50);
        node.pos(at.x + x, at.y + y).scale(scale, scale);
        node.alpha = alpha;
      });
    }
  }
  return (frame) => {
    for (const draw of draws) draw(frame);
    FrameLoop.step(16);
  };
}
