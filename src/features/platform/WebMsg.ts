import { GameConfig } from "../../base";

/** The parameters of a request to the login service: its fields, in the order in which they were first set. */
export class WebMsgBase {
  /** What has no value is left out. */
  toString(): string {
    return query(Object.entries(this).filter(([, value]) => !isMissing(value)));
  }

  /** What has no value is named all the same. */
  toStringNotNull(): string {
    return query(Object.entries(this));
  }
}

/** Names the version of the app that the game runs in. */
export class CommVersionCodeVersionWebMsg extends WebMsgBase {
  readonly code_version = GameConfig.GetLocalBaseVersion();
}

/** The answer of a platform's login, for the login service to check. */
export class CommLoginWebMsg extends CommVersionCodeVersionWebMsg {
  constructor(
    readonly player_uid: string,
    readonly session: string,
    readonly ext?: string,
  ) {
    super();
  }
}

/** The same for the platforms that sign the player's id. */
export class CommVaskuWebMsg extends CommVersionCodeVersionWebMsg {
  constructor(
    readonly uid: string,
    readonly sign: string,
  ) {
    super();
  }
}

export class PhpRegionServerListMsg extends CommVersionCodeVersionWebMsg {
  constructor(
    readonly account: string,
    readonly chid: string,
  ) {
    super();
  }
}

export class PhpServerListMsg extends CommVersionCodeVersionWebMsg {
  constructor(
    readonly account: string,
    readonly zone_id: number,
  ) {
    super();
  }
}

export class PhpLoginMsg extends WebMsgBase {
  constructor(readonly serverId: number) {
    super();
  }
}

/** The claim for the award of a watched advert. */
export class PhpAdMsg extends WebMsgBase {
  constructor(
    readonly actor_id: string,
    readonly server_id: number | undefined,
    readonly ad_id: string,
    readonly timestamp: number,
    readonly sign: string,
  ) {
    super();
  }
}

const isMissing = (value: unknown) => value === undefined || value === null;

const query = (fields: [string, unknown][]) =>
  fields.map(([name, value]) => `${name}=${isMissing(value) ? "" : encode(String(value))}`).join("&");

/** Half a character, as cut texts may hold, has no code. */
const encode = (text: string) => encodeURIComponent(text.replace(/\p{Surrogate}/gu, "\ufffd"));
