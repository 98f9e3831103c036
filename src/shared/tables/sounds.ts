import type { Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    soundsConfig: Rows<SoundRow>;
  }
}

export interface SoundRow {
  /** File under "resources/Music/". */
  name: string;
}

export const references: References = {
  soundsConfig: { name: "file resources/Music/{0}" },
};
