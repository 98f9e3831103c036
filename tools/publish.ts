// "npm run build": the page in "dist/", for any web server. Fails when the content has faults.
import { join } from "node:path";
import { makePage, root } from "./make";

const { problems } = await makePage(join(root, "dist"), "players");
process.exitCode = problems.length > 0 ? 1 : 0;
