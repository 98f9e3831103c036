import type { Tables } from "../../src/shared/tables";
import { fileName, type SoundNumber, soundNumbers } from "../sounds/numbers";

export default {
  soundsConfig: Object.fromEntries(
    Object.entries(soundNumbers).map(([name, number]) => [number, { name: fileName(name as SoundNumber) }]),
  ),
} satisfies Partial<Tables>;
