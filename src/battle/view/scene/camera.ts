import { stage } from "../../../engine";
import { UnderBoard } from "../../../shared/battle";

/** What the battle's camera shows. */
export interface CameraView {
  /** Units of the scene in a pixel. */
  scale: number;
  /** Height of the scene's point in the middle of the screen. */
  y: number;
}

/** No fight comes nearer: bugs at the sides must stay in sight. */
const nearest = 1.12;

/** The board stands as high over a long screen's lower edge as over a usual one's: what is more is sky. */
const sink = (height: number): number => (height - stage.designHeight) / 2;

export const boardView = (height: number): CameraView => ({ scale: 1, y: sink(height) });

/**
 * `scale` and `y`: on a usual screen. On a longer one the wall stays under its bars and the entrance at the upper edge,
 * so that all between them is larger.
 */
export function fightView(height: number, scale: number, y: number): CameraView {
  const overWall = stage.designHeight / 2 + UnderBoard;
  const more = height - stage.designHeight;
  const near = Math.min(scale, Math.max(nearest, (scale * overWall) / (overWall + more)));
  return { scale: near, y: y - scale * UnderBoard + near * (UnderBoard + sink(height)) };
}
