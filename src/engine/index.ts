export { Callback } from "./core/callback";
export { engineTimer, now, setTimeSource, Timer } from "./core/clock";
export { Ease, type EaseFn } from "./core/ease";
export { EventDispatcher, Events, type Fn, ListenerList, type Owner } from "./core/events";
export { FrameLoop, type Phase } from "./core/frame";
export { forwardConsoleErrors, guard } from "./core/guard";
export { nextId } from "./core/ids";
export { Pool } from "./core/pool";
export { KitTween, Tween, type TweenProps } from "./core/tween";
export { CloneGraphics, DrawList, type Matrix } from "./display/drawlist";
export { Node2D, type Point, type PointerEvent2D } from "./display/node";
export { Sprite } from "./display/sprite";
export { Stage, stage, startEngine, startHeadless, tap, touch } from "./display/stage";
export { RenderTexture, Texture } from "./display/texture";
export { Address } from "./io/address";
export { ByteBuffer } from "./io/bytes";
export { httpRequest } from "./io/http";
export { type AssetKind, Loader, type LoadRecord, loader } from "./io/loader";
export { Socket } from "./io/socket";
export { storage } from "./io/storage";
export { UiComponent } from "./kit/component";
export { type ItemRenderer, UiList } from "./kit/list";
export { setClickSound, UiObject } from "./kit/object";
export { fontMap, UiPackage } from "./kit/package";
export { Transition } from "./kit/transition";
export {
  UiButton,
  UiComboBox,
  UiGraph,
  UiGroup,
  UiImage,
  UiInput,
  UiLoader,
  UiMovie,
  UiProgressBar,
  UiText,
} from "./kit/widgets";
export { DevType, page } from "./page";
export { Component, registerScript } from "./scene/component";
export { Prefab, scenes } from "./scene/prefab";
export { SoundChannel, soundManager } from "./sound/sound";
export { type BoneState, SkeletonData, SkeletonNode } from "./spine/skeleton";
