import { inPackage } from "#layout";
import { Button, Card, Heading, Note, PopUp, Toggle } from "../../ui/layout";

const width = 560;

/** A switch with its name, on half the window. */
const Switch = ({ name, label, x }: { name: string; label: string; x: number }) => (
  <>
    <Card x={x} y={84} width={236} height={92}>
      <Heading text={label} x={22} y={20} width={80} height={48} />
    </Card>
    <Toggle name={name} x={x + 110} y={101} />
  </>
);

export default inPackage("SettingView", {
  SettingView: (
    <PopUp title="设置" width={width} height={460}>
      <Switch name="MusicBtn" label="音乐" x={36} />
      <Switch name="SoundBtn" label="音效" x={288} />
      <Heading name="IdText" x={40} y={200} width={width - 80} height={40} align="center" />
      <Note name="VersionText" x={40} y={242} width={width - 80} height={36} align="center" />
      <Button name="LoginOutBtn" kind="stop" label="退出登录" width={280} x={140} y={308} />
    </PopUp>
  ),
});
