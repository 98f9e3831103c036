import { Body, Bright } from "../../../ui/layout";

/** What the commander is about to play, above the board. */
export const CommanderBanner = () => (
  <component
    name="CommanderTip"
    width={560}
    height={112}
    centerX={0}
    bottom={976}
    touchable={false}
    visible={false}
    transitions={[
      {
        name: "show",
        steps: [
          { target: "panel", prop: "scale", from: 0.6, to: 1, duration: 0.28, ease: "backOut" },
          { target: "panel", prop: "alpha", from: 0, to: 1, duration: 0.12 },
          { target: "caller", prop: "scale", from: 0.3, to: 1, duration: 0.34, ease: "backOut" },
        ],
      },
    ]}
  >
    <component name="panel" width={560} height={112} pivotX={0.5} pivotY={0.5}>
      <image src="common_img_homeTips" left={0} right={0} top={0} bottom={0} />
      <loader name="color" x={14} y={11} width={90} height={90} />
      <loader name="icon" x={20} y={15} width={78} height={78} />
      <Body name="msg" size={24} x={118} y={0} width={424} height={112} vAlign="middle" autoSize="shrink" />
    </component>
    <Bright
      name="caller"
      text="指挥官来啦！"
      size={46}
      color="#ffe45c"
      y={-62}
      width={560}
      height={62}
      align="center"
      pivotX={0.5}
      pivotY={0.5}
    />
    <script id="CommanderTip" fields={{ time: 2200 }} />
  </component>
);
