// Types and tests need the message codecs.
import { buildSchema } from "./schema";

await buildSchema();
