import { CFG } from "../../base";
import { UiComponent, UiList, UiText } from "../../engine";
import type { fuben } from "../../net/schema/schema.js";
import { LoopItemBase, type LoopList } from "../../ui";
import { HeroData, HeroState } from "../hero/HeroData";
import { HeroCard } from "../hero/roster/HeroCard";
import { IconFrameData } from "../player/IconFrameData";
import { IconFrameItem } from "../player/IconFrameItem";
import { PlayerInfoModel } from "../player/PlayerInfoModel";

/** Who has come through the chapter, and with whom. */
export class ChapterPlayerListItem extends LoopItemBase<fuben.RecentInfo> {
  private readonly portrait = new IconFrameItem();
  private heroes!: LoopList<HeroData | null>;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.portrait.Init(com.child("IconFrame", UiComponent));
    const list = com.child("HeroList", UiList);
    // The cards would change the player's own line-up.
    list.touchable = false;
    this.heroes = this.MakeList(list, HeroCard);
    this.heroes.SetData([]);
    this.heroes.StartCreate(false);
  }

  override RefreshDataInfo(index: number, player: fuben.RecentInfo): void {
    super.RefreshDataInfo(index, player);
    this.com.child("NameTxt", UiText).text = player.name;
    this.portrait.RefreshDataInfo(0, portraitOf(player));
    this.heroes.SetData(player.hero.flatMap(toCard));
    this.heroes.RefreshVirtualList();
    this.heroes.list.visible = player.hero.length > 0;
  }
}

function portraitOf({ head, frame }: fuben.RecentInfo): IconFrameData {
  const records = PlayerInfoModel.Ins.GetDic();
  const portrait = new IconFrameData();
  portrait.isUnlock = true;
  portrait.iconName = records.Get(`${head}`)?.iconName ?? "";
  portrait.frameName = records.Get(`${frame}`)?.frameName ?? "";
  return portrait;
}

function toCard({ id, level, star, maxStar }: fuben.RecentInfo["hero"][0]): HeroData[] {
  const row = CFG.heroConfig[id];
  if (!row) return [];
  const hero = new HeroData(row);
  hero.isShowingHallLevel = false;
  hero.showUpLvEff = false;
  hero.isBattle = true;
  hero.state = HeroState.Lock_4;
  return [Object.assign(hero, { level, star, maxStar })];
}
