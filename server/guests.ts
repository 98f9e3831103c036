import type { Connection } from "./connection";

/** Seconds to sign in. */
const Patience = 30;
/** More do not wait at the door: the first of them goes. */
const MaxGuests = 100;

/** Lines on which no actor has entered yet. Nobody may fill the house with them. */
export class Guests {
  readonly #since = new Map<Connection, number>();

  add(guest: Connection): void {
    this.#since.set(guest, performance.now());
    const [first] = this.#since.keys();
    if (this.#since.size > MaxGuests) this.#dismiss(first);
  }

  delete(guest: Connection): void {
    this.#since.delete(guest);
  }

  /** To be called about once a second. */
  tick(): void {
    const end = performance.now() - Patience * 1000;
    for (const [guest, since] of this.#since) if (since < end) this.#dismiss(guest);
  }

  #dismiss(guest: Connection): void {
    this.#since.delete(guest);
    guest.socket.terminate();
  }
}
