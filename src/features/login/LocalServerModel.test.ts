import { beforeEach, expect, it } from "vitest";
import { CfgMgr, session } from "../../base";
import { storage } from "../../engine";
import type { ServerRegion } from "../../shared/tables/files";
import { LocalServerModel } from "./LocalServerModel";
import { LoginModel } from "./LoginModel";

const region = (zone_id: number, serverlist: ServerRegion["serverlist"]) => ({
  zone_id,
  zone_name: `${zone_id}区`,
  serverlist,
  password: "",
});

CfgMgr.Ins.AddConfig("serverConfig", {
  0: region(1, [
    ["菜园", "garden", 1, 1, 0],
    ["果园", "orchard", 2, 2, 1],
  ]),
  1: region(2, [["田野", "field", 3, 3, 0]]),
});
const servers = LocalServerModel.Ins;

const recommended = (account: string) => {
  LoginModel.Ins.userData.userAccount = account;
  const { last_server, default_server } = servers.GetRecommendServerInfo().lastserver;
  return [default_server?.name, ...last_server!.map(({ name }) => name)];
};

beforeEach(() => {
  session.actorId = 0;
});

it("remembers each account's servers, the last one first, whoever played before", () => {
  expect(recommended("a")).toEqual(["菜园"]);
  servers.AddLastServer(2);
  servers.AddLastServer("3");
  servers.AddLastServer(2);
  expect(recommended("b")).toEqual(["菜园"]);
  session.actorId = 70001;
  expect(recommended("a")).toEqual(["菜园", "果园", "田野"]);
});

it("forgets servers that are gone from the list, and what it cannot read", () => {
  LoginModel.Ins.userData.userAccount = "c";
  const last_server = [4, 1].map((server_id) => ({ server_id, name: "old" }));
  storage.setItem(servers.GetCacheId(), JSON.stringify({ is_white: 0, lastserver: { last_server } }));
  expect(recommended("c")).toEqual(["菜园", "菜园"]);
  storage.setItem(servers.GetCacheId(), "{");
  expect(recommended("c")).toEqual(["菜园"]);
});

it("lists regions and their servers in the order of the file, all of them new", () => {
  expect(servers.GetZoneIdList().map(({ zone_id }) => zone_id)).toEqual([1, 2]);
  const list = servers.GetServerList(1);
  expect(list.map(({ name, server_status }) => name + server_status)).toEqual(["菜园1", "果园1"]);
});
