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
const rounds = 5;
const framesPerRound = 60;
const { designWidth: width, designHeight: height } = stage;

const label = (index: number) => `第${index}位英雄`;
const column = (index: number) => ({ x: (index % 8) * 90, y: Math.floor(index / 8) * 50 });
const nextFrame = () => new Promise(requestAnimationFrame);

/** Where the n-th picture is at a time; both sides move the same way. */
const place = (index: number, time: number) => ({
  x: ((index * 37 + time * 3) % width) - 20,
  y: ((index * 91 + time * 2) % height) - 20,
});

interface Side {
  /** Draws one frame and gives its cost on the main thread in milliseconds. */
  frame(time: number): Promise<number>;
}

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
  return {
    async frame(time) {
      root.visible = true;
      const move = {};
      FrameLoop.add("update", move, () => {
        for (const [index, sprite] of moving.entries()) {
          const { x, y } = place(index, time);
          sprite.pos(x, y);
        }
      });
      const cost = await new Promise<number>((resolve) => {
        FrameLoop.add("destroy", move, () => resolve(FrameLoop.spent));
      });
      FrameLoop.remove("update", move);
      FrameLoop.remove("destroy", move);
      root.visible = false;
      return cost;
    },
  };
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
  return {
    async frame(time) {
      await nextFrame();
      const start = performance.now();
      for (const [index, sprite] of moving.entries()) sprite.position.copyFrom(place(index, time));
      renderer.render(root);
      return performance.now() - start;
    },
  };
}

const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1]!;

async function measure(): Promise<{ engine: number; bare: number }> {
  await startEngine(document.getElementById("engine")!);
  await new Promise<void>((resolve) => {
    UiPackage.load(
      ["resources/UI/fui/Comm"],
      Callback.make(null, () => resolve()),
    );
  });
  const texture = UiPackage.getByName("Comm")!.getTexture("common_daoju_jinbi")!;
  const sides = { engine: await engineSide(texture), bare: await bareSide(texture) };
  const costs = { engine: [] as number[], bare: [] as number[] };
  for (let round = 0; round < rounds; round++)
    for (const name of ["engine", "bare"] as const)
      for (let time = 0; time < framesPerRound; time++) {
        const cost = await sides[name].frame(time);
        // The first frames of a round fill caches again.
        if (time > 5) costs[name].push(cost);
      }
  return { engine: median(costs.engine), bare: median(costs.bare) };
}

Object.assign(globalThis, { frameCosts: measure() });
