import type { Samples } from "../samples";

export default { GatePassView: false } satisfies Samples;
