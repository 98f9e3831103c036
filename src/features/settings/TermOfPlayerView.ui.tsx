import { inPackage } from "#layout";
import { Body, Button, Mask, Middle, On, Well } from "../../ui/layout";

const width = 680;
const height = 1060;
const page = { left: 36, right: 36, top: 96, bottom: 118 };
const margin = 22;
const text = width - page.left - page.right - 2 * margin;

export default inPackage("TermOfPlayer", {
  TermOfPlayerView: (
    <component width={750} height={1334}>
      <Mask />
      <Middle width={width} height={height}>
        <component name="BatchingNode" width={width} height={height} touchThrough>
          <loader name="Bg" url="ui://Comm/frame_window" width={width} height={height} fit="free" />
          <image src="title_bar" x={(width - 500) / 2} y={-50} width={500} />
          <On
            ground="honey"
            name="TitleTxt"
            size={40}
            x={(width - 400) / 2}
            y={-30}
            width={400}
            height={56}
            align="center"
          />
          <Well {...page} />
          <list name="List" {...page} margin={[20, margin, 20, margin]}>
            <component width={text} height={100}>
              {[1, 2, 3, 4, 5].map((number) => (
                <Body name={`Txt${number}`} size={24} leading={10} width={text} />
              ))}
            </component>
          </list>
          <Button name="ConfirmBtn" kind="smallYes" x={(width - 150) / 2} y={height - 96} />
        </component>
      </Middle>
    </component>
  ),
});
