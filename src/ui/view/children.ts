import { UiComponent } from "../../engine";

/** A child that a layout may leave out. */
export function findComponent(parent: UiComponent | null, name: string): UiComponent | null {
  const child = parent?.getChild(name);
  return child instanceof UiComponent ? child : null;
}
