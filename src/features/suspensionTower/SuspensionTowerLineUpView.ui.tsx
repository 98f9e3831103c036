import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import {
  BottomNode,
  Bright,
  Button,
  cardsWidth,
  Empty,
  Ground,
  Heading,
  HelpButton,
  PageTitle,
  page,
  Tray,
} from "../../ui/layout";
import { cardSize, HeroCardBody } from "../hero/roster/card";

const cell = { width: 128, height: 112 };
const gap = 4;
const [columns, rows] = [3, 6];
const grid = {
  x: 30,
  y: 146,
  width: columns * (cell.width + gap) - gap,
  height: rows * (cell.height + gap) - gap,
};
const head = grid.y + grid.height + 56;
/** Beside the grid. */
const side = { x: grid.x + grid.width + 24, width: page.width - grid.x - grid.width - 48 };
const cardGap = (page.row - 4 * cardSize.width) / 3;

export default inPackage("SuspensionTowerLineUp", {
  SuspensionTowerLineUpView: (
    <component width={page.width} height={page.height}>
      <Ground color="sky" />
      <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
        <PageTitle text="布阵" y={22} size={52} />
        <Bright
          text="虫子从上面来"
          size={24}
          x={grid.x}
          y={104}
          width={grid.width}
          height={36}
          align="center"
        />
        <image src="tower_wall" x={grid.x - 10} y={grid.y + grid.height - 6} touchable={false} />
        <component
          name="GridNode"
          x={grid.x}
          y={grid.y}
          width={grid.width}
          height={grid.height}
          touchThrough
        />
        <HelpButton name="helpBtn" x={page.width - 78} y={24} />

        <image src="glass" {...side} y={grid.y + 20} height={132} />
        <Bright text="阵容战力" size={26} {...side} y={grid.y + 30} height={40} align="center" />
        <Bright
          name="ScoringTxt"
          size={46}
          color={textColors.bright}
          {...side}
          y={grid.y + 72}
          height={64}
          align="center"
        />
        <Bright name="FightingNumTxt" size={30} {...side} y={grid.y + 176} height={44} align="center" />
        <Bright
          text="按住英雄，拖到别的格子。点一下，就请他下来歇会儿。"
          size={24}
          leading={8}
          autoSize="height"
          {...side}
          y={grid.y + 246}
          align="center"
        />
        <Button
          name="BattleHeroBtn"
          kind="yes"
          label="一键上阵"
          x={side.x + (side.width - 230) / 2}
          y={grid.y + 420}
        />
        <Button
          name="StepDpwnBtn"
          kind="no"
          label="一键下阵"
          x={side.x + (side.width - 230) / 2}
          y={grid.y + 530}
        />

        <Tray top={head} />
        <Empty name="MoreHeroTxt" picture="tower_lineup" text="大家都上阵啦" x={125} y={head + 50} />
        <list
          name="HeroList"
          item="HeroCard"
          x={page.edge}
          width={cardsWidth}
          top={head + 30}
          bottom={page.dock}
          flow="flowRow"
          perLine={4}
          columnGap={cardGap}
          lineGap={14}
          margin={[8, 0, 16, 0]}
        />
      </component>
      <BottomNode name="CommTab" bottom={0} />
    </component>
  ),

  Grid: (
    <component {...cell} touchable={false}>
      <loader name="GridBg" x={64} y={56} {...cell} pivotX={0.5} pivotY={0.5} anchor fit="none" />
      <image name="LockNode" src="lock" x={42} y={14} width={44} height={53} />
      <Heading
        name="LockTxt"
        size={20}
        color={textColors.body}
        x={6}
        y={70}
        width={116}
        height={34}
        align="center"
      />
    </component>
  ),

  Hero: (
    <component {...cell} touchThrough>
      <loader name="HeroHeadImg" {...cell} />
    </component>
  ),

  HeroCard: <HeroCardBody />,
});
