import type { AwardRecord, Condition } from "./index";

declare module "./index" {
  interface Tables {
    /** Surveys, one after the other. */
    questionConfig: SurveyRow[];
  }
}

export interface SurveyRow {
  id: number;
  desc: string;
  awards: AwardRecord[];
  unlockCond: Condition[];
}
