import { inPackage } from "#layout";
import {
  Bright,
  Button,
  Empty,
  EquipIcon,
  Holder,
  itemSize,
  page,
  RedDot,
  SectionBody,
  Tray,
} from "../../ui/layout";

const top = 110;
const slot = 128;
const gap = 14;
/** The commander stands between the slots. */
const stage = { x: page.width / 2, feet: top + 3 * slot + gap };
const head = 636;

const Slot = ({ index }: { index: number }) => (
  <button
    name={`Equip${index}`}
    x={index < 3 ? page.edge : page.width - page.edge - slot}
    y={top + (index % 3) * (slot + gap)}
    width={slot}
    height={slot}
  >
    <image src={`equip_sort_${index + 1}`} />
    <EquipIcon name="EquipIcon" x={(slot - itemSize) / 2} y={(slot - itemSize) / 2} />
  </button>
);

export default inPackage("Equip", {
  EquipMainView: (
    <component width={page.width} height={page.height}>
      <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
        <image src="glory" x={stage.x - 260} y={top - 40} width={520} height={520} touchable={false} />
        <image src="equip_stage" x={stage.x - 160} y={stage.feet - 44} touchable={false} />
        <Holder name="CommanderNode" x={stage.x} y={stage.feet - 40} />
        <button
          name="CommanderBtn"
          x={stage.x - 110}
          y={stage.feet - 300}
          width={220}
          height={270}
          downEffect={0}
        >
          <RedDot name="RedNode" x={216} y={238} />
        </button>
        {Array.from({ length: 6 }, (_, index) => (
          <Slot index={index} />
        ))}
        <component
          name="FightNode"
          x={stage.x - 120}
          y={stage.feet + 34}
          width={240}
          height={56}
          touchable={false}
        >
          <image src="glass_round" left={0} right={0} top={0} bottom={0} />
          <image src="home_power" x={26} y={6} />
          <Bright name="FightTxt" size={32} x={82} width={140} height={54} />
        </component>
        <Tray top={head} />
        <Button name="SortBtn" kind="smallNo" x={page.edge + 14} y={head - 28} />
        <Button name="CompBtn" kind="smallExtra" x={page.width - 184} y={head - 28} />
        <list
          name="BagList"
          x={page.edge}
          width={page.row}
          top={head + 46}
          bottom={page.dock + 84}
          lineGap={26}
          margin={[6, 0, 30, 0]}
        >
          <SectionBody name="EquipSection" text="备用装备" columnGap={20}>
            <Empty
              picture="item_icon_zhuangbei_2_8"
              text="没有备用的装备"
              hint="赢下战斗，就会带回一件"
              x={(page.row - 500) / 2}
              y={70}
            />
          </SectionBody>
          <SectionBody name="MatSection" text="合成材料" columnGap={20} />
        </list>
      </component>
      <component name="FlyNode" width={itemSize} height={itemSize} touchable={false} visible={false}>
        <EquipIcon name="EquipIcon" />
      </component>
    </component>
  ),
});
