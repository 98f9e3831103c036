import { soundNumbers } from "../../src/shared/soundNumbers";
import type { TablePart } from "../../src/shared/tables";
import { landOf, mapOf, modeLands } from "./battle/lands";
import chapters from "./chapters";

const names = ["菜园", "蘑菇洼", "萤火湿地", "南瓜地", "旧石场", "霜雪坡"];

const towers = [modeLands.temple, modeLands.tower];

const map = (id: number, land: number) => {
  const bgm = towers.includes(id) ? soundNumbers.towerMusic : soundNumbers.battleMusic;
  return [id, { name: names[land - 1], bgm, map: id }] as const;
};

export default {
  mapConfig: Object.fromEntries([
    ...names.map((_, index) => map(index + 1, index + 1)),
    ...Object.keys(chapters.mainlineconfig).map((id) => map(mapOf(Number(id)), landOf(Number(id)))),
  ]),
} satisfies TablePart;
