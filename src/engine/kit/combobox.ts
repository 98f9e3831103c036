/*
 * Extends the button with a dropdown that is its child and hides until a tap. A click toggles it:
 * opening fills the list from the items and starts listening for presses on the stage, closing
 * ends that. Choosing a row sets the index, which writes the item's text into the title, and then
 * signals Changed.
 */
import type { ComboBoxProps } from "../../shared/layout/format";
import { Events } from "../core/events";
import type { Node2D, PointerEvent2D } from "../display/node";
import { stage } from "../display/stage";
import { UiButton } from "./button";
import { UiComponent } from "./component";
import { UiList } from "./list";
import type { UiObject } from "./object";
import { UiPackage } from "./package";

/** A button that lets one choose from a list below it. */
export class UiComboBox extends UiButton {
  #items: string[] = [];
  #selectedIndex = 0;
  #dropdown: UiComponent | null = null;
  #list: UiList | null = null;

  get items(): string[] {
    return this.#items;
  }
  set items(value: string[]) {
    this.#items = value;
    // Keeps the index within the new items: index 3 with two items becomes 1, and an empty array
    // gives -1 and an empty title. Assigning also refreshes the title when the index stays the
    // same.
    this.selectedIndex = Math.min(this.#selectedIndex, value.length - 1);
  }

  /** -1: none */
  get selectedIndex(): number {
    return this.#selectedIndex;
  }
  set selectedIndex(value: number) {
    this.#selectedIndex = value;
    this.title = this.#items[value] ?? "";
  }

  override setup(props: ComboBoxProps, home: UiPackage | null): void {
    // The default stands before the spread, so a downEffect in the layout wins over it.
    super.setup({ downEffect: 0, ...props }, home);
    if (props.dropdown) this.#makeDropdown(UiPackage.urlOf(props.dropdown, home));
    // After super.setup, so the selected item's text replaces a title from the props.
    if (props.items) this.items = props.items;
  }

  override react(type: string, data: unknown): void {
    super.react(type, data);
    if (type !== Events.Click || !this.#dropdown) return;
    if (this.#dropdown.visible) this.#close();
    else this.#open();
  }

  protected override released(): void {
    stage.off(Events.Down, this);
    super.released();
  }

  #makeDropdown(url: string): void {
    const dropdown = UiPackage.createFromURL(url);
    if (!(dropdown instanceof UiComponent)) {
      dropdown?.dispose();
      console.error("下拉框必须为元件");
      return;
    }
    dropdown.name = "Dropdown";
    dropdown.visible = false;
    this.addChild(dropdown);
    const list = dropdown.getChild("list");
    if (!(list instanceof UiList)) {
      console.error(`${this.resourceURL}: 下拉框的弹出元件里必须包含名为list的列表`);
      return;
    }
    list.itemRenderer = (index, item) => {
      const title = item instanceof UiComponent ? item.getChild("title") : item;
      if (title) title.text = this.#items[index];
    };
    list.on(Events.ClickItem, this, this.#choose);
    dropdown.on(Events.Undisplayed, this, this.#close);
    this.#dropdown = dropdown;
    this.#list = list;
  }

  #open(): void {
    // Both are set together at the end of #makeDropdown, and react comes here only when there is a
    // dropdown.
    const [dropdown, list] = [this.#dropdown!, this.#list!];
    list.width = dropdown.width;
    list.numItems = this.#items.length;
    list.selectedIndex = this.#selectedIndex;
    // Needs the width and the number of rows set above; the dropdown then takes over the resulting
    // height.
    list.resizeToFit();
    dropdown.height = list.height;
    dropdown.setXY(0, this.height);
    dropdown.visible = true;
    stage.on(Events.Down, this, this.#pressed);
  }

  #close(): void {
    stage.off(Events.Down, this);
    if (this.#dropdown) this.#dropdown.visible = false;
  }

  #pressed({ target }: PointerEvent2D): void {
    // A press on the box or its dropdown must not close it here: the click that follows would find
    // it hidden and open it again.
    for (let node: Node2D | null = target; node; node = node.parent) if (node === this.node) return;
    this.#close();
  }

  /** The tap goes on to the box, which closes. */
  #choose(item: UiObject): void {
    // Rows stand in the order of the items, so a row's child index serves as the item's index. It
    // is set before Changed, so listeners read the new choice.
    this.selectedIndex = this.#list!.getChildIndex(item);
    this.event(Events.Changed);
  }
}
