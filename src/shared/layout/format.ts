/**
 * The one file format of UI packages, prefabs and scenes: a tree of typed nodes.
 * Layouts are written as TSX (see elements.ts), a build step turns them into these records,
 * the engine reads them.
 */

/** Place within the parent. An edge or centre offset wins over x / y and follows the parent's size. */
export interface Place {
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  centerX?: number;
  centerY?: number;
}

export interface NodeProps extends Place {
  name?: string;
  scaleX?: number;
  scaleY?: number;
  /** Degrees, clockwise. */
  rotation?: number;
  skewX?: number;
  skewY?: number;
  /** Fractions of the size: centre of scaling and rotation. */
  pivotX?: number;
  pivotY?: number;
  /** The pivot is the node's origin too. */
  anchor?: boolean;
  alpha?: number;
  visible?: boolean;
  /** false: this node and its children take no taps. */
  touchable?: boolean;
  greyed?: boolean;
  zOrder?: number;
  /** "#rrggbb": tints images and loaders, recolours texts. */
  color?: string;
  blend?: "normal" | "add";
  /** Shown only in these states of the button that holds it. */
  states?: ButtonState[];
}

export type ButtonState =
  "up" | "down" | "over" | "selected" | "selectedOver" | "disabled" | "selectedDisabled";
export type Align = "left" | "center" | "right";
export type VAlign = "top" | "middle" | "bottom";
export type AutoSize = "none" | "height" | "both" | "shrink";
export type FillMethod = "none" | "horizontal" | "vertical" | "radial90" | "radial180" | "radial360";

export interface Fill {
  method: FillMethod;
  /** 0-1 for the straight ones, 0-3 for the radial ones. */
  origin?: number;
  clockwise?: boolean;
  amount?: number;
}

export interface TextProps extends NodeProps {
  text?: string;
  /** "TITLE", "HYlinLiangHei", a "ui://" font or any family name. */
  font?: string;
  size?: number;
  align?: Align;
  vAlign?: VAlign;
  /** Without it "none" for a text with width and height, "height" for one with a width, else "both". */
  autoSize?: AutoSize;
  leading?: number;
  letterSpacing?: number;
  stroke?: number;
  strokeColor?: string;
  /** Honours "[color=#RRGGBB]", "[/color]", spans and "&nbsp;"; true unless switched off. */
  rich?: boolean;
  singleLine?: boolean;
  /** What does not fit is cut with "…". */
  ellipsis?: boolean;
}

type Curve = "quad" | "cubic" | "circ" | "back";
export type EaseName = "linear" | `${Curve}${"In" | "Out" | "InOut"}`;

/** One step of a transition: a property of a child (or of the component, without target) moves. */
export interface TransitionStep {
  target?: string;
  prop: "x" | "y" | "scaleX" | "scaleY" | "scale" | "alpha" | "rotation" | "visible";
  from?: number;
  to: number;
  /** Seconds. */
  start?: number;
  duration?: number;
  ease?: EaseName;
  /** Further passes; -1 for ever. */
  repeat?: number;
  yoyo?: boolean;
}

export interface TransitionProps {
  name: string;
  autoPlay?: boolean;
  /** Passes; -1 for ever. */
  times?: number;
  steps: TransitionStep[];
}

export interface ContainerProps extends NodeProps {
  /** "Package/Component" or "Component" of the same package: the component this one shows, its props override. */
  src?: string;
  /** The component's own box takes no taps, only its children do. */
  touchThrough?: boolean;
  /** Children are cut to the box. */
  clip?: boolean;
  /** Name of the child whose alpha masks all others. */
  mask?: string;
  transitions?: TransitionProps[];
}

/** A button's pivot is its middle unless told otherwise. */
export interface ButtonProps extends ContainerProps {
  mode?: "common" | "check" | "radio";
  selected?: boolean;
  /** Shown by the children "title" and "icon". */
  title?: string;
  icon?: string;
  /** 0 none, 1 darkens, 2 shrinks (the default). */
  downEffect?: 0 | 1 | 2;
}

export interface ComboBoxProps extends ButtonProps {
  /** "Package/Component" that opens below; it holds a list named "list", whose rows show a "title". */
  dropdown?: string;
  items?: string[];
}

export interface ProgressProps extends ContainerProps {
  /** The child "bar" grows with the value, "title" shows the caption. */
  min?: number;
  max?: number;
  value?: number;
  caption?: "percent" | "value" | "valueMax" | "none";
  upright?: boolean;
}

export interface ListProps extends ContainerProps {
  /** "Package/Component" of a row. */
  item?: string;
  /** "column" unless told otherwise. */
  flow?: "column" | "row" | "flowRow" | "flowColumn";
  columnGap?: number;
  lineGap?: number;
  /** Items a line for the flows; 0: as many as fit. */
  perLine?: number;
  margin?: [top: number, right: number, bottom: number, left: number];
  align?: Align;
  vAlign?: VAlign;
  /** Without it the way in which its lines follow one another. */
  scroll?: "none" | "vertical" | "horizontal" | "both";
  bounce?: boolean;
  /** What taps on items select: without it nothing. */
  selection?: "single" | "multiple" | "none";
}

