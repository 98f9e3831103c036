/*
 * Builds the skeletons for the drawing of heroes and exports them by their file paths. `Seed`
 * holds the bean with its light, shards and sparks; its `gather` leads up to the bursting and its
 * `burst` carries on from there, so the end of one has to fit the start of the other. `highlight`
 * and `single` play both on a rig of their own, while the other builders make effects without a
 * bean. Places and times that look random are reckoned from an index, so each build gives the same
 * result.
 */
import { type Bone, type Motion, type Part, Rig, type SkeletonMap } from "../../tools/skeleton";
import { eyes, mouths, shapes, solid } from "../art/draw/bean";
import { all, at, glint, oval, picture, stroke } from "../art/draw/pen";
import { type Color, colors, glow, ink, mix, plain, qualityPaint } from "../art/palette";
import { beams, glitter, light, star } from "./draw/light";

// Whoever is drawn comes out of a bean: it drops in, wakes up and bursts. Its colour tells who it will be before he is
// seen.

/** Colours of plain, epic and legendary beans. */
const looks: Readonly<Record<string, Color>> = {
  plain: colors.leaf,
  epic: qualityPaint[3],
  legend: qualityPaint[4],
};

const { outline, face } = shapes.kidney;
/**
 * Expressions are drawn about 0 0; `beanOf` moves them to the face of the shape.
 */
const sleeping = all(stroke("M-38-1q11 9 22 0M16-1q11 9 22 0", ink, 7), mouths.calm);
const awake = all(eyes.round, mouths.grin);

const beanOf = (color: Color, expression: string) =>
  picture(256, 256, solid(outline, color, 15, 8), glint(100, 92, 15, 8), at(face[0], face[1], expression));

/** Light breaks out where the skin tears. */
const tears = picture(
  256,
  256,
  ...[
    "M132 58L118 84L140 104L122 128",
    "M205 140L178 150L186 176L160 188",
    "M74 126L98 140L86 166L108 186L96 214",
    "M128 228L136 204L122 190",
  ].flatMap((tear) => [stroke(tear, "#fff6c0", 15, 0.55), stroke(tear, "#ffffff", 7)]),
);

const shard = (color: Color) =>
  picture(60, 52, solid("M8 30Q14 6 34 8Q54 12 52 34Q36 26 28 42Q14 44 8 30Z", color, 8, 5));

/**
 * Shared by the sparks of the bean and the glints over cards and pools.
 */
const spark = glitter(46);
const flashArt = light(
  420,
  [0, "#ffffff", 1],
  [0.45, "#fffbea", 0.95],
  [0.75, "#ffe9a0", 0.4],
  [1, "#ffd257", 0],
);

/** Keys of a shaking that gets faster and wider until it ends. */
function shaking(from: number, to: number, most: number): [time: number, angle: number, move: "soft"][] {
  // Begins and ends at 0, so that the bean stands straight before and after.
  const keys: [number, number, "soft"][] = [[from, 0, "soft"]];
  let gap = (to - from) / 6;
  // Each gap is 0.82 of the one before but at least 0.035, and the swing grows from 0.3 of `most`
  // towards all of it. From 0.46 to 1.56 with 17 degrees, the first keys are about 7 degrees at
  // 0.64 and -9 at 0.79. Stopping 0.02 early keeps the last swing ahead of the closing key.
  for (
    let time = from + gap, side = 1;
    time < to - 0.02;
    gap = Math.max(0.035, gap * 0.82), time += gap, side = -side
  )
    keys.push([time, side * most * (0.3 + (0.7 * (time - from)) / (to - from)), "soft"]);
  keys.push([to, 0, "soft"]);
  return keys;
}

/** Parts that all these effects share; those that have a colour come once for each look. */
class Seed {
  private readonly halo: Bone;
  private readonly fans: Bone[];
  private readonly bean: Bone;
  private readonly flash: Bone;
  private readonly shards: Bone[];
  private readonly sparks: Bone[];
  /**
   * Stays empty without light, as does `fanParts`; the loops over them then do nothing.
   */
  private readonly lights: Part[] = [];
  private readonly fanParts: Part[] = [];
  /**
   * Both faces of each bean, so that `burst` can hide them together.
   */
  private readonly beans: Part[] = [];
  private readonly lids: Part[] = [];
  private readonly open: Part[] = [];
  private readonly tears: Part;
  private readonly white: Part;
  private readonly pieces: Part[] = [];

