import { prefab } from "#layout";

const bars = ["", ...[1, 2, 3, 4, 5, 6].map((job) => `ui://Battle/stats_job_${job}`)];

/** Who does how much, at the left edge. */
export default prefab(
  "resources/prefab/ui/StatsUI.lh",
  <component name="StatsUI" width={230} height={330} x={10} y={130} touchable={false}>
    <list name="list" item="Battle/StatsRow" width={230} height={330} lineGap={6} touchable={false} />
    <script id="StatsUI" fields={{ jobProgress: bars, repeatY: 5, delay: 500 }} />
  </component>,
);
