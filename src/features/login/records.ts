/** What the login knows of the account and of the server that it goes to. */
export interface UserData {
  /** From the platform's login. */
  userId?: string;
  token?: string;
  /** For the socket. On the test platform the player types the account. */
  userAccount: string;
  userPwd: string;
  serverData: ServerData;
}

export interface ServerData {
  serverId?: number;
  serverName?: string;
  /** A `ServerState`. */
  serverState?: string;
  /** With "ws://" or "wss://" before the host. */
  serverIP: string;
  port: number;
}

/** A server as the login service offers it for the next login. */
export interface PhpRecommendServerData {
  server_id: string | number;
  name: string;
  server_status?: string | number;
}

export interface RecommendServerInfo {
  /** The account's servers, the last one first. */
  last_server?: PhpRecommendServerData[] | null;
  /** For accounts that have none yet. */
  default_server?: PhpRecommendServerData | null;
}

/** The login service's answer to a platform login. */
export interface RecommendServerData {
  /** 1: the account may see and enter what others may not. */
  is_white: string | number;
  lastserver?: RecommendServerInfo | null;
  /** To be handed back at the login, as it came. */
  params?: string;
}

export interface ServerRegionData {
  zone_id: number;
  zone_name: string;
}

/** A server in the list of its region. */
export interface ZoneServerData {
  server_id: string | number;
  name: string;
  server_status: string | number;
  /** 4: only for white-listed accounts and builds under review. */
  available?: string | number;
}

/** A region in the list of the server selection. */
export interface RegionServerItemData {
  serverRegionData: ServerRegionData;
  isSel: boolean;
}

/** The login service's answer to the login on a server. Numbers may come as texts. */
export interface PhpLoginData {
  /** 1: banned. */
  isBan?: string | number;
  /** The mere presence of this field refuses the login, for the reason in `msg`. */
  login_limit?: unknown;
  msg?: string;
  isWhiteList?: string | number;
  server_status?: string | number;
  /** 1: this login has registered the account. */
  isnew?: string | number;
  /** The player's address as the service saw it. */
  login_ip?: string;
  /** Account and password for the socket; only when the login is not refused. */
  user?: string;
  pwd?: string;
  srvaddr?: string;
  srvport?: number;
  serverid?: string | number;
}
