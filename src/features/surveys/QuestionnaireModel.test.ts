import { afterEach, beforeAll, expect, it, vi } from "vitest";
import { CFG, CfgMgr, ports } from "../../base";
import type { Tables } from "../../shared/tables";
import { startItems } from "../common/fixture";
import * as unlocks from "../common/unlocks";
import { QuestionnaireModel } from "./QuestionnaireModel";

const model = QuestionnaireModel.Ins;

beforeAll(() => {
  startItems();
  const row = { awards: [], unlockCond: [] };
  const questionConfig = [1, 2, 3].map((id) => ({ ...row, id, desc: `survey ${id}` }));
  CfgMgr.Ins.SetTables({ ...CFG, questionConfig } as unknown as Tables);
});
afterEach(() => void vi.restoreAllMocks());

it.each([
  [[1, 0, 1], "survey 2"],
  [[1], "survey 2"],
  [[], "survey 1"],
  [[1, 1, 1, 1], undefined],
])("after %j it asks %s", (status, desc) => {
  const close = vi.spyOn(ports.windows, "CloseWin").mockReturnValue();
  vi.spyOn(ports.windows, "CheckViewIsOpen").mockReturnValue(true);
  const isWanted = vi.spyOn(unlocks, "IsQuestionnaireNeedPlatform").mockReturnValue(true);
  model.SQuestionInfo({ status });
  const isLeft = desc !== undefined;
  expect([model.GetCurDesc(), model.CustomCheckFunction(), close.mock.calls.length]).toEqual([
    desc,
    isLeft,
    isLeft ? 0 : 1,
  ]);
  isWanted.mockReturnValue(false);
  expect(model.CustomCheckFunction()).toBe(false);
});
