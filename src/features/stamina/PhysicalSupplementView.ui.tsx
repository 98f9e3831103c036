import { inPackage } from "#layout";
import { Button, Card, Heading, Note, PopUp } from "../../ui/layout";

const width = 680;
const rowHeight = 150;
const gap = 16;

export default inPackage("PhysicalSupplement", {
  PhysicalSupplementView: (
    <PopUp title="体力购买" width={width} height={2 * rowHeight + gap + 150}>
      <list
        name="ItemList"
        item="PhysicalSupplementItem"
        x={40}
        y={80}
        width={width - 80}
        height={2 * rowHeight + gap}
        lineGap={gap}
        scroll="none"
      />
    </PopUp>
  ),
  PhysicalSupplementItem: (
    <Card width={width - 80} height={rowHeight}>
      <image src="well" x={16} y={16} width={118} height={118} />
      <loader name="Icon" x={25} y={20} width={100} height={100} />
      <Heading name="CountTxt" size={36} x={152} y={32} width={130} height={46} />
      <Note name="ContentTxt" x={152} y={84} width={190} height={34} />
      <Button name="BuyBtn" kind="yes" x={width - 80 - 230 - 18} y={25} />
    </Card>
  ),
});
