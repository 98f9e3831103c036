import { registerWindows } from "../ui";

type Classes = Parameters<typeof registerWindows>[0];

/** The window classes of all features. */
const parts = import.meta.glob<Classes>("../{features/*,battle}/windows.ts", { eager: true });
for (const classes of Object.values(parts)) registerWindows(classes);
