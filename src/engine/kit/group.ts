import type { GroupProps } from "../../shared/layout/format";
import { UiObject } from "./object";
import type { UiPackage } from "./package";

/** Siblings that move, hide and show as one. Its place and size are those of what it holds. */
export class UiGroup extends UiObject {
  #names: readonly string[] = [];

  constructor() {
    super();
    this.node.hitMode = "children";
  }

  get members(): readonly UiObject[] {
    return this.#names.flatMap((name) => this.parent?.getChild(name) ?? []);
  }

  override get x(): number {
    return least(this.members.map(left));
  }
  override set x(value: number) {
    this.setXY(value, this.y);
  }

  override get y(): number {
    return least(this.members.map(top));
  }
  override set y(value: number) {
    this.setXY(this.x, value);
  }

  override setXY(x: number, y: number): void {
    const byX = x - this.x;
    const byY = y - this.y;
    for (const member of this.members) member.setXY(member.x + byX, member.y + byY);
  }

  override get width(): number {
    return -least(this.members.map((member) => -(left(member) + member.width))) - this.x;
  }
  override set width(_value: number) {}

  override get height(): number {
    return -least(this.members.map((member) => -(top(member) + member.height))) - this.y;
  }
  override set height(_value: number) {}

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(value: boolean) {
    super.visible = value;
    this.gather();
  }

  override get alpha(): number {
    return super.alpha;
  }
  override set alpha(value: number) {
    super.alpha = value;
    for (const member of this.members) member.alpha = value;
  }

  /** Hides or shows the members; asked again when all siblings are there. */
  gather(): void {
    for (const member of this.members) member.hide("group", !this.visible);
  }

  override setup(props: GroupProps, home: UiPackage | null): void {
    this.#names = props.members;
    super.setup(props, home);
  }
}

const left = (object: UiObject) => object.x - object.node.anchorX * object.width;
const top = (object: UiObject) => object.y - object.node.anchorY * object.height;
const least = (values: number[]) => (values.length > 0 ? Math.min(...values) : 0);
