import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { AwardList, Button, Card, Empty, Frame, Heading, itemSize, Mask, Note, PopUp } from "../../ui/layout";

const width = 660;
const edge = 34;
const row = width - 2 * edge;
const listHeight = 770;

const letter = { width: 620, height: 690 };
const inner = letter.width - 2 * edge;
/** Beside the stamp. */
const text = inner - 150;

export default inPackage("Mail", {
  MailView: (
    <PopUp title="邮件" width={width} height={listHeight + 120}>
      <list name="MailList" item="MailItem" x={edge} y={76} width={row} height={listHeight} lineGap={12} />
      <component name="Empty" x={(width - 500) / 2} y={300} width={500} height={230} touchThrough>
        <Empty picture="home_icon_1" text="信箱空空的" hint="有新消息，蜗牛邮差会送来" />
      </component>
    </PopUp>
  ),

  MailItem: (
    <button width={row} height={132}>
      <Card width={row} height={132} touchThrough />
      <loader name="Reward" x={20} y={18} width={96} height={96} touchable={false} />
      <Heading name="MailName" size={30} x={136} y={24} width={row - 200} height={44} />
      <Note text="剩余" size={22} x={136} y={74} width={50} height={34} />
      <Note name="TimeText" size={22} color={textColors.body} x={188} y={74} width={row - 250} height={34} />
      <loader
        name="NewImg"
        url="ui://Comm/red_dot"
        x={row - 52}
        y={18}
        width={34}
        height={34}
        touchable={false}
      />
    </button>
  ),

  MailDetailView: (
    <component width={750} height={1334}>
      <Mask />
      <component name="AnimNode" {...letter} pivotX={0.5} pivotY={0.5} centerX={0} centerY={0}>
        <Frame name="ManualNode" {...letter}>
          <Card name="Paper" x={edge} y={76} width={inner} height={300}>
            <image src="stamp" x={inner - 112} y={22} rotation={4} />
          </Card>
          <list name="ContentList" item="MailContentItem" x={edge + 24} y={92} width={text} height={268} />
          <AwardList
            name="RewardList"
            x={edge + 8}
            y={396}
            width={(inner - 16) / 0.9}
            align="center"
            scroll="horizontal"
          />
          <Button name="GetBtn" kind="yes" x={(letter.width - 230) / 2} y={560} />
        </Frame>
      </component>
    </component>
  ),

  MailContentItem: (
    <component width={text} height={itemSize}>
      <text
        name="ContentText"
        size={26}
        color={textColors.body}
        leading={12}
        width={text}
        autoSize="height"
      />
    </component>
  ),
});
