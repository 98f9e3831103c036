import { EventSystem, GameEvent } from "../base";
import { MainSocket } from "../net/MainSocket";
import { MsgId, type Response, type ResponseId } from "../net/schema/ProtoDict";
import { PlayType } from "../shared/battle";
import type { GameCtrl } from "./GameCtrl";

/** The mode of the last battle: the game returns to its window. */
export const played = { type: PlayType.Mainline };

type Controller = typeof GameCtrl;

/** The battles' script comes behind the login: whatever is to be told waits for it, in order. */
function tell(what: (ctrl: Controller) => void): void {
  import("./GameCtrl").then(({ GameCtrl }) => what(GameCtrl)).catch(console.error);
}

function hear<Id extends ResponseId>(id: Id, what: (ctrl: Controller, message: Response<Id>) => void): void {
  MainSocket.Ins.listen(id, (message) => tell((ctrl) => what(ctrl, message)), null);
}

/** The battle cannot be shown: the server keeps it until the next login asks. */
export function dropBattle(): void {
  tell((ctrl) => {
    if (ctrl.isLive) ctrl.Data.uid = 0;
  });
}

/** What the server says about battles. */
export function listenForBattles(): void {
  hear(MsgId.fubenBattle, (ctrl, message) => ctrl.RecvPlay(message));
  hear(MsgId.fubendayInit, (ctrl, message) => ctrl.RecvDay(message));
  hear(MsgId.fubenLastBattle, (ctrl, message) => ctrl.RecvLast(message));
  hear(MsgId.fubenHelpSkill, (ctrl, message) => ctrl.RecvHelpSkill(message));
  hear(MsgId.fubenOpenBox, (ctrl, message) => ctrl.RecvOffer(message));
  EventSystem.AddEvent(GameEvent.ConnectSuccess, null, () => tell((ctrl) => ctrl.OnConnect()));
}
