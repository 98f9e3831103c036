import { afterAll, beforeAll, expect, inject, it } from "vitest";
import { Line } from "../../server/test/line";
import type { ServerRegion } from "../../src/shared/tables/files";
import { GamePage } from "./page";

let game: GamePage;
/** Between the page and the game server. */
let line: Line;
let password: string;
const logged: string[] = [];

beforeAll(async () => {
  line = await Line.to(Number(new URL(inject("game")).port));
  game = await GamePage.open();
  game.page.on("console", (message) => logged.push(message.text()));
  await game.page.route("**/ServerList.json*", async (route) => {
    const regions: Record<string, ServerRegion> = await (await route.fetch()).json();
    password = regions[0].password;
    regions[0].serverlist = [["菜园", "127.0.0.1", line.port, 1, 0]];
    await route.fulfill({ json: regions });
  });
  await game.page.reload();
});
afterAll(async () => {
  await game.close();
  line.close();
});

/** From the login window home; gives the player's name there. */
async function enter(account?: string): Promise<string> {
  if (account) {
    await game.tap("AccinputLabel");
    await game.page.fill("input:focus", account);
  }
  await game.tap("LoginButton");
  await game.tap("EnterGame");
  return (await game.find("NameTxt")).text;
}

let firstName: string;

it("takes a new player from the account field home", async () => {
  await game.find("AccinputLabel", "");
  firstName = await enter("first");
  expect(firstName).not.toBe("");
  await game.find("LvTxt", "Lv.1");
});

it("knows the account at the next visit", async () => {
  await game.page.reload();
  await game.find("AccinputLabel", "first");
  expect(await enter()).toBe(firstName);
});

it("tells that the server has stopped, and goes on when it is back", async () => {
  line.cut(true);
  await game.find("Desc", "网络断开，正在重新连接...");
  await game.find("OkBtn");
  line.heal();
  await game.tapAway("OkBtn");
  await expect.poll(() => game.page.evaluate('inspect("ShowNode").visible')).toBe(false);
  await game.find("NameTxt", firstName);
});

it("logs out, and shows another account nothing of the first", async () => {
  await game.tap("MailAndSelView");
  await game.tap("SettingBtn");
  await game.tap("LoginOutBtn");
  await game.find("AccinputLabel", "first");
  expect(await enter("second")).not.toBe(firstName);
});

it("writes no password to the log", () => {
  expect(password).toMatch(/^[0-9a-f]{32}$/);
  expect(logged.join("\n")).not.toContain(password);
});

it("takes a developer home without film and guides when the address says so", async () => {
  const other = await GamePage.open("?guides=off", undefined, true);
  await other.signIn("hurried");
  await other.close();
});
