import type { TablePart } from "../../src/shared/tables";

const maxLevel = 60;
const levels = Array.from({ length: maxLevel }, (_, index) => index + 1);

export default {
  commanderupConfig: {
    1: Object.fromEntries(levels.map((level) => [level, { atkUp: Math.round(200 * 1.06 ** (level - 1)) }])),
  },
} satisfies TablePart;
