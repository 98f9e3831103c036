import {
  Callback,
  Component,
  Events,
  engineTimer,
  FrameLoop,
  loader,
  type Node2D,
  type Node3D,
  type Prefab,
  registerScript,
  type Scene3D,
  stage,
  Tween,
} from "../../../engine";
import { ID, View } from "../../../shared/battle";
import { GameCtrl } from "../../GameCtrl";
import { Speed } from "../../rules/Speed";
import { sceneDefaults } from "../../rules/scene";
import type { Battle } from "../../rules/types";
import { ShotLayer } from "../attacks/ShotLayer";
import { FightEffectLayer } from "../effects/FightEffectLayer";
import { MonsterLayer } from "../monsters/MonsterLayer";
import { Commander } from "./Commander";
import { boardView, type CameraView, fightView } from "./camera";
import { GridLayer } from "./GridLayer";
import { MapLayer, Wear } from "./MapLayer";

/** Before the bugs. */
const shotDepth = 31;
/** Before the shots. */
const effectDepth = 32;

/** The root of the battle's scene: it moves the battle on, and shows its phases. */
export class NodeCtrl extends Component {
  static readonly values = sceneDefaults;
  // Set by the scene
  scene!: Scene3D;
  mapNode!: Node3D;
  gridNode!: Node3D;
  commanderNode!: Node3D;
  /** Prefabs: what flies over the ground in a fight, and the dust of the wall. */
  fightingMapEffect = "";
  wallFallEffect = "";
  /** What must have come with it. */
  needs: unknown[] = [];

  /** The whole way from the entrance to the wall shows, not the board alone. */
  #isFight = false;
  /** What the wall's fall adds to the camera's height. */
  #fall = 0;
  #air: Node2D | null = null;
  /** The battle's pace by frames, for all that moves in the scene: the battle clock of a fight goes by ticks. */
  readonly #clock = new Speed();

  get battle(): Battle {
    return GameCtrl.battle;
  }

  get mapLayer(): MapLayer {
    return this.mapNode.getComponent(MapLayer)!;
  }

  get commander(): Commander {
    return this.commanderNode.getComponent(Commander)!;
  }

  get monsterLayer(): MonsterLayer {
    return this.owner.getChildByName("Monsters")!.getComponent(MonsterLayer)!;
  }

  get gridLayer(): GridLayer {
    return this.gridNode.getComponent(GridLayer)!;
  }

  override onAfterDeserialize(): void {
    const { battle, gridLayer } = this;
    this.mapLayer.setGridColor = (name) => gridLayer.setColor(name);
    battle.grid.GridCount.on(() => this.onGridChange());
    battle.days.FightView.on((enable) => this.setFight(enable));
    battle.days.WallFall.on(() => this.showFall());
    this.scene.timer = this.#clock;
    this.#addFightLayers();
    stage.on(Events.Resize, this, this.onResize);
    this.onResize();
    GameCtrl.OnCreate(this);
    battle.attr.GlobalAttr.on((id) => {
      if (id === ID.HP || id === ID.HPMax) this.#showWall();
    });
    this.#showWall();
    gridLayer.follow(battle.grid);
    // A battle that goes on may have its further rows already.
    this.onGridChange();
    // Before all that is drawn of the battle.
    FrameLoop.add("clocks", this, this.#step);
  }

  /** The wall cracks in steps; without health it falls. */
  #showWall(): void {
    const { HP, HPMax } = this.battle.attr;
    if (HP <= 0) return;
    const share = HP / HPMax;
    this.mapLayer.wear = share > 0.7 ? Wear.Whole : share > 0.35 ? Wear.Cracked : Wear.Crumbling;
  }

