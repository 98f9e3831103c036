import type { Monster, MonsterCtrl } from "../types";
import { cosine, sine } from "./angles";
import type { SkillCollider } from "./SkillCollider";

/** Middle and half size of a shot's shape, its axis to the right, and how far it reaches along the scene's axes. */
const at = { x: 0, y: 0, radius: 0, halfWidth: 0, halfHeight: 0, cos: 1, sin: 0, reachX: 0, reachY: 0 };
/** Pairs that have parted and met, told when all are known. Each battle has its own: one may run within another's tick. */
export class Contacts {
  readonly parted: SkillCollider[] = [];
  readonly partedUid: number[] = [];
  readonly met: SkillCollider[] = [];
  readonly metUid: number[] = [];
}

/** Tells shots which bugs they have left, and then which they have met. */
export function meet(
  colliders: readonly SkillCollider[],
  monsters: MonsterCtrl,
  now: number,
  contacts: Contacts,
): void {
  const { parted, partedUid, met, metUid } = contacts;
  for (const collider of colliders) if (collider.touches) look(collider, monsters, contacts);
  for (let i = 0; i < parted.length; i++) parted[i].onTriggerExit(partedUid[i]);
  for (let i = 0; i < met.length; i++) {
    const monster = monsters.Get(metUid[i]);
    if (monster && met[i].touches) met[i].onTriggerEnter(monster, now);
  }
  parted.length = partedUid.length = met.length = metUid.length = 0;
}

/** Longer ways between two looks are gone over in parts: a long frame misses nobody, and whoever is nearer comes first. */
const part = { moved: 60, turned: 20 };

function look(
  collider: SkillCollider,
  monsters: MonsterCtrl,
  { parted, partedUid, met, metUid }: Contacts,
): void {
  const { inside, moved, turned } = collider;
  const before = inside.length;
  for (
    let left = Math.ceil(Math.max(moved / part.moved, turned / part.turned, 1)), parts = left;
    left-- > 0;
  ) {
    place(collider, left / parts, moved / parts);
    for (const monster of monsters.List) {
      if (monster.hidden || !monster.alive || !overlaps(monster) || inside.includes(monster.uid)) continue;
      inside.push(monster.uid);
      met.push(collider);
      metUid.push(monster.uid);
    }
  }
  for (let i = before - 1; i >= 0; i--) {
    const monster = monsters.Get(inside[i]);
    if (monster && overlaps(monster)) continue;
    parted.push(collider);
    partedUid.push(inside[i]);
    inside[i] = inside[inside.length - 1];
    inside.pop();
  }
}

/** `back`: the share of its way that it has still to go; the shape covers `moved` behind it. */
function place(collider: SkillCollider, back: number, moved: number): void {
  const { x, y, rotation, scale, fields } = collider;
  const shape = fields.shape!;
  const angle = ((rotation - collider.turned * back) * Math.PI) / 180;
  at.cos = cosine(angle);
  at.sin = sine(angle);
  const round = "radius" in shape;
  at.radius = round && moved === 0 ? shape.radius * scale : 0;
  at.halfWidth = (round ? shape.radius : shape.width / 2) * scale;
  at.halfHeight = (round ? shape.radius : shape.height / 2) * scale + moved / 2;
  const offsetX = (shape.x ?? 0) * scale;
  const offsetY = (shape.y ?? 0) * scale - moved / 2 - collider.moved * back;
  at.x = x + at.cos * offsetX - at.sin * offsetY;
  at.y = y + at.sin * offsetX + at.cos * offsetY;
  const [c, s] = [Math.abs(at.cos), Math.abs(at.sin)];
  at.reachX = at.radius || c * at.halfWidth + s * at.halfHeight;
  at.reachY = at.radius || s * at.halfWidth + c * at.halfHeight;
}

/** A bug's body is an upright box. */
function overlaps({ x, y, halfSize }: Monster): boolean {
  const dx = Math.abs(x - at.x);
  if (dx > halfSize.x + at.reachX) return false;
  const dy = Math.abs(y - at.y);
  if (dy > halfSize.y + at.reachY) return false;
  if (at.radius > 0) {
    const outX = Math.max(0, dx - halfSize.x);
    const outY = Math.max(0, dy - halfSize.y);
    return outX * outX + outY * outY <= at.radius * at.radius;
  }
  const { cos, sin } = at;
  const c = Math.abs(cos);
  const s = Math.abs(sin);
  const along = cos * (x - at.x) + sin * (y - at.y);
  const across = cos * (y - at.y) - sin * (x - at.x);
  return (
    Math.abs(along) <= at.halfWidth + c * halfSize.x + s * halfSize.y &&
    Math.abs(across) <= at.halfHeight + s * halfSize.x + c * halfSize.y
  );
}
