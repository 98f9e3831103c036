import type { Art } from "#layout";
import { type Bone, type Motion, type Part, Rig, type Skeleton } from "../../../tools/skeleton";

/** One animation with parts of its own: builds them, then says how they move. */
export interface Act {
  seconds: number;
  draw(stage: Stage): (motion: Motion) => void;
}

/** A rig that remembers which parts belong together. */
export class Stage extends Rig {
  parts: Part[] = [];

  override part(name: string, bone: Bone, art: Art, options?: Parameters<Rig["part"]>[3]): Part {
    const part = super.part(`${name} ${this.parts.length}`, bone, art, options);
    this.parts.push(part);
    return part;
  }
}

/**
 * What a shot looks like, pointing up. The first act plays while it flies, the second when it is over; a single one
 * plays once.
 */
export function effect(...acts: Act[]): Skeleton {
  const stage = new Stage();
  const moves = acts.map((act) => {
    const before = stage.parts.length;
    const move = act.draw(stage);
    return { act, move, from: before, to: stage.parts.length };
  });
  for (const [index, { act, move, from, to }] of moves.entries())
    stage.animation(`${index}`, act.seconds, (motion) => {
      for (const [at, part] of stage.parts.entries())
        if (at < from || at >= to) motion.show(part, [[0, false]]);
      move(motion);
    });
  return stage.build("0,-1,0,0", "");
}
