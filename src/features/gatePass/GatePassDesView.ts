import { Language } from "../../base";
import { UiList, UiLoader, UiObject } from "../../engine";
import { sumAwards } from "../../shared/award";
import type { TableText } from "../../shared/texts";
import { GetImageUrl, LoopItemBase, TcBaseView } from "../../ui";
import { ShowAwards } from "../common/awardList";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { GatePassModel } from "./GatePassModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The event of the pass. */
    GatePassDesView: number;
  }
}

interface Line {
  icon: number;
  text: string;
}

class GatePassDesListItem extends LoopItemBase<Line> {
  override RefreshDataInfo(index: number, { icon, text }: Line): void {
    super.RefreshDataInfo(index, { icon, text });
    this.com.child("Icon", UiLoader).url = GetImageUrl(`passDetailIcon_icon_${icon}`) ?? "";
    this.com.child("DesText", UiObject).text = text;
  }
}

/** What a bought pass brings, in words and added up. */
export class GatePassDesView extends TcBaseView {
  override InitCell(): void {
    const actId = this.GetViewData<number>()!;
    const { passDetailIcon = [], passDetailLanguageid = [] } =
      GatePassModel.Ins.GetGatePassData(actId)?.passCheckCon ?? {};
    const lines = this.MakeList(this._animNode!.child("DesList", UiList), GatePassDesListItem);
    lines.SetData(
      passDetailIcon.map((icon, index) => ({
        icon,
        text: Language.GetStr(`l${passDetailLanguageid[index]}` as TableText),
      })),
    );
    lines.StartCreate(false);
    const awards = sumAwards(GatePassModel.Ins.GetGatePassHelpData(actId).flat());
    const icons = this.MakeList(this._animNode!.child("RewardList", UiList), ItemIconLoop);
    icons.StartCreate(false);
    ShowAwards(
      icons,
      awards.sort((a, b) => a.type - b.type),
    );
  }

  override OnBtnClick(): void {
    this._animNode!.child("ConfirmBtn", UiObject).onClick(this, this.CloseWin);
  }
}
