/*
 * Builds the shots made of wood and leaves: two arrows, the sprouting burst, the spore and the
 * mushroom patch. Most are a thrown act followed by a strike act. The patch comes from lasting as
 * a list of acts, which is spread into effect so that they share one stage.
 */
import type { Art } from "#layout";
import { all, at, box, fill, oval, picture, solid, stroke } from "../../art/draw/pen";
import { type Color, colors, glow, ink } from "../../art/palette";
import { flare, lasting, leaf, open, puff, ring, scatter, strike, thrown } from "./bits";
import { type Act, effect } from "./stage";

const solidThin = { weight: 4, shade: 4, rim: 3 };
const arrow = (color: Color): Art =>
  picture(
    40,
    120,
    stroke("M20 26V104", ink, 9),
    stroke("M20 26V104", colors.oat, 4),
    solid("M20 4L33 32L20 26L7 32Z", "steel", solidThin),
    solid("M20 88L32 100V116L20 106L8 116V100Z", color, solidThin),
  );

const leaves = [leaf("leaf", 46), leaf("#a5dd5a", 38)];

/** The sprout on the guard's head snaps open, and leaves fly all around. */
const sprouting: Act = {
  seconds: 0.5,
  draw(stage) {
    const air = open(stage, flare(200, "leaf", 0.55), 0.5, 1.95, 0.4);
    const circle = open(stage, ring(200, "leaf", 9), 0.35, 2, 0.45);
    // The leaves take the same 0.5 seconds as the act, while the light and the ring are given a
    // little less.
    const around = scatter(stage, {
      art: leaves,
      count: 8,
      from: 40,
      to: 185,
      seconds: 0.5,
      turn: 160,
      size: 1.2,
    });
    return (motion) => {
      air(motion, 0.7);
      circle(motion);
      around(motion);
    };
  },
};

const spore = picture(
  60,
  60,
  solid(oval(30, 30, 20), "#b7d86a", { weight: 4, shade: 7, rim: 4 }),
  fill(oval(23, 25, 4) + oval(36, 34, 5) + oval(34, 21, 3), "#7da53a"),
);

const mushroom = (color: Color) =>
  picture(
    70,
    70,
    at(
      35,
      66,
      all(
        solid(box(-8, -28, 16, 28, 6), "paper", { weight: 4, shade: 4, rim: 2 }),
        solid("M-28-24C-28-52-14-60 0-60S28-52 28-24C16-17-16-17-28-24Z", color, {
          weight: 4,
          shade: 8,
          rim: 5,
        }),
        fill(oval(-11, -40, 5) + oval(10, -46, 4.5) + oval(9, -31, 4), glow, 0.95),
      ),
    ),
  );

/** Mushrooms shoot up in a ring and puff spores. */
const patch = lasting((stage) => {
  const ground = stage.part("ground", stage.root, flare(250, "#b7d86a", 0.5), { density: 0.5 });
  // Across, down and size of the caps, with the largest near the middle.
  const caps = [
    [0, 4, 1.15],
    [-66, -20, 0.85],
    [60, -34, 0.9],
    [-34, 52, 0.8],
    [52, 46, 0.75],
  ].map(([x, y, size], index) => {
    // Naming by the number of parts so far keeps the names apart even when this drawing is made
    // more than once on one stage. The count grows because each cap adds a part before the next
    // bone is named.
    const bone = stage.bone(`cap ${stage.parts.length}`, stage.root, {
      x,
      y: y + 30,
      scaleX: size,
      scaleY: size,
    });
    // The mushroom's foot is drawn near the bottom of its picture. Raising the part by 33 brings
    // the foot to the bone, so that breathing stretches the cap upwards and the foot stays on the
    // ground.
    stage.part("cap", bone, mushroom(index % 2 ? "tomato" : "#b7843f"), { y: -33 });
    return { bone, phase: index * 0.23 };
  });
  const dust = [-30, 34].map((x, index) => {
    const bone = stage.bone(`dust ${stage.parts.length}`, stage.root, { x, y: -20 });
    return { bone, part: stage.part("dust", bone, puff("#b7d86a", 46)), phase: index / 2 };
  });
  return (motion) => {
    // An act shorter than a second gets no keys from here, so these parts stand still in it; the
    // idle movement is for the long one.
    if (motion.seconds < 1) return;
    motion.shimmer(ground, 0.7, 1, 6);
    for (const { bone, phase } of caps) motion.breathe(bone, 0.06, 0.13, 10, phase);
    // The shimmer runs a quarter of a round apart from the floating, so a puff is not brightest at
    // the same point of its path as it would be in step.
    for (const { bone, part, phase } of dust) {
      motion.float(bone, 10, 24, 6, phase);
      motion.shimmer(part, 0.1, 0.75, 6, phase + 0.25);
    }
  };
});

export const wood = {
  7: effect(
    thrown(arrow("leaf"), "leaf", { width: 12, length: 170, y: 30 }),
    strike("leaf", leaf("leaf", 24)),
  ),
  708: effect(
    thrown(arrow("honey"), "honey", { width: 30, length: 240, y: 30 }),
    strike("honey", leaf("leaf", 30), 1.2),
  ),
  8: effect(sprouting),
  9: effect(
    thrown(spore, "#b7d86a", { width: 34, length: 90, spin: 180 }),
    strike("#b7d86a", puff("#b7d86a", 30)),
  ),
  907: effect(...patch),
};
