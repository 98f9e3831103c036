import type { Game } from "./game";
import { type Letter, sendLetter } from "./letters";

export interface Prize {
  account: string;
  letter: Letter;
}

/** By their name: those that are on their way. */
const open = new WeakMap<Game, Map<string, Prize[]>>();

/**
 * Sends everybody his letter, whoever is away too. `paid` is called when all of them are on disk. Until then call this
 * again: the list is made once, and nobody gets a letter of one name twice.
 */
export function payPrizes(game: Game, name: string, list: () => Prize[], paid: () => void): void {
  const lists = open.get(game) ?? new Map<string, Prize[]>();
  open.set(game, lists);
  const prizes = lists.get(name) ?? list();
  lists.set(name, prizes);
  let missing = prizes.length;
  const end = () => {
    lists.delete(name);
    paid();
  };
  if (missing === 0) end();
  void game.turns.forAll(prizes, ({ account, letter }) => {
    const kept = () => void (--missing === 0 && end());
    const player = game.playerOf(account);
    if (player) player.run(() => sendLetter(player, { ...letter, name }), kept);
    else kept();
  });
}
