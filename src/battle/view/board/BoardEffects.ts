import { Events, loader, Node3D, SpineMeshRenderer } from "../../../engine";

const folder = "resources/animation/board/";
const effects = ["rise", "top", "leave", "dust"] as const;
type Effect = (typeof effects)[number];

/** Short effects over the pieces. Their nodes are used again. */
export class BoardEffects {
  readonly #resting = new Map<Effect, Node3D[]>(effects.map((effect) => [effect, []]));

  /** `z`: depth above the pieces. */
  constructor(
    private readonly layer: Node3D,
    private readonly z: number,
  ) {
    for (const effect of [...effects, "box"]) loader.load(`${folder}${effect}.skel`, null, null, "skeleton");
  }

  play(effect: Effect, x: number, y: number): void {
    const node = this.#resting.get(effect)!.pop() ?? this.#make(effect);
    node.pos(x, y);
    this.layer.addChild(node);
    node.getComponent(SpineMeshRenderer)!.replay();
  }

  #make(effect: Effect): Node3D {
    const node = new Node3D();
    node.z = this.z;
    node.mouseEnabled = false;
    const renderer = node.addComponent(SpineMeshRenderer);
    renderer.loop = false;
    renderer.animationName = effect;
    renderer.source = `${folder}${effect}.skel`;
    node.on(Events.Stopped, this, () => {
      node.removeSelf();
      this.#resting.get(effect)!.push(node);
    });
    return node;
  }

  destroy(): void {
    for (const nodes of this.#resting.values()) for (const node of nodes) node.destroy();
  }
}

/** The box that opens: it shakes, jumps open and shines until it is closed. */
export class BoxAnim {
  readonly #node = new Node3D();
  readonly #renderer: SpineMeshRenderer;

  constructor(layer: Node3D, z: number) {
    this.#node.z = z;
    this.#node.mouseEnabled = false;
    this.#node.active = false;
    this.#renderer = this.#node.addComponent(SpineMeshRenderer);
    this.#renderer.source = `${folder}box.skel`;
    layer.addChild(this.#node);
  }

  /** `size`: 1 to 3. */
  open(x: number, y: number, size: number): void {
    this.#node.pos(x, y);
    this.#node.active = true;
    this.#renderer.skinName = String(size);
    this.#renderer.replay();
  }

  close(): void {
    this.#node.active = false;
  }
}
