import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Bright, Holder } from "../../ui/layout";

const width = 620;
const height = 92;
/** Above most windows, whose new levels and next prices it must not hide. */
const top = 80;

export default inPackage("PowerChange", {
  PowerChangeView: (
    <component
      width={750}
      height={1334}
      touchable={false}
      transitions={[
        {
          name: "Anim",
          steps: [
            { target: "PowerNode", prop: "scale", from: 0.5, to: 1, duration: 0.25, ease: "backOut" },
            { target: "PowerNode", prop: "alpha", from: 0, to: 1, duration: 0.12 },
          ],
        },
      ]}
    >
      <component
        name="PowerNode"
        width={width}
        height={height}
        centerX={0}
        top={top}
        pivotX={0.5}
        pivotY={0.5}
        anchor
        visible={false}
      >
        <image src="notice" width={width} height={height} />
        <Holder name="EffectParent" x={width / 2} y={height / 2} />
        <image src="home_power" x={122} y={12} width={68} height={68} />
        <component name="ChangeNode" width={width} height={height}>
          <Bright
            name="OldPower"
            size={46}
            color={textColors.bright}
            x={200}
            y={12}
            width={180}
            height={68}
          />
          <Bright name="AddPower" size={36} color="#8df05a" x={384} y={16} width={150} height={60} />
        </component>
        <Bright
          name="FinalText"
          size={52}
          color={textColors.bright}
          x={200}
          y={12}
          width={220}
          height={68}
          align="center"
          visible={false}
        />
      </component>
    </component>
  ),
});
