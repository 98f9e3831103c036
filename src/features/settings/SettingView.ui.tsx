import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Button, Card, Heading, Note, PopUp, Toggle } from "../../ui/layout";

const width = 560;
const edge = 36;

/** A switch with its name, on half the window. */
const Switch = ({ name, label, x }: { name: string; label: string; x: number }) => (
  <>
    <Card x={x} y={84} width={236} height={92}>
      <Heading text={label} x={22} y={20} width={80} height={48} />
    </Card>
    <Toggle name={name} x={x + 110} y={101} />
  </>
);

/** To a text that has to be there, but asks for nothing. */
const Link = ({ name, label, x }: { name: string; label: string; x: number }) => (
  <button name={name} x={x} bottom={32} width={150} height={60}>
    <Note text={label} size={24} color={textColors.body} width={150} height={60} align="center" />
  </button>
);

/** All that there may be; code takes out what the platform lacks. */
const buttons = [
  ["NoticeBtn", "yes", "公告"],
  ["GiftBtn", "yes", "兑换码"],
  ["ContactBtn", "yes", "联系我们"],
  ["DelAccountBtn", "no", "注销账号"],
  ["LoginOutBtn", "stop", "退出登录"],
] as const;

export default inPackage("SettingView", {
  SettingView: (
    <PopUp title="设置" width={width} height={726}>
      <Switch name="MusicBtn" label="音乐" x={edge} />
      <Switch name="SoundBtn" label="音效" x={288} />
      <Heading name="IdText" size={28} x={edge + 12} y={200} width={300} height={56} />
      <Button name="CopyBtn" kind="smallNo" x={374} y={196} />
      <Note name="VersionText" x={edge + 12} y={256} width={width - 2 * edge - 24} height={36} />
      {buttons.map(([name, kind, label], index) => (
        <Button
          name={name}
          kind={kind}
          label={label}
          x={index % 2 ? 290 : 40}
          y={314 + Math.floor(index / 2) * 104}
        />
      ))}
      <Link name="TermBtn" label="用户协议" x={edge + 6} />
      <Link name="PrivacyPolicyBtn" label="隐私政策" x={(width - 150) / 2} />
      <Link name="MinorsBtn" label="未成年人" x={width - edge - 156} />
    </PopUp>
  ),
});
