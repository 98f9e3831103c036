// The same moving pictures and texts, drawn by the engine layer and by the bare renderer in turn.
import { Container, Sprite as PixiSprite, Text, WebGLRenderer } from "pixi.js";
import {
  Callback,
  FrameLoop,
  Node2D,
  Sprite,
  stage,
  startEngine,
  type Texture,
  UiPackage,
  UiText,
} from "../src/engine";

const sprites = 1000;
const texts = 200;
const rounds = 6;
const framesPerRound = 80;
/** The first frames of a round fill caches again. */
const warmUp = 10;
const { designWidth: width, designHeight: height } = stage;

const label = (index: number) => `第${index}位英雄`;
const column = (index: number) => ({ x: (index % 8) * 90, y: Math.floor(index / 8) * 50 });

/** Where the n-th picture is at a time; both sides move the same way. */
const place = (index: number, time: number) => ({
  x: ((index * 37 + time * 3) % width) - 20,
  y: ((index * 91 + time * 2) % height) - 20,
});

/** Draws frames and gives the cost of each on the main thread, in milliseconds. */
type Side = (frames: number) => Promise<number[]>;

async function engineSide(texture: Texture): Promise<Side> {
  const root = stage.addChild(new Node2D());
  const moving = Array.from({ length: sprites }, () => {
    const sprite = root.addChild(new Sprite());
    sprite.image = texture;
    return sprite;
  });
  for (let index = 0; index < texts; index++) {
    const text = new UiText();
    text.text = label(index);
    text.stroke = 4;
    const { x, y } = column(index);
    text.setXY(x, y);
    root.addChild(text.node);
  }
  root.visible = false;

  return (frames) =>
    new Promise((resolve) => {
      const costs: number[] = [];
      root.visible = true;
      FrameLoop.add("update", root, () => {
        for (const [index, sprite] of moving.entries()) {
          const { x, y } = place(index, costs.length);
          sprite.pos(x, y);
        }
      });
      FrameLoop.add("destroy", root, () => {
        if (costs.push(FrameLoop.spent) < frames) return;
        FrameLoop.remove("update", root);
        FrameLoop.remove("destroy", root);
        root.visible = false;
        resolve(costs);
      });
    });
}

async function bareSide(texture: Texture): Promise<Side> {
  const renderer = new WebGLRenderer();
  await renderer.init({
    width,
    height,
    antialias: false,
    resolution: 375 / width,
    skipExtensionImports: true,
  });
  document.getElementById("bare")!.append(renderer.canvas);
  const root = new Container();
  const moving = Array.from({ length: sprites }, () => root.addChild(new PixiSprite(texture.pixi)));
  const style = { fontSize: 24, fill: "#ffffff", stroke: { color: "#000000", width: 4 } };
  for (let index = 0; index < texts; index++) {
    const text = root.addChild(new Text({ text: label(index), style }));
    text.position.copyFrom(column(index));
  }

  return async (frames) => {
    const costs: number[] = [];
    while (costs.length < frames) {
      await new Promise(requestAnimationFrame);
      const start = performance.now();
      for (const [index, sprite] of moving.entries()) sprite.position.copyFrom(place(index, costs.length));
      renderer.render(root);
      costs.push(performance.now() - start);
    }
    return costs;
  };
}

/** Mean of the cheaper half: other work on the machine only adds to the cost of a frame. */
function typical(costs: number[]): number {
  const cheap = costs.sort((a, b) => a - b).slice(0, costs.length / 2);
  return cheap.reduce((sum, cost) => sum + cost, 0) / cheap.length;
}

async function measure(): Promise<{ engine: number; bare: number }> {
  await startEngine(document.getElementById("engine")!);
  await new Promise<void>((resolve) => {
    UiPackage.load(
      ["resources/UI/fui/Comm"],
      Callback.make(null, () => resolve()),
    );
  });
  const texture = UiPackage.getByName("Comm")!.getTexture("common_daoju_jinbi")!;
  const engine = await engineSide(texture);
  const bare = await bareSide(texture);
  const costs = { engine: [] as number[], bare: [] as number[] };
  for (let round = 0; round < rounds; round++) {
    costs.engine.push(...(await engine(framesPerRound)).slice(warmUp));
    costs.bare.push(...(await bare(framesPerRound)).slice(warmUp));
  }
  return { engine: typical(costs.engine), bare: typical(costs.bare) };
}

Object.assign(globalThis, { frameCosts: measure() });
