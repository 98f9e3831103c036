import { BaseView } from "../../../ui";

/** The chart of the jobs is all drawn in its layout. */
export class AttrAgainstViewBase extends BaseView {}

/** The same chart, under the name by which other places call it. */
export class HeroAttributeRestraintView extends BaseView {}
