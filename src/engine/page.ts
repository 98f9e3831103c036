type Globals = Record<string, unknown>;

const hostNames = ["WeChat", "Baidu", "OPPO", "vivo"] as const;
export type HostName = (typeof hostNames)[number];

/** What the page tells and offers; without a page (tests, tools) nothing is told and nothing happens. */
export const page = {
  /** Value of the page query. */
  query(name: string): string | null {
    return typeof location === "undefined" ? null : new URLSearchParams(location.search).get(name);
  },

  /** A page for trying things out, not for players; it says so by the global "preview". */
  get preview(): boolean {
    return page.global("preview") === true;
  },

  /** The app that a mini-game build runs in. Its page names it before the game loads. */
  get host(): HostName | null {
    return hostNames.find((name) => name === page.global("miniGameHost")) ?? null;
  },

  /** A host that loads parts of the game itself. */
  get miniGameHost(): boolean {
    return page.host !== null;
  },

  /** A value that the page or its host set under that name. */
  global<T>(name: string): T | undefined {
    return (globalThis as Globals)[name] as T | undefined;
  },

  setGlobal(name: string, value: unknown): void {
    (globalThis as Globals)[name] = value;
  },

  /** `byShell` is what a phone's shell offers where the page has no clipboard. */
  copyText(text: string, byShell?: ((text: string) => void) | null): void {
    const offered = page.global<(text: string) => void>("setClipboardData");
    if (offered) offered(text);
    else if (typeof document === "undefined") return;
    // Only secure pages have a clipboard, and they may still refuse it.
    else if (navigator.clipboard) navigator.clipboard.writeText(text).catch(() => copyByHand(text));
    else if (byShell) byShell(text);
    else copyByHand(text);
  },

  /** A file that a phone's app has brought with it; null where its shell offers none. */
  appFile(path: string): ArrayBuffer | null {
    return page.global<(path: string) => ArrayBuffer | null>("readAppFile")?.(path) ?? null;
  },

  openAddress(url: string): void {
    if (typeof window !== "undefined") window.open(url, "_blank", "noopener");
  },

  reload(): void {
    const offered = page.global<() => void>("reloadApp");
    if (offered) offered();
    else if (typeof location !== "undefined") location.reload();
  },
};

function copyByHand(text: string): void {
  const area = document.createElement("textarea");
  area.value = text;
  area.style.position = "fixed";
  area.style.opacity = "0";
  document.body.append(area);
  area.select();
  document.execCommand("copy");
  area.remove();
}

/** 0 Android, 1 iOS, 2 a page. A phone's shell says which it is before the game loads. */
export const DevType: 0 | 1 | 2 = deviceType();

function deviceType(): 0 | 1 | 2 {
  const told = page.global("DevType");
  return told === 0 || told === 1 ? told : 2;
}

/** A plain page offers its network state the way a host does: by a global that takes one handler. */
export function offerNetworkStatus(): void {
  if (typeof window === "undefined" || page.global("onNetworkStatusChange")) return;
  page.setGlobal("onNetworkStatusChange", (handler: (state: { isConnected: boolean }) => void) => {
    const tell = () => handler({ isConnected: navigator.onLine });
    window.addEventListener("online", tell);
    window.addEventListener("offline", tell);
  });
}
