import { UiButton } from "../../../engine";
import { CellNode } from "../../../ui";
import { MenuList } from "../menu/MenuList";

/** Holds the way to the settings. */
export class MainNode extends CellNode {
  private readonly menus = new MenuList();

  override OnInitUI(): void {
    this.menus.CreateCell("MailAndSelView", this._cellRoot.child("SettingBtn", UiButton));
    this.menus.StartCheck();
  }

  override OnEnable(): void {
    this.menus.OnEnable();
  }

  override OnHide(): void {
    this.menus.OnHide();
  }

  override OnReleaseUI(): void {
    this.menus.OnReleaseUI();
  }
}
