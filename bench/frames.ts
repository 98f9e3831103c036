// The same pictures, drawn by the engine layer and by the bare renderer in turn. Each has a page of its own inside this
// one: what the engine changes in the renderer must not help or hinder the other.
import type { Draw } from "./scene";

const scenes = {
  /** Moving pictures and texts. */
  sprites: { engine: () => import("./engine"), bare: () => import("./bare") },
  /** The fullest moment of a fight. */
  battle: { engine: () => import("./battle/engine"), bare: () => import("./battle/plain") },
};
export type Scene = keyof typeof scenes;
type Side = keyof (typeof scenes)[Scene];

const rounds = 12;
const framesPerRound = 40;
/** The first frames of a round fill caches again. */
const warmUp = 10;

const nextFrame = () => new Promise(requestAnimationFrame);

async function openSide(scene: Scene, side: Side): Promise<Draw> {
  const frame = document.createElement("iframe");
  frame.src = `?scene=${scene}&side=${side}`;
  document.body.append(frame);
  const inside = frame.contentWindow as Window & { draw?: Draw };
  while (!inside.draw) await nextFrame();
  return inside.draw;
}

/** What frames cost on the main thread, in milliseconds. */
async function measureRound(draw: Draw): Promise<number[]> {
  const costs: number[] = [];
  for (let frame = 0; frame < framesPerRound; frame++) {
    await nextFrame();
    const start = performance.now();
    draw(frame);
    costs.push(performance.now() - start);
  }
  return costs.slice(warmUp);
}

/** Mean of the cheaper half: other work on the machine only adds to the cost of a frame. */
function typical(costs: number[]): number {
  const cheap = costs.sort((a, b) => a - b).slice(0, costs.length / 2);
  return cheap.reduce((sum, cost) => sum + cost, 0) / cheap.length;
}

async function measure(scene: Scene): Promise<Record<Side, number>> {
  const [engine, bare] = [await openSide(scene, "engine"), await openSide(scene, "bare")];
  const costs = { engine: [] as number[], bare: [] as number[] };
  for (let round = 0; round < rounds; round++) {
    costs.engine.push(...(await measureRound(engine)));
    costs.bare.push(...(await measureRound(bare)));
  }
  for (const frame of [...document.querySelectorAll("iframe")]) frame.remove();
  return { engine: typical(costs.engine), bare: typical(costs.bare) };
}

const query = new URLSearchParams(location.search);
const side = query.get("side") as Side | null;
if (side) {
  const { start } = await scenes[query.get("scene") as Scene][side]();
  Object.assign(globalThis, { draw: await start(document.body) });
} else Object.assign(globalThis, { frameCosts: measure });