  constructor(
    rig: Rig,
    names: readonly string[],
    private readonly size: number,
    hasLight: boolean,
  ) {
    const { root } = rig;
    // With a single name there is nothing to choose between, so its parts get no skin. With
    // several, each colour goes into the skin of its name.
    const skinOf = (name: string) => (names.length > 1 ? name : undefined);
    const each = (draw: (name: string, color: Color, skin: string | undefined) => void) => {
      for (const name of names) draw(name, looks[name], skinOf(name));
    };
    // Parts are added from back to front: light, bean, tears, flash, shards and sparks.
    this.halo = rig.bone("halo", root);
    this.fans = [0, 1].map((index) => rig.bone(`fan ${index}`, root));
    if (hasLight)
      each((name, color, skin) => {
        const paint = plain(color);
        const soft = light(820, [0, glow, 0.9], [0.25, paint, 0.75], [0.6, paint, 0.3], [1, paint, 0]);
        // Soft light needs few pixels: at a density of 0.25 a picture of 820 takes 205 a side.
        this.lights.push(rig.part(`halo ${name}`, this.halo, soft, { density: 0.25, skin }));
        const bright = mix(paint, glow, 0.35);
        for (const [index, art] of [
          beams(1500, 11, 12, bright, 0.75),
          beams(1240, 7, 8, glow, 0.6),
        ].entries())
          this.fanParts.push(
            rig.part(`fan ${index} ${name}`, this.fans[index], art, {
              density: 0.25,
              blend: "additive",
              skin,
            }),
          );
      });
    // The bone of the bean sits at its feet, so that squashing presses it against the ground. With
    // a size of 1.15 the feet are at 115 and the middle of the picture at 115 - 102 * 1.15, close
    // to 0.
    const feet = 100 * size;
    this.bean = rig.bone("bean", root, { y: feet, scaleX: size, scaleY: size });
    each((name, color, skin) => {
      const part = (kind: string, expression: string) =>
        rig.part(`${kind} ${name}`, this.bean, beanOf(color, expression), { x: 0, y: -102, skin });
      this.lids.push(part("asleep", sleeping));
      this.open.push(part("awake", awake));
    });
    this.beans.push(...this.lids, ...this.open);
    this.tears = rig.part("tears", this.bean, tears, { y: -102, blend: "additive" });
    this.flash = rig.bone("flash", root);
    this.white = rig.part("flash", this.flash, flashArt, { density: 0.5, blend: "additive" });
    // There are nine bones, but each carries one part for every name, so all colours share the
    // same flight. Steps of 53 degrees keep the shards from looking alike.
    this.shards = Array.from({ length: 9 }, (_, index) => {
      const bone = rig.bone(`shard ${index}`, root, { rotation: index * 53 });
      each((name, color, skin) => {
        this.pieces.push(rig.part(`shard ${index} ${name}`, bone, shard(color), { skin }));
      });
      return bone;
    });
    // Each way is turned by 137.5 degrees more than the last, the golden angle, which spreads the
    // sparks without a visible order. A spark then only moves along the y of its way to come
    // closer to the middle or leave it.
    this.sparks = Array.from({ length: 14 }, (_, index) => {
      const way = rig.bone(`way ${index}`, root, { rotation: index * 137.5 });
      const bone = rig.bone(`spark ${index}`, way);
      rig.part(`spark ${index}`, bone, spark, { blend: "additive" });
      return bone;
    });
  }

  private hide(motion: Motion, parts: readonly Part[]): void {
    // One key at the start is enough to keep a part unseen through the whole motion.
    for (const part of parts) motion.fade(part, [[0, 0]]);
  }

