import { readFileSync } from "node:fs";
import type { Server } from "node:http";
import type { AddressInfo } from "node:net";
import { basename, join } from "node:path";
import type { Duplex } from "node:stream";
import { WebSocketServer } from "ws";
import type { SeededNumbers } from "../src/shared/seededNumbers";
import { allTables } from "../src/shared/tableFiles";
import { readTimeFrom } from "./clock";
import { Connection } from "./connection";
import { Game } from "./game";
import { Hold } from "./hold";
import { SteadyClock } from "./SteadyClock";
import { answerSurvey } from "./survey";
import { isExpected, isOwnPage } from "./trust";
import { answerWeb } from "./web";

export interface GameOptions {
  /** Folder of everything that is kept; made when missing. */
  state: string;
  /** Folder of the built resources, whose game tables the server shares with the client. */
  resources: string;
  /** Lets other machines play too, under the address of this one. */
  open?: boolean;
  /** Lets every account send developer commands. */
  developer?: boolean;
}

/** A day's battle log that is sent again after a lost line is the longest message. */
const MaxFrame = 256 * 1024;

/** What the page server of developers says on its own sockets; the game's name no protocol. */
const PageProtocols = ["vite-hmr", "vite-ping"];

/**
 * Adds the game to the HTTP server of the page: the login service and the server list beside its files, and the
 * socket. Call it when the page server has its listeners; its own sockets, such as those of live reload, go on.
 */
export function attachGame(http: Server, { state, resources, open = false, developer }: GameOptions): Game {
  const read = (file: string) => JSON.parse(readFileSync(join(resources, "config", file), "utf8"));
  const tables = allTables((address) => read(basename(address)));
  const numbers: SeededNumbers = read("modnar.json");
  const hold = new Hold(state);
  const time = new SteadyClock();
  readTimeFrom(time.now);
  const game = new Game(state, tables, numbers, developer);
  const tellAddress = () => hold.tell(`http://localhost:${(http.address() as AddressInfo).port}`);
  if (http.listening) tellAddress();
  else http.once("listening", tellAddress);
  const clock = setInterval(() => {
    try {
      hold.renew();
    } catch (error) {
      // What lies there is another server's by now.
      process.off("exit", end);
      throw error;
    }
    time.look();
    try {
      game.tick();
    } catch (error) {
      // A feature's fault is no reason to send everybody away.
      console.error("clock:", error);
    }
  }, 1000);
  const end = () => {
    clearInterval(clock);
    game.saves.stop();
    hold.end();
    process.off("exit", end);
  };
  http.on("close", end);
  process.on("exit", end);
  const sockets = new WebSocketServer({ noServer: true, maxPayload: MaxFrame });

  const pages = http.listeners("request");
  http.removeAllListeners("request");
  http.on("request", (request, response) => {
    const answers = [answerWeb, answerSurvey];
    if (isExpected(request, open) && answers.some((answer) => answer(game, request, response))) return;
    try {
      decodeURI(new URL(request.url!, "http://page").pathname);
      for (const page of pages) page.call(http, request, response);
    } catch {
      // An address that the page server cannot read would otherwise end the process.
      response.writeHead(400).end();
    }
  });

  const pageSockets = http.listeners("upgrade");
  http.removeAllListeners("upgrade");
  http.on("upgrade", (request, socket, head) => {
    socket.on("error", () => socket.destroy());
    const protocol = request.headers["sec-websocket-protocol"];
    if (!isExpected(request, open) || !isOwnPage(request)) {
      close(socket, "403 Forbidden");
    } else if (protocol === undefined) {
      sockets.handleUpgrade(request, socket, head, (line) => new Connection(game, line, socket));
    } else if (pageSockets.length > 0 && PageProtocols.includes(protocol)) {
      for (const pageSocket of pageSockets) pageSocket.call(http, request, socket, head);
    } else {
      close(socket, "400 Bad Request");
    }
  });
  return game;
}

/** Also when the other side would keep it open. */
function close(socket: Duplex, status: string): void {
  socket.end(`HTTP/1.1 ${status}\r\nConnection: close\r\n\r\n`, () => socket.destroy());
}
