import protobuf from "protobufjs/minimal.js";
import { idToWords, wordsToId } from "../../shared/id64";

/** What the generated codecs stand on: the library, with 64-bit fields held as the game's id texts. */
export default protobuf;

const { util } = protobuf;
util.Long = null as never;
protobuf.configure();

util.LongBits.prototype.toNumber = function () {
  return wordsToId({ low: this.lo, high: this.hi }) as never;
};
util.LongBits.from = (value) => {
  if (typeof value === "number") return util.LongBits.fromNumber(value);
  // Some hand in the two words themselves.
  const { low, high } = typeof value === "string" ? idToWords(value) : value;
  return new util.LongBits(low, high);
};
