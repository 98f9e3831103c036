// "npm run build": the page in "dist/", for any web server. Fails when the content has faults.
import { parseArgs } from "node:util";
import { makePage } from "./make";
import type { Audience } from "./page";
import { pageFolder } from "./project";

const { values: options } = parseArgs({
  options: {
    /** Folder of the page. */
    page: { type: "string" },
    for: { type: "string", default: "players" },
  },
});

// Whoever starts this as a part of his own work ends it.
process.once("disconnect", () => process.exit(1));
const audience = options.for as Audience;
const { problems } = await makePage(options.page ?? pageFolder(audience), audience);
process.exitCode = problems.length > 0 ? 1 : 0;
process.send?.("made");
