/*
 * Lays out the line-up window, with the team's four places above and the choice of heroes below,
 * and the window of rank awards with its rows. Both derive their inner widths from one size
 * constant, so a changed window size carries its lists along. Views find the parts by name, so a
 * renamed node breaks the lookup in code.
 */
import { inPackage } from "#layout";
import { AwardList, Card, Heading, Holder, Note, PopUp, Well } from "../../ui/layout";
import { Star } from "../hero/skills/skillIcon";
import { HallPlace, placeSize } from "../heroHall/place";

/**
 * The hero list takes what is left below y 338: 940 - 376 = 564 high, which ends 38 above the
 * lower edge.
 */
const fight = { width: 650, height: 940 };
const gap = 12;
const four = 4 * placeSize.width + 3 * gap;
/**
 * Centres the four places. HeroList starts 4 further left and is 8 wider, so it keeps the same
 * middle.
 */
const left = (fight.width - four) / 2;

const ranks = { width: 600, height: 800 };
/**
 * 600 - 68 = 532 leaves 34 at either side. Five rows with their gaps of 10 need 630 and so fit the
 * list's height of 634.
 */
const row = { width: ranks.width - 68, height: 118 };

/**
 * The three medals of a RankAwardRow share one spot and start hidden, so at most one should be
 * turned on.
 */
export default inPackage("FallenRelicFight", {
  HallPlace: <HallPlace />,
  HeroStar: <Star />,

  FallenRelicFightView: (
    <PopUp title="布 阵" {...fight}>
      <Well x={34} y={72} width={fight.width - 68} height={placeSize.height + 48} />
      <Holder name="effObjShang" x={fight.width / 2} y={86} />
      <Holder name="effObjXia" x={fight.width / 2} y={placeSize.height + 106} />
      <list
        name="HeroFightingList"
        item="HallPlace"
        x={left}
        y={98}
        width={four}
        height={placeSize.height}
        flow="row"
        columnGap={gap}
        scroll="none"
      />
      <Note
        text="点一下上阵，再点一下歇会儿"
        size={24}
        x={34}
        y={290}
        width={fight.width - 68}
        height={40}
        align="center"
      />
      <list
        name="HeroList"
        item="HallPlace"
        x={left - 4}
        y={338}
        width={four + 8}
        height={fight.height - 376}
        margin={[8, 4, 8, 4]}
        flow="flowRow"
        perLine={4}
        columnGap={gap}
        lineGap={gap}
      />
    </PopUp>
  ),

  FallenRelicRankAwardView: (
    <PopUp {...ranks}>
      <Heading name="MyRankTxt" size={30} x={34} y={70} width={row.width} height={46} align="center" />
      <list
        name="RankList"
        item="RankAwardRow"
        x={34}
        y={126}
        width={row.width}
        height={ranks.height - 166}
        lineGap={10}
      />
    </PopUp>
  ),
  RankAwardRow: (
    <Card {...row}>
      {[1, 2, 3].map((place) => (
        <image name={`Medal${place}`} src={`rank_${place}`} x={26} y={8} visible={false} />
      ))}
      <Heading name="RankTxt" size={38} x={20} y={12} width={150} height={90} align="center" />
      <AwardList x={row.width - 220} y={10} width={250} scaleX={0.8} scaleY={0.8} align="right" />
    </Card>
  ),
});
