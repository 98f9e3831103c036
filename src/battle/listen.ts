import { EventSystem, GameEvent } from "../base";
import { MainSocket } from "../net/MainSocket";
import { MsgId } from "../net/schema/ProtoDict";
import { PlayType } from "../shared/battle";
import type { GameCtrl } from "./GameCtrl";

/** The mode of the last battle: the game returns to its window. */
export const played = { type: PlayType.Mainline };

type Controller = typeof GameCtrl;

const load = () => import("./GameCtrl");

/** The battles' script comes behind the login; what the server says about them waits for it, in order. */
const late =
  <Message>(handler: (ctrl: Controller, message: Message) => void) =>
  (message: Message): void => {
    load().then(({ GameCtrl }) => handler(GameCtrl, message), console.error);
  };

export function listenForBattles(): void {
  EventSystem.AddEvent(GameEvent.ConnectSuccess, null, () => late((ctrl) => ctrl.OnConnect())(undefined));
  const socket = MainSocket.Ins;
  const owner = null;
  socket.listen(
    MsgId.fubenBattle,
    late((ctrl, message) => ctrl.RecvPlay(message)),
    owner,
  );
  socket.listen(
    MsgId.fubendayInit,
    late((ctrl, message) => ctrl.RecvDay(message)),
    owner,
  );
  socket.listen(
    MsgId.fubenLastBattle,
    late((ctrl, message) => ctrl.RecvLast(message)),
    owner,
  );
  socket.listen(
    MsgId.fubenHelpSkill,
    late((ctrl, message) => ctrl.RecvHelpSkill(message)),
    owner,
  );
  socket.listen(
    MsgId.fubenOpenBox,
    late((ctrl, message) => ctrl.RecvOffer(message)),
    owner,
  );
}
