import { readFileSync } from "node:fs";
import type { Server } from "node:http";
import { join } from "node:path";
import { WebSocketServer } from "ws";
import type { SeededNumbers } from "../src/shared/seededNumbers";
import type { Tables } from "../src/shared/tables";
import { Connection } from "./connection";
import { Game } from "./game";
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

/**
 * Adds the game to the HTTP server of the page: the login service and the server list beside its files, and the
 * socket. Call it when the page server answers already; its own sockets, such as those of live reload, go on.
 */
export function attachGame(http: Server, { state, resources, open = false, developer }: GameOptions): Game {
  const read = (file: string) => JSON.parse(readFileSync(join(resources, "config", file), "utf8"));
  const tables: Tables = read("config.json");
  const numbers: SeededNumbers = read("modnar.json");
  const game = new Game(state, tables, numbers, developer);
  const clock = setInterval(() => game.tick(), 1000);
  http.on("close", () => clearInterval(clock));
  const sockets = new WebSocketServer({ noServer: true, maxPayload: MaxFrame });

  const pages = http.listeners("request");
  http.removeAllListeners("request");
  http.on("request", (request, response) => {
    if (isExpected(request, open) && answerWeb(game, request, response)) return;
    for (const page of pages) page.call(http, request, response);
  });

  http.on("upgrade", (request, socket, head) => {
    // The game's sockets name no protocol, those of the page server do.
    if (request.headers["sec-websocket-protocol"]) return;
    if (!isExpected(request, open) || !isOwnPage(request)) {
      socket.on("error", () => socket.destroy());
      socket.end("HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n");
      return;
    }
    sockets.handleUpgrade(request, socket, head, (webSocket) => new Connection(game, webSocket));
  });
  return game;
}
