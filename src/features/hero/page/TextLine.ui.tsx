import { inPackage } from "#layout";
import { Body } from "../../../ui/layout";

const width = 508;

/** A paragraph in a pop-up that explains something; a line parts it from the one before. */
export default inPackage("CommItemTips", {
  TextLine: (
    <component width={width} height={60} touchThrough>
      <graph name="Line" width={width} height={2} fillColor="#dcb987" />
      <Body name="DesTxt" size={24} x={6} y={10} width={width - 12} />
    </component>
  ),
});
