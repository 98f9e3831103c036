import { GameEvent, GameModelBase, ports, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { comm } from "../../net/schema/schema.js";
import { ShowWay } from "../../shared/award";
import { soundNumbers } from "../../shared/soundNumbers";
import { SoundMgr } from "../../ui";
import { SetSToCItemData, SetSToCItemDatas } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";
import { GetItemNameOrQua, NameOrQuaType } from "../goods/itemNames";
import { newcomer } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { BaoXiangId, type LotteryShowData } from "../lottery/LotteryShowData";
import type { HeroAward } from "../shop/HeroCardGoods";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** Further awards while their window is open. */
    Event_AwardsUpdate: AwardShow;
  }
}

/** What the award window shows; its title goes by the way. */
export type AwardShow = [awards: ItemIconData[], way: number];

/** Ways that reveal the awards as a summon does. */
const summonWays: readonly number[] = [ShowWay.Summon, ShowWay.Draw];
const awardSound = soundNumbers.award;
/** Awards from this quality on are a highlight. */
const HighlightQuality = 6;

/** Shows the awards that the server has given. */
export class AwardsModel extends GameModelBase {
  static get Ins(): AwardsModel {
    return Singleton(AwardsModel);
  }

  override OnInit(): void {
    MainSocket.Ins.listen(MsgId.commShowAward, this.SShowAward, this);
  }

  /** The player has these awards already. */
  SShowAward({ way, id, list }: comm.SShowAward): void {
    if (way === ShowWay.Chest) {
      ports.windows.OpenWin("ChestOpenView", [id, list.flatMap(toHeroAward), way]);
      return;
    }
    if (summonWays.includes(way)) {
      ports.windows.OpenWin(
        "LotteryShowView",
        list.map((award) => toReveal(award, id)),
      );
      return;
    }
    const show: AwardShow = [SetSToCItemDatas(list), way];
    const view = "CommGetAwardsView";
    if (ports.windows.CheckViewIsOpen(view)) this.DispatchEvent(GameEvent.Event_AwardsUpdate, show);
    else ports.windows.OpenWin(view, show);
    SoundMgr.PlaySound(awardSound);
  }
}

/** Whose fragments they are, as a hero of the first day: all in colour, however many are still missing. */
function toHeroAward({ id, count }: comm.Award): HeroAward[] {
  const known = HeroModel.Ins.GetHeroData(id);
  if (!known) return [];
  return [{ heroData: newcomer(known.heroCon), Count: count }];
}

/** The reveal begins with the chest, where there is one. */
function toReveal(award: comm.Award, chest: number): LotteryShowData {
  const isHighlight = (GetItemNameOrQua(SetSToCItemData(award), NameOrQuaType.qua) ?? 0) >= HighlightQuality;
  const lotteryAwardList = { award, awardType: isHighlight ? 2 : 1 };
  return { id: BaoXiangId, chest: chest || undefined, lotteryAwardList };
}
