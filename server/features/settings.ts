import { MsgId } from "../../src/net/schema/ProtoDict";
import { settingNames } from "../../src/shared/settings";
import type { Feature } from "../feature";
import { refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    /** Small facts that the client keeps with us: tutorials done, the film seen, badges looked at. */
    settings: Record<string, string>;
  }
}

const Keys = new RegExp(`^(${settingNames.join("|")})[a-z\\d_]{0,16}$`);
const MaxKeys = 1000;
const MaxValueLength = 16;

export const settings: Feature = {
  start: () => ({ settings: {} }),

  requests: {
    [MsgId.commSettingUpdate]({ state }, { key, val }) {
      const isNew = !(key in state.settings);
      const isFull = isNew && Object.keys(state.settings).length >= MaxKeys;
      if (!Keys.test(key) || val.length > MaxValueLength || isFull) refuse("设置无效");
      state.settings[key] = val;
      return { key, val };
    },
  },

  views: {
    [MsgId.commSettingInfo]: ({ state }) => ({
      list: Object.entries(state.settings).map(([key, val]) => ({ key, val })),
    }),
  },
};
