/*
 * Draws a pointing hand once at load and gives its size and fingertip, so that whoever places it
 * can put the finger exactly on a spot.
 */
import { colors } from "../palette";
import { all, box, solid, stroke } from "./pen";

const white = "#ffffff";

/**
 * The finger's arc spans x 38 to 64 and peaks at y 7, which gives the tip 51, 8. Redraw the finger
 * and this point must follow.
 */
export const glove = {
  width: 104,
  height: 140,
  /** The tip of its finger. */
  tip: { x: 51, y: 8 },
};

/** A white glove that points upwards. */
export const glovePicture = all(
  solid(box(28, 110, 52, 24, 9), "tomato", { weight: 5, shade: 5 }),
  solid(
    "M38 66V20a13 13 0 0 1 26 0V52Q72 47 78 54Q92 52 92 70V90Q92 118 62 118H50Q30 118 23 98L11 77Q7 65 17 62Q26 60 31 70L38 80Z",
    white,
    { weight: 5, shade: 9, rim: 0 },
  ),
  stroke("M64 54V74M78 56V76", "#45233f", 4, 0.75),
  stroke("M36 122H72", colors.honey, 4),
);
