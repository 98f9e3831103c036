import type { ContainerProps } from "../../shared/layout/format";
import { Bright, RedDot } from "../../ui/layout";

export const placeSize = { width: 128, height: 160 };

const { width, height } = placeSize;
const foot = { x: 6, y: height - 42, width: width - 12, height: 34 };

/** A hero in a place of the spring or of another line-up, for `HeroHallGirdItem`. The package needs a "HeroStar" too. */
export const HallPlace = (props: ContainerProps) => (
  <button {...placeSize} {...props}>
    <image src="hero_slot" {...placeSize} />
    <image name="AddImg" src="equip_img_add" x={(width - 56) / 2} y={46} />
    <image name="MidLock" src="lock" x={(width - 46) / 2} y={48} width={46} height={56} />
    <component name="CDNode" {...placeSize} touchThrough>
      <image src="sign_clock" x={(width - 60) / 2} y={34} width={60} height={60} />
      <Bright name="CDTime" size={22} {...foot} y={104} align="center" />
    </component>
    <component name="HeroNode" {...placeSize} touchThrough>
      <loader name="Quality" {...placeSize} fit="free" />
      <loader name="Icon" x={2} y={2} width={width - 4} height={width - 4} />
      <loader name="JobBg" {...foot} fit="free" />
      <Bright name="LevelTxt" size={22} {...foot} height={30} align="center" />
      <loader name="JobImg" x={2} y={2} width={40} height={40} />
      <list
        name="StarList"
        item="HeroStar"
        y={foot.y - 22}
        width={width}
        height={30}
        flow="row"
        columnGap={-4}
        align="center"
        scroll="none"
        touchable={false}
      />
      <component name="SelectNode" {...placeSize} touchThrough>
        <image name="Hook" src="tick" x={(width - 68) / 2} y={34} />
      </component>
    </component>
    <RedDot name="RedNode" x={width - 28} y={-6} />
  </button>
);
