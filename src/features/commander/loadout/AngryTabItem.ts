import { Ease, KitTween, type UiComponent, UiObject } from "../../../engine";
import { effectNumbers } from "../../../shared/effectNumbers";
import { soundNumbers } from "../../../shared/soundNumbers";
import { SoundMgr, SpineAnimMgr } from "../../../ui";
import { CommonSkillItem } from "../../common/CommonSkillItem";
import type { CommonSkillItemData } from "../../common/CommonSkillItemData";
import { skinOf } from "../qualitySkins";

/** An effect of a slot: made when it is first needed, then only dyed anew and replayed. */
class Light {
  private id: number | undefined;
  private skin = "";

  constructor(
    private readonly effect: number,
    private readonly holder: UiObject,
    private readonly over: (() => void) | null = null,
  ) {}

  get isMade(): boolean {
    return this.id !== undefined;
  }

  Play(skin: string): void {
    this.holder.visible = true;
    const isNew = skin !== this.skin;
    this.skin = skin;
    if (this.isMade) {
      if (isNew) SpineAnimMgr.SetSkin(this.id, skin);
      SpineAnimMgr.Replay(this.id);
      return;
    }
    const loaded = () => void SpineAnimMgr.SetSkin(this.id, this.skin);
    this.id = SpineAnimMgr.PlaySpAnim(this.effect, this.holder.node, loaded, this.over);
  }

  Hide(): void {
    this.holder.visible = false;
  }

  Remove(): void {
    SpineAnimMgr.RemoveSp(this.id);
    this.id = undefined;
  }
}

/** A slot over the list of skills: it lights up as its skill changes. */
export class AngryTabItem extends CommonSkillItem {
  /** 0 for an empty slot; nothing before the slot has shown anything. */
  private lastId: number | undefined;
  private skin = "";
  private placed!: Light;
  private upper!: Light;
  private lower!: Light;

  override Init(com: UiComponent): void {
    super.Init(com);
    com.setPivot(0.5, 0.5);
    const holder = (name: string) => com.child(name, UiObject);
    this.upper = new Light(effectNumbers.skillGlints, holder("EffectLoopNode"));
    this.lower = new Light(effectNumbers.skillHalo, holder("EffectLoopDiNode"));
    this.placed = new Light(effectNumbers.skillPlaced, holder("EffectNode"), () =>
      this.upper.Play(this.skin),
    );
  }

  override RefreshDataInfo(index: number, data: CommonSkillItemData | undefined): void {
    this.index = index;
    this.com.alpha = data ? 1 : 0;
    if (!data) {
      this.lastId = 0;
      return;
    }
    super.RefreshDataInfo(index, data);
    this.SetOtherVisible(false);
    this.skin = skinOf(data);
    if (this.lastId !== undefined && this.lastId !== data.id) this.Land();
    else if (!this.placed.isMade) this.upper.Play(this.skin);
    this.lower.Play(this.skin);
    this.lastId = data.id;
  }

  private Land(): void {
    KitTween.kill(this.com);
    KitTween.to2(1.5, 1.5, 1, 1, 0.15).setEase(Ease.quadIn).setTarget(this.com, ["scaleX", "scaleY"]);
    this.upper.Hide();
    this.lower.Hide();
    this.placed.Play(this.skin);
    SoundMgr.PlaySound(soundNumbers.chargeLands);
  }

  override OnReleaseUI(): void {
    for (const light of [this.placed, this.upper, this.lower]) light.Remove();
  }
}
