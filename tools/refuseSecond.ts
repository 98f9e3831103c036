import { refuseUsed } from "../server/hold";

/** Looks before anything is made for nothing: two servers cannot keep their players in one folder. */
export function refuseSecond(state: string): void {
  try {
    refuseUsed(state);
  } catch (error) {
    console.error(`${(error as Error).message}\nTo run another one beside it, add: -- --state state/second`);
    process.exit(1);
  }
}
