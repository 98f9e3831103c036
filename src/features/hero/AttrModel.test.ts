import { beforeAll, expect, it } from "vitest";
import { AttrModelBase, EventSystem, GameEvent } from "../../base";
import { AttrID, SystemAttrType } from "../../shared/attributes";
import { AttrModel } from "./AttrModel";
import { startHeroes } from "./fixture";

const attributes = AttrModel.Ins;

/** A source that gives what the function says, whenever it has to work that out. */
function addSource(type: SystemAttrType, give: () => [AttrID, number][]): void {
  class Source extends AttrModelBase {
    protected override _systemAttrType = type;

    protected override CalAttr(): void {
      for (const [id, value] of give()) this._attrDic.Set(id, value);
    }
  }
  attributes.AddModelSort(type, new Source());
}

beforeAll(() => {
  startHeroes();
  attributes.OnPlayerInit();
});

it("sums up the sources that are asked for, also while one of them asks for others", () => {
  let attack = 100;
  // Commander calls back into the sum while the outer sum is still running, so the two must not
  // share a result map.
  const rate = () => attributes.GetAllSystemAttrDic(SystemAttrType.Equip).get(AttrID.Atk) ?? 0;
  addSource(SystemAttrType.Commander, () => [[AttrID.Atk, rate() / 10]]);
  addSource(SystemAttrType.Toy, () => [
    [AttrID.Atk, 30],
    [AttrID.DmgRate, 500],
  ]);
  addSource(SystemAttrType.Equip, () => [[AttrID.Atk, attack]]);
  const all = () => Object.fromEntries(attributes.GetAllSystemAttrDic());
  // Commander gives 100 / 10 = 10, Toy 30 and Equip 100, together 140.
  expect([all(), Object.fromEntries(attributes.GetAllSystemAttrDic(SystemAttrType.Equip))]).toEqual([
    { [AttrID.Atk]: 140, [AttrID.DmgRate]: 500 },
    { [AttrID.Atk]: 100 },
  ]);
  attack = 200;
  // The sources keep what they worked out, so the new attack does not count before the event.
  expect(all()[AttrID.Atk]).toBe(140);
  EventSystem.DispatchEvent(GameEvent.Event_UpdateAttr);
  // Now it is 200 / 10 + 30 + 200 = 250.
  expect(all()[AttrID.Atk]).toBe(250);
  attributes.Clear();
  expect(all()).toEqual({});
});

it("knows which attributes belong to a job", () => {
  // Attribute 99 has no row and falls back to job 0.
  expect([attributes.GetJobToAttrIdsSort(1), attributes.GetJob(8), attributes.GetJob(99)]).toEqual([
    [8, 14],
    1,
    0,
  ]);
});
