import { GameEvent, TimeMgr } from "../../base";
import { UiComponent, UiList } from "../../engine";
import { PackGroup } from "../../shared/packs";
import { BaseView } from "../../ui";
import { Section } from "../common/Section";
import { ChapterShop } from "./ChapterShop";
import type { TeHuiGoodsData } from "./TeHuiGoodsData";
import { TeHuiGoodsItem } from "./TeHuiGoodsItem";
import { TeHuiShopModel } from "./TeHuiShopModel";

/** The packs that are open for the player: those of the road, and all others. */
export class TeHuiShop extends BaseView {
  private page!: UiList;
  private chapters!: ChapterShop;
  private others!: Section<TeHuiGoodsData>;
  private readonly chapterPacks: TeHuiGoodsData[] = [];
  private readonly otherPacks: TeHuiGoodsData[] = [];

  override InitCell(): void {
    this.page = this._node!.child("ShopList", UiList);
    this.page.scrollItemToViewOnClick = false;
    const part = (name: string) => this.page.child(name, UiComponent);
    this.chapters = this.MakeCell(ChapterShop, part("ChapterShop"), this._viewIns);
    this.others = this.MakeCell(Section<TeHuiGoodsData>, part("OtherShop"), this.page, TeHuiGoodsItem);
    this.Open();
  }

  override OnEvent(): void {
    this.Follow(GameEvent.Event_Player_Init, () => this.Show());
    this.Follow(GameEvent.Event_TeHuiShop_Update, () => this.Show());
  }

  private Open(): void {
    this.Show(true);
    this.page.scrollTop();
    TeHuiShopModel.Ins.SetSeen();
  }

  private Show(isNewest = false): void {
    const { chapterPacks, otherPacks } = this;
    TeHuiShopModel.Ins.SetShowGoodsList(PackGroup.Chapters, chapterPacks);
    TeHuiShopModel.Ins.SetShowGoodsList(PackGroup.Others, otherPacks);
    this.chapters.Show(chapterPacks, isNewest);
    this.others.Show(otherPacks);
    // Those that are here for a time count it down, and go with its end.
    const isTimed = [...chapterPacks, ...otherPacks].some(({ timeEnd }) => timeEnd > 0);
    if (isTimed) TimeMgr.loop(1000, this, this.Show);
    else TimeMgr.clear(this, this.Show);
  }

  override OnEnable(): void {
    this.Open();
  }

  override OnHide(): void {
    TimeMgr.clear(this, this.Show);
  }
}
