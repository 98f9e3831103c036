import { inPackage } from "#layout";
import { AwardList, Bright, Card, Celebration, Heading, itemSize, Note, PopUp } from "../../ui/layout";

const width = 620;
const edge = 40;
const inner = width - 2 * edge;
const row = { width: inner, height: 132, gap: 12 };

/** What each chest holds in addition at a level, for `ChestLevels` in code. */
const Levels = ({ x = 0, y = 0 }: { x?: number; y?: number }) => (
  <component name="Levels" x={x} y={y} width={row.width} height={3 * (row.height + row.gap)} touchThrough>
    {[0, 1, 2].map((index) => (
      <Card
        name={`Awards${index}`}
        y={index * (row.height + row.gap)}
        width={row.width}
        height={row.height}
        touchThrough
      >
        <loader name="BoxImg" x={22} y={10} width={112} height={112} touchable={false} />
        <AwardList x={170} y={12} width={2 * itemSize + 20} touchThrough />
        <Note name="NoTips" text="" x={160} y={42} width={350} height={48} />
      </Card>
    ))}
  </component>
);

export default inPackage("MainShop", {
  ChestAwardsView: (
    <PopUp width={width} height={690}>
      <Heading name="Leveltxt" size={40} x={edge} y={74} width={inner} height={60} align="center" />
      <button name="LetfBtn" x={edge + 60} y={70} width={68} height={72}>
        <image src="btn_arrow" />
      </button>
      <button name="RightBtn" x={width - edge - 128} y={70} width={68} height={72}>
        <image src="btn_arrow" flip="horizontal" />
      </button>
      <Levels x={edge} y={156} />
      <Note
        text="每打开一个宝箱，就多送这些"
        size={24}
        x={edge}
        y={594}
        width={inner}
        height={44}
        align="center"
      />
    </PopUp>
  ),

  ChestUpLevelView: (
    <Celebration news="宝箱升级">
      <image src="common_daoju_baoxiang_3" x={250} y={125} width={200} height={200} touchable={false} />
      <Bright name="LevelTxt" size={40} x={80} y={436} width={540} height={54} align="center" />
      <Levels x={80} y={496} />
      <Bright
        text="点一下，继续"
        size={28}
        x={80}
        y={496 + 3 * (row.height + row.gap)}
        width={540}
        height={48}
        align="center"
        touchable={false}
      />
    </Celebration>
  ),
});
