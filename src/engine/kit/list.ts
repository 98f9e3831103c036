import { UiComponent } from "./component";
import type { UiObject } from "./object";

export type ItemRenderer = (index: number, item: UiObject) => void;

export declare class UiList extends UiComponent {
  defaultItem: string;
  itemRenderer: ItemRenderer | null;
  /** "Package/Component" by row, when rows differ. */
  itemProvider: ((index: number) => string) | null;
  /** Setting it renders the rows again. */
  numItems: number;
  /** Children only for rows in view, reused. Set before `numItems`. */
  setVirtual(): void;
  readonly isVirtual: boolean;
  refreshVirtualList(): void;
  columnGap: number;
  lineGap: number;
  topMargin: number;
  bottomMargin: number;
  perLine: number;
  selectedIndex: number;
  bounce: boolean;
  /** By drag. */
  scrollEnabled: boolean;
  scrollItemToViewOnClick: boolean;
  /** 0 at the start, within the limits. */
  scrollX: number;
  scrollY: number;
  /** Negative scroll position; above 0 when pulled past the start. */
  readonly contentY: number;
  readonly contentHeight: number;
  readonly contentWidth: number;
  /** 0 to 1 */
  readonly percent: number;
  readonly atTop: boolean;
  readonly atBottom: boolean;
  /** Index of the first row in view. */
  readonly firstInView: number;
  scrollToView(index: number, animated?: boolean, asFirst?: boolean): void;
  scrollTop(animated?: boolean): void;
  scrollBottom(animated?: boolean): void;
  getFromPool(url?: string): UiObject | null;
  returnToPool(item: UiObject): void;
  addItemFromPool(url?: string): UiObject | null;
  removeChildrenToPool(): void;
  /** Row index of a child, and back (null when the row has no child now). */
  childIndexToItemIndex(index: number): number;
  itemIndexToChildIndex(index: number): number;
  /** Height set to the rows, at most so many. */
  resizeToFit(rows?: number, minSize?: number): void;
}
