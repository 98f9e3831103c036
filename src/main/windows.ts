import { registerWindows } from "../ui";

type Classes = Parameters<typeof registerWindows>[0];

/** The window classes of all features, but for the film's: it comes with the features (see features.ts). */
const parts = import.meta.glob<Classes>(
  ["../{features/*,battle}/windows.ts", "!../features/{film,login}/windows.ts"],
  { eager: true },
);
for (const classes of Object.values(parts)) registerWindows(classes);
