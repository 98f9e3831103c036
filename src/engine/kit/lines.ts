/** Where the lines of a long list lie. A line that was never shown counts with the usual size. */
export class LineTable {
  #gap = 0;
  #count = 0;
  #sizes = new Float64Array(0);
  #starts = new Float64Array(1);
  /** Starts up to this line are right. */
  #known = 0;

  get gap(): number {
    return this.#gap;
  }
  set gap(value: number) {
    if (value !== this.#gap) this.#known = 0;
    this.#gap = value;
  }

  get count(): number {
    return this.#count;
  }

  /** Sizes of lines that stay are kept. */
  resize(count: number, usual: number): void {
    if (count > this.#sizes.length) {
      const sizes = new Float64Array(Math.max(count, this.#sizes.length * 2));
      sizes.set(this.#sizes);
      this.#sizes = sizes;
      const starts = new Float64Array(sizes.length + 1);
      starts.set(this.#starts);
      this.#starts = starts;
    }
    if (count > this.#count) this.#sizes.fill(usual, this.#count, count);
    this.#count = count;
    this.#known = Math.min(this.#known, count);
  }

  /** Gives how much longer the line became. */
  setSize(line: number, size: number): number {
    const change = size - this.#sizes[line];
    if (change === 0) return 0;
    this.#sizes[line] = size;
    this.#known = Math.min(this.#known, line);
    return change;
  }

  size(line: number): number {
    return this.#sizes[line];
  }

  start(line: number): number {
    for (let i = this.#known; i < line; i++) {
      const size = this.#sizes[i];
      this.#starts[i + 1] = this.#starts[i] + size + (size > 0 ? this.#gap : 0);
    }
    this.#known = Math.max(this.#known, line);
    return this.#starts[line];
  }

  /** Length of all lines with the gaps between them. */
  get length(): number {
    const end = this.start(this.#count);
    return end > 0 ? end - this.#gap : 0;
  }

  /** The line that holds the position, the first or last one beyond the ends. */
  at(position: number): number {
    this.start(this.#count);
    let low = 0;
    let high = this.#count - 1;
    while (low < high) {
      const middle = (low + high + 1) >> 1;
      if (this.#starts[middle] <= position) low = middle;
      else high = middle - 1;
    }
    return low;
  }
}
