import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Body, Button, Card, Heading, HelpButton, Note, PopUp } from "../../ui/layout";

const window = { width: 690, height: 720 };
const edge = 32;
const card = { width: 305, height: 530 };
const columns = [
  ["普通", "pass_ordinary"],
  ["黄金", "pass_gold"],
];

export default inPackage("GatePassBuy", {
  GatePassBuyView: (
    <PopUp title="战令" {...window}>
      <Note name="TimeTxt" size={24} color={textColors.body} x={edge + 6} y={70} width={440} height={40} />
      <HelpButton x={window.width - 100} y={62} />
      {columns.map(([kind, picture], column) => {
        const x = edge + column * (card.width + 16);
        return (
          <>
            <Card look={column === 1 ? "chosen" : ""} {...card} x={x} y={136} touchThrough />
            <Note text={kind} size={24} x={x + 20} y={148} width={80} height={36} />
            <image src={picture} x={x + (card.width - 170) / 2} y={150} />
            <Heading
              name={`Name${column}`}
              size={32}
              x={x + 16}
              y={326}
              width={card.width - 32}
              height={46}
              align="center"
            />
            <Body name={`Content${column}`} x={x + 24} y={386} width={card.width - 48} align="center" />
            <Button name={`BuyBtn${column}`} kind="go" x={x + (card.width - 230) / 2} y={554} />
          </>
        );
      })}
    </PopUp>
  ),
});