  /** The bean drops in, stirs, and is about to burst when the motion ends. */
  gather(motion: Motion, drop: number): void {
    const { seconds } = motion;
    // The bean opens its eyes after 0.45 of the time that follows the landing: at about 0.86 for a
    // drop of 0.26 in 1.6 seconds. The tears and the beams wait for this moment, too.
    const wakes = drop + (seconds - drop) * 0.45;
    motion.move(this.bean, [
      [0, 0, -900, "in"],
      [drop, 0, 0],
    ]);
    // Falls stretched, lands flat, swells, and is drawn together at the end, where the flash takes
    // over. The keys keep their order only while the motion lasts more than 0.32 seconds beyond
    // the drop; `single` has 0.46.
    motion.size(this.bean, [
      [0, 0.9, 1.15],
      [drop, 0.92, 1.12],
      [drop + 0.05, 1.28, 0.72, "out"],
      [drop + 0.14, 0.92, 1.1, "soft"],
      [drop + 0.22, 1, 1, "soft"],
      [seconds - 0.1, 1.16, 1.2, "in"],
      [seconds, 0.7, 0.66],
    ]);
    // Starts when the bounce has nearly settled and stops just before the end, so that the bean
    // bursts upright.
    motion.turn(this.bean, shaking(drop + 0.2, seconds - 0.04, 17));
    for (const part of this.lids)
      motion.show(part, [
        [0, true],
        [wakes, false],
      ]);
    for (const part of this.open)
      motion.show(part, [
        [0, false],
        [wakes, true],
      ]);
    motion.fade(this.tears, [
      [0, 0],
      [wakes, 0, "in"],
      [seconds, 1],
    ]);
    // Flash and shards belong to the burst and would otherwise be seen from the start.
    this.hide(motion, [this.white, ...this.pieces]);
    for (const part of this.lights)
      motion.fade(part, [
        [0, 0],
        [drop, 0, "out"],
        [drop + 0.1, 0.7],
        [seconds, 1],
      ]);
    motion.size(this.halo, [
      [0, 0.2, 0.2],
      [drop, 0.3, 0.3, "out"],
      [drop + 0.12, 0.75, 0.75, "soft"],
      [seconds - 0.12, 1.15, 1.15, "in"],
      [seconds, 0.4, 0.4],
    ]);
    for (const part of this.fanParts)
      motion.fade(part, [
        [0, 0],
        [wakes - 0.1, 0, "in"],
        [seconds - 0.1, 0.85],
        [seconds, 0.4],
      ]);
    // The two fans turn against each other, so that their beams keep crossing.
    for (const [index, fan] of this.fans.entries())
      motion.turn(fan, [
        [0, 0],
        [seconds, index ? -70 : 90],
      ]);
    // Light from all around runs into the bean.
    const span = seconds - drop;
    for (const [index, bone] of this.sparks.entries()) {
      // The broken part of index * 0.618 scatters the starts over the first 0.6 of the span. Each
      // flight takes 0.36 of it, so the latest arrives before 0.96. For a span of 1.34 after a
      // drop of 0.26, spark 1 flies from about 0.76 to 1.24.
      const start = drop + ((index * 0.618) % 1) * span * 0.6;
      const end = start + span * 0.36;
      const reach = 420 * this.size + (index % 3) * 60;
      motion.move(bone, [
        [0, 0, -reach],
        [start, 0, -reach, "in"],
        [end, 0, -30],
      ]);
      // The spark keeps its size up to the end of its flight and is gone 0.01 seconds later, as if
      // swallowed.
      motion.size(bone, [
        [0, 0, 0],
        [start, 0, 0, "out"],
        [start + span * 0.12, 1.1, 1.1],
        [end, 0.3, 0.3, "hold"],
        [end + 0.01, 0, 0],
      ]);
    }
  }

