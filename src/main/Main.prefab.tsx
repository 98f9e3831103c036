import { prefab } from "#layout";
import { colors, ink } from "../../content/art/palette";
import { barHeight, barWidth, barY, Garden, Logo } from "../features/login/painting";

/** The start scene. It goes on with the picture of the page's own splash until the loading window is there. */
export default prefab(
  "resources/Scenes/Main.ls",
  <node name="Main" left={0} right={0} top={0} bottom={0}>
    <node name="Splash" centerX={0} centerY={0}>
      <Garden />
      <Logo x={-260} y={-620} />
      <graph x={-barWidth / 2} y={barY} width={barWidth} height={barHeight} corner={17} fillColor={ink} />
      <graph
        x={5 - barWidth / 2}
        y={barY + 5}
        width={barWidth / 2 - 5}
        height={barHeight - 10}
        corner={12}
        fillColor={colors.honey}
      />
    </node>
    <script id="e60XQm7tTY2BwFAdxb8D1g" fields={{ Splash: { node: "Splash" } }} />
  </node>,
);
