import { expect, it } from "vitest";
import { buildContent } from "../tools/build";

it("can be read, and names nothing that does not exist", async () => {
  const { problems, missing } = await buildContent({ root: process.cwd(), developer: true });
  expect({ problems, missing }).toEqual({ problems: [], missing: [] });
});
