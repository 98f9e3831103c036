/*
 * Paints two small meadow scenes with heroes in talk, one for the club and one for the
 * questionnaire. Both clip their scenery to a rounded frame and draw the outline afterwards,
 * outside the clip, so that the line keeps its full width.
 */
import type { ArtFile } from "#layout";
import { all, at, box, fill, oval, picture, stroke, within } from "./draw/pen";
import { hero } from "./draw/roster";
import * as scenery from "./draw/scenery";
import { talk } from "./draw/things";
import { ink } from "./palette";

const width = 600;
const height = 220;
/**
 * Serves as clip and as outline, so the two edges match. The inset of 3 leaves room for the outer
 * half, 2.5, of the line of 5.
 */
const frame = box(3, 3, width - 6, height - 6, 26);

/**
 * The point x, y is where the feet stand: 128, 232 in the hero's own drawing is moved there at any
 * scale. Hero 17 at 150, 204 with 0.56 is therefore placed at about 78, 74, and the shadow is
 * centred under the feet.
 */
const guest = (id: number, x: number, y: number, scale: number) =>
  all(
    fill(oval(x, y, 88 * scale, 16 * scale), ink, 0.2),
    at(x - 128 * scale, y - 232 * scale, hero(id), scale),
  );

/** Beans who have much to tell each other. */
const meeting = picture(
  width,
  height,
  within(
    frame,
    all(
      scenery.sky("morning", width, height),
      scenery.cloud(96, 46, 0.5),
      scenery.cloud(470, 40, 0.42),
      scenery.hill(width, height, "#a8dfa8", 118, 98, 124, 96, 116),
      scenery.hill(width, height, "#8fd25c", 160, 150, 156, 148, 162),
      scenery.bush(40, 176, 0.4),
      scenery.bush(566, 172, 0.4),
      guest(17, 150, 204, 0.56),
      guest(8, 246, 194, 0.46),
      guest(2, 352, 196, 0.5),
      guest(7, 450, 206, 0.56),
      at(258, 12, talk, 0.8),
      scenery.flower(88, 196, "berry", 0.9),
      scenery.flower(520, 200, "sky", 0.9),
    ),
  ),
  stroke(frame, ink, 5),
);

/** Somebody who would like to know. */
const question = picture(
  520,
  168,
  within(
    box(3, 3, 514, 162, 24),
    all(
      scenery.sky("morning", 520, 168),
      scenery.cloud(420, 44, 0.5),
      scenery.hill(520, 168, "#a8dfa8", 110, 92, 108, 90, 104),
      scenery.hill(520, 168, "#8fd25c", 136, 126, 132, 124, 134),
      guest(4, 206, 158, 0.56),
      at(262, 14, talk, 0.9),
      scenery.flower(84, 146, "berry", 0.9),
      scenery.flower(440, 148, "honey", 0.9),
    ),
  ),
  stroke(box(3, 3, 514, 162, 24), ink, 5),
);

export default [
  { package: "GameMoment", images: { club_meeting: meeting } },
  { package: "Questionnaire", images: { survey_question: question } },
] satisfies ArtFile;
