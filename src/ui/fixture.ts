import settings from "../../content/config/AppConfig";
import texts from "../../content/config/CLanguage";
import { CfgMgr, type Class } from "../base";
import { FrameLoop, Missing, setFetcher, tap, type UiObject } from "../engine";
import type { PackageLayout } from "../shared/layout/elements";
import type { LayoutNode, PackageFile } from "../shared/layout/format";
import { packageAddress } from "../shared/packages";
import type { Tables } from "../shared/tables";
import type { AnyUIMgr } from "./developer";
import type { ViewCell } from "./manager/layers";
import { UIMgr } from "./manager/UIMgr";
import { BaseView } from "./view/BaseView";
import { WinConfig, type WinRow } from "./windows";

/** For tests: the layers of the UI, with the game's texts and without its log. */
export function startUi(): void {
  CfgMgr.Ins.AddConfig("appConfig", { ...settings, LogType: 0 });
  CfgMgr.Ins.AddConfig("CLanguage", texts);
  CfgMgr.Ins.SetTables({ menuTableConfig: [], languageConfig: {} } as unknown as Tables);
  UIMgr.Instance.OnInit();
}

const packages = new Map<string, PackageFile["components"]>();

/** For tests: the window manager, which also opens windows that only a test has. */
export const testWindows: AnyUIMgr = UIMgr.Instance;

/** For tests: what the loader finds from now on, without pictures. */
export function servePackages(...layouts: PackageLayout[]): void {
  for (const { package: name, components } of layouts) {
    packages.set(packageAddress(name), { ...packages.get(packageAddress(name)), ...components });
  }
  setFetcher(async (url) => {
    const components = packages.get(url);
    if (!components) throw new Missing(url);
    const name = url.slice(url.lastIndexOf("/") + 1, -".fui".length);
    return new TextEncoder().encode(JSON.stringify({ name, pages: [], images: {}, components }));
  });
}

/** For tests: a window in a package of its own. */
export function addWindow(
  name: string,
  layer: ViewCell,
  {
    type = BaseView,
    layout = { type: "component", props: {} },
    ...flags
  }: Partial<WinRow> & { type?: Class<BaseView>; layout?: unknown } = {},
): void {
  servePackages({ package: name, components: { [name]: layout as LayoutNode } });
  WinConfig[name] = {
    Clasee: type,
    WinName: name,
    UIPackName: name,
    ViewCell: layer,
    DependAsset: [],
    Url: packageAddress(name),
    ...flags,
  };
}

/** For tests: a short tap on the middle of something. */
export const press = (target: UiObject) => tap(target.localToGlobal(target.width / 2, target.height / 2));

/** Lets loads end and frames pass, of so many milliseconds each. */
export async function frames(count = 1, length = 16): Promise<void> {
  for (let frame = 0; frame < count; frame++) {
    await new Promise((resolve) => setImmediate(resolve));
    FrameLoop.step(length);
  }
}
