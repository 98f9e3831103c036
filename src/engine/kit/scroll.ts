/** How far a drag may pull past an end: the pull grows ever slower towards the view's own length. */
const PULL = 0.55;
/** Time in which a thrown list loses two thirds of its speed, in ms. */
const GLIDE = 325;
/** Stiffness of the spring that takes a list back to its end, per ms. */
const SPRING = 0.012;
/** Slower than this (units per ms) a list stands still. */
const REST = 0.02;
const ANIMATED = 300;
/** A finger that rested this long before it left throws nothing; on a slow device, twice as long as a move took. */
const HELD = 80;

/** One direction of a scrolling view: drag, throw, bounce and animated moves as numbers over time. */
export class ScrollAxis {
  /** 0 at the start, growing towards the end; outside 0 to `max` while pulled past an end. */
  position = 0;
  max = 0;
  view = 0;
  bounce = true;
  private speed = 0;
  private dragged = 0;
  private lastMove = 0;
  private lastSpan = 0;
  private goal: { from: number; to: number; time: number } | null = null;

  get moving(): boolean {
    return this.goal !== null || this.gliding;
  }

  /** Thrown by a finger, or on its way back from beyond an end. */
  get gliding(): boolean {
    return this.speed !== 0 || this.position !== this.inside(this.position);
  }

  inside(position: number): number {
    return Math.min(Math.max(position, 0), this.max);
  }

  /** New sizes; a resting view stays within its ends. */
  resize(view: number, content: number): void {
    const rested = !this.moving;
    this.view = view;
    this.max = Math.max(0, content - view);
    if (rested) this.position = this.inside(this.position);
  }

  stop(): void {
    this.speed = 0;
    this.goal = null;
  }

  jump(position: number): void {
    this.stop();
    this.position = this.inside(position);
  }

  glideTo(position: number): void {
    this.speed = 0;
    this.goal = { from: this.position, to: this.inside(position), time: 0 };
  }

  /** By so much further than it is on its way to. */
  glideBy(by: number): void {
    this.glideTo((this.goal?.to ?? this.position) + by);
  }

  /** Everything moved by so much, with the view still showing the same. */
  shift(by: number): void {
    this.position += by;
    this.dragged += by;
    if (this.goal) {
      this.goal.from += by;
      this.goal.to += by;
    }
  }

  press(now: number): void {
    this.stop();
    this.dragged = this.unpulled(this.position);
    this.lastMove = now;
  }

  /** The finger moved by so much; the content follows it, wherever it was to go meanwhile. */
  drag(by: number, now: number): void {
    this.goal = null;
    const before = this.position;
    this.dragged -= by;
    this.position = this.bounce ? this.pulled(this.dragged) : this.inside(this.dragged);
    const span = Math.max(1, now - this.lastMove);
    // The newest moves count most, and one jittery event does not decide the throw.
    const share = Math.min(1, span / 40);
    this.speed += ((this.position - before) / span - this.speed) * share;
    this.lastMove = now;
    this.lastSpan = span;
  }

  release(now: number): void {
    const held = now - this.lastMove > Math.max(HELD, 2 * this.lastSpan);
    if (held || Math.abs(this.speed) < REST) this.speed = 0;
  }

  step(ms: number): void {
    if (this.goal) this.stepGoal(ms);
    else if (this.position !== this.inside(this.position)) this.stepSpring(ms);
    else this.stepGlide(ms);
  }

  private stepGoal(ms: number): void {
    const goal = this.goal!;
    goal.time += ms;
    const left = 1 - Math.min(1, goal.time / ANIMATED);
    this.position = goal.to + (goal.from - goal.to) * left ** 3;
    if (left === 0) this.goal = null;
  }

  private stepGlide(ms: number): void {
    const rest = Math.exp(-ms / GLIDE);
    this.position += this.speed * GLIDE * (1 - rest);
    this.speed *= rest;
    if (!this.bounce && this.position !== this.inside(this.position)) this.jump(this.position);
    if (Math.abs(this.speed) < REST) this.speed = 0;
  }

  /** Critically damped: back to the end without swinging over it. */
  private stepSpring(ms: number): void {
    const end = this.inside(this.position);
    const away = this.position - end;
    const push = this.speed + SPRING * away;
    const rest = Math.exp(-SPRING * ms);
    const next = (away + push * ms) * rest;
    this.speed = (this.speed - SPRING * push * ms) * rest;
    // Passing the end inwards or nearly there: at rest on it.
    if (next * away <= 0 || (Math.abs(next) < 0.5 && Math.abs(this.speed) < REST)) this.jump(end);
    else this.position = end + next;
  }

  private pulled(raw: number): number {
    const end = this.inside(raw);
    const pull = Math.abs(raw - end);
    return end + Math.sign(raw - end) * ((pull * this.view * PULL) / (this.view + pull * PULL) || 0);
  }

  private unpulled(position: number): number {
    const end = this.inside(position);
    const shown = Math.min(Math.abs(position - end), this.view * 0.99);
    return end + Math.sign(position - end) * ((shown * this.view) / (PULL * (this.view - shown)) || 0);
  }
}
