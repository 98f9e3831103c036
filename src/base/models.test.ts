import { afterEach, expect, it, vi } from "vitest";
import { AttrID, SystemAttrType } from "../shared/attributes";
import { AttrModelBase } from "./AttrModelBase";
import { EventSystem } from "./EventSystem";
import { GameEvent } from "./GameEvent";
import { GameModelBase } from "./GameModelBase";
import { GameModelEntry } from "./GameModelEntry";
import { GNode } from "./GNode";

afterEach(() => void vi.restoreAllMocks());

it("goes on after a model that fails, and removes bus listeners at each clear", () => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  const newDay = vi.fn();
  class Broken extends GameModelBase {
    override OnPlayerInit(): void {
      throw new Error("broken model");
    }
  }
  class Listening extends GameModelBase {
    override OnPlayerInit(): void {
      this.AddEvent(GameEvent.Event_NewDay, this, newDay);
    }
  }
  GameModelEntry.Init([new Broken(), new Listening()]);
  GameModelEntry.PlayerInit();
  EventSystem.DispatchEvent(GameEvent.Event_NewDay);
  GameModelEntry.Clear();
  EventSystem.DispatchEvent(GameEvent.Event_NewDay);
  expect(newDay).toHaveBeenCalledOnce();
  expect(error).toHaveBeenCalledOnce();
  expect(error.mock.lastCall![0]).toContain("broken model");
});

it("works attributes out only after a change", () => {
  const calculated = vi.fn();
  class Source extends AttrModelBase {
    protected override _systemAttrType = SystemAttrType.Toy;
    protected override CalAttr(): void {
      calculated();
      this._attrDic.Set(AttrID.Atk, 5);
    }
  }
  const source = new Source();
  source.GetAttrDic();
  expect(source.GetAttrDic().Get(AttrID.Atk)).toBe(5);
  expect(calculated).toHaveBeenCalledOnce();
  source.ClearAttr();
  expect(source.GetAttrDic().Count()).toBe(0);
  source.SetAttrUpdateState();
  expect(source.GetAttrDic().Count()).toBe(1);
});

it("enables, and disposes, the children of a node with it", () => {
  const log: string[] = [];
  class Part extends GNode {
    name = "";
    override OnEnable(arg?: unknown): void {
      log.push(`${this.name} ${arg}`);
      this.AddEvent(GameEvent.Event_NewDay, this, () => log.push("new day"));
    }
    override OnDispose(): void {
      super.OnDispose();
      log.push(`${this.name} gone`);
    }
  }
  const [parent, child] = ["parent", "child"].map((name) => Object.assign(new Part(), { name }));
  parent!.AddNode(child!);
  parent!.Enable(1);
  parent!.Dispose();
  EventSystem.DispatchEvent(GameEvent.Event_NewDay);
  expect(log).toEqual(["parent 1", "child undefined", "child gone", "parent gone"]);
});
