import { inPackage } from "#layout";
import { Bright, Holder } from "../../ui/layout";

const stage = { width: 700, height: 700 };
const middle = { x: stage.width / 2, y: stage.height / 2 };
const chest = 330;

export default inPackage("ChestOpen", {
  ChestOpenView: (
    <component
      width={750}
      height={1334}
      transitions={[
        {
          name: "TipAni",
          steps: [{ target: "Tips", prop: "alpha", from: 0.5, to: 1, duration: 0.8, repeat: -1, yoyo: true }],
        },
      ]}
    >
      <graph left={0} right={0} top={0} bottom={0} fillColor="#e61a1030" />
      <component
        name="AnimNode"
        {...stage}
        pivotX={0.5}
        pivotY={0.5}
        centerX={0}
        centerY={-40}
        touchable={false}
      >
        <loader
          name="ChestImg"
          x={middle.x - chest / 2}
          y={middle.y - chest / 2}
          width={chest}
          height={chest}
        />
        <Holder name="SpAnimIdle" {...middle} />
        <Holder name="SpAnim" {...middle} />
      </component>
      <Bright
        name="Tips"
        text="点一下，打开宝箱"
        size={34}
        centerX={0}
        centerY={330}
        width={500}
        height={56}
        align="center"
        touchable={false}
      />
      <button name="OpenBtn" left={0} right={0} top={0} bottom={0} />
    </component>
  ),
});
