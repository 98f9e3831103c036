import { Button, Frame, Heading, Note, Well } from "../../../ui/layout";
import { battleView } from "../battleView";

const width = 620;
const height = 640;

export default battleView(
  "PauseUI",
  { fields: { bgColor: "#b32a1530" } },
  <Frame width={width} height={height} centerX={0} centerY={-40}>
    <Heading text="学会的本领" x={40} y={70} width={300} height={44} />
    <Well x={36} y={122} width={width - 72} height={344}>
      <list
        name="skillList"
        item="Battle/SkillUsingIcon"
        x={14}
        y={14}
        width={width - 100}
        height={316}
        flow="flowRow"
        columnGap={10}
        lineGap={10}
      />
      <Note name="empty" text="打开宝箱，就能学到新本领。" width={width - 72} height={344} align="center" />
    </Well>
    <button name="btnSound" x={36} y={504} width={84} height={88}>
      <movie name="iconMute" frames={["battle_sound_off", "battle_sound_on"]} playing={false} />
    </button>
    <Button name="btnHome" kind="stop" label="回家" width={180} x={136} y={502} />
    <Button name="btnContinue" kind="yes" label="继续" width={252} x={332} y={502} />
  </Frame>,
);
