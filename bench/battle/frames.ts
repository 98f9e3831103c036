import type { Draw, Part } from "./art";

const query = new URLSearchParams(location.search);
const side = query.get("side");
const nextFrame = () => new Promise(requestAnimationFrame);

async function openSide(src: string): Promise<Draw> {
  const frame = document.createElement("iframe");
  frame.src = src;
  document.body.append(frame);
  const inside = frame.contentWindow as Window & { draw?: Draw };
  while (!inside.draw) await nextFrame();
  return inside.draw;
}
async function round(draw: Draw, from: number): Promise<number[]> {
  const costs: number[] = [];
  for (let frame = 0; frame < 40; frame++) {
    await nextFrame();
    const start = performance.now();
    draw(from + frame);
    costs.push(performance.now() - start);
  }
  return costs.slice(10);
}
function typical(costs: number[]): number {
  const cheap = costs.sort((a, b) => a - b).slice(0, costs.length / 2);
  return cheap.reduce((sum, cost) => sum + cost, 0) / cheap.length;
}
async function measure(sides: string[], rounds: number): Promise<number[]> {
  const draws = [];
  for (const each of sides) draws.push(await openSide(each));
  const costs = sides.map(() => [] as number[]);
  for (let r = 0; r < rounds; r++)
    for (const [i, draw] of draws.entries()) costs[i].push(...(await round(draw, r * 40)));
  for (const frame of [...document.querySelectorAll("iframe")]) frame.remove();
  return costs.map(typical);
}
if (side) {
  const { start } = await (side === "told" ? import("./told") : import("./plain"));
  const parts = query.get("parts")!.split(",") as Part[];
  const draw = await start(document.body, parts, (query.get("options") ?? "").split(","));
  Object.assign(globalThis, { draw });
} else Object.assign(globalThis, { measure });
