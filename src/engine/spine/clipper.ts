/** Cuts triangles to a convex outline. Its arrays only grow; indices that are not needed are 0 and draw nothing. */
export class Clipper {
  vertices = new Float32Array(0);
  uvs = new Float32Array(0);
  indices = new Uint16Array(0);
  private corners = 0;
  private used = 0;

  run(outline: Float32Array, vertices: Float32Array, uvs: Float32Array, indices: Uint16Array): void {
    // A triangle gains at most one corner at each side of the outline.
    const most = 3 + outline.length / 2;
    this.reserve((indices.length / 3) * most);
    if (from.length < most * 4) {
      from = new Float32Array(most * 4);
      to = new Float32Array(most * 4);
    }
    this.corners = 0;
    this.used = 0;
    const turn = area(outline) < 0 ? -1 : 1;
    for (let at = 0; at < indices.length; at += 3) {
      let size = 0;
      for (let i = 0; i < 3; i++) {
        const corner = indices[at + i] * 2;
        size = put(from, size, vertices[corner], vertices[corner + 1], uvs[corner], uvs[corner + 1]);
      }
      for (let side = 0; side < outline.length && size > 0; side += 2)
        size = cutSide(outline, side, turn, size);
      this.addFan(size);
    }
    this.indices.fill(0, this.used);
    // Corners that are left over must not count in anybody's bounds.
    for (let at = this.corners * 2; at < this.vertices.length; at += 2) {
      this.vertices[at] = outline[0];
      this.vertices[at + 1] = outline[1];
    }
  }

  private reserve(corners: number): void {
    if (this.vertices.length >= corners * 2) return;
    this.vertices = new Float32Array(corners * 2);
    this.uvs = new Float32Array(corners * 2);
    this.indices = new Uint16Array(corners * 3);
  }

  private addFan(size: number): void {
    for (let i = 0; i < size; i++) {
      const at = (this.corners + i) * 2;
      this.vertices[at] = from[i * 4];
      this.vertices[at + 1] = from[i * 4 + 1];
      this.uvs[at] = from[i * 4 + 2];
      this.uvs[at + 1] = from[i * 4 + 3];
      if (i < 2) continue;
      this.indices[this.used++] = this.corners;
      this.indices[this.used++] = this.corners + i - 1;
      this.indices[this.used++] = this.corners + i;
    }
    this.corners += size;
  }
}

/** The polygon being cut, before and after a side; four numbers a corner: x, y, u, v. */
let from = new Float32Array(0);
let to = new Float32Array(0);

function put(list: Float32Array, size: number, x: number, y: number, u: number, v: number): number {
  const at = size * 4;
  list[at] = x;
  list[at + 1] = y;
  list[at + 2] = u;
  list[at + 3] = v;
  return size + 1;
}

/** Keeps what lies on the inner side of one side of the outline; gives the new count of corners. */
function cutSide(outline: Float32Array, side: number, turn: number, size: number): number {
  const x = outline[side];
  const y = outline[side + 1];
  const next = (side + 2) % outline.length;
  const alongX = (outline[next] - x) * turn;
  const alongY = (outline[next + 1] - y) * turn;
  let kept = 0;
  for (let i = 0; i < size; i++) {
    const a = i * 4;
    const b = ((i + 1) % size) * 4;
    const insideA = alongX * (from[a + 1] - y) - alongY * (from[a] - x);
    const insideB = alongX * (from[b + 1] - y) - alongY * (from[b] - x);
    if (insideA >= 0) kept = put(to, kept, from[a], from[a + 1], from[a + 2], from[a + 3]);
    if (insideA >= 0 !== insideB >= 0) {
      const share = insideA / (insideA - insideB);
      kept = put(
        to,
        kept,
        from[a] + (from[b] - from[a]) * share,
        from[a + 1] + (from[b + 1] - from[a + 1]) * share,
        from[a + 2] + (from[b + 2] - from[a + 2]) * share,
        from[a + 3] + (from[b + 3] - from[a + 3]) * share,
      );
    }
  }
  const last = from;
  from = to;
  to = last;
  return kept;
}

function area(outline: Float32Array): number {
  let sum = 0;
  for (let at = 0; at < outline.length; at += 2) {
    const next = (at + 2) % outline.length;
    sum += outline[at] * outline[next + 1] - outline[next] * outline[at + 1];
  }
  return sum;
}
