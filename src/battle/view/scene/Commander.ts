import { CFG } from "../../../base";
import {
  Callback,
  Component,
  Events,
  loader,
  Node3D,
  ParticleCtrl,
  type Prefab,
  registerScript,
  SpineMeshRenderer,
} from "../../../engine";
import { CommanderModel } from "../../../features/commander/CommanderModel";
import { CommanderAnim } from "../../../shared/battle";
import { GameCtrl } from "../../GameCtrl";

/** The commander beside the board: it cheers, casts and suffers with the battle. */
export class Commander extends Component {
  /** Depth of the lights of its skills. */
  effectZ = 0;
  #playing: CommanderAnim | null = null;
  #effects: Node3D | null = null;

  get #row() {
    return CFG.commanderConfig[CommanderModel.Ins.battleId];
  }

  override onAwake(): void {
    const { owner } = this;
    const { skel, size } = this.#row;
    const idle = () => this.play(CommanderAnim.Idle);
    owner.on(Events.Ready, this, idle);
    owner.on(Events.Stopped, this, idle);
    owner.scale(owner.scaleX * size, owner.scaleY * size);
    owner.getComponent(SpineMeshRenderer)!.source = skel;
    const { playCommander, charges } = GameCtrl.battle;
    playCommander.on((id) => this.play(id));
    charges.Spent.on(({ bar }) => {
      if (bar === "mix") this.playEffects();
    });
  }

  play(id: CommanderAnim): void {
    if (id === this.#playing || (id === CommanderAnim.Idle && this.#playing === CommanderAnim.Defeat)) return;
    const renderer = this.destroyed ? null : this.owner.getComponent(SpineMeshRenderer);
    if (!renderer?.templet) return;
    this.#playing = id;
    renderer.play(id, id === CommanderAnim.Idle);
  }

  /** The lights of a skill that the player chose: around the commander, and over the screen. */
  playEffects(): void {
    if (this.#effects) {
      for (let i = 0; i < this.#effects.numChildren; i++) this.#effects.getChildAt(i)!.active = true;
      return;
    }
    const { x, y, parent } = this.owner;
    const { castEffect, screenEffect } = this.#row;
    this.#effects = new Node3D();
    this.#effects.z = this.effectZ;
    parent!.addChild(this.#effects);
    this.#addEffect(castEffect, x, y);
    this.#addEffect(screenEffect, 0, 0);
  }

  #addEffect(url: string | undefined, x: number, y: number): void {
    const arrived = (prefab: Prefab | null) => {
      if (!prefab || this.destroyed) return;
      const node = this.#effects!.addChild(prefab.create());
      node.pos(x, y);
      node.addComponent(ParticleCtrl).stopHandler = () => {
        node.active = false;
      };
    };
    if (url) loader.load(url, Callback.make(null, arrived, null, true), null, "prefab");
  }
}

registerScript("Commander", Commander);
