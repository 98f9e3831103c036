import type { Samples } from "../samples";

export default {
  NoticeView: () => ({ title: "notice", content: "what is new" }),
  TermOfPlayerView: () => "隐私政策",
} satisfies Samples;
