/** Little-endian buffer with a read and write position. */
export declare class ByteBuffer {
  constructor(data?: ArrayBuffer | Uint8Array);
  pos: number;
  length: number;
  readonly bytesAvailable: number;
  readonly buffer: ArrayBuffer;
  clear(): void;
  getUint8(): number;
  getInt16(): number;
  getUint16(): number;
  getInt32(): number;
  getUint32(): number;
  getBytes(length?: number): Uint8Array;
  writeUint8(value: number): void;
  writeInt16(value: number): void;
  writeUint16(value: number): void;
  writeInt32(value: number): void;
  writeUint32(value: number): void;
  writeBytes(data: Uint8Array | ArrayBuffer): void;
  toBytes(): Uint8Array;
}
