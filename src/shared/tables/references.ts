import type { Tables } from "./index";

/**
 * What the values of a column name:
 * - "itemConfig": a row by its key; "menuTableConfig.uiname": a row by one of its columns;
 * - "image item_icon_{0}": an image, the value fills the place; "file resources/Music/{0}": a file.
 */
export type Target = keyof Tables | `${keyof Tables}.${string}` | `image ${string}` | `file ${string}`;

/**
 * Columns by table, at whatever depth of the rows they stand. A file that declares tables exports theirs as
 * `references`; the build reports values that name nothing. Awards need no mention: their shape tells them.
 */
export type References = { [T in keyof Tables]?: Partial<Record<Columns<Tables[T]>, Target>> };

type Columns<T> = T extends readonly (infer Item)[]
  ? Columns<Item>
  : T extends object
    ? { [K in keyof T]-?: K extends string ? K | Columns<T[K]> : Columns<T[K]> }[keyof T]
    : never;
