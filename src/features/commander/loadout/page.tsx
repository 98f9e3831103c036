import { type Color, plain } from "../../../../content/art/palette";
import type { ListProps } from "../../../shared/layout/format";
import type { Child } from "../../../shared/layout/jsx-runtime";
import { Body, BottomNode, Bright, HeadPicture, Holder, page, Tray } from "../../../ui/layout";
import { Button } from "../../../ui/layout/button";

/** The three slots, which the window that offers them covers with its own. */
export const slots = { width: 128, height: 140, gap: 46, top: 160 };
const row = 3 * slots.width + 2 * slots.gap;
/** Of a skill's card. */
const skillWidth = 104;

export const SlotRow = (props: ListProps) => (
  <list
    x={(page.width - row) / 2}
    y={slots.top}
    width={row}
    height={slots.height}
    flow="row"
    columnGap={slots.gap}
    scroll="none"
    {...props}
  />
);

const tray = 352;
export const panel = { x: page.edge, y: tray + 34, width: page.row };

interface Props {
  color: Color;
  /** Name of the head's picture, drawn by `banner`. */
  picture: string;
  title: string;
  /** What the chosen skill waits for, in the lower part of its panel. */
  children: Child;
  /** Height of that panel. */
  height: number;
  /** Of what the skill says about itself. */
  text?: { size: number; width: number };
  /** The window has no frame around it that leads back. */
  isAlone?: boolean;
}

/** Skills of a kind, for `ToySkillBaseView` in code. */
export const SkillPage = ({
  color,
  picture,
  title,
  height,
  text = { size: 24, width: 534 },
  children,
  isAlone = false,
}: Props) => (
  <component width={page.width} height={page.height}>
    <graph left={0} right={0} top={0} bottom={0} fillColor={plain(color)} />
    <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
      <HeadPicture picture={picture} />
      <Bright text={title} size={46} y={36} width={page.width} height={66} align="center" touchable={false} />
      {[0, 1, 2].map((index) => (
        <component
          x={(page.width - row) / 2 + index * (slots.width + slots.gap)}
          y={slots.top}
          width={slots.width}
          height={slots.width}
          touchable={false}
        >
          <image src="skill_slot" width={slots.width} height={slots.width} />
          <image src="equip_img_add" x={36} y={34} alpha={0.5} />
        </component>
      ))}
      <SlotRow
        name="SlotList"
        item="ToyResource/CommonSkillItem"
        x={(page.width - row) / 2 + (slots.width - skillWidth) / 2}
        y={slots.top + 10}
        columnGap={slots.gap + slots.width - skillWidth}
      />
      <Tray top={tray} />
      <component name="Panel" {...panel} height={height} touchThrough>
        <Holder name="LowerNode" x={panel.width / 2} y={110} />
        <loader name="Bg" width={panel.width} height={height} fit="free" touchable={false} />
        <component name="SkillIcon" src="ToyResource/CommonSkillItem" x={26} y={26} touchable={false} />
        <Bright name="NameTxt" size={34} x={152} y={18} width={330} height={48} touchable={false} />
        <Body name="DescTxt" {...text} x={152} y={70} height={96} autoSize="shrink" leading={6} />
        <component name="LockNode" x={panel.width - 154} y={22} width={134} height={40} touchable={false}>
          <image src="glass_round" width={134} height={40} />
          <Bright text="未激活" size={22} width={134} height={40} align="center" />
        </component>
        {children}
        <list
          name="BtnList"
          x={panel.width - 400}
          y={height - 104}
          width={386}
          height={78}
          flow="row"
          columnGap={6}
          align="right"
          scroll="none"
          touchThrough
        >
          <Button name="StarBtn" kind="rowGo" width={185} />
          <Button name="UseBtn" kind="rowYes" width={185} />
        </list>
        <Holder name="UpperNode" x={panel.width / 2} y={110} />
      </component>
      <list
        name="SkillList"
        item="ToyResource/NamedSkillItem"
        x={page.edge}
        width={page.row}
        top={panel.y + height + 12}
        bottom={page.dock}
        flow="flowRow"
        perLine={2}
        columnGap={20}
        lineGap={10}
        margin={[8, 0, 20, 0]}
      />
    </component>
    {isAlone && <BottomNode name="CommTab" bottom={0} />}
  </component>
);
