import { type UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import type { AwardRecord } from "../../shared/tables";
import { GetImageUrl, LoopItemBase, type LoopList } from "../../ui";
import type { ItemIconData } from "../goods/ItemIconData";
import { PlayerInfoModel } from "../player/PlayerInfoModel";
import { ShowAwards } from "./awardList";
import { ItemIconLoop } from "./ItemIconLoop";

/** A place in a ranking, as its row shows it. */
export interface Ranked {
  /** From 1 on; 0 for who has none. */
  place: number;
  name: string;
  /** What counts: power, floor, damage. */
  value: string;
  /** Ids of avatar and frame; an empty place has none. */
  portrait?: readonly [head: number, frame: number];
  awards?: readonly AwardRecord[];
  /** Nobody holds it: what it asks for. */
  free?: string;
}

const none = "-";

/** A place, over a `RankRow` of the layout. */
export class RankItem extends LoopItemBase<Ranked> {
  private awards!: LoopList<ItemIconData>;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.awards = this.MakeList(com.child("AwardList", UiList), ItemIconLoop);
  }

  override RefreshDataInfo(index: number, ranked: Ranked): void {
    super.RefreshDataInfo(index, ranked);
    const { place, name, value, portrait, awards = [], free = "" } = ranked;
    const isOnPodium = place >= 1 && place <= 3;
    const text = (part: string, content: string) => {
      this.com.child(part, UiObject).text = content;
    };
    const picture = (part: string, image: string | undefined) => {
      this.com.child(part, UiLoader).url = (image && GetImageUrl(image)) || "";
    };
    text("RankTxt", isOnPodium ? "" : place ? `${place}` : none);
    text("Name", name);
    text("ValueTxt", value);
    text("FreeTxt", free);
    for (const medal of [1, 2, 3]) this.com.child(`Medal${medal}`, UiObject).visible = place === medal;
    const [head, frame] = portrait ?? [];
    const records = PlayerInfoModel.Ins.GetDic();
    picture("Icon", head === undefined ? undefined : (records.Get(`${head}`)?.iconName ?? "avatar_icon_3"));
    picture(
      "Frame",
      frame === undefined ? undefined : (records.Get(`${frame}`)?.frameName ?? "avatar_frame_101"),
    );
    ShowAwards(this.awards, awards);
  }
}
