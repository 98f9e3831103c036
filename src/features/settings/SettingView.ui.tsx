import { inPackage } from "#layout";
import { Button, Heading, Note, PopUp } from "../../ui/layout";

const width = 560;

export default inPackage("SettingView", {
  SettingView: (
    <PopUp title="设置" width={width} height={400}>
      <Heading name="IdText" x={40} y={96} width={width - 80} height={44} align="center" />
      <Note name="VersionText" x={40} y={148} width={width - 80} height={36} align="center" />
      <Button name="LoginOutBtn" kind="stop" label="退出登录" width={280} x={140} y={240} />
    </PopUp>
  ),
});
