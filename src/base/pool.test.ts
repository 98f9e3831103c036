import { afterEach, describe, expect, it } from "vitest";
import { type Class, GElement, ObjectFactory } from "./pool";

afterEach(() => ObjectFactory.Clear());

class Item extends GElement {
  log: string[] = [];
  override OnInit(): void {
    this.log.push(`init ${this.GetId()}`);
  }
  override OnDispose(): void {
    this.log.push("dispose");
  }
}

const newClass = (): Class<GElement> => class extends GElement {};

describe("ObjectFactory", () => {
  it("gives every hand-out a new number, and the object back that was returned last", () => {
    const item = ObjectFactory.Pop(Item);
    const first = item.GetId();
    item.Update = () => {};
    item.Dispose();
    expect(item.GetId()).toBe(-1);
    expect(item.Update).toBeUndefined();
    expect(ObjectFactory.Pop(Item)).toBe(item);
    expect(item.GetId()).toBe(first + 1);
    expect(item.log).toEqual(["init -1", "dispose", "init -1"]);
  });

  it("keeps ten free objects of a class", () => {
    const items = Array.from({ length: 11 }, () => ObjectFactory.Pop(Item));
    for (const item of items) item.Dispose();
    const again = new Set(items.map(() => ObjectFactory.Pop(Item)));
    expect(items.filter((item) => again.has(item))).toEqual(items.slice(0, 10));
  });

  it("leaves the newest 100 pools when a class beyond 121 asks for one", () => {
    const classes = Array.from({ length: 121 }, newClass);
    const free = classes.map((type) => {
      const item = ObjectFactory.Pop(type);
      item.Dispose();
      return item;
    });
    ObjectFactory.Pop(newClass());
    const lastDropped = classes.findLastIndex((type, index) => ObjectFactory.Pop(type) !== free[index]);
    expect(lastDropped).toBe(20);
  });

  it("doesn't take an object into a pool made after it was handed out", () => {
    const item = ObjectFactory.Pop(Item);
    ObjectFactory.UnInitObjectPool(Item);
    const next = ObjectFactory.Pop(Item);
    item.Dispose();
    next.Dispose();
    expect(ObjectFactory.Pop(Item)).toBe(next);
    expect(ObjectFactory.Pop(Item)).not.toBe(item);
  });
});
