/** What the login told about the running content and the account's services. */
export interface PlatformData {
  /** Entry address of the running content; the version check writes the newest one. */
  entryURL?: string;
  /** Content version when the entry's file name is no number. */
  cdnVersion?: string | number;
  /** Address of the login service; error reports need it. */
  loginAPI?: string;
}

/** What the base needs to know of the player and the platform. Features write it. */
export const session = {
  /** The actor that the player entered with; 0 before the first, kept when the game returns to the login. */
  actorId: 0,
  /** Server times of the actor's creation and of the server's opening; null until the server tells them. */
  createTime: null as number | null,
  openServerTime: null as number | null,
  /** The last time that the server sent, and the local clock (seconds) at its arrival. */
  serverTime: 0,
  serverTimeAt: 0,
  /** Unix time of the next day change. */
  nextDayTime: 0,
  platformData: null as PlatformData | null,
};
