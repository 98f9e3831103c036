import type { Tables } from "../../src/shared/tables";

const commands: Readonly<Record<string, string>> = {
  钻石: "@award 3 0 1000",
  金币: "@award 2 0 100000",
  体力: "@award 4 0 60",
  药水: "@award 16 0 1000",
  邀请函: "@award 6 10002 10",
  到第15章: "@chapter 15",
  升级: "@award 1 0 300000",
  天空塔: "@battle 2 1",
};

export default {
  gmGonfig: Object.fromEntries(
    Object.entries(commands).map(([instruct, instructFormat], index) => [
      index + 1,
      { instruct, instructFormat },
    ]),
  ),
} satisfies Partial<Tables>;
