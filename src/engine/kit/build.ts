/*
 * Turns layout nodes into kit objects, recursively. Both entry points end in build, which gets a
 * bare or shared object from start, adds the children and applies the node's props last. A node
 * whose src names a component leads back through buildShared, so that component is built
 * completely with its own props before the props of the node that refers to it go on top.
 */
import type { ContainerProps, ElementName, LayoutNode } from "../../shared/layout/format";
import { UiButton } from "./button";
import { UiComboBox } from "./combobox";
import { UiComponent } from "./component";
import { UiGraph } from "./graph";
import { UiGroup } from "./group";
import { UiImage } from "./image";
import { UiInput } from "./input";
import { UiList } from "./list";
import { UiLoader } from "./loader";
import { UiMovie } from "./movie";
import type { UiObject } from "./object";
import { UiPackage } from "./package";
import { UiProgressBar } from "./progress";
import { UiText } from "./text";

/** A component of a package; null and one console line when its layout is broken. */
export function buildItem(home: UiPackage, name: string): UiObject | null {
  // Errors from any depth of the layout end here, so one bad element costs the whole component;
  // buildPart lets them through to its caller.
  try {
    return buildShared(home, name, "component");
  } catch (error) {
    console.error(`The layout ${home.name}/${name} is broken: ${(error as Error).message}`);
    return null;
  }
}

/** One element of a prefab; images and components are named with their packages. */
export function buildPart(node: LayoutNode): UiObject {
  return build(node, null, node.type);
}

/** As the element that asks for it; a plain component takes what the layout's own root is. */
function buildShared(home: UiPackage, name: string, asked: ElementName): UiObject {
  const root = home.getComponent(name)!;
  // A button element whose src has a plain component as root becomes a UiButton; a component
  // element whose src has a button as root becomes one too.
  return build(root, home, asked === "component" ? root.type : asked, `ui://${home.name}/${name}`);
}

function build(node: LayoutNode, home: UiPackage | null, type: ElementName, url = ""): UiObject {
  const { props } = node;
  const object = start(node, home, type);
  // A node that refers to a component comes with an empty url and so keeps the address buildShared
  // has set.
  if (url) object.resourceURL = url;
  if (object instanceof UiComponent) {
    // The size must stand before the loop, as placeIn reads it for each child. Without a width or
    // height of its own, a node keeps that of the shared component.
    object.setSize(props.width ?? object.width, props.height ?? object.height);
    for (const child of node.children ?? []) {
      const made = object.addChild(build(child, home, child.type));
      made.placeIn(object.width, object.height, child.props);
    }
    for (const child of object.children) if (child instanceof UiGroup) child.gather();
  }
  // Comes after the children because setup looks some of them up by name, such as the mask or a
  // button's title.
  object.setup(props, home);
  return object;
}

function start(node: LayoutNode, home: UiPackage | null, type: ElementName): UiObject {
  const source = (node.props as ContainerProps).src;
  // An image's src is not looked up as a component; it reaches the object with the other props in
  // setup.
  if (!source || type === "image") return make(type);
  const address = UiPackage.addressOf(source, home);
  const other = UiPackage.getByName(address.package);
  if (other?.getComponent(address.item)) return buildShared(other, address.item, type);
  console.warn(`No component ${address.package}/${address.item} for a layout of ${home?.name ?? "a prefab"}`);
  // An empty object of the asked type takes the place, so the rest of the layout still gets built.
  return make(type);
}

function make(type: ElementName): UiObject {
  switch (type) {
    case "component":
      return new UiComponent();
    case "button":
      return new UiButton();
    case "progress":
      return new UiProgressBar();
    case "list":
      return new UiList();
    case "combobox":
      return new UiComboBox();
    case "loader":
      return new UiLoader();
    case "image":
      return new UiImage();
    case "movie":
      return new UiMovie();
    case "text":
      return new UiText();
    case "input":
      return new UiInput();
    case "graph":
      return new UiGraph();
    case "group":
      return new UiGroup();
    default:
      throw new Error(`<${type}> does not belong into a UI package`);
  }
}