  /** Out of the light steps the hero; the light stays behind him. */
  burst(motion: Motion, stays: boolean): void {
    const { seconds } = motion;
    this.hide(motion, [...this.beans, this.tears]);
    motion.size(this.flash, [
      [0, 0.6, 0.6, "out"],
      [0.3, 3.2 * this.size, 3.2 * this.size],
    ]);
    // Full white for the first tenth of a second covers the change from the bean to its pieces.
    motion.fade(this.white, [
      [0, 1],
      [0.1, 1],
      [0.34, 0],
    ]);
    motion.size(this.halo, [
      [0, 0.6, 0.6, "out"],
      [0.25, 1.5, 1.5, "soft"],
      [0.6, 1.3, 1.3],
    ]);
    // Light that stays keeps its full opacity to the end; other light fades in the last 0.2
    // seconds.
    const last = stays ? 1 : 0;
    for (const part of [...this.lights, ...this.fanParts])
      motion.fade(part, [
        [0, 1],
        [seconds - 0.2, 1],
        [seconds, last],
      ]);
    for (const [index, fan] of this.fans.entries()) {
      motion.size(fan, [
        [0, 0.5, 0.5, "out"],
        [0.3, 1.12, 1.12, "soft"],
        [0.55, 1, 1],
      ]);
      // Multiplied by the length, so the fans turn at the same speed however long the motion is:
      // 15 degrees a second one way, 12 the other.
      motion.turn(fan, [
        [0, 0],
        [seconds, (index ? -12 : 15) * seconds],
      ]);
    }
    for (const [index, bone] of this.shards.entries()) {
      // Nine shards leave 40 degrees apart. At a size of 1.15 the first has a reach of 379.5,
      // which puts it at about 350 108 after 0.45 seconds; then it falls to a y of about 488.
      const angle = (index / this.shards.length) * 2 * Math.PI + 0.4;
      const reach = (330 + (index % 3) * 70) * this.size;
      const [x, y] = [reach * Math.cos(angle), reach * Math.sin(angle)];
      motion.move(bone, [
        [0, 0, 0, "out"],
        [0.45, x, y - 40, "in"],
        [0.95, x * 1.15, y + 340],
      ]);
      motion.turn(bone, [
        [0, 0],
        [0.95, index % 2 ? 150 : -160],
      ]);
    }
    for (const part of this.pieces)
      motion.fade(part, [
        [0, 1],
        [0.6, 1],
        [0.95, 0],
      ]);
    for (const [index, bone] of this.sparks.entries()) {
      const reach = (380 + (index % 4) * 55) * this.size;
      motion.move(bone, [
        [0, 0, -60, "out"],
        [0.6, 0, -reach],
      ]);
      // The sparks go out in five groups, the last at 0.8 + 4 * 0.12 = 1.28 seconds. A burst
      // shorter than that would cut them off.
      motion.size(bone, [
        [0, 1.5, 1.5, "soft"],
        [0.35 + (index % 5) * 0.12, 1, 1, "in"],
        [0.8 + (index % 5) * 0.12, 0, 0],
      ]);
    }
  }
}

/** The lights go out around the stage. */
const veil = light(
  1800,
  [0, "#12082b", 0],
  [0.25, "#12082b", 0.12],
  [0.6, "#12082b", 0.62],
  [1, "#12082b", 0.85],
);
/**
 * A faint wide stroke under a narrow bright one makes the ring glow. It reaches to 184 + 10 = 194,
 * inside the half of 200.
 */
const ring = picture(
  400,
  400,
  stroke(oval(200, 200, 184), glow, 20, 0.35),
  stroke(oval(200, 200, 184), glow, 8),
);

/** A rare hero among ten has the stage for himself. For a legend stars fly, too. */
function highlight() {
  const rig = new Rig();
  // Added first, so that it lies behind the bean and its light; the wave and the stars come later
  // and lie in front.
  const dark = rig.part("veil", rig.root, veil, { density: 0.1 });
  const seed = new Seed(rig, ["epic", "legend"], 1.15, true);
  const wave = rig.bone("wave");
  const wavePart = rig.part("wave", wave, ring, { blend: "additive", density: 0.6 });
  const stars = Array.from({ length: 12 }, (_, index) => {
    const bone = rig.bone(`star ${index}`);
    // Being in the skin of the legend alone, the stars do not show for an epic hero.
    const part = rig.part(`star ${index}`, bone, star(54 + (index % 3) * 16), { skin: "legend" });
    return { bone, part };
  });
  rig.animation("gather", 1.6, (motion) => {
    motion.fade(dark, [
      [0, 0],
      [0.25, 1],
    ]);
    // The wave and the stars wait for the burst, so they are hidden while the bean gathers.
    motion.fade(wavePart, [[0, 0]]);
    for (const { part } of stars) motion.fade(part, [[0, 0]]);
    seed.gather(motion, 0.26);
  });
  rig.animation("burst", 1.3, (motion) => {
    motion.fade(dark, [
      [0, 1],
      [1, 1],
      [1.3, 0],
    ]);
    motion.size(wave, [
      [0, 0.3, 0.3, "out"],
      [0.5, 4.4, 4.4],
    ]);
    motion.fade(wavePart, [
      [0, 1],
      [0.2, 0.9],
      [0.5, 0],
    ]);
    for (const [index, { bone, part }] of stars.entries()) {
      // Spreads the stars between -330 and 330 without an order one could see. Star 1 gets an x of
      // about 78 and a top of -497, from where it falls to 263.
      const x = -330 + 660 * ((index * 0.618) % 1);
      const top = -430 - ((index * 67) % 150);
      motion.move(bone, [
        [0, 0, 0, "out"],
        [0.42, x, top, "in"],
        [1.3, x * 1.1, top + 760],
      ]);
      motion.turn(bone, [
        [0, 0],
        [1.3, index % 2 ? 165 : -165],
      ]);
      motion.fade(part, [
        [0, 1],
        [1, 1],
        [1.3, 0],
      ]);
    }
    seed.burst(motion, false);
  });
  return rig.build("gather,-1,0,0", "burst,-1,0,0", "");
}

