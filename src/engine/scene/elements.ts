/*
 * Registers the elements that layouts can be built from, simply by being imported. Plain nodes and
 * sprites take the common properties and have their children made through the builder's callback,
 * while UI kit elements go to the kit together with their children.
 */
import type { ContainerProps, ElementName, ElementProps, LayoutNode } from "../../shared/layout/format";
import { Node2D } from "../display/node";
import { Sprite } from "../display/sprite";
import { buildPart } from "../kit/build";
import { UiPackage } from "../kit/package";
import { applyNodeProps, applyOffsets, type Build, registerElement } from "./build";

function fill(node: Node2D, props: ContainerProps, children: readonly LayoutNode[], build: Build): Node2D {
  applyNodeProps(node, props);
  if (props.touchThrough) node.hitMode = "children";
  node.clip = props.clip ?? false;
  for (const child of children) node.addChild(build(child));
  // Found by name among the children, so it has to wait until they have been added.
  if (props.mask) node.mask = node.getChildByName(props.mask);
  return node;
}

registerElement("node", (props, children, build) => fill(new Node2D(), props, children, build));

registerElement("sprite", ({ src, ...props }, children, build) => {
  const sprite = new Sprite();
  // An image that isn't found leaves the sprite with null instead of failing the layout.
  if (src) sprite.image = UiPackage.findImage(src, null)?.texture ?? null;
  return fill(sprite, props, children, build);
});

/** What the UI kit draws looks the same in prefabs. */
function registerKit<K extends ElementName>(type: K, kitType: ElementName = type): void {
  registerElement(type, (props: ElementProps[K], children) => {
    const { node } = buildPart({ type: kitType, props, children } as LayoutNode);
    // Set on the finished node: `right` 10 and width 50 in a parent 200 wide give x 140.
    applyOffsets(node, props);
    return node;
  });
}

const kitTypes = [
  "component",
  "button",
  "progress",
  "list",
  "combobox",
  "loader",
  "image",
  "movie",
  "text",
  "input",
  "graph",
  "group",
] as const;
for (const type of kitTypes) registerKit(type);
registerKit("label", "text");
