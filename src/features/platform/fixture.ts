import { vi } from "vitest";
import { AppInfo, type Device } from "../../base";
import { page } from "../../engine";
import { GSDKInteraction, type NativeBridge } from "./GSDKInteraction";
import { PlatformData } from "./PlatformData";
import { PlatformPlayerInfo } from "./PlatformPlayerInfo";

/** For tests: a phone's app with its SDK. It notes what it is asked, and answers when the test says so. */
export class PhoneApp implements NativeBridge {
  readonly calls: [name: string, arg?: string][] = [];
  readonly answers = new Map<string, (text: unknown) => void>();
  /** What plain calls return. */
  returns: Record<string, unknown> = {};

  constructor(device: Device) {
    vi.spyOn(AppInfo, "GetDevType").mockReturnValue(device);
    page.setGlobal("openBridge", (className: string) => {
      this.calls.push([className]);
      return this;
    });
    GSDKInteraction.bridge = null;
    GSDKInteraction.Init();
  }

  call(name: string, arg?: string): unknown {
    this.calls.push(arg === undefined ? [name] : [name, arg]);
    return this.returns[name];
  }

  callWithBack(answer: (text: unknown) => void, name: string, arg?: string): void {
    this.call(name, arg);
    this.answers.set(name, answer);
  }

  /** By the way that the call `name` has opened. */
  answer(name: string, callType: string, callRet: number | string, data: object = {}): void {
    this.answers.get(name)!(JSON.stringify({ callType, callRet, ...data }));
  }
}

/** For tests: the SDK of a mini-game's page. What an operation returns is its success, what it throws its failure. */
export function hostSdk(name: string, operations: Record<string, (...args: never[]) => unknown>) {
  const calls: unknown[][] = [];
  const noted = Object.entries(operations).map(([operation, answer]) => [
    operation,
    async (...args: never[]) => {
      calls.push([operation, ...args]);
      return answer(...args);
    },
  ]);
  page.setGlobal(name, Object.fromEntries(noted));
  return calls;
}

export const noData = () => new PlatformData(null);

export const somebody = (): PlatformPlayerInfo =>
  Object.assign(new PlatformPlayerInfo(), {
    serverId: "1",
    serverName: "菜园",
    roleId: "7",
    roleName: "小豆",
    roleLevel: "3",
  });