  /** A page in a hurry plays several frames in one, none of them longer than usual. */
  readonly #step = () => {
    const { interval, pace } = FrameLoop;
    for (let i = 0; i < pace; i++) this.battle.step(interval / pace);
    this.#clock.scale = this.battle.speed.scale;
    this.#clock.step(interval);
  };

  /** Shots, and what flashes at fixed places: from the preparation of a fight to its end. */
  #addFightLayers(): void {
    const { battle, owner } = this;
    const shots = owner.addChild(new ShotLayer(battle));
    const effects = owner.addChild(new FightEffectLayer(battle.scene.monsterFixEffectMax));
    shots.z = shotDepth;
    effects.z = effectDepth;
    this.monsterLayer.effects = effects;
    const show = (active: boolean) => {
      shots.active = effects.active = active;
    };
    show(false);
    battle.days.FightPrepare.on(() => show(true));
    battle.days.FightView.on(show);
  }

  override onStart(): void {
    this.mapLayer.load(this.battle.days.map);
  }

  override onDestroy(): void {
    FrameLoop.remove("clocks", this);
    engineTimer.clearAll(this);
    stage.off(Events.Resize, this, this.onResize);
    GameCtrl.OnDestroy();
  }

  /** A further row lifts the board and all that stands on it. */
  onGridChange(): void {
    this.owner.y = this.battle.grid.offsetY;
  }

  onResize(): void {
    const { fightCameraScale, wallFallCameraY } = this.battle.scene;
    const height = stage.height + 2 * Math.abs(wallFallCameraY);
    const { scale, y } = this.#view;
    const { camera } = this.scene;
    Tween.clearAll(camera);
    Object.assign(camera, { orthographicVerticalSize: scale * stage.height, y });
    this.mapLayer.setSize(fightCameraScale * stage.width, fightCameraScale * height);
  }

  /** What the camera shows in a fight. */
  get fightView(): CameraView {
    return fightView(stage.height, this.battle.scene.fightCameraScale, this.mapNode.y);
  }

  get #view(): CameraView {
    const { scale, y } = this.#isFight ? this.fightView : boardView(stage.height);
    return { scale, y: y + this.#fall };
  }

  setFight(enable: boolean): void {
    if (this.destroyed) return;
    const { tweenCameraT, fightAnimDelay } = this.battle.scene;
    this.#isFight = enable;
    this.#fall = 0;
    const { camera } = this.scene;
    const isMoving = camera.orthographicVerticalSize !== this.#view.scale * stage.height;
    this.#moveCamera(tweenCameraT);
    if (enable && isMoving)
      this.battle.speed.once(fightAnimDelay, this, () => this.battle.env.open(View.StartFightAnim));
    this.gridLayer.setMaskZ(enable, this.battle.attacks.FightHero);
    this.#showAir(enable);
  }

  #showAir(enable: boolean): void {
    if (this.#air) this.#air.active = enable;
    else if (enable)
      loader.load(this.fightingMapEffect, Callback.make(this, this.#addAir, null, true), null, "prefab");
  }

  /** The file may come when the fight is over. */
  #addAir(prefab: Prefab | null): void {
    if (!prefab || this.#air || !this.battle.days.Fighting) return;
    this.#air = this.scene.addChild(prefab.create());
  }

  #moveCamera(duration: number): void {
    const { scale, y } = this.#view;
    const { camera } = this.scene;
    Tween.clearAll(camera);
    Tween.to(camera, { orthographicVerticalSize: scale * stage.height, y }, duration);
  }

  /** The wall breaks, and the fight stands still. */
  showFall(): void {
    const { wallFallCameraY, wallFallCameraT } = this.battle.scene;
    this.scene.timer = null;
    this.#fall = wallFallCameraY;
    this.#moveCamera(wallFallCameraT);
    engineTimer.once(wallFallCameraT, this, this.breakWall);
  }

  /** It stands again as soon as it has health. */
  breakWall(): void {
    this.mapLayer.fall(this.wallFallEffect);
    this.monsterLayer.tremble(2);
  }
}

registerScript("NodeCtrl", NodeCtrl);
