import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import {
  BalanceBar,
  Body,
  BottomNode,
  Bright,
  Button,
  Ground,
  Heading,
  Holder,
  Note,
  page,
  RedDot,
} from "../../ui/layout";

const row = { width: page.width, height: 204 };
const half = row.height / 2;
const node = 124;
/** Middle of each branch, and of the marks of levels. */
const [normalX, extraX, levelX] = [298, 506, 84];
const stalk = 80;

const bubble = { width: 440, edge: 32, beak: 24 };

/** The stalk through a row: dark, and over it what lights up from below. */
const Line = ({ prefix = "", x }: { prefix?: string; x: number }) => {
  const left = x - stalk / 2;
  const piece = { x: left, width: stalk, height: half, touchable: false };
  return (
    <>
      <image name={`${prefix}LineTop`} src="talent_stalk" {...piece} />
      <image name={`${prefix}LineBot`} src="talent_stalk" flip="both" y={half} {...piece} />
      <image name={`${prefix}ProgressTop`} src="talent_stalk_lit" y={half} {...piece} pivotY={1} anchor />
      <image
        name={`${prefix}ProgressBot`}
        src="talent_stalk_lit"
        flip="both"
        y={row.height}
        {...piece}
        pivotY={1}
        anchor
      />
    </>
  );
};

const Node = ({ name, x }: { name: string; x: number }) => (
  <button name={name} x={x - node / 2} y={half - node / 2} width={node} height={node}>
    <loader name="Frame" width={node} height={node} />
    <image name="Next" src="talent_next" visible={false} />
    <loader name="Icon" x={25} y={25} width={74} height={74} />
    <Holder name="EffectNode" x={node / 2} y={node / 2} />
    <RedDot name="RedNode" x={node - 34} y={0} />
  </button>
);

export default inPackage("Talent", {
  TalentView: (
    <component width={page.width} height={page.height}>
      <Ground color="leaf" />
      <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
        {/* Behind the ladder, and no rival of the bright line at the player's level. */}
        <component name="CoverEdge" width={page.width} height={6} touchable={false}>
          <graph width={page.width} height={6} fillColor="#662a1530" />
        </component>
        <list name="TalentList" item="TalentListItem" width={page.width} top={84} bottom={page.dock} />
        <component name="Cover" y={84} width={page.width} height={400} touchable={false}>
          <graph left={0} right={0} top={0} bottom={0} fillColor="#262a1530" />
        </component>
        <BalanceBar count={2} />
        <Bright text="天赋" size={48} x={page.width - 230} y={8} width={200} height={70} align="right" />
        <component name="Bubble" width={bubble.width} height={300} pivotX={0.5} pivotY={1} anchor>
          <image src="common_img_homeTips" left={0} right={0} top={0} bottom={bubble.beak} />
          <image src="common_img_homeTips02" centerX={0} bottom={0} />
          <Heading
            name="TitleTxt"
            size={32}
            x={bubble.edge}
            y={22}
            width={bubble.width - 64}
            height={44}
            align="center"
          />
          <Body
            name="SkillTxt"
            size={25}
            x={bubble.edge}
            y={78}
            width={bubble.width - 64}
            color={textColors.strong}
          />
          <Note
            name="DescTxt"
            size={22}
            x={bubble.edge}
            y={120}
            width={bubble.width - 64}
            height={30}
            color={textColors.body}
          />
          <Button name="ActBtn" kind="rowYes" x={(bubble.width - 175) / 2} y={170} />
        </component>
      </component>
      <BottomNode name="CommTab" bottom={0} />
    </component>
  ),

  TalentListItem: (
    <component {...row}>
      <component name="Ground" {...row} />
      <graph
        name="LevelLine"
        x={levelX}
        y={half - 3}
        width={row.width - levelX - 40}
        height={6}
        fillColor="#ffffe45c"
        touchable={false}
      />
      <image name="LevelDim" src="talent_level_dim" x={levelX - 39} y={half - 39} touchable={false} />
      <image name="LevelLit" src="talent_level" x={levelX - 39} y={half - 39} touchable={false} />
      <Bright
        name="LevelTxt"
        size={28}
        x={levelX - 39}
        y={half - 30}
        width={78}
        height={56}
        align="center"
        touchable={false}
      />
      <Line x={normalX} />
      <Line prefix="Ex" x={extraX} />
      <Node name="Node" x={normalX} />
      <Node name="ExNode" x={extraX} />
    </component>
  ),
});
