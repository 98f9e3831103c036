import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Button, Heading, Note, PopUp } from "../../ui/layout";

const width = 560;
const edge = 44;
const line = { x: edge, width: width - 2 * edge, align: "center" } as const;
const button = { x: (width - 230) / 2, y: 268 };

export default inPackage("PlayerInformationChange", {
  PlayerInformationChangeView: (
    <PopUp width={width} height={392}>
      <image name="InputBg" src="well" x={edge} y={84} width={line.width} height={92} />
      <input
        name="InputField"
        x={edge + 16}
        y={85}
        width={line.width - 32}
        height={90}
        size={34}
        font="TITLE"
        align="center"
        color={textColors.strong}
        maxLength={12}
      />
      <Heading name="Tips" size={22} color={textColors.body} {...line} y={182} height={34} />
      <Note name="Tips2" {...line} y={218} height={34} />
      <Note name="Tips3" {...line} y={218} height={34} />
      <Button name="ConfirmBtn" kind="yes" {...button} />
      <Button name="ConfirmBtnP" kind="go" {...button} />
    </PopUp>
  ),
});
