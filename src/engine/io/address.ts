/** How relative addresses become full ones. */
export declare const Address: {
  basePath: string;
  rootPath: string;
  /** Base by prefix, the first match counts. */
  basePaths: Record<string, string>;
  /** Version by address. */
  versions: Record<string, string>;
  /** The game's own formatter, before all other steps. */
  custom: ((url: string) => string) | null;
  format(url: string, base?: string): string;
};
