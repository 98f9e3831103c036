import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { AwardList, Bright, Button, Ground, Holder, page, RedDot } from "../../ui/layout";

const card = { width: 706, height: 348 };
/** Below the currency bar. */
const top = 104;

/** How far the player has come, on glass. */
const Standing = ({ name, y }: { name: string; y: number }) => (
  <>
    <image src="glass_round" x={-6} y={y} width={250} height={38} />
    <Bright name={name} size={24} x={12} y={y} width={220} height={38} />
  </>
);

export default inPackage("Challenge", {
  ChallengeMainView: (
    <component width={page.width} height={page.height}>
      <component name="Bg" left={0} right={0} top={0} bottom={0}>
        <Ground color="teal" />
      </component>
      <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
        <list
          name="ChallengeList"
          item="ChallengeMainItem"
          x={(page.width - card.width) / 2}
          width={card.width}
          top={top}
          bottom={page.dock}
          lineGap={14}
          margin={[6, 0, 20, 0]}
        />
      </component>
    </component>
  ),

  ChallengeMainItem: (
    <button {...card}>
      <loader name="Bg" {...card} fit="none" />
      <Holder name="EffectNode" x={396} y={284} scaleX={0.5} scaleY={0.5} />
      <Bright name="NameTxt" size={64} x={30} y={18} height={84} />
      <Bright name="RestTxt" size={54} x={100} y={22} height={80} />
      <Bright name="DesTxt" size={24} x={32} y={102} width={390} height={38} />
      <component name="SataGroup" x={32} y={142} width={500} height={84} touchable={false}>
        <Standing name="SataTxt1" y={0} />
        <Standing name="SataTxt2" y={42} />
      </component>
      <AwardList name="AwardsList" x={28} y={220} />
      <Button name="StartBtn" kind="rowGo" x={card.width - 203} y={250} touchable={false} />
      <image name="Cover" src="challenge_veil" width={card.width} height={card.height} />
      <image name="TipsLock" src="lock" x={34} y={104} width={44} height={52} />
      <Bright name="TipsTxt" size={30} color={textColors.bright} x={88} y={108} width={500} height={48} />
      <RedDot name="RedNode" x={card.width - 34} y={2} />
    </button>
  ),
});
