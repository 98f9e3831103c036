import { inPackage } from "#layout";
import { Bright, Button, HelpButton, Page, PageTitle, RedDot, TimeChip } from "../../ui/layout";

/** A hub has up to ten: five and a half are in view, so that the half one tells of those behind it. */
const tab = { width: 104, height: 92 };
const ground = { ...tab, fit: "free", touchable: false, pivotX: 0.5 } as const;
const icon = {
  width: tab.width,
  height: 60,
  y: 4,
  align: "center",
  vAlign: "middle",
  touchable: false,
} as const;

export default inPackage("OperationalAct", {
  OperationalActView: (
    <Page color="berry" tabs={{ item: "ActTab", y: 8, height: tab.height }}>
      <Bright name="WeekTxt" size={26} color="#fff2b8" x={32} y={36} width={400} height={36} />
      <PageTitle name="ActName" y={70} />
      <Bright name="AboutTxt" size={26} x={32} y={148} width={410} height={40} />
      <TimeChip x={28} y={194} />
      <Button name="ActBtn" kind="smallYes" label="去菜园" x={30} y={248} />
      <HelpButton x={674} y={18} />
    </Page>
  ),
  ActTab: (
    <button {...tab} downEffect={0}>
      <loader name="BgDim" url="ui://Comm/tab_dim" {...ground} />
      <loader name="BgBright" url="ui://Comm/tab_bright" {...ground} />
      <loader name="NameDim" {...icon} />
      <loader name="NameBright" {...icon} />
      <Bright name="Name" size={24} y={57} width={tab.width} height={34} align="center" />
      <RedDot name="Tab1RedDot" x={tab.width - 34} y={-2} />
    </button>
  ),
});
