import { expect, it } from "vitest";
import { Dictionary } from "./Dictionary";

it("keeps one list of values and refills it after a change", () => {
  const dictionary = new Dictionary<string, number>();
  dictionary.Set("a", 1);
  dictionary.Set("b", 2);
  const values = dictionary.Values();
  dictionary.Set("a", 3);
  expect(dictionary.Values()).toBe(values);
  expect(values).toEqual([3, 2]);
  dictionary.Remove("a");
  dictionary.Set("a", 4);
  expect(dictionary.Keys()).toEqual(["b", "a"]);
});

it("bears removals while it is walked", () => {
  const dictionary = new Dictionary<number, string>();
  for (const key of [1, 2, 3]) dictionary.Set(key, `${key}`);
  const seen: number[] = [];
  dictionary.ForEach((_, key) => {
    seen.push(key);
    dictionary.Remove(key);
    dictionary.Remove(2);
  });
  expect(seen).toEqual([1, 3]);
});
