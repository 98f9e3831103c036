/*
 * Draws the glow of one picture into a texture and hangs it behind each piece with the same key.
 * select() first takes away the old glow, then draws the new one and lets the like pieces pulse;
 * show() follows by timer when the pulse is over. The quads share one material, so a single
 * drawing changes them all.
 */
import { CFG } from "../../../base";
import {
  loader,
  Node3D,
  QuadMeshRenderer,
  RenderTexture,
  SharedMaterial,
  type Texture,
} from "../../../engine";
import { GameCtrl } from "../../GameCtrl";
import type { Hero } from "../../rules/board/Hero";
import { glowMargin, HeroGlowFilterGLRender } from "./HeroGlowFilterGLRender";
import { HeroIcon } from "./HeroIcon";
import type { HeroView } from "./HeroView";

/** Behind all pieces. */
const depth = -2;

/** Lets all pieces shine that are like the tapped one. */
export class Selection {
  /** What shines; 0: nothing. */
  key = 0;
  readonly #light: HeroGlowFilterGLRender;
  readonly #texture: RenderTexture;
  readonly #material = new SharedMaterial();
  /**
   * Kept for later selections, and added to only when more pieces are alike than ever before.
   */
  readonly #nodes: Node3D[] = [];

  constructor(repeat?: number) {
    const { gridSize } = CFG.heroGlobalConfig;
    this.#light = new HeroGlowFilterGLRender(gridSize, repeat);
    // The margin counts on both sides: at 0.2 a cell of 100 would need 140.
    const side = gridSize * (1 + 2 * glowMargin);
    this.#texture = new RenderTexture(side, side);
    this.#material.albedoTexture = this.#texture;
  }

  /** Nobody: the light goes out. */
  select(hero: Hero | null): void {
    const { real, scene, board } = GameCtrl.battle;
    for (const node of this.#nodes) node.removeSelf();
    this.key = 0;
    // Otherwise a show() still pending from the last selection could come too early for this one.
    real.clear(this, this.show);
    const picture = hero && loader.getRes<Texture>(HeroIcon.address(hero.key));
    // Without a loaded picture the key stays 0, as if nobody were selected.
    if (!picture) return;
    this.key = hero.key;
    this.#light.Res = picture;
    this.#light.draw(this.#texture);
    for (const each of board.List) if (each.key === hero.key) each.playScale();
    real.once(scene.heroFightScaleTime, this, this.show);
  }

  show(): void {
    let count = 0;
    for (const { key, view } of GameCtrl.battle.board.List) {
      if (key !== this.key) continue;
      this.#nodes[count] ??= this.#make();
      (view as HeroView).icon.addChild(this.#nodes[count++]);
    }
  }

  #make(): Node3D {
    const node = new Node3D();
    node.z = depth;
    const quad = node.addComponent(QuadMeshRenderer);
    quad.setSize(this.#texture.width, this.#texture.height);
    quad.material = this.#material;
    return node;
  }

  /**
   * Goes through the list, since nodes that hang on no icon would not be destroyed along with one.
   */
  destroy(): void {
    for (const node of this.#nodes) node.destroy();
    this.#texture.destroy();
  }
}
