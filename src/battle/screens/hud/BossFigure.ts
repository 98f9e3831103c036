import { Events, SkeletonNode } from "../../../engine";
import type { MonsterRow } from "../../../shared/tables/monsters";
import { skeletonOf } from "../../view/monsters/MonsterBody";

/** A boss as it walks. */
export class BossFigure extends SkeletonNode {
  constructor() {
    super();
    this.animationName = "walk";
    this.mouseEnabled = false;
  }

  /** About its own middle; horns and hats reach beyond the height. */
  show(boss: MonsterRow, height: number): void {
    this.skinName = boss.skin ?? "default";
    this.source = skeletonOf(boss);
    this.scale(height / boss.height, height / boss.height);
  }

  /** On its feet, and as high from there to the last tip; `missing` hears when its file did not come. */
  stand(boss: MonsterRow, height: number, missing: () => void): void {
    this.once(Events.Ready, this, this.#fit, [this.y, height, missing]);
    this.show(boss, height);
  }

  #fit(ground: number, height: number, missing: () => void): void {
    const { vertices, calls, callCount } = this.graphics;
    const heights = calls
      .slice(0, callCount)
      .flatMap(({ vertexStart, vertexCount }) =>
        Array.from({ length: vertexCount }, (_, index) => vertices[2 * (vertexStart + index) + 1]),
      );
    if (heights.length === 0) {
      missing();
      return;
    }
    const feet = Math.max(...heights);
    const scale = height / (feet - Math.min(...heights));
    this.scale(scale, scale);
    this.y = ground - feet * scale;
  }
}
