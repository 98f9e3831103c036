import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { WebSocket } from "ws";
import { CfgMgr, type CheckBoxData, ports, StateType, TimeMgr } from "../src/base";
import { FrameLoop, now, setTimeSource, UiPackage } from "../src/engine";
import { type SocketLike, setSocketFactory } from "../src/engine/io/socket";
import { MainSocket } from "../src/net/MainSocket";
import { MsgId } from "../src/net/schema/ProtoDict";
import { draws } from "../src/shared/chance";
import { Bot } from "./test/bot";
import { Line } from "./test/line";
import { useServer } from "./test/world";

/** Milliseconds of the client's clock for each turn of this process: when the machine is slow, so is the clock. */
const Frame = 60;

const server = useServer();
let line: Line;
let client: MainSocket;
let dialog: CheckBoxData | null;
/** How often the player has entered the game. */
let entered: number;
let frames: NodeJS.Timeout;
/** The device's report of its network. */
let reportNetwork: (status: { isConnected: unknown }) => void;

/** What the login model does whenever the connection opens. */
function login(): void {
  const enter = ({ actorId }: { actorId: number }) =>
    client.sendMsg(MsgId.loginEnterGame, { actorId }, start);
  const start = () => {
    entered += 1;
    client.StartHeartBeat();
  };
  const account = { srvId: 1, account: "player", pwd: server.password };
  client.sendMsg(MsgId.loginCheckPwd, account, () => {
    client.sendMsg(MsgId.loginActorList, {}, ({ list }) => {
      if (list[0]) enter(list[0]);
      else client.sendMsg(MsgId.loginCreateActor, {}, enter);
    });
  });
}

const until = (test: () => boolean) => vi.waitUntil(test, { timeout: 120_000, interval: 2 });

function pass(seconds: number): Promise<boolean> {
  const end = now() + seconds * 1000;
  return until(() => now() >= end);
}

/** The connection serves: a request is answered, even if the line is lost again before the first. */
async function works(): Promise<void> {
  const answered = vi.fn();
  client.listen(MsgId.commSettingUpdate, answered, null);
  const ask = () => {
    client.sendMsg(MsgId.commSettingUpdate, { key: "TowerId", val: "1" });
    return answered.mock.calls.length > 0;
  };
  await vi.waitUntil(ask, { timeout: 120_000, interval: 20 });
}

beforeAll(async () => {
  // The dialog could open.
  vi.spyOn(UiPackage, "getByName").mockReturnValue({} as UiPackage);
  setSocketFactory((url) => new WebSocket(url) as unknown as SocketLike);
  frames = setInterval(() => FrameLoop.step(Frame), 1);
  CfgMgr.Ins.SetTables({ languageConfig: { l89: "retry?", l94: "taken" } } as never);
  const offer = (handler: typeof reportNetwork) => {
    reportNetwork = handler;
  };
  vi.stubGlobal("onNetworkStatusChange", offer);
});
afterAll(() => {
  clearInterval(frames);
  setTimeSource(null);
});

beforeEach(async () => {
  dialog = null;
  entered = 0;
  ports.windows = { ...ports.windows, OpenWin: (_name, data) => (dialog = data as CheckBoxData) };
  const inGame = { isInitState: true, GetCurState: () => StateType.Game };
  ports.states = { ...ports.states, ...inGame, changeState: () => client.close() };
  line = await Line.to(server.port);
  client = new MainSocket();
  client.connectGateway("ws://127.0.0.1", line.port, login);
  await until(() => entered === 1);
});
afterEach(() => {
  client.close();
  TimeMgr.clearAll(client);
  line.close();
});

it("comes back after a lost line", async () => {
  await works();
  line.cut();
  await until(() => entered === 2);
  await works();
  expect(dialog).toBeNull();
});

it("notices a line that fell silent", async () => {
  line.toClient = () => [];
  await until(() => !client.isConnected || line.opened > 1);
  line.heal();
  await until(() => entered === 2);
  await works();
});

it("gives up after four attempts, and tries again when the player asks", async () => {
  line.cut(true);
  await until(() => dialog?.desc === "retry?");
  line.heal();
  await pass(10);
  expect(line.opened).toBe(1);
  dialog!.okFun!();
  await until(() => entered === 2);
  await works();
});

it("opens nothing any more once the player has left for the login", async () => {
  line.cut(true);
  await pass(4);
  client.close();
  await pass(2);
  line.heal();
  await pass(8);
  expect({ opened: line.opened, dialog }).toEqual({ opened: 1, dialog: null });
});

it("leaves the account to another login", async () => {
  client.listen(MsgId.loginOther, () => client.doRobline(), null);
  const other = await Bot.login(server.port, "player", server.password);
  await until(() => dialog?.desc === "taken");
  await pass(8);
  expect(line.opened).toBe(1);
  expect(other.socket.readyState).toBe(WebSocket.OPEN);
  other.socket.close();
});

it("keeps the account on its newest socket when a dying line brings a login late", async () => {
  const early = await Bot.connect(server.port);
  const bot = await Bot.login(server.port, "tunnel", server.password);
  early.send(MsgId.loginCheckPwd, { srvId: 1, account: "tunnel", pwd: server.password });
  await early.closed;
  await bot.ask(MsgId.actorBeatTime);
  expect(bot.received.some(({ id }) => id === MsgId.loginOther)).toBe(false);
  bot.socket.close();
});

it.each([MsgId.loginCheckPwd, MsgId.loginActorList, MsgId.loginEnterGame])(
  "logs in although reply %i got lost",
  async (id) => {
    let isLost = false;
    line.toClient = (frame) => {
      if (isLost || frame.readUInt16LE(12) !== id) return [frame];
      isLost = true;
      return [];
    };
    line.cut();
    await until(() => entered === 2);
    expect(isLost).toBe(true);
    await works();
  },
);

it("keeps a connection that opened before an attempt was due", async () => {
  line.cut(true);
  await pass(4);
  line.heal();
  reportNetwork({ isConnected: "false" });
  await until(() => entered === 2);
  const { opened } = line;
  await pass(8);
  expect({ opened: line.opened, entered }).toEqual({ opened, entered: 2 });
});

it.each([1, 2, 3])(
  "ends connected or with a dialog after a bad line (%i), and the server goes on",
  async (seed) => {
    const random = draws(seed * 7919);
    const bytes = (count: number) => Buffer.from(Array.from({ length: count }, () => random() * 256));
    const faults: ((frame: Buffer) => Buffer[])[] = [
      (frame) => [frame],
      (frame) => [frame],
      () => [],
      (frame) => [frame, frame],
      (frame) => [frame.subarray(0, random() * frame.length)],
      (frame) => [bytes(random() * 40), frame],
      (frame) => [Buffer.concat([frame.subarray(0, 18), bytes(30)])],
      (frame) => {
        setTimeout(() => line.cut(), random() * 50);
        return [frame];
      },
    ];
    line.toClient = line.toServer = (frame) => faults[Math.floor(random() * faults.length)](frame);
    await pass(30);
    line.heal();
    if (!dialog) await pass(20);
    if (dialog) dialog.okFun!();
    await until(() => client.isConnected && entered > 1);
    await works();
    (await Bot.login(server.port, "neighbour", server.password)).socket.close();
  },
);
