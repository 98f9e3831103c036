import { AttrModelBase, CFG, Dictionary, GameEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { actor } from "../../net/schema/schema.js";
import { SystemAttrType } from "../../shared/attributes";
import { IconFrameData, IconFrameType } from "./IconFrameData";

/** The player's avatars and frames. Each that is unlocked may give all heroes a bonus. */
export class PlayerInfoModel extends AttrModelBase {
  protected override _systemAttrType = SystemAttrType.Head;
  /** What the player shows: the avatar and the frame in use. */
  readonly inUseIconFrame = new IconFrameData();
  private readonly records = new Dictionary<string, IconFrameData>();
  private avatars: IconFrameData[] = [];
  private frames: IconFrameData[] = [];
  private unlocked: number[] = [];
  private _curAvatorId = 0;
  private _curFrameId = 0;

  static get Ins(): PlayerInfoModel {
    return Singleton(PlayerInfoModel);
  }

  /** 0 before the server has told it. */
  get curAvatorId(): number {
    return this._curAvatorId;
  }

  get curFrameId(): number {
    return this._curFrameId;
  }

  override OnInit(): void {
    super.OnInit();
    for (const [id, row] of Object.entries(CFG.avatarConfig)) {
      this.records.Set(id, new IconFrameData(Number(id), row));
    }
    this.avatars = this.records.Values().filter(({ con }) => con?.type === IconFrameType.Avatar);
    this.frames = this.records.Values().filter(({ con }) => con?.type === IconFrameType.Frame);
    MainSocket.Ins.listen(MsgId.actorAvatarInfo, this.SAvatarInfo, this);
  }

  override OnPlayerInit(): void {
    super.OnPlayerInit();
    this.DataSort(false);
  }

  override Clear(): void {
    super.Clear();
    this._curAvatorId = 0;
    this._curFrameId = 0;
    this.unlocked = [];
    for (const record of this.records.Values()) {
      record.isUnlock = false;
      record.inUse = false;
      record.selecting = false;
    }
    this.ClearAttr();
  }

  // Questions

  /** By id. */
  GetDic(): Dictionary<string, IconFrameData> {
    return this.records;
  }

  GetAvatarDatas(): readonly IconFrameData[] {
    return this.avatars;
  }

  GetFrameDatas(): readonly IconFrameData[] {
    return this.frames;
  }

  /** Place of the highlighted one in its list. */
  GetCurAvatar(): number {
    return this.avatars.findIndex(({ selecting }) => selecting);
  }

  GetCurFrame(): number {
    return this.frames.findIndex(({ selecting }) => selecting);
  }

  GetCurIconFrameName(): [iconName: string, frameName: string] {
    return [this.inUseIconFrame.iconName, this.inUseIconFrame.frameName];
  }

  GetCanUnlockAvatarNums(): number {
    return this.avatars.filter((record) => record.GetCanUnlock()).length;
  }

  GetCanUnlockFrameNums(): number {
    return this.frames.filter((record) => record.GetCanUnlock()).length;
  }

  // The server's news

  SAvatarInfo({ avatar, frame, list }: actor.SAvatarInfo): void {
    this._curAvatorId = avatar;
    this._curFrameId = frame;
    this.unlocked = list;
    for (const id of list) this.mark(id, { isUnlock: true });
    for (const id of [avatar, frame]) this.mark(id, { inUse: true, selecting: true });
    this.DispatchEvent(GameEvent.Event_UpdateAttr);
    this.DataSort(true);
    this.showInUse();
  }

  CActorAvatorUnlock(id: number): void {
    MainSocket.Ins.sendOnce(MsgId.actorAvatarUnlock, { id }, (reply) => this.SActorAvatarUnlock(reply));
  }

  /** What is new is put on at once. */
  SActorAvatarUnlock({ id }: actor.AvatarUnlock): void {
    if (!this.unlocked.includes(id)) this.unlocked.push(id);
    this.mark(id, { isUnlock: true });
    this.DispatchEvent(GameEvent.Event_UpdateAttr);
    this.DataSort(true);
    this.CActorAvatarUse(id);
  }

  CActorAvatarUse(id: number): void {
    MainSocket.Ins.sendMsg(MsgId.actorAvatarUse, { id }, this.SActorAvatarUse, this);
  }

  SActorAvatarUse({ id }: actor.AvatarUse): void {
    const isFrame = this.records.Get(String(id))?.con?.type === IconFrameType.Frame;
    this.mark(isFrame ? this._curFrameId : this._curAvatorId, { inUse: false });
    this.mark(id, { inUse: true });
    if (isFrame) this._curFrameId = id;
    else this._curAvatorId = id;
    this.showInUse();
    this.DataSort(true);
    this.DispatchEvent(GameEvent.Event_PlayerInformation_Refresh);
  }

  /** Unlocked ones first. */
  DataSort(dispatch: boolean): void {
    const order = (a: IconFrameData, b: IconFrameData) =>
      Number(b.isUnlock) - Number(a.isUnlock) || a.con!.sort - b.con!.sort;
    this.avatars.sort(order);
    this.frames.sort(order);
    if (!dispatch) return;
    this.DispatchEvent(GameEvent.Event_PlayerInfoSelectingIndexRefresh);
    this.DispatchEvent(GameEvent.Event_PlayerInfoViewRefresh);
  }

  protected override CalAttr(): void {
    for (const id of this.unlocked) {
      for (const [attribute, value] of this.records.Get(String(id))?.con?.property ?? []) {
        this._attrDic.Set(attribute, (this._attrDic.Get(attribute) ?? 0) + value);
      }
    }
  }

  /** Ids without a row are passed over. */
  private mark(id: number, marks: Partial<IconFrameData>): void {
    const record = this.records.Get(String(id));
    if (record) Object.assign(record, marks);
  }

  private showInUse(): void {
    for (const id of [this._curAvatorId, this._curFrameId]) {
      const record = this.records.Get(String(id));
      if (record) this.inUseIconFrame.Copy(record);
    }
  }
}
