import { inPackage } from "#layout";
import { AwardList, Button, Heading, PopUp, Well } from "../../ui/layout";

const width = 620;
const edge = 40;
const inner = width - 2 * edge;

export default inPackage("ChestBuy", {
  ChestBuyView: (
    <PopUp width={width} height={676}>
      <image src="glory" x={width / 2 - 170} y={20} width={340} height={340} touchable={false} />
      <loader
        name="ChestImg"
        x={width / 2 - 100}
        y={84}
        width={200}
        height={200}
        pivotX={0.5}
        pivotY={0.5}
        touchable={false}
      />
      <Heading name="Holds" size={30} x={edge} y={292} width={inner} height={46} align="center" />
      <Well x={edge} y={346} width={inner} height={150} />
      <AwardList name="AwardsList" x={edge} y={368} width={inner / 0.9} align="center" />
      <Button name="BuyBtn" kind="go" x={(width - 230) / 2} y={526} />
    </PopUp>
  ),
});