export interface LoaderProps extends NodeProps {
  /** "ui://Package/item" or a path ending in ".png". */
  url?: string;
  /**
   * "scale" (the default) keeps the shape and shows all of it, "cover" leaves no part of the box free; pictures with
   * borders and tiles always fill the box.
   */
  fit?: "none" | "scale" | "free" | "matchWidth" | "matchHeight" | "cover";
  /** The middle, both ways, unless told otherwise. */
  align?: Align;
  vAlign?: VAlign;
  /** Takes the size of its content; so does a loader without a size. */
  autoSize?: boolean;
  fill?: Fill;
}

export interface ImageProps extends NodeProps {
  /** Name of an image, whichever package draws it: the build copies it into the layout's own. */
  src: string;
  flip?: "none" | "horizontal" | "vertical" | "both";
  fill?: Fill;
}

export interface MovieProps extends NodeProps {
  /** Names of the images that follow one another. */
  frames: string[];
  /** Milliseconds a frame. */
  interval?: number;
  playing?: boolean;
}

export interface InputProps extends TextProps {
  prompt?: string;
  password?: boolean;
  maxLength?: number;
  /** Characters that may be typed, as a character class. */
  restrict?: string;
}

export interface GraphProps extends NodeProps {
  /** "#rrggbb" or "#aarrggbb"; absent: an empty holder. */
  fillColor?: string;
  lineColor?: string;
  lineSize?: number;
  /** Corner radius. */
  corner?: number;
  shape?: "rect" | "ellipse";
}

export interface GroupProps extends NodeProps {
  /** Names of the siblings that move, hide and show as one. */
  members: string[];
}

export interface SkeletonProps extends NodeProps {
  /** Address of the skeleton file. */
  src?: string;
  skin?: string;
  /** Empty: does not start by itself. */
  animation?: string;
  loop?: boolean;
}

/** A node of a flat scene: x to the right, y up, degrees anticlockwise. */
export interface Node3DProps extends NodeProps {
  /** Adds up through the parents and orders the whole scene; larger ones lie in front. */
  z?: number;
  /** false: not drawn, and its scripts rest. */
  active?: boolean;
}

/** The root of a flat scene; it fills its parent. */
export interface Scene3DProps extends NodeProps {
  /** The point in the middle. */
  cameraX?: number;
  cameraY?: number;
  /** Units over the whole height; the stage's own height unless told otherwise. */
  cameraSize?: number;
}

/** A script component on a node: the registered id of its class, and the fields that the file sets. */
export interface ScriptRecord {
  id: string;
  fields?: Record<string, FieldValue>;
}

/** A field may refer to a node of the same file by its path from the root ("" is the root itself). */
export type FieldValue =
  | string
  | number
  | boolean
  | null
  | { node: string }
  | { asset: string }
  | FieldValue[]
  | { [key: string]: FieldValue };

/** Every element of the format with its properties. Later rooms (battle) add theirs by declaration merging. */
export interface ElementProps {
  // UI kit
  component: ContainerProps;
  button: ButtonProps;
  combobox: ComboBoxProps;
  progress: ProgressProps;
  list: ListProps;
  loader: LoaderProps;
  image: ImageProps;
  movie: MovieProps;
  text: TextProps;
  input: InputProps;
  graph: GraphProps;
  group: GroupProps;
  // 2D nodes of prefabs and scenes
  node: ContainerProps;
  /** `src`: name of an image; in the file "Package/name". */
  sprite: NodeProps & { src?: string };
  label: TextProps;
  skeleton: SkeletonProps;
  // Flat scenes
  node3d: Node3DProps;
  scene3d: Scene3DProps;
}

export type ElementName = keyof ElementProps;

export type LayoutNode = {
  [K in ElementName]: { type: K; props: ElementProps[K]; children?: LayoutNode[]; scripts?: ScriptRecord[] };
}[ElementName];

/** An image's place on an atlas page. */
export interface ImageItem {
  page: number;
  frame: [x: number, y: number, width: number, height: number];
  /** Size as drawn by code; the frame may be stored smaller. */
  size: [width: number, height: number];
  /** Nine-slice borders in pixels of `size`. */
  borders?: [top: number, right: number, bottom: number, left: number];
  tile?: boolean;
}

/** "resources/UI/fui/<name>.fui" */
export interface PackageFile {
  name: string;
  /** Addresses of the atlas pages. */
  pages: string[];
  images: Record<string, ImageItem>;
  /** By component name; each root is a component, button, progress or list. */
  components: Record<string, LayoutNode>;
}

/** "*.lh" (prefab) and "*.ls" (scene). */
export interface PrefabFile {
  root: LayoutNode;
  /** Addresses that must be loaded before an instance can be made, prefabs among them. */
  needs: string[];
}
