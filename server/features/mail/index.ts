import { MsgId } from "../../../src/net/schema/ProtoDict";
import { serverTime } from "../../clock";
import type { Feature } from "../../feature";
import { grant, showAwards } from "../../goods";
import { LetterTime, letterId, letterMessage, removeLetters, sendLetter } from "../../letters";
import type { Player } from "../../player";
import { dueLetters } from "./ownLetters";

const named = ({ state }: Player, ids: readonly string[]) =>
  state.letters.filter((letter) => ids.includes(letterId(letter)));

export const mail: Feature = {
  start: () => ({ letters: [], lastLetter: 0, namedLetters: [] }),

  requests: {
    [MsgId.mailRead](player, { mailIds }) {
      const unread = named(player, mailIds).filter((letter) => !letter.isRead);
      for (const letter of unread) letter.isRead = true;
      if (unread.length > 0) player.send(MsgId.mailList, { list: unread.map(letterMessage) });
      return undefined;
    },

    /** A letter that still holds something stays, whatever the client asks. */
    [MsgId.mailDelete](player, { mailIds }) {
      removeLetters(
        player,
        named(player, mailIds).filter(({ awards }) => awards.length === 0),
      );
      return undefined;
    },

    /** What a letter held is granted once, as the letter goes with it. */
    [MsgId.mailGetAtt](player, { mailIds }) {
      const taken = named(player, mailIds).filter(({ awards }) => awards.length > 0);
      if (taken.length === 0) return undefined;
      showAwards(
        player,
        grant(
          player,
          taken.flatMap((letter) => letter.awards),
        ),
      );
      removeLetters(player, taken);
      return undefined;
    },
  },

  views: {
    [MsgId.mailList]: ({ state }) => ({ list: state.letters.map(letterMessage), isClear: true }),
  },

  settle(player) {
    for (const letter of dueLetters(player)) sendLetter(player, letter);
    const end = serverTime() - LetterTime;
    removeLetters(
      player,
      player.state.letters.filter(({ received }) => received <= end),
    );
  },
};
