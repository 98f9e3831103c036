import { CLanguage, GameEvent } from "../../base";
import { UiButton, UiList, UiText } from "../../engine";
import { format } from "../../shared/text";
import { AddNotify_C, CommonBtn, CommonBtnBg, type LoopList, TcBaseView } from "../../ui";
import { TextHelp } from "../../ui/effects/TextHelp";
import { GiftItemItem } from "./GiftItemItem";
import { type GiftItemData, GiftSelModel } from "./GiftSelModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The package's item id. */
    GiftSelView: number;
  }
}

const chosenColor = "#00BC1F";

/** Lets the player choose what the packages of one kind shall hold. */
export class GiftSelView extends TcBaseView {
  private options!: LoopList<GiftItemData>;

  override OnInitData(): void {
    GiftSelModel.Ins.Start(this.GetViewData<number>()!);
  }

  override InitCell(): void {
    this.SetTitleTxt(CLanguage.GetText("c269"));
    this.options = this.MakeList(this._animNode!.child("GiftItemList", UiList), GiftItemItem);
    this.options.SetData(GiftSelModel.Ins.giftSelDatas);
    this.options.StartCreate();
    this.ShowCount();
  }

  override OnBtnClick(): void {
    const button = this._animNode!.child("UseBtn", UiButton);
    CommonBtn.SetBtn(button, CommonBtnBg.midG, CLanguage.GetText("c242"));
    button.onClick(this, () => {
      const { left, giftSelMax } = GiftSelModel.Ins;
      if (left === giftSelMax) AddNotify_C(CLanguage.GetText("c241"));
      else GiftSelModel.Ins.CSelectPackage();
      this.CloseWin();
    });
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_GiftSel_UpdateView, this, this.UpdateView);
  }

  private UpdateView(): void {
    this.options.RefreshVirtualList();
    this.ShowCount();
  }

  private ShowCount(): void {
    const { left, giftSelMax } = GiftSelModel.Ins;
    const chosen = TextHelp.GetRichTextStr(`${giftSelMax - left}`, chosenColor);
    this._animNode!.child("NumTxt", UiText).text = format(CLanguage.GetText("c239"), chosen, giftSelMax);
  }
}
