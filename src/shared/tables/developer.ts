import type { Rows } from "./index";

declare module "./index" {
  interface Tables {
    /** Ready commands of the developer panel. */
    gmGonfig: Rows<CommandRow>;
  }
}

export interface CommandRow {
  /** Its name in the list. */
  instruct: string;
  /** What the server is sent, as "@award 3 0 1000". */
  instructFormat: string;
}
