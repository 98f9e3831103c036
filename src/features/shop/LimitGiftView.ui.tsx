import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { AwardList, Bright, Heading, Note, PopUp, PriceButton, Well } from "../../ui/layout";

const width = 620;
const edge = 40;
const inner = width - 2 * edge;

/** One pack: its picture, what it brings, and the price. */
const Gift = ({ picture, hint }: { picture: string; hint: string }) => (
  <PopUp width={width} height={660}>
    <image src="glory" x={width / 2 - 170} y={30} width={340} height={340} touchable={false} />
    <image src={picture} x={width / 2 - 90} y={104} width={180} height={180} touchable={false} />
    <component
      name="DisNode"
      x={width / 2 + 70}
      y={96}
      width={120}
      height={52}
      rotation={8}
      touchable={false}
    >
      <image src="tag" width={120} height={52} />
      <Bright name="DisTxt" size={30} width={108} height={46} align="center" />
    </component>
    <Heading text={hint} size={28} x={edge} y={300} width={inner} height={44} align="center" />
    <Well x={edge} y={354} width={inner} height={150} />
    <AwardList name="RewardList" x={edge} y={376} width={inner / 0.9} align="center" />
    <component name="notBuyNode" x={0} y={520} width={width} height={110} touchThrough>
      <PriceButton name="chargeBtn" kind="go" x={(width - 230) / 2} y={6} />
    </component>
    <component name="timeNode" x={edge} y={74} width={240} height={40} touchable={false}>
      <Note name="endTimeTxt" size={22} color={textColors.body} width={240} height={40} />
    </component>
    <Heading
      name="buyOverTxt"
      text="是你的啦，谢谢惠顾！"
      size={34}
      x={edge}
      y={540}
      width={inner}
      height={56}
      align="center"
      visible={false}
    />
  </PopUp>
);

export default inPackage("LimitGift", {
  LimitGiftView: <Gift picture="item_icon_libao_3" hint="只等你一天，帮豆子们再长高一点" />,
  FreeADGiftView: <Gift picture="common_daoju_mianguanggao" hint="视频奖励不用看，点一下就是你的" />,
});
