import { type EventName, EventSystem, type Listening, type Sent } from "./EventSystem";

/**
 * The client's side of one game system. A model lives for the whole run and is reached through its `Ins`.
 *
 * Bus listeners that it needs while the player is in the game belong into `OnPlayerInit`: `Clear` removes them
 * after every successful enter-game reply. Socket listeners belong into `OnInit` and stay.
 */
export class GameModelBase {
  AddEvent<Name extends EventName>(...listening: Listening<Name>): void {
    EventSystem.AddEvent(...listening);
  }

  DispatchEvent<Name extends EventName>(name: Name, ...data: Sent<Name>): void {
    EventSystem.DispatchEvent(name, ...data);
  }

  /** Once, at its start: the game tables are there. */
  OnInit(): void {
    this.OnInitCache();
  }

  /** Reads what the device keeps for this model. */
  OnInitCache(): void {}

  /** After the initial player data of every login. */
  OnPlayerInit(): void {}

  /** Every frame, for models that have one. */
  Update?(): void;

  Clear(): void {
    EventSystem.RemoveCallerEvent(this);
  }
}
