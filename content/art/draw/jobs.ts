import { type Color, glow, tones } from "../palette";
import { all, fill, oval, solid, stroke } from "./pen";
import { jobColors } from "./roster";

/** Signs of the jobs 1 to 6 around 0, 0: flame, drop, leaf, bolt, mountain, sun. */
export const jobSigns = [
  "M1-17C14-3 15 3 12 10C8 18-8 18-12 10C-16 2-8-2-6-9C-3-5 1-8 1-17Z",
  "M0-17C9-5 13 1 12 7C10 18-10 18-12 7C-13 1-9-5 0-17Z",
  "M-14 14C-18-6-4-16 16-15C18 4 8 18-9 12L-14 17Z",
  "M4-18L-13 4H-2L-6 18L13-5H2L7-18Z",
  "M-18 14L-5-12L3 0L8-7L18 14Z",
  "M0-18L4-9L13-13L9-4L18 0L9 4L13 13L4 9L0 18L-4 9L-13 13L-9 4L-18 0L-9-4L-13-13L-4-9Z",
];

/** A job's round seal, 56 wide around 0, 0. */
export const seal = (job: number, color: Color = jobColors[job - 1]) => {
  const sign = jobSigns[job - 1];
  return all(
    solid(oval(0, 0, 25), color, { weight: 5, shade: 7, rim: 4 }),
    stroke(sign, tones(color).deep, 5),
    fill(sign, glow),
  );
};
