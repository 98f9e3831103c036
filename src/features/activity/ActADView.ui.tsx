import { inPackage } from "#layout";
import { Body, Button, PopUp, TimeChip, Well } from "../../ui/layout";

const width = 640;
/** Two thirds of a page's head. */
const picture = { width: 560, height: 373 };

export default inPackage("ActAD", {
  ActADView: (
    <PopUp width={width} height={740}>
      <Well
        name="Picture"
        x={(width - picture.width) / 2 - 6}
        y={64}
        width={picture.width + 12}
        height={picture.height + 12}
      >
        <loader name="Bg" x={6} y={6} {...picture} fit="free" touchable={false} />
      </Well>
      <TimeChip x={(width - 310) / 2} y={412} />
      <Body name="content" size={28} x={60} y={480} width={width - 120} align="center" />
      <Button name="jumpBtn" kind="main" x={(width - 300) / 2} y={600} />
    </PopUp>
  ),
});
