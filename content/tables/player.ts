import type { Tables } from "../../src/shared/tables";

const maxLevel = 100;

/** Experience from a level to the next: quick at first, then steadily slower. */
const experience = (level: number) => Math.round(8 * level ** 1.5) * 10;

const levels = Array.from({ length: maxLevel }, (_, index) => index + 1);

const tables: Partial<Tables> = {
  levelConfig: Object.fromEntries(levels.map((level) => [level, { exp: experience(level) }])),
  hpReturnConfig: { hpMaxNum: 60 },
  nameGlobalConfig: { changeConsume: { type: 3, id: 0, count: 200 } },
  avatarGlobalConfig: { avatarDefault: 3, avatarbgDefault: 101 },
  avatarConfig: {
    3: { type: 1, icon: 3, avatarDec: "初始头像", sort: 1 },
    101: { type: 2, icon: 101, avatarDec: "初始头像框", sort: 1 },
  },
  sysUnlockConfig: {},
};

export default tables;
