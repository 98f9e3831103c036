/** Little-endian buffer with a read and write position. */
export class ByteBuffer {
  pos = 0;
  #length = 0;
  #bytes = new Uint8Array(64);
  #view = new DataView(this.#bytes.buffer);

  constructor(data?: ArrayBuffer | Uint8Array) {
    if (data) this.writeBytes(data);
    this.pos = 0;
  }

  get length(): number {
    return this.#length;
  }

  /** What is added reads as 0; a position beyond the new end moves there. */
  set length(length: number) {
    this.#reserve(length);
    if (length > this.#length) this.#bytes.fill(0, this.#length, length);
    this.#length = length;
    this.pos = Math.min(this.pos, length);
  }

  /** A copy, exactly as long as the content. */
  get buffer(): ArrayBuffer {
    return this.#bytes.buffer.slice(0, this.#length);
  }

  clear(): void {
    this.pos = 0;
    this.#length = 0;
  }

  getUint8(): number {
    return this.#view.getUint8(this.#read(1));
  }

  getInt16(): number {
    return this.#view.getInt16(this.#read(2), true);
  }

  getUint16(): number {
    return this.#view.getUint16(this.#read(2), true);
  }

  getInt32(): number {
    return this.#view.getInt32(this.#read(4), true);
  }

  getUint32(): number {
    return this.#view.getUint32(this.#read(4), true);
  }

  writeUint16(value: number): void {
    this.#write(2).setUint16(this.pos - 2, value, true);
  }

  writeUint32(value: number): void {
    this.#write(4).setUint32(this.pos - 4, value, true);
  }

  writeBytes(data: Uint8Array | ArrayBuffer): void {
    const bytes = data instanceof Uint8Array ? data : new Uint8Array(data);
    this.#write(bytes.length);
    this.#bytes.set(bytes, this.pos - bytes.length);
  }

  toBytes(): Uint8Array<ArrayBuffer> {
    return this.#bytes.slice(0, this.#length);
  }

  /** Moves on and answers where to read. Buffers are reused: what lies behind the end is somebody else's. */
  #read(size: number): number {
    const at = this.pos;
    if (at + size > this.#length) {
      throw new RangeError(`Read of ${size} bytes at ${at}, but the buffer has ${this.#length}`);
    }
    this.pos = at + size;
    return at;
  }

  /** Makes room and moves on; answers the view, which may be a new one by then. */
  #write(size: number): DataView {
    this.#reserve(this.pos + size);
    this.pos += size;
    this.#length = Math.max(this.#length, this.pos);
    return this.#view;
  }

  #reserve(size: number): void {
    if (size <= this.#bytes.length) return;
    const grown = new Uint8Array(Math.max(size, this.#bytes.length * 2));
    grown.set(this.#bytes);
    this.#bytes = grown;
    this.#view = new DataView(grown.buffer);
  }
}
