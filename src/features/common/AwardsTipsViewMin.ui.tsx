import { inPackage } from "#layout";
import { itemSize } from "../../ui/layout";

/** A little smaller than elsewhere: the bubble only gives a glimpse, but its numbers can be read. */
const scale = 0.9;
const height = itemSize * scale + 44;
const beak = 32;
/** The beak covers the lower edge of the bubble. */
const overlap = 9;

export default inPackage("AwardsTips", {
  /** The bubble's origin is the point that it tells of. */
  AwardsTipsViewMin: (
    <component width={750} height={1334} touchThrough>
      <component name="AnimNode" width={0} height={0} touchThrough>
        <loader
          name="Bg"
          y={overlap - beak}
          width={200}
          height={height}
          pivotX={0.5}
          pivotY={1}
          anchor
          fit="free"
        />
        <loader name="Angle" pivotX={0.5} pivotY={1} anchor />
        <list
          name="AwardsList"
          item="Comm/ItemIcon"
          y={overlap - beak - height / 2 - 2}
          width={itemSize}
          height={itemSize}
          scaleX={scale}
          scaleY={scale}
          pivotX={0.5}
          pivotY={0.5}
          anchor
          flow="row"
          columnGap={16}
          scroll="none"
        />
      </component>
    </component>
  ),
});
