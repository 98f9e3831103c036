import type { AddressInfo } from "node:net";
import { WebSocket, WebSocketServer } from "ws";

/** Frames that go on in place of one that came. */
type Fault = (frame: Buffer) => Buffer[];

const passOn: Fault = (frame) => [frame];

/** A line between a client and the server that a test can cut, silence and garble. */
export class Line {
  /** What becomes of the frames to either side. */
  toClient = passOn;
  toServer = passOn;
  /** Connections so far. */
  opened = 0;
  private isBroken = false;

  private constructor(
    private readonly front: WebSocketServer,
    private readonly serverPort: number,
  ) {
    front.on("connection", (client) => this.join(client));
  }

  static async to(serverPort: number): Promise<Line> {
    const front = new WebSocketServer({ port: 0, host: "127.0.0.1", verifyClient: () => !line.isBroken });
    const line = new Line(front, serverPort);
    await new Promise((resolve) => front.once("listening", resolve));
    return line;
  }

  get port(): number {
    return (this.front.address() as AddressInfo).port;
  }

  /** Ends all connections; with `stay` it also refuses new ones. */
  cut(stay = false): void {
    this.isBroken = stay;
    for (const client of this.front.clients) client.terminate();
  }

  heal(): void {
    this.isBroken = false;
    this.toClient = passOn;
    this.toServer = passOn;
  }

  close(): void {
    this.cut();
    this.front.close();
  }

  private join(client: WebSocket): void {
    this.opened += 1;
    const address = `127.0.0.1:${this.serverPort}`;
    const server = new WebSocket(`ws://${address}`, { origin: `http://${address}` });
    const early: Buffer[] = [];
    client.on("message", (frame: Buffer) => {
      if (server.readyState === WebSocket.OPEN) send(server, this.toServer(frame));
      else early.push(frame);
    });
    server.on("open", () => {
      for (const frame of early) send(server, this.toServer(frame));
    });
    server.on("message", (frame: Buffer) => send(client, this.toClient(frame)));
    for (const [one, other] of [
      [client, server],
      [server, client],
    ]) {
      one!.on("close", () => other!.terminate());
      one!.on("error", () => other!.terminate());
    }
  }
}

function send(socket: WebSocket, frames: Buffer[]): void {
  if (socket.readyState !== WebSocket.OPEN) return;
  for (const frame of frames) socket.send(frame);
}
