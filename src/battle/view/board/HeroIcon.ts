import { CFG, glog } from "../../../base";
import {
  Callback,
  loader,
  Node3D,
  QuadMeshRenderer,
  RenderTexture,
  SharedMaterial,
  Sprite,
  type Texture,
} from "../../../engine";
import { format } from "../../../shared/text";
import { GameCtrl } from "../../GameCtrl";
import { KeyBase } from "../../rules/board/HeroInfo";

const pictureAddress = "resources/UI/Image/Hero/hero_maxmodel_{0}_{1}.png";
const shadowAddress = "atlas/map/map_grid_shadow.png";
/** From the second stage on a piece shows as many pips as it has stages, three in a column. */
const pipAddress = "atlas/map/stage_pip.png";
const pips = { size: 19, step: 15, margin: 3, column: 3 };
/** Graphics cards hold textures up to this size. */
const largest = 4096;
/** Load priorities: the highest come first. */
const Priority = { Next: 10, Picture: 11, Pip: 12, Shadow: 12 };
const noPicture = -1;

/**
 * The picture of a piece. All pieces share one tall texture: each kind has a row of it, drawn when it first appears. So
 * the whole board is one call.
 */
export class HeroIcon extends Node3D {
  static readonly #rows = new Map<number, number>();
  /** Pieces that wait for their picture, by its address. */
  static readonly #waiting = new Map<string, number>();
  /** What is drawn, by piece, to be drawn again after a lost graphics context. */
  static readonly #drawn = new Map<number, Texture>();
  static #count = 0;
  static #max = 0;
  static #texture: RenderTexture | null = null;
  static readonly #material = new SharedMaterial();
  static #shadow: Texture | null = null;
  static #pip: Texture | null = null;

  /** `max`: rows that the battle can need. */
  static Init(heroMap: readonly number[], preloadList: string[], max: number): void {
    this.Clear();
    const { gridSize } = CFG.heroGlobalConfig;
    this.#max = max;
    this.#texture = new RenderTexture(gridSize, max * gridSize, Math.min(2, largest / (max * gridSize)));
    this.#material.albedoTexture = this.#texture;
    preloadList.push(shadowAddress, pipAddress);
    const drawShadow = Callback.make(null, (image: Texture | null) => this.DrawShadow(image), null, true);
    loader.load(shadowAddress, drawShadow, null, "texture", Priority.Shadow);
    const pipArrived = (image: Texture | null) => {
      this.#pip = image;
      for (const key of this.#drawn.keys()) this.#drawPips(key);
    };
    loader.load(pipAddress, Callback.make(null, pipArrived, null, true), null, "texture", Priority.Pip);
    for (const key of new Set(heroMap)) this.#addresses(key, preloadList);
  }

  static address(key: number): string {
    return format(pictureAddress, Math.floor(key / KeyBase), key % KeyBase);
  }

  /** Pictures of a piece and of what it becomes next. */
  static #addresses(key: number, list: string[] = []): string[] {
    const stage = key % KeyBase;
    const type = Math.floor(key / KeyBase);
    if (stage <= 0) return list;
    const max = GameCtrl.battle.info.MaxStage[-type] ?? GameCtrl.battle.info.MaxStage[type] ?? stage;
    list.push(this.address(key));
    if (stage < max) list.push(this.address(key + 1));
    return list;
  }

  /** The row of a piece; it gets one when it first appears. */
  static Load(key: number): number {
    const known = this.#rows.get(key);
    if (known !== undefined) return known;
    const [address, next] = this.#addresses(key);
    const row = address ? this.#count++ : noPicture;
    this.#rows.set(key, row);
    if (!address) return row;
    this.#waiting.set(address, key);
    this.#ask(address);
    if (next) loader.load(next, null, null, "texture", Priority.Next);
    return row;
  }

  static #ask(address: string): void {
    const loaded = Callback.make(null, (picture: Texture | null) => this.DrawHero(picture), null, true);
    loader.load(address, loaded, null, "texture", Priority.Picture);
  }

  /** The line is back: what has not come is asked for again, or the piece would never be seen. */
  static LoadAgain(): void {
    for (const address of this.#waiting.keys()) this.#ask(address);
  }

  static DrawHero(picture: Texture | null): void {
    const key = picture ? this.#waiting.get(picture.url) : undefined;
    if (!picture || key === undefined) return;
    this.#waiting.delete(picture.url);
    this.#drawn.set(key, picture);
    this.#draw(key, picture);
  }

  static #draw(key: number, picture: Texture): void {
    const { gridSize } = CFG.heroGlobalConfig;
    this.#paint(key, ({ graphics }) => graphics.drawImage(picture, 0, 0, gridSize, gridSize));
    this.#drawPips(key);
  }

  static #drawPips(key: number): void {
    const image = this.#pip;
    const stage = key % KeyBase;
    if (!image || key < KeyBase || stage < 2) return;
    const { size, step, margin, column } = pips;
    this.#paint(key, ({ graphics }) => {
      for (let i = 0; i < stage; i++)
        graphics.drawImage(
          image,
          margin + step * Math.floor(i / column),
          margin + step * (i % column),
          size,
          size,
        );
    });
  }

  static #paint(key: number, draw: (sprite: Sprite) => void): void {
    const sprite = new Sprite();
    draw(sprite);
    this.#texture?.draw(sprite, 0, this.#rows.get(key)! * CFG.heroGlobalConfig.gridSize, false);
    sprite.destroy();
  }

  /** Draws the shadow under all rows, so before any picture. */
  static DrawShadow(image: Texture | null): void {
    if (!image || !this.#texture || this.#count > 0) return;
    this.#shadow = image;
    this.#drawGround();
  }

  static #drawGround(): void {
    if (!this.#shadow || !this.#texture) return;
    const { gridSize } = CFG.heroGlobalConfig;
    const sprite = new Sprite();
    try {
      sprite.graphics.fillImage(this.#shadow, 0, 0, gridSize, this.#max * gridSize);
      this.#texture.draw(sprite);
    } catch (error) {
      glog.Error("DrawShadow", error);
    }
    sprite.destroy();
  }

  /** The graphics card has forgotten what was drawn. */
  static Redraw(): void {
    this.#drawGround();
    for (const [key, picture] of this.#drawn) this.#draw(key, picture);
  }

  static Clear(): void {
    this.#rows.clear();
    this.#waiting.clear();
    this.#drawn.clear();
    this.#count = 0;
    this.#shadow = null;
    this.#pip = null;
    this.#material.albedoTexture = null;
    this.#texture?.destroy();
    this.#texture = null;
  }

  readonly #render = this.addComponent(QuadMeshRenderer);
  #key = 0;

  /** The piece that it shows; 0 as long as its picture is not there. */
  get drawnKey(): number {
    return HeroIcon.#drawn.has(this.#key) ? this.#key : 0;
  }

  constructor() {
    super();
    const { gridSize } = CFG.heroGlobalConfig;
    this.#render.setSize(gridSize, gridSize);
    this.#render.material = HeroIcon.#material;
    this.setData(0);
  }

  setData(key: number): void {
    this.#key = key;
    const row = HeroIcon.Load(key);
    const top = Math.max(0, row) / HeroIcon.#max;
    const bottom = (row + 1) / HeroIcon.#max;
    this.#render.setUV(0, top, 1, bottom);
  }
}
