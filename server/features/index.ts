import type { Feature } from "../feature";
import { avatar } from "./avatar";
import { battle } from "./battle";
import { chapters } from "./chapters";
import { clock } from "./clock";
import { commanders } from "./commanders";
import { developer } from "./developer";
import { heroes } from "./heroes";
import { level } from "./level";
import { money } from "./money";
import { rename } from "./rename";
import { settings } from "./settings";
import { stamina } from "./stamina";
import { systems } from "./systems";

/** All that the server serves. A new feature is one module and one line here. */
export const features: readonly Feature[] = [
  clock,
  settings,
  level,
  money,
  stamina,
  systems,
  rename,
  avatar,
  battle,
  chapters,
  commanders,
  heroes,
  developer,
];
