import { Component, type Node3D, packColour, registerScript, type Texture, UiPackage } from "../../../engine";
import type { Grid } from "../../rules/types";

const clear = "#00000000";

interface Place {
  column: number;
  row: number;
}

/** The board's cells, and a mask over them that darkens the board during fights, least where somebody fights. */
export class GridLayer extends Component {
  mask!: Node3D;
  /** Depth of the mask during fights: over the cells. */
  maskFightingZ = 0;
  /** Margin of the mask around the board. */
  maskPadding = 0;
  maskColor = "#4d2e1538";
  /** Comes on top of it over cells whose piece does not fight. */
  restColor = "#6b2e1538";
  #grid: Grid | null = null;
  /** Of the two kinds of cells, and of the mask between fights. */
  #colours = ["#ffffff", "#ffffff", clear];
  #fighting = false;
  #fighters: readonly Place[] = [];
  /** Depth of the mask between fights: under the cells. */
  #maskZ: number | null = null;

  /** Shows this board from now on. */
  follow(grid: Grid): void {
    this.#grid = grid;
    grid.GridCount.on(() => this.repaint());
    this.repaint();
  }

  /** From the name of a map's root, which holds "#" and a colour three times. */
  setColor(value: string): void {
    this.#colours = value.match(/#[0-9a-f]{6,8}/gi) ?? [];
    this.repaint();
  }

  setMaskZ(fighting: boolean, fighters: readonly Place[] = []): void {
    this.#fighting = fighting;
    this.#fighters = fighters;
    this.#maskZ ??= this.mask.z;
    this.mask.z = fighting ? this.maskFightingZ : this.#maskZ;
    this.#paintMask();
  }

  repaint(): void {
    const cell = texture("board_cell");
    if (!this.#grid || !cell || this.destroyed) return;
    const { column, row, size, width, height } = this.#grid;
    const { graphics } = this.owner as Node3D;
    graphics.clear();
    for (let y = 0; y < row; y++)
      for (let x = 0; x < column; x++) {
        const colour = packColour(this.#colours[(x + y) % 2] ?? clear);
        // The picture hangs down from its upper edge, as y points up.
        graphics.drawImage(cell, x * size - width / 2, height / 2 - y * size, size, -size, colour);
      }
    this.#paintMask();
  }

  #paintMask(): void {
    const skin = texture("board_mask");
    if (!this.#grid || !skin || this.destroyed) return;
    const width = this.#grid.width + 2 * this.maskPadding;
    const height = this.#grid.height + 2 * this.maskPadding;
    const colour = this.#fighting ? this.maskColor : this.#colours[2];
    this.mask.pos(-width / 2, -height / 2);
    this.mask.graphics.clear();
    this.mask.graphics.drawNineSlice(skin, width, height, packColour(colour ?? clear));
    if (this.#fighting) this.#paintRest(this.#grid);
  }

  /** On the mask, whose corner lies outside of the board. */
  #paintRest({ column, row, size, height }: Grid): void {
    const cell = texture("board_cell");
    if (!cell) return;
    const colour = packColour(this.restColor);
    for (let y = 0; y < row; y++)
      for (let x = 0; x < column; x++) {
        if (this.#fighters.some((fighter) => fighter.column === x && fighter.row === y)) continue;
        const [left, top] = [x * size + this.maskPadding, height - y * size + this.maskPadding];
        this.mask.graphics.drawImage(cell, left, top, size, -size, colour);
      }
  }
}

const texture = (name: string): Texture | undefined => UiPackage.findImage(`Garden/${name}`, null)?.texture;

registerScript("GridLayer", GridLayer);
