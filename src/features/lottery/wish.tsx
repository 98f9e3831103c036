import type { ContainerProps } from "../../shared/layout/format";
import { Bright } from "../../ui/layout";

/** Whom the pool brings for sure, in a ring that fills up. */
export const Wish = (props: ContainerProps) => (
  <component name="BlessingWishItem" width={132} height={160} {...props}>
    <image name="Bg" src="draw_wish" x={4} width={124} height={124} />
    <component name="IconItem" x={10} y={6} width={112} height={112} touchable={false}>
      <loader name="Icon" width={124} height={124} pivotX={0.5} pivotY={0.5} anchor />
    </component>
    <loader
      name="Progress"
      url="ui://Lottery/draw_wish_ring"
      x={4}
      width={124}
      height={124}
      fit="free"
      touchable={false}
    />
    <image name="TxtBg" src="glass_round" x={10} y={118} width={112} height={36} />
    <Bright name="TitleTxt" text="许愿" size={22} y={92} width={132} height={30} align="center" />
    <Bright name="BlessTxt" size={22} x={10} y={118} width={112} height={34} align="center" />
  </component>
);
