import { CfgHelp, CLanguage, TimeMgr } from "../../../base";
import { UiComponent, UiList, UiObject, UiText } from "../../../engine";
import { format } from "../../../shared/text";
import { BaseView, LoopItemBase } from "../../../ui";
import type { HeroData } from "../HeroData";
import { HeroSkillItem } from "./HeroSkillItem";
import type { HeroSkillItemData } from "./HeroSkillItemData";

export enum SkillKind {
  LevelSkill = 0,
  StarSkill = 1,
}

type Arg = readonly [hero: HeroData, skill: HeroSkillItemData, kind: SkillKind];

declare module "../../../ui/windows" {
  interface WindowArgs {
    HeroSkillInfoView: Arg;
  }
}

const reached = "#63432C";
const ahead = "#818181";
const condition = "#FF4D5A";
const coloured = (color: string, text: string) => `[color=${color}]${text}[/color]`;
const describe = (skill: number) => CfgHelp.GetBuffConfig()[skill]?.desc ?? "";

/** Every level of a skill, or the star that brings it. */
export function skillLines([{ heroCon, level, star }, skill, kind]: Arg): string[] {
  if (kind === SkillKind.StarSkill) {
    const from = heroCon.starUpskillId.find(([, id]) => id === skill.skillId)?.[0] ?? 0;
    const text = `${format(CLanguage.GetText("c35"), from)}: ${skill.getDec()}`;
    return [coloured(star >= from ? reached : ahead, text)];
  }
  const chain = heroCon.skillId.find((entries) => entries.some(([, id]) => id === skill.skillId)) ?? [];
  return chain.map(([from, id], index) => {
    const text = `${index + 1}级: ${describe(id)}`;
    if (from <= level) return coloured(reached, text);
    return `${coloured(ahead, text)}\n${coloured(condition, `(${format(CLanguage.GetText("c111"), from)})`)}`;
  });
}

/** As high as its text. */
class HeroSkillContentItem extends LoopItemBase<string> {
  override RefreshDataInfo(index: number, line: string): void {
    super.RefreshDataInfo(index, line);
    const text = this.com.child("DesTxt", UiText);
    text.text = line;
    this.com.height = text.y + text.height + 14;
    this.com.child("Line", UiObject).visible = index > 0;
  }
}

/** Explains a skill of a hero. */
export class HeroSkillInfoView extends BaseView {
  override InitCell(): void {
    const arg = this.GetViewData<Arg>()!;
    const frame = this._animNode!;
    const icon = new HeroSkillItem();
    icon.Init(frame.child("SkillItem", UiComponent));
    icon.RefreshDataInfo(0, arg[1]);
    frame.child("NameTxt", UiText).text = arg[1].GetSkillConfig()?.name ?? "";
    const loop = this.MakeList(frame.child("List", UiList), HeroSkillContentItem);
    loop.SetData(skillLines(arg));
    loop.StartCreate(false);
    frame.visible = false;
    TimeMgr.frameOnce(1, this, () => this.Fit(loop.list));
  }

  /** The frame fits its text, which has its height from the next frame on. */
  private Fit(list: UiList): void {
    const frame = this._animNode!;
    const height = list.contentHeight;
    frame.height += height - list.height;
    list.height = height;
    frame.visible = true;
  }
}
