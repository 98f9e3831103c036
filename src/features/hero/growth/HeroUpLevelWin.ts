import { Sprite, UiComponent, UiList, UiObject, UiText } from "../../../engine";
import { BaseView } from "../../../ui";
import type { HeroData } from "../HeroData";
import { HeroInfoModel, type HeroPropertyItemData } from "../HeroInfoModel";
import { revealRows } from "../page/HeroPropertyItemAnim";
import { HeroCardAnim } from "../roster/HeroCardAnim";
import { showNewSkill } from "../skills/NewSkillNode";

declare module "../../../ui/windows" {
  interface WindowArgs {
    HeroUpLevelWin: HeroData;
  }
}

/** The scene that it shows, in `rtConfig`. */
const rises = 3;

/** Celebrates a level. */
export class HeroUpLevelWin extends BaseView {
  private hero!: HeroData;
  private readonly rows: HeroPropertyItemData[] = [];
  private card: HeroCardAnim | null = null;

  override OnInitData(): void {
    this.hero = this.GetViewData<HeroData>()!;
  }

  /** All of it stands in the middle of the screen, far from any notch. */
  override Adaptive(): void {}

  override InitCell(): void {
    const node = this._node!;
    node.visible = false;
    node.child("BuffNode", UiObject).visible = false;
    const sprite = new Sprite();
    this._viewIns.child("RtLoadEff", UiObject).node.addChild(sprite);
    this.CreateRt(sprite, rises, node.child("HeroCard", UiComponent).node, () => this.ShowCard());
  }

  private ShowCard(): void {
    const node = this._node!;
    node.visible = true;
    node.child("NameTxt", UiText).text = this.hero.heroCon.name;
    this.card = new HeroCardAnim();
    this.card.Init(node.child("HeroCard", UiComponent));
    this.card.SetPlayComplete(() => this.ShowRows());
    this.card.RefreshDataInfo(0, this.hero);
  }

  private ShowRows(): void {
    const { heroCon, level } = this.hero;
    const node = this._node!;
    HeroInfoModel.Ins.GetLastPropertyData(heroCon.id, this.rows);
    revealRows(this, node.child("PropertyList", UiList), this.rows, () => {
      const skill = HeroInfoModel.Ins.GetCurLevelBuff(level, heroCon.skillId);
      showNewSkill(node.child("BuffNode", UiComponent), skill === -1 ? undefined : skill);
    });
  }

  override OnReleaseUI(): void {
    this.card?.dispose();
    this.card = null;
    this.rows.length = 0;
  }
}
