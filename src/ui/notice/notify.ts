import { EventSystem, GameEvent } from "../../base";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_FlutterText_Add: [kind: FlutterTextType, text: string];
  }
}

export enum FlutterTextType {
  FlutterText_C = 0,
  FlutterText_S = 1,
}

/** Shows what the client has to say for a second. */
export function AddNotify_C(text: string): void {
  EventSystem.DispatchEvent(GameEvent.Event_FlutterText_Add, [FlutterTextType.FlutterText_C, text]);
}

/** Shows what the server said for a second. */
export function AddNotify_S(text: string): void {
  EventSystem.DispatchEvent(GameEvent.Event_FlutterText_Add, [FlutterTextType.FlutterText_S, text]);
}
