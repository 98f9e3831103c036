import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import type { NodeProps } from "../../shared/layout/format";
import {
  BottomNode,
  Bright,
  HelpButton,
  Holder,
  PageTitle,
  page,
  RankRow,
  rowsAboveFooter,
  TimeChip,
  Tray,
} from "../../ui/layout";

const head = { above: 80, height: 640 };
const stand = { width: 230, height: 330 };

/** Who stands on the podium: his commander, his name on the step and what he has. */
const Champion = ({ place, ...props }: NodeProps & { place: number }) => (
  <component name={`CpItem${place}`} {...stand} touchable={false} {...props}>
    <Holder name="EffectNode" x={stand.width / 2} y={230} />
    <loader name="noPeopleNode" x={(stand.width - 150) / 2} y={64} width={150} height={170} fit="none" />
    <Bright name="NameTxt" rich={false} size={24} y={246} width={stand.width} height={36} align="center" />
    <Bright
      name="PrgTxt"
      size={20}
      color={textColors.bright}
      y={280}
      width={stand.width}
      height={32}
      align="center"
    />
  </component>
);

/** Feet of the first three, on their steps. */
const feet = [
  [375, 440],
  [140, 482],
  [610, 502],
] as const;

export default inPackage("RankComm", {
  RankCommView: (
    <component width={page.width} height={page.height}>
      <loader name="BigBg" left={0} right={0} top={0} bottom={0} fit="free" touchable={false} />
      <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
        <loader
          name="TopBg"
          y={-head.above}
          width={page.width}
          height={head.height + head.above}
          fit="none"
          touchable={false}
        />
        <PageTitle name="Title" text="排行榜" size={56} x={30} y={20} />
        <TimeChip name="TimeChip" x={28} y={104} />
        <HelpButton x={page.width - 90} y={24} />
        {feet.map(([x, y], index) => (
          <Holder name={`EffectParent${index + 1}`} x={x} y={y - 90} />
        ))}
        {feet.map(([x, y], index) => (
          <Champion place={index + 1} x={x - stand.width / 2} y={y - 230} />
        ))}
        <Tray top={head.height - 20} />
        <loader
          name="LineBg"
          y={head.height - 46}
          width={page.width}
          height={60}
          fit="none"
          touchable={false}
        />
        <list name="RankList" item="RankCommItem" {...rowsAboveFooter} top={head.height + 22} lineGap={10} />
        <RankRow name="MyRankNode" look="chosen" x={page.edge} bottom={page.dock + 5} />
      </component>
      <BottomNode name="CommTab" bottom={0} />
    </component>
  ),
  RankCommItem: <RankRow />,
});
