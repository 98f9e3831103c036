import { inPackage } from "#layout";
import { Bar, Bright } from "../../ui/layout";

export default inPackage("Loading", {
  LoadingWin: (
    <component width={750} height={1334}>
      <component name="LoginBaseCom" src="LoginBase/LoginBaseCom" left={0} right={0} top={0} bottom={0} />
      <Bar name="ProgressBar" width={520} centerX={0} bottom={180} />
      <Bright name="TipLabel" size={24} centerX={0} bottom={130} width={600} align="center" />
    </component>
  ),
});
