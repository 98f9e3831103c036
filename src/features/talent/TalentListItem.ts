import { CFG, EventSystem, GameEvent } from "../../base";
import { UiButton, type UiComponent, UiLoader, UiObject } from "../../engine";
import { Branch, talentNode } from "../../shared/talents";
import { GetImageUrl, GetSkillIconImage, LoopItemBase } from "../../ui";
import { CheckConsume } from "../common/MoneyHelp";
import { PlayerModel } from "../player/PlayerModel";
import { type TalentData, TalentModel } from "./TalentModel";

export interface ClickedNode {
  button: UiButton;
  data: TalentData;
  branch: Branch;
}

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** A node of the ladder wants to tell of itself. */
    Event_TalentBubble_Show: [node: ClickedNode];
    Event_TalentBubble_Hide: [];
  }
}

/** Pieces of a branch in a row: its node, its line in two halves, and what lights these up. */
const parts = {
  [Branch.Normal]: {
    node: "Node",
    lines: { lower: "LineBot", upper: "LineTop" },
    lit: { lower: "ProgressBot", upper: "ProgressTop" },
    frames: { lit: "tianfu_img_kuang01", dark: "tianfu_img_kuang03" },
  },
  [Branch.Extra]: {
    node: "ExNode",
    lines: { lower: "ExLineBot", upper: "ExLineTop" },
    lit: { lower: "ExProgressBot", upper: "ExProgressTop" },
    frames: { lit: "tianfu_img_kuang02", dark: "tianfu_img_kuang04" },
  },
};
const branches = [Branch.Normal, Branch.Extra];
const bright = "#FFFFFF";
const dim = "#404040";

const playerLevel = () => PlayerModel.Ins.GetPlayerLevel() ?? 0;

/** A row of the ladder. */
export class TalentListItem extends LoopItemBase<TalentData> {
  data!: TalentData;

  override Init(com: UiComponent): void {
    super.Init(com);
    for (const branch of branches) {
      const button = this.Node(branch);
      button.onClick(this, () =>
        EventSystem.DispatchEvent(GameEvent.Event_TalentBubble_Show, { button, data: this.data, branch }),
      );
    }
    com
      .child("Ground", UiObject)
      .onClick(this, () => EventSystem.DispatchEvent(GameEvent.Event_TalentBubble_Hide));
  }

  Node(branch: Branch): UiButton {
    return this.com.child(parts[branch].node, UiButton);
  }

  /** What lights up half of a branch's line. */
  Light(branch: Branch, half: "lower" | "upper"): UiObject {
    return this.com.child(parts[branch].lit[half], UiObject);
  }

  override RefreshDataInfo(index: number, data: TalentData): void {
    super.RefreshDataInfo(index, data);
    this.data = data;
    this.com.visible = data.config !== undefined;
    if (!data.config) return;
    for (const branch of branches) {
      this.SetNode(branch);
      this.SetLine(branch);
    }
    this.SetLevel(data.config.level);
  }

  private isLit(branch: Branch, number: number): boolean {
    return number > 0 && number <= TalentModel.Ins.progress[branch];
  }

  private SetNode(branch: Branch): void {
    const { realIndex, config } = this.data;
    const { effect = 0 } = talentNode(config!, branch);
    const skill = CFG.skillCnf[effect];
    const button = this.Node(branch);
    button.visible = skill !== undefined;
    if (!skill) return;
    const isLit = this.isLit(branch, realIndex);
    const icon = button.child("Icon", UiLoader);
    icon.url = GetSkillIconImage(skill.icon);
    icon.color = isLit ? bright : dim;
    button.child("Frame", UiLoader).url = GetImageUrl(parts[branch].frames[isLit ? "lit" : "dark"]) ?? "";
    const isOpen = this.IsOpen(branch);
    const { consume } = talentNode(config!, branch);
    button.child("Next", UiObject).visible = isOpen;
    button.child("RedNode", UiObject).visible = isOpen && (!consume || CheckConsume(consume));
  }

  /** It comes next, and only its price is asked for. */
  private IsOpen(branch: Branch): boolean {
    const { data } = this;
    return (
      data.config!.level <= playerLevel() &&
      TalentModel.Ins.IsNext(data, branch) &&
      (branch === Branch.Normal || TalentModel.Ins.curIndex >= data.realIndex)
    );
  }

  private SetLine(branch: Branch): void {
    const { data } = this;
    const hasNode = Boolean(talentNode(data.config!, branch).effect);
    const hasLower = data.before(branch) > 0;
    const hasUpper = data.after(branch) > 0;
    const isUpperLit = this.isLit(branch, data.after(branch));
    const isThrough = hasLower && hasUpper;
    const { lines } = parts[branch];
    const show = (line: UiObject, shown: boolean) => {
      line.visible = shown;
    };
    show(this.com.child(lines.lower, UiObject), hasNode ? hasLower : isThrough);
    show(this.com.child(lines.upper, UiObject), hasNode ? hasUpper : isThrough);
    show(
      this.Light(branch, "lower"),
      hasNode ? hasLower && this.isLit(branch, data.realIndex) : isThrough && isUpperLit,
    );
    show(this.Light(branch, "upper"), hasNode ? isUpperLit : isThrough && isUpperLit);
  }

  /** The last row of a level has its mark; the player's own level stands on a line. */
  private SetLevel(level: number): void {
    const next = TalentModel.Ins.talentConfigs[this.data.realIndex];
    const isMarked = next?.level !== level;
    const isReached = playerLevel() >= level;
    const show = (name: string, shown: boolean) => {
      this.com.child(name, UiObject).visible = isMarked && shown;
    };
    this.com.child("LevelTxt", UiObject).text = `${level}`;
    show("LevelTxt", true);
    show("LevelDim", true);
    show("LevelLit", isReached);
    show("LevelLine", isReached && (!next || playerLevel() < next.level));
  }
}
