import type { Art } from "#layout";
import { at, fill, picture } from "../../art/draw/pen";
import { type Color, plain, tones } from "../../art/palette";
import { effect } from "./stage";

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The way of a blade that turns to the left: from straight up back to the right, thinner and paler. */
function arc(inner: number, outer: number, degrees: number, color: Color): Art {
  const size = outer + 4;
  const point = (radius: number, angle: number) =>
    `${(radius * Math.sin(radians(angle))).toFixed(1)} ${(size - radius * Math.cos(radians(angle))).toFixed(1)}`;
  const steps = 8;
  /** From the blade back to an angle, `width` wide at the blade. */
  const crescent = (width: number, back: number) => {
    const inside = Array.from({ length: 13 }, (_, index) => {
      const angle = back * (1 - index / 12);
      return point(outer - width * (1 - angle / degrees), angle);
    });
    return `M${point(outer, 0)}A${outer} ${outer} 0 0 1 ${point(outer, back)}L${inside.join("L")}Z`;
  };
  // Laid over one another they grow denser towards the blade, without a seam.
  const layers = (width: number, paint: string, opacity: number) =>
    Array.from({ length: steps }, (_, step) =>
      fill(crescent(width, (degrees * (step + 1)) / steps), paint, opacity),
    );
  return picture(
    size,
    size,
    ...layers(outer - inner, plain(color), 0.15),
    ...layers(16, tones(color).shine, 0.22),
  );
}

/** A blade that swings around its hero, and the way that it leaves. It is held at 0, 0 and points up. */
export function swing(blade: string, inner: number, outer: number, color: Color, scale: number) {
  const size = outer + 4;
  const trail = arc(inner, outer, 88, color);
  const place = { x: size / 2, y: -size / 2 };
  return effect(
    {
      seconds: 1,
      draw(stage) {
        const bone = stage.bone("blade");
        const way = stage.part("way", stage.root, trail, place);
        stage.part("blade", bone, picture(140, 180, at(70, 150, blade, scale)), {
          y: -outer + 104 * scale - 60,
        });
        return (motion) => {
          motion.size(bone, [
            [0, 0.5, 0.4, "out"],
            [0.07, 1, 1.08, "soft"],
            [0.16, 1, 1],
          ]);
          motion.fade(way, [
            [0, 0],
            [0.1, 1],
          ]);
        };
      },
    },
    {
      seconds: 0.16,
      draw(stage) {
        const way = stage.part("way", stage.root, trail, place);
        return (motion) =>
          motion.fade(way, [
            [0, 0.9],
            [0.16, 0],
          ]);
      },
    },
  );
}
