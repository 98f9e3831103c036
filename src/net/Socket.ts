import { ByteBuffer, Socket as WebSocket } from "../engine";
import { ServerFrame } from "./schema/frame";

export enum SocketState {
  CLOSED = 0,
  CONNECTING = 1,
  OPEN = 2,
}

/** The browser tells of an error and then of the close that it brings: the error must come first. */
const CloseDelay = 16;

/** The line to the server: one WebSocket, its state, and buffers for what arrives. */
export class Socket {
  static readonly MAX_PACKET_COUNT = 64;
  private static readonly PacketPool: ByteBuffer[] = [];

  state = SocketState.CLOSED;
  private host = "";
  private port = 0;
  private socket: WebSocket | null = null;

  private onOpened?: () => void;
  private onClosed?: (reason?: unknown) => void;
  private onFailed?: () => void;
  private onLine?: (line: string) => void;
  /** Takes every frame in place of `handlePacket`. */
  protected onPacket?: (packet: ByteBuffer) => void;

  get isConnected(): boolean {
    return this.state === SocketState.OPEN;
  }

  /** All of them are called on the owner. */
  setCallbacks(
    onConnect: (() => void) | null,
    onClose: ((reason?: unknown) => void) | null,
    onMessage: ((packet: ByteBuffer) => void) | null,
    onError: (() => void) | null,
    onLog: ((line: string) => void) | null,
    owner: unknown,
  ): void {
    this.onOpened = onConnect?.bind(owner);
    this.onClosed = onClose?.bind(owner);
    this.onPacket = onMessage?.bind(owner);
    this.onFailed = onError?.bind(owner);
    this.onLine = onLog?.bind(owner);
  }

  /** The host begins with "ws://" or "wss://". */
  connect(host: string, port: number): void {
    console.log("测试connect");
    this.hangUp();
    this.host = host;
    this.port = port;
    this.state = SocketState.CONNECTING;
    const socket = new WebSocket();
    socket.on(WebSocket.Open, this, this.opened);
    socket.on(WebSocket.Message, this, this.arrived);
    socket.on(WebSocket.Close, this, (event: unknown) => {
      setTimeout(() => this.dropped(socket, event ?? WebSocket.Close), CloseDelay);
    });
    socket.on(WebSocket.Error, this, this.broken);
    this.socket = socket;
    socket.connectByUrl(this.address);
  }

  close(): void {
    this.hangUp();
  }

  /** Sends what stands before the write position. Only an open socket can. */
  send(buffer: ByteBuffer): void {
    buffer.length = buffer.pos;
    this.socket?.send(buffer.toBytes());
  }

  getPacket(): ByteBuffer {
    return Socket.PacketPool.pop() ?? new ByteBuffer();
  }

  /** False when enough are idle already. */
  putPacket(packet: ByteBuffer): boolean {
    if (Socket.PacketPool.length >= Socket.MAX_PACKET_COUNT) return false;
    packet.clear();
    Socket.PacketPool.push(packet);
    return true;
  }

  /** What every socket does when it is closed from this side. */
  protected hangUp(): void {
    const { socket, isConnected } = this;
    if (!socket) return;
    socket.offAll();
    socket.close();
    this.socket = null;
    this.state = SocketState.CLOSED;
    if (isConnected) this.onClosed?.();
  }

  protected log(line: string): void {
    this.onLine?.(line);
  }

  protected receive(packet: ByteBuffer): void {
    if (this.onPacket) this.onPacket(packet);
    else this.handlePacket(packet);
  }

  protected handlePacket(packet: ByteBuffer): void {
    this.putPacket(packet);
  }

  private get address(): string {
    return `${this.host}:${this.port}`;
  }

  private opened(): void {
    this.state = SocketState.OPEN;
    this.log(`成功建立连接：${this.address}`);
    this.onOpened?.();
  }

  private arrived(data: Uint8Array): void {
    const packet = this.getPacket();
    packet.writeBytes(data);
    packet.pos = ServerFrame.IdAt;
    this.receive(packet);
  }

  private dropped(socket: WebSocket, reason: unknown): void {
    if (socket !== this.socket || this.state === SocketState.CLOSED) return;
    this.state = SocketState.CLOSED;
    this.onClosed?.(reason);
  }

  private broken(): void {
    this.state = SocketState.CLOSED;
    this.onFailed?.();
  }
}
