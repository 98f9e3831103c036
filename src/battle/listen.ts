import { EventSystem, GameEvent } from "../base";
import { guard } from "../engine";
import { MainSocket } from "../net/MainSocket";
import { MsgId, type Response, type ResponseId } from "../net/schema/ProtoDict";
import { PlayType } from "../shared/battle";
import type { BattleLine } from "./BattleLine";

/** The mode of the last battle: the game returns to its window. */
export const played = { type: PlayType.Mainline };

type Line = typeof BattleLine;

/** Owner of what is listened to: a second listener elsewhere is an error. */
const battles = {};

let line: Line | null = null;

/**
 * The battles' script comes behind the login: whatever is to be told waits for it, in order. Later it is told at once: a
 * battle that went on meanwhile would ask over a new line for cards whose moves the server does not have yet.
 */
function tell(what: (line: Line) => void): void {
  if (line) {
    guard(null, what, [line]);
    return;
  }
  import("./BattleLine")
    .then(({ BattleLine }) => {
      line = BattleLine;
      what(line);
    })
    .catch(console.error);
}

function hear<Id extends ResponseId>(id: Id, what: (line: Line, message: Response<Id>) => void): void {
  MainSocket.Ins.listen(id, (message) => tell((line) => what(line, message)), battles);
}

/** The battle cannot be shown: the server keeps it until the next login asks. */
export function dropBattle(): void {
  tell((line) => line.drop());
}

/** What the server says about battles. */
export function listenForBattles(): void {
  hear(MsgId.fubenBattle, (line, message) => line.RecvPlay(message));
  hear(MsgId.fubendayInit, (line, message) => line.RecvDay(message));
  hear(MsgId.fubenLastBattle, (line, message) => line.RecvLast(message));
  hear(MsgId.fubenHelpSkill, (line, message) => line.RecvHelpSkill(message));
  hear(MsgId.fubenOpenBox, (line, message) => line.RecvOffer(message));
  EventSystem.AddEvent(GameEvent.ConnectSuccess, battles, () => tell((line) => line.OnConnect()));
}
