import { UiComponent, UiLoader } from "../../engine";
import { IconName } from "../../shared/icons";
import { format } from "../../shared/text";
import { BottomNode, UITabCustom } from "../../ui";
import { PagedView } from "../../ui/view/PagedView";
import { VipModel } from "./VipModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** 0 the VIP levels, 1 the cards; menus give it in a list. */
    VipTabView: number | readonly [tab: number] | undefined;
  }
}

/** The windows behind the tabs, and the picture over each. */
const pages = [
  { name: "VipView", picture: "banner_vip" },
  { name: "HeroUpCardMainView", picture: "banner_cards" },
];
const cards = 1;

/** VIP levels and privilege cards: the frame with the tabs that both share. */
export class VipTabView extends PagedView {
  private bar!: UITabCustom;

  override InitCell(): void {
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns);
    bottom.CellRefresh(this.winName);
    this.AddPages(pages.map(({ name }) => name));
    this.pages?.InitShow(this.Active);
    this.bar = this.MakeCell(
      UITabCustom,
      bottom.GetTabList(),
      this._viewIns,
      VipModel.Ins.GetTabViewTabData(),
    );
    this.bar.SetItemClickFun((index) => this.Select(index));
    this.Open(this.GetViewData());
  }

  override OnEnable(arg?: unknown): void {
    this.Open(arg);
  }

  private Open(arg: unknown): void {
    this.bar.ItemSelect(([arg].flat()[0] as number | undefined) ?? cards, null, true);
  }

  private Select(index: number): void {
    this.pages?.ShowChildIndex(index);
    this._node!.child("Bg", UiLoader).url = format(IconName.BigTexture, pages[index].picture);
  }
}
