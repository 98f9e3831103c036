/** Samples a second of every sound that we make. */
export const sampleRate = 22050;

/** What a file of "content/sounds" exports by default: a function for each address that gives mono samples, -1 to 1. */
export type SoundFile = Record<string, () => Float32Array>;
