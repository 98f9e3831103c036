import { type Request as Message, MsgId } from "../src/net/schema/ProtoDict";
import { NoActor, WrongPassword } from "../src/shared/login";
import type { Connection } from "./connection";
import type { Request } from "./frames";
import type { Game } from "./game";
import { loginPushes } from "./loginPushes";
import { isPasswordOf } from "./passwords";

/** The id of the one server that this process is. */
export const ServerId = 1;

const MaxAccountLength = 64;

/** Results of the password check and of the steps after it; the client has a text for each. */
const Check = { accepted: 0, wrongPassword: WrongPassword, noAccount: 2, noServer: 7, banned: -18 };
const Entry = { done: 0, notReady: -3, damaged: -4, noActor: NoActor, tooManyActors: -15 };

type Steps = { [Id in MsgId]?: (connection: Connection, message: Message<Id>) => void };

/** Served before an account has signed in on the socket. */
const accountSteps: Steps = {
  [MsgId.loginCheckPwd](connection, { srvId, account, pwd }) {
    const errorCode = srvId === ServerId ? checkAccount(connection.game, account, pwd) : Check.noServer;
    if (errorCode === Check.accepted && !connection.signIn(account)) return;
    connection.reply(MsgId.loginCheckPwd, { errorCode });
  },
};

/** Served until its actor has entered. */
const actorSteps: Steps = {
  [MsgId.loginActorList](connection) {
    const player = connection.game.playerOf(connection.account);
    const actors = player ? [player.state] : [];
    const list = actors.map(({ actorId, name, level, created }) => ({
      actorId,
      name,
      level,
      createTime: created,
    }));
    connection.reply(MsgId.loginActorList, { last: 0, list });
  },

  [MsgId.loginCreateActor](connection) {
    const { game, account } = connection;
    if (game.playerOf(account)) {
      connection.reply(MsgId.loginCreateActor, { errorCode: Entry.tooManyActors });
      return;
    }
    if (game.people.hasLost(account)) {
      connection.reply(MsgId.loginCreateActor, { errorCode: Entry.damaged });
      return;
    }
    try {
      const { actorId, created, name } = game.createPlayer(account).state;
      connection.reply(MsgId.loginCreateActor, { errorCode: Entry.done, actorId, time: created, name });
    } catch (error) {
      console.error("no new player:", error);
      connection.reply(MsgId.loginCreateActor, { errorCode: Entry.notReady });
    }
  },

  [MsgId.loginEnterGame](connection, { actorId }) {
    const player = connection.game.playerOf(connection.account);
    if (player?.state.actorId !== actorId) {
      connection.reply(MsgId.loginEnterGame, { ret: Entry.noActor });
      return;
    }
    // What opened while the player was away is part of the state that follows, not news.
    player.run(() => {});
    connection.enter(player);
    player.run(() => {
      player.send(MsgId.loginEnterGame, { ret: Entry.done });
      for (const id of loginPushes) player.push(id);
    });
  },
};

/** A request of a socket on which no actor has entered yet. */
export function login(connection: Connection, { id, message }: Request): void {
  const steps = connection.account ? actorSteps : accountSteps;
  const step = steps[id as MsgId] as ((connection: Connection, message: object) => void) | undefined;
  if (!step) throw new Error(`message ${id} before the login`);
  step(connection, message);
}

/** An account that nobody has used yet is as good as any. */
function checkAccount(game: Game, account: string, password: string): number {
  if (account === "" || account.length > MaxAccountLength) return Check.noAccount;
  if (!isPasswordOf(game.settings, account, password)) return Check.wrongPassword;
  return game.playerOf(account)?.state.banned ? Check.banned : Check.accepted;
}
