import type { AvatarRow } from "../../shared/tables/player";
import { CheckConsume } from "../common/MoneyHelp";
import { IsUnlock } from "../common/unlocks";

export enum IconFrameType {
  Avatar = 1,
  Frame = 2,
}

/** Bits of `GetLockState`. */
export enum IconFrameLock {
  lock = 0,
  /** The condition is met. */
  Cond = 1,
  /** The price can be paid. */
  Consume = 2,
  unlock = 4,
}

/** An avatar or a frame; also the pair of both that a player shows. */
export class IconFrameData {
  /** Image names; a frame has no avatar and an avatar no frame. */
  iconName = "";
  frameName = "";
  isUnlock = false;
  inUse = false;
  /** Highlighted in the profile. */
  selecting = false;
  /** Lists show it within the plain frame. */
  readonly defaultFrame: boolean;

  constructor(
    readonly id = -1,
    public con?: AvatarRow,
  ) {
    this.defaultFrame = con?.type === IconFrameType.Avatar;
    if (con?.type === IconFrameType.Avatar) this.iconName = `avatar_icon_${con.icon}`;
    if (con?.type === IconFrameType.Frame) this.frameName = `avatar_frame_${con.icon}`;
  }

  GetCanUnlock(): boolean {
    return this.GetLockState() === (IconFrameLock.Cond | IconFrameLock.Consume);
  }

  GetLockState(): number {
    if (this.isUnlock) return IconFrameLock.unlock;
    const { unlockCond, price } = this.con ?? {};
    const isMet = !unlockCond || IsUnlock([unlockCond]);
    const isPayable = !price || CheckConsume(price);
    return (isMet ? IconFrameLock.Cond : 0) | (isPayable ? IconFrameLock.Consume : 0);
  }

  /** Takes over what the other one shows. */
  Copy({ iconName, frameName, con }: IconFrameData): void {
    this.iconName = iconName || this.iconName;
    this.frameName = frameName || this.frameName;
    this.con = con;
  }
}
