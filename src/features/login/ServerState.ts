import type { ClientText } from "../../shared/texts";

/** States of a server. They may come as texts or numbers. */
export enum ServerState {
  newServer = "1",
  HotServer = "2",
  /** Under maintenance. */
  OmmServer = "3",
}

/** How a server's state is called, and in which colour. */
export const ServerStateName: Readonly<Record<string, { text: ClientText; color: string } | undefined>> = {
  [ServerState.newServer]: { text: "c262", color: "#00bc1f" },
  [ServerState.HotServer]: { text: "c263", color: "#745b3a" },
  [ServerState.OmmServer]: { text: "c264", color: "#6f6f6f" },
};

/** The picture beside it. */
export const ServerStateImgName: Readonly<Record<string, string | undefined>> = {
  [ServerState.newServer]: "equip_skillUnlock_1",
  [ServerState.HotServer]: "equip_skillUnlock_6",
  [ServerState.OmmServer]: "equip_skillUnlock_6",
};
