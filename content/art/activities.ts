import type { ArtFile } from "#layout";
import { at, thing } from "./draw/pen";
import { bag, calendar, coins, flag, gem, gift, invitation, shield, trophy } from "./draw/things";
import { stamp } from "./items";

const icon = (content: string) => thing(content, 62);

/** What the tabs of the hubs show, by the type of their event, and by what it is about where types come in twos. */
export default [
  {
    package: "OperationalAct",
    images: {
      act_tab_4: icon(calendar),
      act_tab_5: icon(trophy()),
      act_tab_6: icon(coins),
      act_tab_7: icon(bag("berry")),
      act_tab_9: icon(gift("tomato", "honey")),
      act_tab_10: icon(at(12, 20, gift("leaf", "honey"), 0.76)),
      act_tab_10_week: icon(at(5, 9, gift("sky", "honey"), 0.9)),
      act_tab_10_month: icon(gift("grape", "honey")),
      act_tab_11: icon(flag("leaf")),
      act_tab_11_draws: icon(invitation),
      act_tab_11_diamonds: icon(gem("sky")),
      act_tab_11_days: icon(shield("tomato")),
      act_tab_12: icon(stamp),
    },
  },
] satisfies ArtFile;