/** A single one; the card comes at once, so there is less to wait for. */
function single(name: string) {
  const rig = new Rig();
  // Made without light: for epic and legend it comes from `behind`, as a skeleton of its own.
  const seed = new Seed(rig, [name], 1.15, false);
  rig.animation("gather", 0.62, (motion) => seed.gather(motion, 0.16));
  rig.animation("burst", 1.3, (motion) => seed.burst(motion, false));
  return rig.build("gather,-1,0,0", "burst,-1,0,0", "");
}

/** Behind a single rare one: it gathers with the bean, and then it stays. */
function behind(color: Color) {
  const rig = new Rig();
  const paint = plain(color);
  const halo = rig.bone("halo");
  const soft = light(900, [0, glow, 0.95], [0.25, paint, 0.8], [0.6, paint, 0.35], [1, paint, 0]);
  const parts = [rig.part("halo", halo, soft, { density: 0.25 })];
  const fans = [beams(1500, 11, 12, mix(paint, glow, 0.35), 0.75), beams(1240, 7, 8, glow, 0.6)].map(
    (art, index) => {
      // Hangs on the halo, so its growing and breathing carry the beams along.
      const bone = rig.bone(`fan ${index}`, halo);
      parts.push(rig.part(`fan ${index}`, bone, art, { density: 0.25, blend: "additive" }));
      return bone;
    },
  );
  // The times follow `single`, whose bean lands at 0.16 and bursts at 0.62: about then the light
  // draws together, before it opens wide. A change to the times there has to be made here as well.
  rig.animation("gather", 0.95, (motion) => {
    motion.size(halo, [
      [0, 0.1, 0.1],
      [0.16, 0.3, 0.3, "out"],
      [0.55, 0.8, 0.8, "in"],
      [0.64, 0.35, 0.35, "out"],
      [0.82, 1.15, 1.15, "soft"],
      [0.95, 1, 1],
    ]);
    for (const part of parts)
      motion.fade(part, [
        [0, 0],
        [0.16, 0, "out"],
        [0.4, 0.9],
      ]);
  });
  const seconds = 14;
  rig.animation("stay", seconds, (motion) => {
    motion.breathe(halo, 0.03, 0.03, 5);
    // Turns by 4 of the 11 gaps between beams, so the end of the loop looks like its start. The
    // second fan goes back by 2 of its 7 gaps. Another number of beams needs another angle here.
    motion.turn(fans[0], [
      [0, 0],
      [seconds, 360 * (4 / 11)],
    ]);
    motion.turn(fans[1], [
      [0, 0],
      [seconds, -360 * (2 / 7)],
    ]);
  });
  return rig.build("gather,-1,0,0", "stay,0,0,0");
}

/** Size of a card among ten, see the layout of the reveal. */
const card = { width: 158, height: 206 };

