/**
 * 64-bit ids (bag items, mails) exceed what a number can hold, so the game keeps them as text:
 * "0x", the high word in hexadecimal, the low word in exactly eight digits. Each value has one text,
 * so ids are compared and used as keys like any text.
 */

/** The two 32-bit words of an id. */
export interface Words {
  low: number;
  high: number;
}

export function wordsToId({ low, high }: Words): string {
  return `0x${(high >>> 0).toString(16)}${(low >>> 0).toString(16).padStart(8, "0")}`;
}

/** Texts of up to 10 characters are plain numbers below 2^32, not ids. */
export function idToWords(id: string): Words {
  if (id.length <= 10) return { low: Number(id) >>> 0, high: 0 };
  return { low: hexWord(id.slice(-8)), high: hexWord(id.slice(0, -8)) };
}

/** Reads up to the first character that is no hexadecimal digit. */
function hexWord(digits: string): number {
  return Number.parseInt(digits, 16) >>> 0;
}
