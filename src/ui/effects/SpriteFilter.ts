import { ColorFilter, type Node2D } from "../../engine";

type Target = Node2D | null | undefined;

/** Changes the colours of a node and all below it. Brightness, contrast and saturation run from -100 to 100. */
export class SpriteFilter {
  /** A node has one colour filter, the first of its filters; another kind in its place gives way to it. */
  static GetFilter(node: Target): ColorFilter | undefined {
    if (!node) return undefined;
    const first = node.filters?.[0];
    if (first instanceof ColorFilter) return first;
    const filter = new ColorFilter();
    node.filters = [filter];
    return filter;
  }

  /** "#rrggbb" */
  static SetColorFilter(node: Target, colour: string): void {
    this.change(node, { tint: colour });
  }

  static SetColor(node: Target, brightness: number, contrast: number, saturation: number, hue: number): void {
    this.change(node, { brightness, contrast, saturation, hue });
  }

  static SetBrightness(node: Target, brightness: number): void {
    this.change(node, { brightness });
  }

  static SetContrast(node: Target, contrast: number): void {
    this.change(node, { contrast });
  }

  static SetSaturation(node: Target, saturation: number): void {
    this.change(node, { saturation });
  }

  /** In degrees. */
  static SetHue(node: Target, hue: number): void {
    this.change(node, { hue });
  }

  static RemoveFiolters(node: Target): void {
    if (node) node.filters = null;
  }

  private static change(node: Target, values: Partial<ColorFilter>): void {
    const filter = this.GetFilter(node);
    if (filter) Object.assign(filter, values);
  }
}
