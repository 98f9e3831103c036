import { inPackage } from "#layout";
import { textColors } from "../../../../content/art/palette";
import { Heading, Note } from "../../../ui/layout";

export default inPackage("Property", {
  PropertyItem: (
    <component width={308} height={54}>
      <image src="card" left={0} right={0} top={0} bottom={0} />
      <loader name="IconImg" x={8} y={6} width={40} height={40} />
      <Note name="NameTxt" size={22} color={textColors.body} x={54} width={96} height={50} />
      <Heading name="NumTxt" size={26} x={151} width={84} height={50} />
      <Heading name="AddTxt" size={22} x={240} width={64} height={50} color={textColors.good} />
    </component>
  ),
});