/** Over a good card: glints, one after the other. */
function over(count: number) {
  const rig = new Rig();
  const seconds = 2.8;
  const bones = Array.from({ length: count }, (_, index) => {
    const side = index % 2 ? 1 : -1;
    // Glints take turns on the left and the right, 34 to 67 from the middle, so that they stay
    // near the sides of the card. Glint 1 lies at 38 -6, glint 2 at -43 -59.
    const bone = rig.bone(`glint ${index}`, rig.root, {
      x: side * (card.width / 2 - 12 - ((index * 29) % 34)),
      y: -card.height / 2 + 14 + ((index * 83) % (card.height - 70)),
    });
    rig.part(`glint ${index}`, bone, spark, { blend: "additive" });
    return bone;
  });
  rig.animation("shine", seconds, (motion) => {
    for (const [index, bone] of bones.entries()) {
      // Four glints start 0.475 seconds apart, the last at 1.525. Whatever the count, the last one
      // is gone before 2.7, within the loop.
      const start = 0.1 + (index * (seconds - 0.9)) / count;
      const most = 0.7 + (index % 3) * 0.25;
      motion.size(bone, [
        [0, 0, 0, "hold"],
        [start, 0, 0, "out"],
        [start + 0.22, most, most, "in"],
        [start + 0.7, 0, 0],
      ]);
      motion.turn(bone, [
        [start, -30],
        [start + 0.7, 40],
      ]);
    }
  });
  return rig.build("shine,0,0,0");
}

/** Under a good card: its colour glows, and a legend's has beams. */
function under(color: Color, hasBeams: boolean) {
  const rig = new Rig();
  const paint = plain(color);
  // Stretches the round light from 270 to about 329 in height, since the card is taller than it is
  // wide.
  const halo = rig.bone("halo", rig.root, { scaleY: 1.22 });
  const soft = light(270, [0, paint, 1], [0.5, paint, 0.85], [0.75, paint, 0.35], [1, paint, 0]);
  const part = rig.part("halo", halo, soft, { density: 0.5 });
  // Made even without beams, because the animation below turns it in any case.
  const fan = rig.bone("fan");
  if (hasBeams) rig.part("fan", fan, beams(340, 12, 12, "#ffe9a0", 0.9), { density: 0.5, blend: "additive" });
  rig.animation("glow", 6, (motion) => {
    motion.breathe(halo, 0.06, 0.06, 3);
    motion.shimmer(part, 0.75, 1, 3);
    // Twelve beams are 30 degrees apart, so a turn of 60 ends on the same picture and the loop has
    // no jump.
    motion.turn(fan, [
      [0, 0],
      [6, 60],
    ]);
  });
  return rig.build("glow,0,0,0");
}

/** Over a pool with a guest: glitter drifts across its picture. */
function guest() {
  const rig = new Rig();
  const seconds = 4.5;
  const bones = Array.from({ length: 9 }, (_, index) => {
    // Scatters the glints from -300 to 299 across and from -78 to 41 down; glint 1 lies at -67
    // -31.
    const bone = rig.bone(`glint ${index}`, rig.root, {
      x: -300 + ((index * 233) % 600),
      y: -78 + ((index * 47) % 120),
    });
    rig.part(`glint ${index}`, bone, spark, { blend: "additive" });
    return bone;
  });
  rig.animation("drift", seconds, (motion) => {
    for (const [index, bone] of bones.entries()) {
      // The remainder keeps each start below 3.2, so that 1.2 seconds of drifting fit into the
      // loop. Glint 8 would start at 3.28 and wraps round to 0.08.
      const start = (index * 0.41) % (seconds - 1.3);
      const most = 0.45 + (index % 3) * 0.2;
      motion.move(bone, [
        [start, 0, 14],
        [start + 1.2, 0, -22],
      ]);
      motion.size(bone, [
        [0, 0, 0, "hold"],
        [start, 0, 0, "out"],
        [start + 0.4, most, most, "in"],
        [start + 1.2, 0, 0],
      ]);
    }
  });
  return rig.build("drift,0,0,0");
}

const folder = "resources/animation/draw";

/**
 * The builders run when the module is loaded. A plain bean has no entries for light behind, over
 * or under it; those come only for epic and legend.
 */
export default {
  [`${folder}/highlight.skel`]: highlight(),
  [`${folder}/plain.skel`]: single("plain"),
  [`${folder}/epic.skel`]: single("epic"),
  [`${folder}/legend.skel`]: single("legend"),
  [`${folder}/epic_behind.skel`]: behind(looks.epic),
  [`${folder}/legend_behind.skel`]: behind(looks.legend),
  [`${folder}/epic_over.skel`]: over(4),
  [`${folder}/legend_over.skel`]: over(7),
  [`${folder}/epic_under.skel`]: under(looks.epic, false),
  [`${folder}/legend_under.skel`]: under(looks.legend, true),
  [`${folder}/guest.skel`]: guest(),
} satisfies SkeletonMap;
