import { CLanguage, GameEvent } from "../../../base";
import { UiComponent, UiList } from "../../../engine";
import type { AwardRecord } from "../../../shared/tables";
import { CommonBtn, TcBaseView } from "../../../ui";
import { ItemIconLoop } from "../../common/ItemIconLoop";
import { GetItemDatas } from "../../goods/awards";
import { HeroModel } from "../HeroModel";

/** Surplus fragments become other goods, all at once. */
export class HeroDemotionView extends TcBaseView {
  override InitCell(): void {
    this.SetTitleTxt(CLanguage.GetText("c107"));
    this.ShowGoods();
    const button = this._animNode!.child("Btn", UiComponent);
    CommonBtn.SetBtnTxt(button, CLanguage.GetText("c106"));
    button.onClick(this, () => {
      HeroModel.Ins.CResolve();
      this.CloseWin();
    });
  }

  override OnEvent(): void {
    this.Follow(GameEvent.Event_Player_Init, this.ShowGoods);
  }

  private ShowGoods(): void {
    this.Fill("FragList", HeroModel.Ins.GetResolveFragList());
    this.Fill("List", HeroModel.Ins.GetResolveAwardList());
  }

  private Fill(name: string, awards: AwardRecord[]): void {
    const loop = this.MakeList(this._animNode!.child(name, UiList), ItemIconLoop);
    loop.SetData(GetItemDatas(awards));
    loop.StartCreate(false);
    loop.SetBouncebackEffect(false);
  }
}
