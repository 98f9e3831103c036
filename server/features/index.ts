import type { Feature } from "../feature";
import { avatar } from "./avatar";
import { clock } from "./clock";
import { developer } from "./developer";
import { level } from "./level";
import { money } from "./money";
import { rename } from "./rename";
import { settings } from "./settings";
import { systems } from "./systems";

export const features: readonly Feature[] = [
  clock,
  settings,
  level,
  money,
  systems,
  rename,
  avatar,
  developer,
];
