/** States of a server. They may come as texts or numbers. */
export enum ServerState {
  newServer = "1",
  HotServer = "2",
  /** Under maintenance. */
  OmmServer = "3",
}

/** How lists show a server's state. */
export const ServerStateImgName: Readonly<Record<string, string | undefined>> = {
  [ServerState.newServer]: "equip_skillUnlock_1",
  [ServerState.HotServer]: "equip_skillUnlock_6",
  [ServerState.OmmServer]: "equip_skillUnlock_6",
};
