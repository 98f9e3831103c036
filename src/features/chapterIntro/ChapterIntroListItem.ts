import { CFG, Language } from "../../base";
import { Events, SkeletonNode, UiComponent, UiList, UiLoader, UiObject, UiText } from "../../engine";
import type { TableText } from "../../shared/texts";
import { LoopItemBase, type LoopList } from "../../ui";
import { type PropertyData2, PropertyItem, resistancesOf } from "../common/PropertyItem";
import { MapKind } from "./ChapterIntroModel";

export interface ChapterIntroListItemData {
  type: number;
  /** Of a map, else of a bug. */
  id: number;
}

/** A land, or a bug with what hurts it. */
export class ChapterIntroListItem extends LoopItemBase<ChapterIntroListItemData> {
  private map!: UiComponent;
  private bug!: UiComponent;
  private resistances!: LoopList<PropertyData2>;
  private figure: SkeletonNode | null = null;

  override Init(com: UiComponent): void {
    super.Init(com);
    com.touchable = false;
    this.map = com.child("MapGroup", UiComponent);
    this.bug = com.child("PropertyGroup", UiComponent);
    this.resistances = this.MakeList(this.bug.child("PropertyList", UiList), PropertyItem);
    this.resistances.SetData([]);
    this.resistances.StartCreate(false);
  }

  override RefreshDataInfo(index: number, entry: ChapterIntroListItemData): void {
    super.RefreshDataInfo(index, entry);
    if (!this.com.visible) return;
    const isMap = entry.type === MapKind;
    this.map.visible = isMap;
    this.bug.visible = !isMap;
    if (isMap) this.ShowMap(entry.id);
    else this.ShowBug(entry.id);
  }

  private ShowMap(id: number): void {
    this.map.child("MapImg", UiLoader).url = `resources/UI/Image/BigTexture/land_${id}.png`;
    this.map.child("MapNameTxt", UiText).text = CFG.mapConfig[id].name;
    this.map.child("MapDesTxt", UiText).text = Language.GetStr(`l${330 + id}` as TableText);
  }

  private ShowBug(id: number): void {
    const row = CFG.monsterCnf[id];
    const resistances = resistancesOf(row);
    const figure = this.TheFigure();
    this.bug.child("DesTxt", UiText).text = row.desc;
    this.bug.child("PGroup", UiObject).visible = resistances.length === 0;
    this.resistances.SetData(resistances);
    this.resistances.RefreshVirtualList();
    figure.skinName = row.skin ?? "";
    figure.source = `resources/animation/monster/${row.skel}.skel`;
    const scale = row.introScale ?? 1;
    figure.scale(scale, scale);
  }

  private TheFigure(): SkeletonNode {
    if (this.figure) return this.figure;
    const figure = new SkeletonNode();
    figure.on(Events.Ready, this, this.PlayeAnime);
    this.bug.child("EffectNode", UiComponent).node.addChild(figure);
    this.figure = figure;
    return figure;
  }

  /** The figure is there. */
  private PlayeAnime(): void {
    if (!this.figure?.skinName) this.figure?.showSkinByIndex(0);
    this.figure?.play(0, true);
  }
}
