/*
 * Maps each skeleton's resource path to its finished build. The builders are called while this
 * module loads, so importing it builds all eight and an error in one of them stops the import.
 */
import type { SkeletonMap } from "../../tools/skeleton";
import { beans } from "./film/beans";
import { bugs } from "./film/bugs";
import { fight } from "./film/fight";
import { gate } from "./film/gate";
import { bubble, flash } from "./film/light";
import { morning } from "./film/morning";
import { soldier } from "./film/soldier";

/**
 * Shared by the six stages only; the two lights keep folders of their own.
 */
const folder = "resources/animation/AnimFolder/OpenAnim1";

/** The stages of the opening film, in their order, and what shines over them. */
export default {
  [`${folder}/morning.skel`]: morning(),
  [`${folder}/bugs.skel`]: bugs(),
  [`${folder}/beans.skel`]: beans(),
  [`${folder}/soldier.skel`]: soldier(),
  [`${folder}/fight.skel`]: fight(),
  [`${folder}/gate.skel`]: gate(),
  "resources/animation/083-heji1-dabao/083-heji_White.skel": flash(),
  "resources/animation/085-heji3-dabao/085-heji3_QiPao.skel": bubble(),
} satisfies SkeletonMap;
