import { page } from "../page";

const byId = "res://";

/** How relative addresses become full ones. */
export const Address = {
  basePath: "",
  rootPath: "",
  /** Base by prefix, the first match counts. */
  basePaths: {} as Record<string, string>,
  /** Version by address. */
  versions: {} as Record<string, string>,
  /** Address by id, for "res://" + id. */
  ids: {} as Record<string, string>,
  /** The game's own formatter, before all other steps. */
  custom: null as ((url: string) => string) | null,

  format(url: string, base?: string): string {
    if (!url) return base ?? Address.basePath;
    if (url.startsWith(byId)) {
      const known = Address.ids[url.slice(byId.length)];
      if (!known) return url;
      url = known;
    }
    if (isFull(url)) return join(Address.basePath, url);
    if (Address.custom) url = Address.custom(url);
    url = withVersion(url);
    if (url.startsWith("~")) return join(Address.rootPath, url.slice(2));
    // Such a host finds fonts in its own package only.
    if (page.miniGameHost && url.includes(".ttf")) return url;
    return join(base ?? baseOf(url), url);
  },
};

function isFull(url: string): boolean {
  return url.startsWith("/") || url.includes(":");
}

function withVersion(url: string): string {
  const version = Address.versions[url];
  if (!version) return url;
  const dot = url.lastIndexOf(".");
  return dot < 0 ? `${url}-${version}` : `${url.slice(0, dot)}-${version}${url.slice(dot)}`;
}

function baseOf(url: string): string {
  const prefix = Object.keys(Address.basePaths).find((start) => url.startsWith(start));
  return prefix === undefined ? Address.basePath : Address.basePaths[prefix];
}

/** An address with a scheme stands for itself, one from the root keeps the base's host. */
function join(base: string, url: string): string {
  if (!base || url.includes(":")) return url;
  if (url.startsWith("/")) return (/^[\w+.-]+:\/\/[^/]*/.exec(base)?.[0] ?? "") + url;
  return base.endsWith("/") ? base + url : `${base}/${url}`;
}
