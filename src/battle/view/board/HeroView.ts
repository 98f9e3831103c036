import type { Hero, HeroPicture } from "../../rules/board/Hero";
import { EntityView } from "../monsters/EntityView";
import { HeroIcon } from "./HeroIcon";
import { PieceMotion } from "./motion";

/** Depths above the other pieces. */
const Depth = { Rest: 0, Attacking: 7, Effects: 5, Held: 10 };

/** A cell's piece as it is seen. */
export class HeroView extends EntityView implements HeroPicture {
  readonly icon = new HeroIcon();
  readonly motion = new PieceMotion();
  /** For tests: the key of the piece that can be seen in the cell; 0: none. */
  get text(): string {
    const { icon } = this;
    const isHere = Math.hypot(icon.x, icon.y) < this.hero.battle.grid.size / 2;
    return String(isHere && icon.scaleX > 0.5 ? icon.drawnKey : 0);
  }

  constructor(
    readonly hero: Hero,
    /** Is called when it begins to move. */
    private readonly moves: (view: HeroView) => void,
  ) {
    super();
    this.node.uiObject = this;
    this.node.addChild(this.icon);
    this.effectRoot = this.icon;
    this.effectZ = Depth.Effects;
    this.motion.stay(hero.data.removed ? 0 : 1);
    this.place();
  }

  place(): void {
    const { uid, x, y } = this.hero;
    this.node.name = `Cell${uid}`;
    this.node.pos(x, y);
    this.move();
  }

  show(key: number): void {
    this.icon.setData(key);
  }

  tweenFrom(column: number, row: number, duration: number, delay: number): void {
    const { hero } = this;
    const { size, column: columns, row: rows, height } = hero.battle.grid;
    const [x, y] = [(column - hero.column) * size, (hero.row - row) * size];
    if (x === 0 && y === 0) return;
    // A whole new board comes as a wave.
    const isDealt = row - hero.row >= rows;
    this.motion.comeFrom(x, y, duration, isDealt ? (delay * hero.column) / columns : delay);
    if (row >= rows) this.motion.ground = -height / 2 - hero.y;
    this.move();
  }

  playScale(): void {
    const { heroFightScale, heroFightScaleTime } = this.hero.battle.scene;
    this.motion.pulse(heroFightScale, heroFightScaleTime);
    this.move();
  }

  setAttacking(attacking: boolean): void {
    this.icon.z = attacking ? Depth.Attacking : Depth.Rest;
  }

  setHeld(held: boolean): void {
    this.icon.z = held ? Depth.Held : Depth.Rest;
  }

  /** To be called after each change of the motion. */
  move(): void {
    this.moves(this);
  }

  /** False once it rests. */
  update(ms: number): boolean {
    const { icon, motion } = this;
    const moves = motion.step(ms);
    icon.pos(motion.x, motion.y);
    icon.rotation = motion.turn;
    icon.scale(motion.scaleX, motion.scaleY);
    return moves;
  }

  destroy(): void {
    this.removeEffects();
    this.node.destroy();
  }
}
