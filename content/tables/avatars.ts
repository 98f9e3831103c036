import { AttrID } from "../../src/shared/attributes";
import { MoneyType } from "../../src/shared/money";
import type { Tables } from "../../src/shared/tables";
import type { AvatarRow } from "../../src/shared/tables/player";

/** Types of unlock conditions. */
const Cond = { level: 2, hero: 10, heroStars: 52 };

/** Everybody has these from the start. */
const firstAvatar = 3;
const firstFrame = 101;

/** One of each job: they want to be raised first, and then their face makes their job's heroes stronger. */
const jobFaces = [2, 6, 9, 12, 15, 18];

/** The face of each hero. Earned ones are free, others cost 100 gold: whoever sees the red dot can pay. */
function avatar(hero: number): AvatarRow {
  const row = { type: 1, icon: hero, sort: hero === firstAvatar ? 0 : hero } as const;
  const job = jobFaces.indexOf(hero);
  if (job < 0) {
    const price = { type: MoneyType.AWARD_GOLD, id: 0, count: 100 };
    return { ...row, avatarDec: "召唤该英雄后解锁", unlockCond: [Cond.hero, hero, 0], price };
  }
  return {
    ...row,
    avatarDec: "该英雄达到5星后解锁",
    unlockCond: [Cond.heroStars, hero, 5],
    property: [[AttrID.DmgRate_Job_1 + job, 200]],
  };
}

/** After the plain frame one for every tenth level; they give attack and critical damage in turn. */
const frame = (index: number): AvatarRow => ({
  type: 2,
  icon: firstFrame + index,
  avatarDec: `达到${index * 10}级后解锁`,
  unlockCond: [Cond.level, index * 10, 0],
  property:
    index === 0 ? [] : index % 2 > 0 ? [[AttrID.AtkRate, index * 20]] : [[AttrID.CritRate, index * 50]],
  sort: index,
});

const heroes = Array.from({ length: 18 }, (_, index) => index + 1);
const frames = Array.from({ length: 9 }, (_, index) => index);

const tables: Partial<Tables> = {
  avatarGlobalConfig: { avatarDefault: firstAvatar, avatarbgDefault: firstFrame },
  avatarConfig: {
    ...Object.fromEntries(heroes.map((hero) => [hero, avatar(hero)])),
    ...Object.fromEntries(frames.map((index) => [firstFrame + index, frame(index)])),
  },
};

export default tables;
