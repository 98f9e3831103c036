import { appendFile } from "node:fs";
import type { IncomingMessage, ServerResponse } from "node:http";
import { join } from "node:path";
import type { Game } from "./game";
import { isOwnPage } from "./trust";

const address = "/survey";

/** Among the game settings of the login service: players are asked, and here. */
export const surveySwitch = { type: 2, content: JSON.stringify({ is_open: 1, url: address }) };

/** Letters of all answers together. */
const MaxLength = 4000;

const questions: readonly { name: string; text: string; choices?: readonly string[] }[] = [
  { name: "fun", text: "玩得开心吗？", choices: ["很开心", "还不错", "一般", "不太开心"] },
  { name: "hard", text: "虫子难不难打？", choices: ["太简单", "刚刚好", "有点难", "打不过"] },
  { name: "hero", text: "最喜欢哪位豆子兵？" },
  { name: "wish", text: "还想跟菜园说点什么？" },
];

/** The page to which the game's survey leads, and the box for its answers: a file that people read. */
export function answerSurvey(game: Game, request: IncomingMessage, response: ServerResponse): boolean {
  if (request.url?.split("?")[0] !== address) return false;
  if (request.method !== "POST") {
    send(response, form);
    return true;
  }
  if (!isOwnPage(request)) {
    response.writeHead(403).end();
    return true;
  }
  let text = "";
  request.setEncoding("utf8");
  request.on("data", (piece: string) => {
    text = (text + piece).slice(0, 9 * MaxLength);
  });
  request.on("end", () => {
    const given = new URLSearchParams(text);
    const answers = questions.map(({ name }) => [name, (given.get(name) ?? "").slice(0, MaxLength)]);
    const line = JSON.stringify({ time: new Date().toISOString(), ...Object.fromEntries(answers) });
    appendFile(join(game.stateFolder, "surveys.txt"), `${line}\n`, (error) => {
      if (error) console.error("survey:", error);
      send(response, error ? sorry : thanks, error ? 500 : 200);
    });
  });
  return true;
}

function send(response: ServerResponse, body: string, status = 200): void {
  response.writeHead(status, { "Content-Type": "text/html; charset=utf-8", "Cache-Control": "no-store" });
  response.end(`${head}<main>${body}</main>`);
}

const head = `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>菜园问卷</title>
<style>
  body { margin: 0; padding: 24px 16px; background: #7fd0f2; color: #5c3148; font: 18px/1.5 sans-serif; }
  main { max-width: 420px; margin: auto; padding: 20px; border: 3px solid #45233f; border-radius: 24px; background: #fff2d6; }
  h1 { margin: 0 0 8px; font-size: 26px; text-align: center; }
  fieldset { margin: 16px 0; padding: 0; border: 0; }
  legend { font-weight: bold; }
  label { display: inline-block; margin: 6px 6px 0 0; padding: 6px 12px; border-radius: 16px; background: #f3dcb2; }
  label:has(:checked) { background: #ffbe2b; }
  textarea { box-sizing: border-box; width: 100%; margin-top: 6px; padding: 8px; border: 2px solid #dcb987; border-radius: 12px; background: #fffbea; color: inherit; font: inherit; }
  button { display: block; width: 200px; margin: 20px auto 0; padding: 12px; border: 3px solid #45233f; border-radius: 20px; background: #6cc43f; color: #fff; font: bold 22px sans-serif; }
  p { text-align: center; }
</style>
`;

const form = `<h1>菜园想听听你的话</h1>
<p>四个问题，想答哪个答哪个。</p>
<form method="post">${questions.map(fieldOf).join("")}<button>交给园丁</button></form>`;

const thanks = "<h1>谢谢你！</h1><p>每一句我们都会读。<br>回到游戏里去吧，豆子们在等你。</p>";
const sorry = "<h1>哎呀</h1><p>信箱卡住了，请回到上一页再交一次。</p>";

function fieldOf({ name, text, choices }: (typeof questions)[number]): string {
  const options = choices?.map(
    (choice) => `<label><input type="radio" name="${name}" value="${choice}"> ${choice}</label>`,
  );
  const field = options?.join("") ?? `<textarea name="${name}" rows="2" aria-label="${text}"></textarea>`;
  return `<fieldset><legend>${text}</legend>${field}</fieldset>`;
}
