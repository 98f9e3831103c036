import type { IncomingMessage, ServerResponse } from "node:http";
import type { TLSSocket } from "node:tls";
import type { ServerRegion } from "../src/shared/tables/files";
import { Day } from "../src/shared/time";
import { serverTime } from "./clock";
import type { Game } from "./game";
import { ServerId } from "./login";
import { notices } from "./notices";
import { isSame, sign, socketPassword } from "./passwords";
import { surveySwitch } from "./survey";

interface Call {
  game: Game;
  query: URLSearchParams;
  /** Under which the page reaches us. */
  origin: URL;
  /** Of the player's machine. */
  address: string;
}

/** Error replies of the login service; the client has a text for each. */
const Fault = { missing: 1, refused: 2, noServer: 3 };
const Server = { server_id: ServerId, name: "本机服务器", server_status: "1" };
const Zone = { zone_id: 1, zone_name: "本机" };
const MaxReportLength = 1000;

/** What the page learns from the running server, by path: its address, and the login service of the platforms. */
const replies: Record<string, (call: Call) => unknown> = {
  /** The developer list has this server alone, wherever it listens, and the password of typed accounts. */
  "/resources/GameConfig/ServerList.json"({ game, origin }) {
    const region: ServerRegion = {
      ...Zone,
      serverlist: [[Server.name, origin.hostname, portOf(origin), ServerId, isSecure(origin) ? 1 : 0]],
      password: game.settings.password,
    };
    return { 0: region };
  },

  /** What the shell of a platform hands its page at the start. */
  "/login/platform"({ origin }) {
    const at = (path: string) => `${origin.origin}/login${path}`;
    return {
      pfid: 1,
      chid: 1,
      pfname: "local",
      ...runningContent(origin),
      loginAPI: at(""),
      gamePhpUrl: at("/version"),
      lastServerListURL: at("/last"),
      serverZoneURL: at("/zones"),
      serverListURL: at("/servers"),
      loginURL: at("/enter"),
      noticeNumURL: at("/noticeNum"),
      noticeURL: at("/notices"),
    };
  },
  "/login/local/api/gameConfig": () => ({ code: 0, data: [surveySwitch] }),
  "/login/version": ({ origin }) => runningContent(origin),
  "/login/noticeNum": () => ({ noticenum: notices.length, eject: 0 }),
  "/login/notices": () => notices,

  "/login/last"({ game, query }) {
    const account = query.get("player_uid") ?? query.get("uid");
    const session = query.get("session") ?? query.get("sign");
    if (!account || !session) return Fault.missing;
    // There is no platform to ask about its session: the test password stands in.
    if (!isSame(session, game.settings.password)) return Fault.refused;
    const lastserver = { last_server: game.playerOf(account) ? [Server] : [], default_server: Server };
    return { lastserver, is_white: 0, params: ticket(game, account, serverTime() + Day) };
  },
  "/login/zones": () => ({ server_zone_info: [Zone] }),
  "/login/servers": () => ({ serverlist: [{ ...Server, available: "1" }] }),

  "/login/enter"({ game, query, origin, address }) {
    const { serverId, user = "", until = "", ticket: proof = "" } = Object.fromEntries(query);
    if (serverId !== String(ServerId)) return Fault.noServer;
    const isValid = isSame(proof, proofOf(game, user, until)) && Number(until) > serverTime();
    if (!isValid) return Fault.refused;
    const player = game.playerOf(user);
    const about = {
      serverid: ServerId,
      server_status: Server.server_status,
      isnew: player ? "0" : "1",
      isWhiteList: "0",
      login_ip: address,
    };
    if (player?.state.banned) return { ...about, isBan: 1 };
    const pwd = socketPassword(game.settings, user);
    return { ...about, user, pwd, srvaddr: origin.hostname, srvport: portOf(origin) };
  },

  "/report"({ query }) {
    const content = query.get("content")?.slice(0, MaxReportLength);
    if (query.get("counter") === "error") console.warn("page:", JSON.stringify(content));
    return 1;
  },
};

/** Answers a request for one of these addresses; false leaves it to the page server. */
export function answerWeb(game: Game, request: IncomingMessage, response: ServerResponse): boolean {
  const { socket, headers, url = "" } = request;
  const origin = new URL(`${(socket as TLSSocket).encrypted ? "https" : "http"}://${headers.host}`);
  const [path = "", query] = url.split("?");
  if (!Object.hasOwn(replies, path)) return false;
  const call = { game, query: new URLSearchParams(query), origin, address: socket.remoteAddress ?? "" };
  response.setHeader("Content-Type", "application/json; charset=utf-8");
  response.setHeader("Cache-Control", "no-store");
  response.setHeader("Cross-Origin-Resource-Policy", "same-origin");
  response.end(JSON.stringify(replies[path](call)));
  return true;
}

const isSecure = (origin: URL) => origin.protocol === "https:";
const portOf = (origin: URL) => Number(origin.port) || (isSecure(origin) ? 443 : 80);

/** Any other version than the page's own would stop the player. */
const runningContent = (origin: URL) => ({ entryURL: `${origin.origin}/index.json`, cdnVersion: "1" });

const proofOf = ({ settings }: Game, user: string, until: string) =>
  sign(settings, `ticket ${until} ${user}`);

/** Shows at the login that the account was checked; the client hands it back as it came. */
function ticket(game: Game, user: string, time: number): string {
  const until = String(time);
  return String(new URLSearchParams({ user, until, ticket: proofOf(game, user, until) }));
}
