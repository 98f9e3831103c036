import { type Class, GNode, ObjectFactory } from "../../base";
import type { UiList } from "../../engine";
import type { LoopItemBase } from "../list/LoopItemBase";
import { LoopList } from "../list/LoopList";
import type { CellNode } from "./CellNode";

/**
 * What windows and their panels have in common: parts, each made once for its piece of the layout. A window from the
 * cache loads again and asks for its parts again; it gets those that it has.
 */
export class ViewNode extends GNode {
  readonly #parts = new Map<object, GNode>();

  /** A panel over a piece of the window; `InitCell` runs at every load. */
  protected MakeCell<T extends CellNode>(type: Class<T>, ...args: Parameters<T["InitCell"]>): T {
    const cell = this.#part(type, args[0]);
    cell.InitCell(...(args as Parameters<CellNode["InitCell"]>));
    return cell;
  }

  /** The rows of a list. Set its data and callbacks, then start it. */
  protected MakeList<Row>(list: UiList, itemClass: Class<LoopItemBase<Row>>): LoopList<Row> {
    const isNew = !this.#parts.has(list);
    const loop = this.#part(LoopList<Row>, list);
    if (isNew) {
      loop.SetList(list);
      loop.SetClass(itemClass);
    }
    return loop;
  }

  override OnDispose(): void {
    super.OnDispose();
    this.#parts.clear();
  }

  #part<T extends GNode>(type: Class<T>, piece: object): T {
    const present = this.#parts.get(piece);
    if (present) return present as T;
    const part = ObjectFactory.Pop(type);
    this.#parts.set(piece, part);
    this.AddNode(part);
    return part;
  }
}
