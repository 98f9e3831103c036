import { type Entries, follow } from "../server/test/follow";
import "../src/net/schema/codecs";
import { MsgId, ProtoDict } from "../src/net/schema/ProtoDict";
import { asked, type Content } from "../tools/play/games";

const codec = ProtoDict.getProto(MsgId.fubenStep)!.request!;
const chapter = 9;

/** What battles cost the server: milliseconds for each second played, and the largest save in KB. */
export function measureLog(content: Content): { cost: number; save: number } {
  let reading = 0;
  /** As it comes over the line. */
  const read = (entries: Entries): Entries => {
    const bytes = codec.encode({ step: 1, action: entries.map((value) => ({ value })) }).finish();
    const start = performance.now();
    const { action } = codec.decode(bytes) as unknown as { action: { value: number[] }[] };
    reading += performance.now() - start;
    return action.map(({ value }) => value);
  };
  const battles = Array.from({ length: 20 }, (_, seed) =>
    follow(content, { seed, chapter, power: 3 * asked(chapter), think: 500 }, { change: read }),
  );
  const cost = battles.reduce((sum, battle) => sum + battle.cost, reading);
  const played = battles.reduce((sum, { bot }) => sum + bot.time, 0);
  const save = Math.max(...battles.map(({ follower }) => follower.replay.rest.text.length));
  return { cost: (1000 * cost) / played, save: save / 1024 };
}
