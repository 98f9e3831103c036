import { MsgId } from "../../src/net/schema/ProtoDict";
import { GameAwardType } from "../../src/shared/tables/gameClub";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    club: {
      /** Of all days: they lead to the chests. */
      claims: number;
      /** Today's. */
      visits: number;
      claimed: GameAwardType[];
    };
  }
}

/** More visits change nothing. */
const MaxVisits = 99;

/** Thanks players for a look into the club of the game, each day anew. */
export const gameClub: Feature = {
  start: () => ({ club: { claims: 0, visits: 0, claimed: [] } }),

  requests: {
    [MsgId.commWxClubVisit](player) {
      const { club } = player.state;
      club.visits = Math.min(MaxVisits, club.visits + 1);
      player.push(MsgId.commWxClubInfo);
    },

    [MsgId.commWxClubAward](player, { flag }) {
      const { club } = player.state;
      const { firstCount, firstAwards, secondAwards, point, chestAwards } =
        player.game.tables.gameCircleGlobalConfig;
      if (flag !== GameAwardType.VisitAward && flag !== GameAwardType.ZhanAward) refuse("没有这份奖励");
      if (club.claimed.includes(flag)) refuse("今天已经领过了");
      if (flag === GameAwardType.VisitAward && club.visits < firstCount) refuse("先去游戏圈逛一逛");
      club.claimed.push(flag);
      club.claims += 1;
      const chest = point.indexOf(club.claims);
      const awards = [
        flag === GameAwardType.VisitAward ? firstAwards : secondAwards,
        ...(chestAwards[chest] ?? []),
      ];
      const given = grant(player, awards);
      player.push(MsgId.commWxClubInfo);
      showAwards(player, given);
      return { flag };
    },
  },

  views: {
    [MsgId.commWxClubInfo]: ({ state: { club } }) => ({
      awardTimes: club.claims,
      visitAward: Number(club.claimed.includes(GameAwardType.VisitAward)),
      zhanAward: Number(club.claimed.includes(GameAwardType.ZhanAward)),
      visitTimes: club.visits,
    }),
  },

  daily: {
    reset({ state: { club } }) {
      club.visits = 0;
      club.claimed = [];
    },
    views: [MsgId.commWxClubInfo],
  },
};
