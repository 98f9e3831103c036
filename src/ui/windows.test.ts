import { expect, it } from "vitest";
import preload from "../../content/config/PreloadConfig";
import { layouts } from "../../tools/build/content";
import type { PackageLayout } from "../shared/layout/elements";
import { packageAddress } from "../shared/packages";
import { BaseView } from "./view/BaseView";
import { registerWindows, WinConfig } from "./windows";

/** By "Package/Component". */
const components = new Map<string, string>();

/** A component with all that it shows, there and in other packages. */
function shownBy(address: string, found = new Set<string>()): Set<string> {
  if (found.has(address)) return found;
  found.add(address);
  const [own] = address.split("/");
  const layout = components.get(address) ?? "";
  for (const [, holder = own, name] of layout.matchAll(
    /"(?:item|url|src)":"(?:ui:\/\/)?(?:(\w+)\/)?(\w+)"/g,
  )) {
    shownBy(`${holder}/${name}`, found);
  }
  return found;
}

/** These can open before the packages of the home screen are there. */
const early = [
  "LoadingWin",
  "LoginWin",
  "SelectServerWin",
  "ShiLingView",
  "TermOfPlayerView",
  "CheckBoxView",
];

it("loads with every window the packages that its layout names", async () => {
  for (const load of Object.values(layouts)) {
    const layout = (await load()) as PackageLayout;
    for (const [name, root] of Object.entries(layout.components)) {
      components.set(`${layout.package}/${name}`, JSON.stringify(root));
    }
  }
  registerWindows(new Proxy({}, { get: () => BaseView }));
  for (const { WinName, UIPackName, Url, DependAsset } of Object.values(WinConfig).map((row) => row!)) {
    const needed = [...shownBy(`${UIPackName}/${WinName}`)].map((one) => packageAddress(one.split("/")[0]));
    const present = early.includes(WinName) ? [] : preload.gameAssetsFui;
    const missing = needed.filter((one) => ![Url, ...DependAsset, ...present].includes(one));
    expect([...new Set(missing)], WinName).toEqual([]);
  }
});
