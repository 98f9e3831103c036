import { CFG, GameEvent, Language, TimeMgr, TimeUtil } from "../../base";
import { UiList, UiLoader, UiObject, UiText } from "../../engine";
import { IconName } from "../../shared/icons";
import { format } from "../../shared/text";
import { BaseView, GetImageUrl, type LoopList } from "../../ui";
import { TextHelp } from "../../ui/effects/TextHelp";
import { IconRow } from "../common/IconRow";
import { GetAttrValue } from "../goods/attributes";
import { HeroModel } from "../hero/HeroModel";
import { TodayBlessModel, type TodayHeroData } from "./TodayBlessModel";

const good = "#45EB25";
const hoursMinutesSeconds = 3;

class TodayHeroItem extends IconRow<TodayHeroData> {
  override RefreshDataInfo(index: number, { heroId, itemIconData }: TodayHeroData): void {
    super.RefreshDataInfo(index, { heroId, itemIconData });
    if (HeroModel.Ins.GetHeroData(heroId)) this.icon.SetItemData(itemIconData);
  }
}

/** The job that is blessed today, and who of it is there. */
export class TodayBlessView extends BaseView {
  private readonly heroes: TodayHeroData[] = [];
  private loop!: LoopList<TodayHeroData>;

  override InitCell(): void {
    this.loop = this.MakeList(this._animNode!.child("heroList", UiList), TodayHeroItem);
    this.loop.SetData([]);
    this.loop.StartCreate();
    this.InitUI();
    this.SetTimeTxt();
    TimeMgr.loop(1000, this, this.SetTimeTxt);
  }

  override OnBtnClick(): void {
    this._animNode!.child("closeBtn", UiObject).onClick(this, this.CloseWin);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_TodayBless, this, this.InitUI);
  }

  override OnEnable(): void {
    this.InitUI();
  }

  private SetTimeTxt(): void {
    const left = TimeUtil.FormatTime(Math.max(0, TimeUtil.GetNextDayRemTime()), hoursMinutesSeconds);
    const text = format(Language.GetStr("l49"), TextHelp.GetRichTextStr(left, good));
    this._animNode!.child("endTime", UiText).text = text;
  }

  private InitUI(): void {
    const { serverData, job } = TodayBlessModel.Ins;
    if (!serverData || job === null) return;
    const node = this._animNode!;
    node.child("attrIcon", UiLoader).url = GetImageUrl(format(IconName.jinrizhufu_icon, job)) ?? "";
    const { attrType, attrValue } = serverData;
    const share = `${Math.round(GetAttrValue(attrType, attrValue) * 100)}%`;
    const { name } = CFG.fightAttrConfig[attrType];
    const bonus = format(Language.GetStr("l151"), name, TextHelp.GetRichTextStr(share, good));
    node.child("attrValue", UiText).text = bonus;
    const row = CFG.heroQualityConfig[job];
    const title = node.child("attrName", UiText);
    title.text = row?.name ?? "";
    title.color = row?.color ?? title.color;
    this.SetHeroes(row?.name ?? "");
  }

  private SetHeroes(jobName: string): void {
    TodayBlessModel.Ins.SetShowList(this.heroes);
    const isEmpty = this.heroes.length === 0;
    const title = this._animNode!.child("heroTitle", UiObject);
    title.text = isEmpty ? format(Language.GetStr("l105"), jobName) : "今天这些豆子更有劲";
    this._animNode!.child("nobody", UiObject).visible = isEmpty;
    this.loop.list.visible = !isEmpty;
    this.loop.SetData(this.heroes);
    this.loop.RefreshVirtualList();
  }
}
