import { type UiComponent, UiLoader, UiObject } from "../../engine";
import type { MonsterRow } from "../../shared/tables/monsters";
import { GetJobImage, LoopItemBase } from "../../ui";

/** What the heroes of a job do to a bug; 1 is the plain damage. */
export interface PropertyData2 {
  job: number;
  nums: number;
}

const jobs = [1, 2, 3, 4, 5, 6];

/** Jobs that hit a bug harder or less than others. */
export const resistancesOf = ({ resistant = {} }: Pick<MonsterRow, "resistant"> = {}): PropertyData2[] =>
  jobs.flatMap((job) => (resistant[job] ? [{ job, nums: resistant[job] }] : []));

/** One of them, over a `Resistance` of the layout. */
export class PropertyItem extends LoopItemBase<PropertyData2> {
  override Init(com: UiComponent): void {
    super.Init(com);
    com.touchable = false;
  }

  override RefreshDataInfo(index: number, { job, nums }: PropertyData2): void {
    super.RefreshDataInfo(index, { job, nums });
    const percent = Math.sign(nums - 1) * Math.round(Math.abs(nums - 1) * 100);
    this.com.child("PropertyImg", UiLoader).url = GetJobImage(job, false) ?? "";
    this.com.child("PropertyTxt", UiObject).text = `${percent < 0 ? "" : "+"}${percent}%`;
  }
}
