import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Bar, Body, Button, Card, Heading, Holder, Note, PopUp } from "../../ui/layout";

const window = { width: 620, height: 866 };
const edge = 36;
const row = window.width - 2 * edge;
const bar = { x: 70, y: 560, width: window.width - 140 };
const marker = { width: 180, height: 40 };
const word = { size: 24, color: textColors.body, width: 56, height: marker.height };

/** A number at the bar; code puts it to its place. */
const Marker = ({ name, y }: { name: string; y: number }) => (
  <component name={name} y={y} {...marker} touchable={false}>
    {name === "Mid" && (
      <>
        <image src="pig_mark" x={(marker.width - 28) / 2} y={34} />
        <Note text="满" {...word} x={-2} align="right" />
        <Note text="可开" {...word} x={marker.width - 54} />
      </>
    )}
    <text
      name={`${name}Txt`}
      font="TITLE"
      size={26}
      color={textColors.strong}
      {...marker}
      align="center"
      vAlign="middle"
    />
  </component>
);

export default inPackage("GoldenPigView", {
  GoldenPigView: (
    <PopUp title="存钱罐" {...window}>
      <Holder name="EffectParent" x={window.width / 2} y={240} />
      <Card x={edge} y={384} width={row} height={86} touchThrough />
      <Note
        text="打开可得"
        size={28}
        color={textColors.body}
        x={edge + 112}
        y={404}
        width={124}
        height={46}
      />
      <loader name="Icon" x={edge + 246} y={399} width={56} height={56} touchable={false} />
      <Heading name="ContentCount" size={42} x={edge + 312} y={398} width={180} height={56} />
      <Marker name="Mid" y={484} />
      <Bar name="ProgressBar" color="honey" {...bar} />
      <Marker name="Cur" y={bar.y + 30} />
      <Marker name="Max" y={bar.y + 30} />
      <Body name="ContentText" size={26} x={edge} y={640} width={row} align="center" />
      <Note
        text="花掉10颗钻石，就有1颗掉进来"
        size={24}
        x={edge}
        y={678}
        width={row}
        height={34}
        align="center"
      />
      <Button name="BuyBtn" kind="go" x={(window.width - 230) / 2} y={736} />
    </PopUp>
  ),
});
