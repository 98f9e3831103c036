import { engineTimer } from "../core/clock";
import { FrameLoop } from "../core/frame";
import { Node2D } from "./node";
import { Texture } from "./texture";

/** A small panel over the game that tells every half second how it does. */
export function showStatistics(host: HTMLElement): void {
  const panel = document.createElement("pre");
  panel.style.cssText =
    "position:fixed;left:0;top:0;margin:0;padding:4px;font:12px monospace;color:#fff;background:#0008;pointer-events:none";
  host.append(panel);
  let frames = 0;
  let busy = 0;
  FrameLoop.add("postRender", panel, () => {
    frames++;
    busy += FrameLoop.spent;
  });
  engineTimer.loop(500, panel, () => {
    panel.textContent = [
      `frames ${frames * 2}/s`,
      `busy   ${(busy / frames).toFixed(1)} ms`,
      `nodes  ${Node2D.count}`,
      `images ${Texture.count}`,
      `timers ${engineTimer.count}`,
    ].join("\n");
    frames = 0;
    busy = 0;
  });
}
