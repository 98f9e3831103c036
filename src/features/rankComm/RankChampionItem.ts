import { CFG, CLanguage } from "../../base";
import { UiLoader, UiObject } from "../../engine";
import { FirstCommander } from "../../shared/commanders";
import { CellNode, GetImageUrl, SpineAnimMgr } from "../../ui";
import type { RankCommItemData } from "./RankCommData";

/** One of the first three, on his step. */
export class RankChampionItem extends CellNode {
  private figure: { effect: number; id: number | undefined } | null = null;

  override CellRefresh(place: RankCommItemData): void {
    const { data, rankData } = place;
    const part = (name: string) => this._cellRoot.child(name, UiObject);
    part("NameTxt").text = data?.name ?? CLanguage.GetText("c142");
    part("PrgTxt").text = place.GetPrgText();
    part("PrgTxt").visible = data !== null;
    part("noPeopleNode").visible = !data;
    part("EffectNode").visible = data !== null;
    this._cellRoot.child("noPeopleNode", UiLoader).url = GetImageUrl(rankData?.con.characterbg ?? "") ?? "";
    if (data) this.ShowCommander(CFG.commanderConfig[data.cmder || FirstCommander].effId);
  }

  private ShowCommander(effect: number): void {
    if (this.figure?.effect === effect) {
      SpineAnimMgr.Replay(this.figure.id);
      return;
    }
    SpineAnimMgr.RemoveSp(this.figure?.id);
    const holder = this._cellRoot.child("EffectNode", UiObject).node;
    this.figure = { effect, id: SpineAnimMgr.PlaySpAnim(effect, holder) };
  }

  override OnReleaseUI(): void {
    SpineAnimMgr.RemoveSp(this.figure?.id);
    this.figure = null;
  }
}
