import { afterEach, expect, it, vi } from "vitest";
import { Address } from "./address";

const initial = { ...Address };
afterEach(() => {
  Object.assign(Address, initial);
  vi.unstubAllGlobals();
});

it("makes full addresses of relative ones", () => {
  expect([Address.format(""), Address.format("a.png")]).toEqual(["", "a.png"]);
  Object.assign(Address, {
    basePath: "https://host/game/",
    rootPath: "https://top",
    basePaths: { "sub/": "https://sub/", "sub/b": "https://never/" },
    versions: { "ui/a.png": "7", "ui/plain": "8" },
    ids: { id1: "ui/a.png" },
    custom: (url: string) => url.replace("old/", "ui/"),
  });
  const table: [url: string, base: string | undefined, full: string][] = [
    ["", undefined, "https://host/game/"],
    ["", "b/", "b/"],
    ["ui/b.png", undefined, "https://host/game/ui/b.png"],
    ["ui/b.png", "base", "base/ui/b.png"],
    ["ui/a.png", undefined, "https://host/game/ui/a-7.png"],
    ["old/a.png", undefined, "https://host/game/ui/a-7.png"],
    ["ui/plain", undefined, "https://host/game/ui/plain-8"],
    ["~/x.png", undefined, "https://top/x.png"],
    ["sub/b.png", undefined, "https://sub/sub/b.png"],
    ["sub/b.png", "mine/", "mine/sub/b.png"],
    ["res://id1", undefined, "https://host/game/ui/a-7.png"],
    ["res://unknown", undefined, "res://unknown"],
    ["/top.png", undefined, "https://host/top.png"],
    ["http://else/a.png", undefined, "http://else/a.png"],
    ["data:image/jpeg;base64,AA==", undefined, "data:image/jpeg;base64,AA=="],
    ["f/TITLE.ttf", undefined, "https://host/game/f/TITLE.ttf"],
  ];
  for (const [url, base, full] of table) expect(Address.format(url, base), url).toBe(full);

  vi.stubGlobal("miniGameHost", "WeChat");
  expect(Address.format("f/TITLE.ttf")).toBe("f/TITLE.ttf");
});
