import { inPackage } from "#layout";
import { RestraintChart } from "./chart";

export default inPackage("AttrAgainst", { AttrAgainstView: <RestraintChart /> });
