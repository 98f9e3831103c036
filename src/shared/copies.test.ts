import { expect, it } from "vitest";
import { DeepClone, deepCopy, SimpleClone } from "./copies";

it("copies as deep as it is asked to", () => {
  const source = { none: null, list: [1, { two: 2 }], date: 3 };
  expect(SimpleClone(source, { more: 1 })).toEqual({ ...source, more: 1 });
  expect(SimpleClone(source).list).toBe(source.list);
  const deep = DeepClone(source);
  expect(deep).toEqual(source);
  expect(deep.list[1]).not.toBe(source.list[1]);
});

it("keeps the class of a copy, whose functions act on itself", () => {
  class Counter {
    count = 0;
    parts = [{ size: 1 }];
    add = function (this: Counter) {
      this.count++;
    };
  }
  const source = new Counter();
  const copy = deepCopy(source);
  copy.add();
  copy.parts[0].size = 5;
  expect([copy instanceof Counter, copy.count, source.count, source.parts[0].size]).toEqual([true, 1, 0, 1]);
});
