import { inPackage } from "#layout";
import { Heading, Mask } from "../../ui/layout";

/** Place of the home screen's button, from which it drops. */
const opener = { x: 694, y: 192 };
const tile = 124;
const edge = 26;
const width = 3 * tile + 2 * edge;
const left = 750 - 16 - width;

const Tile = ({ name, icon, label, place }: { name: string; icon: string; label: string; place: number }) => (
  <button name={name} x={edge + place * tile} y={24} width={tile} height={144}>
    <image src={icon} x={(tile - 92) / 2} y={4} />
    <Heading text={label} size={28} y={98} width={tile} height={40} align="center" />
  </button>
);

const Dot = ({ name, place }: { name: string; place: number }) => (
  <loader
    name={name}
    url="ui://Comm/red_dot"
    x={edge + place * tile + 88}
    y={22}
    width={34}
    height={34}
    touchable={false}
    visible={false}
  />
);

export default inPackage("MailAndSel", {
  MailAndSelView: (
    <component width={750} height={1334}>
      <Mask />
      <component
        name="AnimNode"
        x={left}
        y={opener.y + 42}
        width={width}
        height={200}
        pivotX={(opener.x - left) / width}
        pivotY={0}
      >
        <image src="frame_window" left={0} right={0} top={0} bottom={0} />
        <image src="menu_pointer" x={opener.x - left - 32} y={-27} />
        <Tile name="MailBtn" icon="home_icon_1" label="邮件" place={0} />
        <Tile name="BagBtn" icon="home_icon_24" label="背包" place={1} />
        <Tile name="SettingBtn" icon="home_icon_2" label="设置" place={2} />
        <Dot name="Reddot" place={0} />
        <Dot name="BagReddot" place={1} />
      </component>
    </component>
  ),
});
