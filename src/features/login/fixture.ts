import { WebSocket } from "ws";
import settings from "../../../content/config/AppConfig";
import texts from "../../../content/config/CLanguage";
import { Line } from "../../../server/test/line";
import { startServer } from "../../../server/test/world";
import { CfgMgr, CheckBoxData, EventSystem, GameEvent, GameModelEntry, ports, StateType } from "../../base";
import { FrameLoop, page } from "../../engine";
import { type SocketLike, setSocketFactory } from "../../engine/io/socket";
import type { Tables } from "../../shared/tables";
import { CommModel } from "../common/CommModel";
import { PlatformManager } from "../platform/PlatformManager";
import { PlatformType } from "../platform/Q7Platform";
import { PlayerModel } from "../player/PlayerModel";
import { LoginModel } from "./LoginModel";

/**
 * For tests: the game's login, without windows, with a real game server. The test platform reaches it over a line that
 * can fail, the others by what the server's own login service tells them.
 */
export async function startLogin(platform: PlatformType) {
  const server = await startServer();
  const line = await Line.to(server.port);
  const game = {
    server,
    line,
    state: StateType.Login,
    /** What the player was told. */
    notices: [] as string[],
    /** What he has to confirm. */
    dialogs: [] as (string | undefined)[],
    /** The sign stands that keeps taps away. */
    isWaiting: false,
    isHome: () => game.state === StateType.Game && PlayerModel.Ins.playerIsInit,
    /** Frames pass faster than life, but leave the line time to answer. */
    async until(done: () => boolean, seconds = 30): Promise<void> {
      for (let time = 0; time < seconds * 1000 && !done(); time += 50) {
        await new Promise((resolve) => setTimeout(resolve, 1));
        FrameLoop.step(50);
      }
    },
    async stop() {
      line.close();
      await server.stop();
    },
  };
  const address = `http://127.0.0.1:${server.port}`;
  setSocketFactory((url) => new WebSocket(url, { origin: address }) as unknown as SocketLike);
  if (platform !== PlatformType.Test) {
    page.setGlobal("phpData", await (await fetch(`${address}/login/platform`)).text());
  }
  const region = { zone_id: 1, zone_name: "一区", password: server.password };
  CfgMgr.Ins.AddConfig("appConfig", { ...settings, LogType: 0, ssl: false });
  CfgMgr.Ins.AddConfig("CLanguage", texts);
  CfgMgr.Ins.AddConfig("serverConfig", {
    0: { ...region, serverlist: [["菜园", "127.0.0.1", line.port, 1, 0]] },
  });
  CfgMgr.Ins.SetTables({ languageConfig: {} } as Tables);
  EventSystem.AddEvent(GameEvent.Event_FlutterText_Add, null, (_kind, text) => game.notices.push(text));
  EventSystem.AddEvent(GameEvent.Event_ShowWaitView, null, () => {
    game.isWaiting = true;
  });
  EventSystem.AddEvent(GameEvent.Event_HideWaitView, null, () => {
    game.isWaiting = false;
  });
  const OpenWin = (_name: string, arg: unknown) => {
    if (arg instanceof CheckBoxData) game.dialogs.push(arg.desc);
  };
  ports.windows = { ...ports.windows, OpenWin };
  ports.states = {
    ...ports.states,
    isInitState: true,
    GetCurState: () => game.state,
    changeState(next) {
      game.state = next;
    },
  };
  PlatformManager.init(platform);
  GameModelEntry.Init([LoginModel.Ins, PlayerModel.Ins, CommModel.Ins]);
  return game;
}
