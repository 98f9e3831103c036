import { CLanguage } from "../../base";

/** What cards of things that are collected have in common. */
export class CommonData {
  starsVisible = true;
  stars = 0;
  /** Marked as chosen. */
  selecting = false;

  constructor(public id: number) {}
}

export enum CardState {
  State_Lock = 3,
  State_Activated = 5,
}

/** When a card tells the level. */
export enum CommonItemType {
  /** Once it is activated. */
  common = 0,
  justCount = 1,
  justLevel = 2,
  hide = 3,
}

/** A thing that is collected, as its card asks for it. */
export class CommonItemData extends CommonData {
  /** The hero's job. */
  property = 0;
  level = 0;
  count = 0;
  state = CardState.State_Lock;
  commonItemType = CommonItemType.common;
  showJob = true;
  showRed = true;

  GetIconUrl(): string {
    return "";
  }

  GetQualityUrl(): readonly [frame: string, jobGround: string] {
    return ["", ""];
  }

  GetPropertyIconName(): string {
    return `hero_icon_job_${this.property}${this.state === CardState.State_Lock ? "_02" : ""}`;
  }

  GetCountStr(): string {
    return `${this.count}`;
  }

  /** 1 = full; there may be more. */
  GetPrgValue(): number {
    return 1;
  }

  GetLevelStr(): string {
    return `${CLanguage.GetText("c321")}${this.level}`;
  }

  IsMax(): boolean {
    return false;
  }

  /** 1 while the next step can be paid. */
  GetRedNums(): number {
    return 0;
  }
}
