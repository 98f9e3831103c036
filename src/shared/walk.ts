export interface Walked {
  /** Taken out of its list; a walk passes over it. */
  gone: boolean;
}

/** An ordered list that may change while it is walked: what is added waits for the next walk, what is removed is skipped. */
export class WalkList<T extends Walked> {
  readonly items: T[] = [];
  #walks = 0;
  #holes = false;

  get walking(): boolean {
    return this.#walks > 0;
  }

  add(item: T): void {
    this.items.push(item);
  }

  removeAt(index: number): void {
    this.items[index].gone = true;
    if (this.#walks > 0) this.#holes = true;
    else this.items.splice(index, 1);
  }

  remove(item: T): void {
    if (!item.gone) this.removeAt(this.items.indexOf(item));
  }

  clear(): void {
    for (let i = this.items.length - 1; i >= 0; i--) this.removeAt(i);
  }

  /** A failing visit ends the walk; the list is in order again before the failure goes on. */
  walk<A>(visit: (item: T, argument: A) => void, argument: A): void {
    const { items } = this;
    const end = items.length;
    this.#walks++;
    try {
      for (let i = 0; i < end; i++) if (!items[i].gone) visit(items[i], argument);
    } finally {
      this.#walks--;
      if (this.#holes && this.#walks === 0) this.#close();
    }
  }

  #close(): void {
    this.#holes = false;
    let kept = 0;
    for (const item of this.items) if (!item.gone) this.items[kept++] = item;
    this.items.length = kept;
  }
}
