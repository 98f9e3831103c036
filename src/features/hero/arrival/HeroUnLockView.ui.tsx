import { inPackage } from "#layout";
import { Body, Button, Card, Heading, ItemIcon, PopUp } from "../../../ui/layout";

const width = 620;
const row = { width: width - 80, height: 156 };

export default inPackage("HeroUnLock", {
  HeroUnLockView: (
    <PopUp title="新伙伴可以找了" width={width} height={580}>
      <list
        name="AwardsList"
        item="HeroUnLock/HeroUnLockItem"
        x={40}
        y={84}
        width={row.width}
        height={2 * row.height + 12}
        lineGap={12}
      />
      <Button name="GetAwardBtn" kind="yes" label="知道了" x={(width - 230) / 2} y={444} />
    </PopUp>
  ),
  HeroUnLockItem: (
    <Card {...row}>
      <ItemIcon name="ItemIcon" x={18} y={16} />
      <Heading name="ItemTitle" size={30} x={158} y={14} width={360} height={44} />
      <Body name="ItemContent" size={22} x={158} y={60} width={364} height={80} autoSize="shrink" />
    </Card>
  ),
});
