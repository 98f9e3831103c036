/*
 * Puts fake hosts into the page's globals, runs `Init` so that the matching host lands in
 * `Q7MinGame`, then loads one part. `told` keeps the shares and the end in the order in which they
 * come, so a row checks both at once.
 */
import { afterEach, expect, it, vi } from "vitest";
import { page } from "../../engine";
import { MinGamePfManager, Q7MinGame } from "./MinGamePf";

interface Order {
  name: string;
  success(): void;
  fail(error: unknown): void;
}
const names = ["miniGameHost", "wx", "swan", "qg", "vivo"];

afterEach(() => {
  for (const name of names) page.setGlobal(name, undefined);
  vi.restoreAllMocks();
});

/** A host that tells how far it is, then ends. */
const loads = (end: "success" | "fail", report: object) => ({
  // Report and end both come from inside `onProgressUpdate`, so the share is heard before the end.
  loadSubpackage: (order: Order) => ({
    onProgressUpdate(tell: (report: object) => void) {
      tell(report);
      order[end](order.name);
    },
  }),
});

// The plain page has to come first: without a host `Init` leaves `Q7MinGame` as the row before set
// it.
it.each([
  ["a plain page", undefined, "", undefined, ["loaded"]],
  ["WeChat", "WeChat", "wx", loads("success", { progress: 50 }), [0.5, "loaded"]],
  ["WeChat without parts", "WeChat", "wx", {}, ["loaded"]],
  ["Baidu", "Baidu", "swan", loads("success", { loaded: 1, total: 4 }), [0.25, "loaded"]],
  ["OPPO, which fails", "OPPO", "qg", loads("fail", { progress: 10 }), [0.1, "failed"]],
  ["vivo without parts", "vivo", "vivo", {}, ["loaded"]],
  ["a host that is not there", "vivo", "vivo", undefined, ["failed"]],
])("%s loads a part of the game", (_, host, name, app, expected) => {
  page.setGlobal("miniGameHost", host);
  if (name) page.setGlobal(name, app);
  MinGamePfManager.Init();
  const told: unknown[] = [];
  Q7MinGame.loadSubPackage(
    "gfont",
    () => told.push("loaded"),
    () => told.push("failed"),
    (share) => told.push(share),
  );
  expect(told).toEqual(expected);
});
