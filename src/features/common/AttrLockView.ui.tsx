import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Heading, Mask, Middle, Well } from "../../ui/layout";

const width = 560;
const edge = 40;
const list = { width: width - 2 * edge, height: 400 };

export default inPackage("AttrLock", {
  AttrLockView: (
    <component width={750} height={1334}>
      <Mask />
      <Middle width={width} height={580}>
        <image src="frame_window" left={0} right={0} top={0} bottom={0} />
        <Heading text="一起带来" size={36} y={34} width={width} height={52} align="center" />
        <Well x={edge} y={106} {...list} />
        <list
          name="AttrList"
          item="AttrLockItem"
          x={edge + 12}
          y={118}
          width={list.width - 24}
          height={list.height - 24}
        />
        <Heading
          name="Tips"
          text="还没有玩具开动呢"
          color={textColors.quiet}
          x={edge}
          y={106}
          {...list}
          align="center"
        />
      </Middle>
    </component>
  ),

  AttrLockItem: (
    <component width={list.width - 24} height={56}>
      <Heading name="Des" size={26} x={12} width={list.width - 48} height={56} />
    </component>
  ),
});
