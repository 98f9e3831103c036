import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Body, Bright, Button, Card, Holder, Mask } from "../../ui/layout";

const width = 640;
const icon = 190;

export default inPackage("SystemOpen", {
  SystemOpenView: (
    <component width={750} height={1334}>
      <Mask />
      <component
        name="AnimNode"
        width={width}
        height={760}
        centerX={0}
        centerY={-20}
        pivotX={0.5}
        pivotY={0.5}
        touchThrough
      >
        <Holder name="AnimationNode" x={width / 2} y={200} />
        <loader name="SystemIcon" x={(width - icon) / 2} y={200 - icon / 2} width={icon} height={icon} />
        <image src="ribbon" x={50} y={320} width={width - 100} height={104} />
        <Bright
          text="新的去处"
          size={48}
          color={textColors.bright}
          x={width / 2 - 160}
          y={326}
          width={320}
          height={76}
          align="center"
        />
        <Card x={40} y={444} width={width - 80} height={140} />
        <Body
          name="ContentTxt"
          size={27}
          x={70}
          y={464}
          width={width - 140}
          height={100}
          align="center"
          vAlign="middle"
          autoSize="shrink"
        />
        <Button name="NextBtn" kind="main" label="知道啦" x={width / 2 - 150} y={634} />
      </component>
    </component>
  ),
});
