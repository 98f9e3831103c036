import "pixi.js/filters";
import "pixi.js/graphics";
import { DOMAdapter, getMaxFragmentPrecision, Ticker, WebGLRenderer } from "pixi.js";
import { alertErrors } from "../core/alert";
import { engineTimer } from "../core/clock";
import { Events } from "../core/events";
import { FrameLoop } from "../core/frame";
import { forwardConsoleErrors } from "../core/guard";
import { offerNetworkStatus, page } from "../page";
import { startSound } from "../sound/sound";
import { useRenderer } from "./render";
import { stage } from "./stage";
import "./textpages";

/** Milliseconds, as seen by the player, in which a lost graphics context should be back. */
const comeBack = 5000;

/** Pixels at the left and right of the screen where phones look for a swipe of their own. */
const edge = 20;

/** The browser offers nothing to draw with. */
export class NoGraphics extends Error {}

function openGraphics(canvas: HTMLCanvasElement): WebGL2RenderingContext {
  const options = { alpha: false, antialias: false, stencil: true };
  const graphics = canvas.getContext("webgl2", options) ?? canvas.getContext("webgl", options);
  if (!graphics) throw new NoGraphics("no WebGL");
  // The renderer would make a second context to ask how precise shaders are. It asks once, and this one knows as well.
  const adapter = DOMAdapter.get();
  DOMAdapter.set({ ...adapter, createCanvas: () => ({ getContext: () => graphics }) as never });
  getMaxFragmentPrecision();
  DOMAdapter.set(adapter);
  return graphics as WebGL2RenderingContext;
}

/** Makes the renderer on a page element and starts the frame loop. */
export async function startEngine(host: HTMLElement): Promise<void> {
  forwardConsoleErrors();
  alertErrors(page.global("alertGlobalError") === true);
  offerNetworkStatus();
  const canvas = document.createElement("canvas");
  const context = openGraphics(canvas);
  const renderer = new WebGLRenderer();
  await renderer.init({
    canvas,
    context,
    background: "#000000",
    skipExtensionImports: true,
    // Milliseconds: many pictures come long before their windows, and those of the login stay behind.
    gcMaxUnusedTime: 30_000,
    gcFrequency: 5000,
  });
  // The shader of a batch may try all its textures for every pixel. With few of them a machine without graphics
  // hardware draws three times as fast; two or three more batches a frame cost nothing.
  const setLimits = () => {
    renderer.limits.maxBatchableTextures = 4;
  };
  setLimits();
  // The renderer tidies up by a frame loop of its own. Once a second is enough for that.
  Ticker.system.autoStart = false;
  Ticker.system.stop();
  engineTimer.loop(1000, renderer, () => Ticker.system.update());
  useRenderer(renderer);
  // The browser must neither scroll nor zoom where the game takes the fingers.
  canvas.style.cssText = "display:block;width:100%;height:100%;touch-action:none";
  host.append(canvas);

  /** The page's splash stands before the game: nobody would see it. */
  const isCovered = () => page.global("isGameCovered") === true;
  const draw = () => {
    if (!isCovered()) renderer.render({ container: stage.view });
  };
  const fit = () => {
    const { clientWidth, clientHeight } = host;
    if (clientWidth === 0 || clientHeight === 0) return;
    stage.fit(clientWidth, clientHeight);
    renderer.resize(stage.width, stage.height, (clientWidth * devicePixelRatio) / stage.width);
    // Resizing empties the canvas; without this it would flash.
    draw();
  };
  fit();
  new ResizeObserver(fit).observe(host);
  startSound(stage);
  listen(canvas);
  canvas.addEventListener("webglcontextlost", () => {
    stage.event(Events.Dark);
    engineTimer.once(comeBack, canvas, () => {
      canvas.style.visibility = "hidden";
      stage.event(Events.Lost);
    });
  });
  canvas.addEventListener("webglcontextrestored", () => {
    engineTimer.clearAll(canvas);
    setLimits();
    stage.event(Events.Restored);
  });

  FrameLoop.add("render", stage, draw);
  FrameLoop.start();
  // The start takes a step a frame. As long as nothing is drawn it need not wait for the screen.
  const hurry = setInterval(() => {
    if (isCovered()) FrameLoop.step();
    else clearInterval(hurry);
  });
}

function listen(canvas: HTMLCanvasElement): void {
  const { pointers } = stage;
  /** Hands on the stage point of a page event. */
  const at = (event: PointerEvent, tell: (id: number, x: number, y: number) => void) => {
    const area = canvas.getBoundingClientRect();
    const x = ((event.clientX - area.left) * stage.width) / area.width;
    const y = ((event.clientY - area.top) * stage.height) / area.height;
    stage.mouseX = x;
    stage.mouseY = y;
    tell(event.pointerId, x, y);
  };
  // A finger that starts at the screen's edge would turn a phone back to the last page.
  canvas.addEventListener(
    "touchstart",
    (event) => {
      const [{ clientX }] = event.changedTouches;
      if (Math.min(clientX, innerWidth - clientX) < edge) event.preventDefault();
    },
    { passive: false },
  );
  let pressed = Number.NEGATIVE_INFINITY;
  canvas.addEventListener("pointerdown", (event) => {
    stage.pause = event.timeStamp - pressed;
    pressed = event.timeStamp;
    if (event.button === 0) at(event, (id, x, y) => pointers.down(id, x, y));
  });
  // A drag goes on outside the canvas.
  addEventListener("pointermove", (event) => at(event, (id, x, y) => pointers.move(id, x, y)));
  addEventListener("pointerup", (event) =>
    at(event, (id, x, y) => pointers.up(id, x, y, event.pointerType === "mouse")),
  );
  addEventListener("pointercancel", (event) => at(event, (id, x, y) => pointers.cancel(id, x, y)));
  canvas.addEventListener("pointerleave", (event) => {
    if (event.pointerType === "mouse") at(event, (id, x, y) => pointers.leave(id, x, y));
  });
  const turned = ({ deltaX, deltaY }: WheelEvent) => {
    const unit = stage.width / canvas.clientWidth;
    stage.event(Events.Wheel, [deltaX * unit, deltaY * unit]);
  };
  canvas.addEventListener("wheel", turned, { passive: true });
  canvas.addEventListener("contextmenu", (event) => event.preventDefault());

  const focus = () => stage.setFocused(!document.hidden && document.hasFocus());
  addEventListener("focus", focus);
  addEventListener("blur", focus);
  document.addEventListener("visibilitychange", focus);
  if (page.preview) addEventListener("keydown", (event) => stage.event(Events.KeyDown, event.keyCode));
}
