/*
 * Lays out the window for notices and the two components that it creates in its parents. Both
 * kinds are one Notice and differ only in the colour of the text. The code finds the parents, the
 * label and the "show" transition by name, so a name changed here must change there too.
 */
import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Bright } from "../layout";

/** Springs up, rises out of the next one's way and fades. */
const show = {
  name: "show",
  steps: [
    { prop: "scale", from: 0.7, to: 1, duration: 0.14, ease: "backOut" },
    { prop: "y", from: 0, to: -110, duration: 0.5, ease: "quadOut" },
    { prop: "alpha", from: 1, to: 1 },
    { prop: "alpha", from: 1, to: 0, start: 0.84, duration: 0.16 },
  ],
} as const;

/** A line over everything; the window gives it the height of its text. */
const Notice = ({ color }: { color: string }) => (
  <component
    width={750}
    height={76}
    pivotX={0.5}
    pivotY={0.5}
    anchor
    transitions={[{ ...show, steps: [...show.steps] }]}
  >
    <image src="notice" left={0} right={0} top={0} bottom={0} />
    <Bright
      name="TipsLable"
      size={30}
      color={color}
      width={600}
      centerX={0}
      centerY={0}
      align="center"
      leading={6}
      autoSize="height"
    />
  </component>
);

/**
 * Notices start at 0, 0 of their parent, so these offsets alone place them: server lines begin 200
 * above the client's.
 */
export default inPackage("Tips", {
  FlutterTextTipsWin: (
    <component width={750} height={1334} touchable={false}>
      <component name="FlutterTextSParent" centerX={0} centerY={-260} />
      <component name="FlutterTextCParent" centerX={0} centerY={-60} />
    </component>
  ),
  FlutterTextTipsItem: <Notice color={textColors.light} />,
  FlutterTextServerTipsItem: <Notice color={textColors.bright} />,
});
