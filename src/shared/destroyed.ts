/** Things of the engine tell under this key that they are gone; timers and tweens then leave them alone. */
export const destroyed = Symbol("destroyed");

/** Always false for plain game objects, whatever their own fields say. */
export function isDestroyed(thing: object | null): boolean {
  return thing !== null && (thing as { readonly [destroyed]?: boolean })[destroyed] === true;
}
