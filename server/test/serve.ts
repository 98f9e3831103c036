/** A game server without a page, for tests: `serve.ts <state folder> <resources folder> [port]`. Prints its port. */
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { attachGame } from "..";

const [state, resources, port = "0"] = process.argv.slice(2);
const http = createServer((_request, response) => response.writeHead(404).end());
attachGame(http, { state: state!, resources: resources! });
http.listen(Number(port), "127.0.0.1", () => console.log((http.address() as AddressInfo).port));
