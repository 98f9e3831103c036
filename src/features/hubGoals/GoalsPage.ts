import { ActivityListPage } from "../activity/ActivityListPage";
import { type Goal, ShowGoals } from "../common/GoalItem";

/** The goals of an event. A claimed one shrinks away when its place is another one from now on. */
export abstract class GoalsPage<Data, Row extends Goal = Goal> extends ActivityListPage<Data, Row> {
  protected override ShowNews(datas: readonly Data[]): void {
    ShowGoals(
      this.rows,
      datas.map((data) => this.ToRow(data)),
    );
  }
}
