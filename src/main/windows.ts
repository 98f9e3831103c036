import { registerWindows } from "../ui";
import { HelpTipView } from "../ui/dialog/HelpTipView";
import "../ui/effects/BgMove";
import { ItemTipsWin } from "../ui/tips/ItemTipsWin";

type Classes = Parameters<typeof registerWindows>[0];

/** The window classes of all features, but for the film's: it comes with the features (see features.ts). */
const parts = import.meta.glob<Classes>(
  ["../{features/*,battle}/windows.ts", "!../features/{film,login}/windows.ts"],
  { eager: true },
);
for (const classes of [{ HelpTipView, ItemTipsWin }, ...Object.values(parts)]) registerWindows(classes);
