import { textColors } from "../../../../content/art/palette";
import type { Child } from "../../../shared/layout/jsx-runtime";
import { itemSize, Mask, Middle, Note } from "../../../ui/layout";

export const page = { width: 700, height: 1110, edge: 36, inner: 628 };

/** A page of the window around one hero. */
export const HeroPage = ({ children }: { children: Child }) => (
  <component width={750} height={1334}>
    <Mask />
    <Middle width={page.width} height={page.height} centerY={16}>
      <image src="frame_window" left={0} right={0} top={0} bottom={0} />
      {children}
    </Middle>
  </component>
);

/** What the next step costs, for `CostRow`. */
export const Costs = ({ name }: { name: string }) => (
  <>
    <Note
      name="ComsumeTips"
      color={textColors.body}
      text="需要"
      size={24}
      x={page.edge + 30}
      y={830}
      width={90}
      height={60}
      align="center"
    />
    <list
      name={name}
      item="MainHero/CostItem"
      x={page.edge + 124}
      y={800}
      width={3 * itemSize + 20}
      height={itemSize + 40}
      flow="row"
      columnGap={10}
      align="center"
      scroll="none"
    />
  </>
);
