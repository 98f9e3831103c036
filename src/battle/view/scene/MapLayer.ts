import { CFG } from "../../../base";
import {
  Callback,
  Component,
  Events,
  engineTimer,
  loader,
  type Node2D,
  Node3D,
  type Prefab,
  QuadMeshRenderer,
  RenderTexture,
  registerScript,
  Sprite,
  stage,
} from "../../../engine";
import { soundNumbers } from "../../../shared/soundNumbers";
import { SoundMgr } from "../../../ui";
import { LoadingMask } from "../../../ui/LoadingMask";

const fallSound = soundNumbers.wallFalls;

/** By the id of its row. */
export const mapAddress = (map: number): string => `resources/prefab/map/map_${CFG.mapConfig[map]?.map}.lh`;

/** The part of a map that is drawn into a picture of its own. */
interface Picture {
  quad: QuadMeshRenderer;
  texture: RenderTexture | null;
}

/** How the wall looks. */
export enum Wear {
  Whole,
  Cracked,
  Crumbling,
  Fallen,
}

/**
 * The ground behind the board and the wall that the monsters run against. Maps are written as layouts of many parts:
 * each is drawn once into two pictures and dropped.
 */
export class MapLayer extends Component {
  wall!: Node3D;
  /** Told the name of the map's root, which holds the board's colours. */
  setGridColor: (name: string) => void = () => {};
  #ground!: Picture;
  #wall!: Picture;
  #map = 0;
  #wear = Wear.Whole;
  #size = { width: 0, height: 0 };

  override onAfterDeserialize(): void {
    this.#ground = { quad: this.owner.getComponent(QuadMeshRenderer)!, texture: null };
    this.#wall = { quad: this.wall.getComponent(QuadMeshRenderer)!, texture: null };
    stage.on(Events.Restored, this, () => this.load(this.#map));
  }

  /** By its id in `mapConfig`. With `opened` it changes behind the curtain. */
  load(map: number, opened: (() => void) | null = null): void {
    const row = CFG.mapConfig[map];
    if (!row) {
      opened?.();
      return;
    }
    this.#map = map;
    const url = mapAddress(map);
    const build = () => this.#build(loader.getRes<Prefab>(url), row.bgm);
    if (!opened) {
      loader.load(url, Callback.make(null, build, null, true), null, "prefab");
      return;
    }
    let isCovered = false;
    let isLoaded = false;
    const ready = () => isCovered && isLoaded && build();
    LoadingMask.Start(
      [url],
      () => {
        isLoaded = true;
        ready();
      },
      () => {
        isCovered = true;
        ready();
      },
      opened,
    );
  }

  #build(prefab: Prefab | null, music: number): void {
    if (!prefab || this.destroyed) return;
    const map = prefab.create();
    this.setGridColor(map.name);
    this.#paintWall(map);
    paint(this.#ground, map);
    rest(map);
    map.destroy();
    this.setSize(this.#size.width, this.#size.height);
    SoundMgr.PlayMusic(music);
  }

  /** Takes the wall out of the map: it is a picture of its own. */
  #paintWall(map: Node2D): void {
    const wall = map.getChildByName("#Wall")!;
    const stand = wall.getChildByName("#Stand")!;
    stand.visible = this.#wear !== Wear.Fallen;
    stand.getChildByName("#Crack1")!.visible = this.#wear === Wear.Cracked;
    stand.getChildByName("#Crack2")!.visible = this.#wear === Wear.Crumbling;
    wall.getChildByName("#Fall")!.visible = this.#wear === Wear.Fallen;
    this.wall.pos(wall.x + (wall.width - map.width) / 2, map.height / 2 - wall.y - wall.height / 2);
    wall.removeSelf();
    paint(this.#wall, wall);
    wall.destroy();
  }

  set wear(wear: Wear) {
    if (wear === this.#wear) return;
    this.#wear = wear;
    const map = loader.getRes<Prefab>(mapAddress(this.#map))?.create();
    if (!map) return;
    this.#paintWall(map);
    map.destroy();
  }

  /** What must be covered; beyond the picture its edges go on. */
  setSize(width: number, height: number): void {
    this.#size = { width, height };
    if (!this.#ground.texture) return;
    stretch(this.#ground, width, height);
    stretch(this.#wall, width, 0);
  }

  /** The wall breaks, under the dust of an effect. */
  fall(effect: string): void {
    if (this.#wear === Wear.Fallen) return;
    this.wear = Wear.Fallen;
    SoundMgr.PlaySound(fallSound);
    const arrived = (prefab: Prefab | null) => {
      if (!prefab || this.destroyed) return;
      const dust = this.wall.addChild(prefab.create());
      // The battle's clock may stand.
      dust.timer = engineTimer;
      // What has one depth is drawn in any order.
      if (dust instanceof Node3D) dust.z = 1;
    };
    loader.load(effect, Callback.make(null, arrived, null, true), null, "prefab");
  }

  override onDestroy(): void {
    stage.off(Events.Restored, this);
    this.#ground.texture?.destroy();
    this.#wall.texture?.destroy();
  }
}

function paint(picture: Picture, source: Node2D): void {
  const { width, height } = source;
  const same = picture.texture?.width === width && picture.texture.height === height;
  if (!same) {
    picture.texture?.destroy();
    picture.texture = new RenderTexture(width, height);
    picture.quad.texture = picture.texture;
  }
  picture.texture!.draw(source);
}

/** What the pictures were drawn from is not needed beside them. */
function rest(node: Node2D): void {
  if (node instanceof Sprite) node.image?.rest();
  for (let i = 0; i < node.numChildren; i++) rest(node.getChildAt(i)!);
}

function stretch({ quad, texture }: Picture, width: number, height: number): void {
  const { width: own, height: ownHeight } = texture!;
  const x = Math.max(0, width - own) / 2 / own;
  const y = Math.max(0, height - ownHeight) / 2 / ownHeight;
  quad.setSize(own * (1 + 2 * x), ownHeight * (1 + 2 * y));
  quad.setUV(-x, -y, 1 + x, 1 + y);
}

registerScript("MapLayer", MapLayer);
