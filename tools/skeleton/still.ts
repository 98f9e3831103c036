import type { Art } from "#layout";
import { SkeletonData } from "../../src/engine/spine/data";
import { Pose } from "../../src/engine/spine/pose";
import { round } from "./keys";
import type { Skeleton } from "./rig";

/**
 * The first moment of a skeleton's first animation as a picture, about its middle: it can stand in until the skeleton
 * is there. Tints and blends do not show in it.
 */
export function stillOf({ data, pictures }: Skeleton, width: number, height: number): Art {
  const arts = Object.values(pictures);
  // All pictures stand in one row, each one wide: a place in the row tells which picture it is in.
  const regions = Object.keys(pictures).map((name, x) => [name, { page: 0, x, y: 0, width: 1, height: 1 }]);
  const atlas = { pages: [{ name: "row", width: 1, height: 1 }], regions: Object.fromEntries(regions) };
  const skeleton = new SkeletonData("still", { ...data, atlas }, [null]);
  const pose = new Pose(skeleton);
  pose.show(skeleton.animation(0), 0);
  pose.placeBones();

  const parts: string[] = [];
  pose.draw((_page, vertices, uvs, indices, _blend, color) => {
    const index = Math.floor(Math.min(...uvs.filter((_, at) => at % 2 === 0)));
    const art = arts[index];
    const corner = (at: number): Corner => ({
      x: vertices[at * 2],
      y: -vertices[at * 2 + 1],
      artX: (uvs[at * 2] - index) * art.width,
      artY: uvs[at * 2 + 1] * art.height,
    });
    // A rectangle stays one; cloth is laid out triangle by triangle.
    const isFlat = vertices.length === 8;
    for (let at = 0; at < (isFlat ? 3 : indices.length); at += 3) {
      const corners = [...indices.slice(at, at + 3)].map(corner);
      const clip = isFlat ? "" : ` clip-path="url(#still${parts.length})"`;
      if (!isFlat)
        parts.push(`<clipPath id="still${parts.length}"><path d="${outline(corners)}"/></clipPath>`);
      const opacity = round((color >>> 24) / 255);
      parts.push(`<g opacity="${opacity}"${clip}><g transform="${placing(corners)}">${art.svg}</g></g>`);
    }
  });
  return { width, height, svg: `<g transform="translate(${width / 2} ${height / 2})">${parts.join("")}</g>` };
}

/** Where a point of the art is on the screen. */
interface Corner {
  x: number;
  y: number;
  artX: number;
  artY: number;
}

/** The transform that takes the art's three points to their places. */
function placing([first, second, third]: Corner[]): string {
  const [u1, v1] = [second!.artX - first!.artX, second!.artY - first!.artY];
  const [u2, v2] = [third!.artX - first!.artX, third!.artY - first!.artY];
  const area = u1 * v2 - u2 * v1;
  const along = (axis: "x" | "y") => {
    const [p1, p2] = [second![axis] - first![axis], third![axis] - first![axis]];
    const right = (p1 * v2 - p2 * v1) / area;
    const down = (p2 * u1 - p1 * u2) / area;
    return [right, down, first![axis] - right * first!.artX - down * first!.artY];
  };
  const [a, c, e] = along("x");
  const [b, d, f] = along("y");
  return `matrix(${[a, b, c, d, e, f].join(" ")})`;
}

/** A little larger than the triangle, so that no gap shows between neighbours. */
function outline(corners: Corner[]): string {
  const middle = { x: average(corners, "x"), y: average(corners, "y") };
  const points = corners.map(({ x, y }) => {
    const grown = 1 + 2 / Math.hypot(x - middle.x, y - middle.y);
    return `${middle.x + (x - middle.x) * grown} ${middle.y + (y - middle.y) * grown}`;
  });
  return `M${points.join("L")}Z`;
}

const average = (corners: Corner[], axis: "x" | "y") =>
  corners.reduce((sum, corner) => sum + corner[axis], 0) / corners.length;
