/*
 * Lays out the pop-up that names one new thing: an icon over a card with heading and text, and a
 * single button below.
 */
import { inPackage } from "#layout";
import { Body, Button, Card, Celebration, celebration, Heading } from "../../ui/layout";

const { width, picture } = celebration;
/**
 * Edge of the square icon; taking half of it, 95, from the picture's point centres the icon there.
 */
const icon = 190;

export default inPackage("SystemOpen", {
  SystemOpenView: (
    <Celebration news="新的去处">
      <loader
        name="SystemIcon"
        x={picture.x - icon / 2}
        y={picture.y - icon / 2}
        width={icon}
        height={icon}
      />
      <Card x={70} y={454} width={width - 140} height={190} />
      <Heading name="NameTxt" size={42} x={100} y={466} width={width - 200} height={60} align="center" />
      <Body
        name="ContentTxt"
        size={27}
        x={100}
        y={530}
        width={width - 200}
        height={96}
        align="center"
        vAlign="middle"
        autoSize="shrink"
      />
      <Button name="NextBtn" kind="main" label="知道啦" x={width / 2 - 150} y={676} />
    </Celebration>
  ),
});
