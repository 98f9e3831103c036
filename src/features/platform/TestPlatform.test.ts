import { expect, it, vi } from "vitest";
import { type CheckBoxData, ports } from "../../base";
import { CommModel } from "../common/CommModel";
import type { PayInfo } from "./orders";
import { PlatformType } from "./Q7Platform";
import { TestPlatform } from "./TestPlatform";

it("tells what would be paid, and brings the goods once the player agrees", () => {
  const command = vi.spyOn(CommModel.Ins, "SendGM").mockReturnValue();
  const open = vi.spyOn(ports.windows, "OpenWin").mockReturnValue(undefined as never);
  const order = { productId: "4", productName: "300 diamonds", amount: "3000" };
  new TestPlatform(PlatformType.Test, {} as never).Pay(order as PayInfo);
  const question = open.mock.lastCall![1] as CheckBoxData;
  expect([question.desc, command.mock.calls]).toEqual([expect.stringMatching(/^300 diamonds\n￥30\n/), []]);
  question.okFun!();
  expect(command.mock.calls).toEqual([["@recharge 4"]]);
});
