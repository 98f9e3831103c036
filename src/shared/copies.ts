export const IsArray = (value: unknown): value is unknown[] => Array.isArray(value);

const emptyLike = (source: object): object => (IsArray(source) ? [] : {});
const isObject = (value: unknown): value is object => typeof value === "object" && value !== null;

/** Copies the fields; their values are shared. */
export function SimpleClone<T extends object>(source: T, target: object = emptyLike(source)): T {
  return Object.assign(target, source) as T;
}

/** Copies the fields and all that they hold, as plain data. */
export function DeepClone<T extends object>(source: T, target: object = emptyLike(source)): T {
  for (const [key, value] of Object.entries(source)) {
    (target as Record<string, unknown>)[key] = isObject(value) ? DeepClone(value) : value;
  }
  return target as T;
}

/** What a journey through JSON leaves. */
export const JDeepClone = <T>(value: T): T => JSON.parse(JSON.stringify(value));

/** Objects stay of their class, which has to be made without arguments. Own functions act on the copy. */
export function deepCopy<T>(value: T): T {
  if (!isObject(value)) return value;
  if (IsArray(value)) return value.map(deepCopy) as T;
  const copy = new (value.constructor as new () => Record<string, unknown>)();
  for (const [key, field] of Object.entries(value)) {
    copy[key] = typeof field === "function" ? field.bind(copy) : deepCopy(field);
  }
  return copy as T;
}
