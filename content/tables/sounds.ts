import { type SoundNumber, soundNumbers } from "../../src/shared/soundNumbers";
import type { Tables } from "../../src/shared/tables";
import { fileName } from "../sounds/numbers";

export default {
  soundsConfig: Object.fromEntries(
    Object.entries(soundNumbers).map(([name, number]) => [number, { name: fileName(name as SoundNumber) }]),
  ),
} satisfies Partial<Tables>;
