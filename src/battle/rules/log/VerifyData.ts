import type { Battle, Numbers, Send } from "../types";

/** The log of a battle, as the server checks it. */
export class VerifyData {
  Deal = 0;
  readonly ActionKey: Numbers = {};
  CacheMax = 0;

  constructor(readonly battle: Battle) {}

  Cache(_op: number, ..._fields: number[]): void {}

  CacheAction(..._tail: number[]): void {}

  Upload(): void {}

  StopUpload(_disable: boolean): void {}

  SetSocket(_socket: Send | null): void {}

  ReUpload(_step: number, _socket: Send, _endCall?: () => void): void {}

  SetFighting(_state: 0 | 1 | 2 | 3, _delay: number): void {}

  Receive(_step: number, _ecode: number): void {}

  Clear(): void {}
}
