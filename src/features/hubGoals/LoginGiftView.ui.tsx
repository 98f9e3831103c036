import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { AwardList, Button, Footer, GoalRow, Heading, Note, rowsAboveFooter } from "../../ui/layout";
import { ListPage } from "../activity/pieces";

export default inPackage("ActLoginGift", {
  LoginGiftView: (
    <ListPage item="LoginGiftItem" rows={rowsAboveFooter}>
      <Footer name="TipsNode">
        <image src="home_icon_16" x={20} y={12} width={92} height={92} />
        <Heading text="每天多一份" size={34} x={128} y={16} width={320} height={48} />
        <Note
          text="激活后，锁着的都归你，领过的补上"
          color={textColors.body}
          x={128}
          y={66}
          width={340}
          height={34}
        />
        <Button name="BuyBtn" kind="buy" x={484} y={18} />
      </Footer>
    </ListPage>
  ),
  LoginGiftItem: (
    <GoalRow>
      <AwardList name="RechargeAward" x={286} y={56} width={130} />
    </GoalRow>
  ),
});
