import { mkdtempSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { WebSocket } from "ws";
import { type Driver, onScreen } from "./driver";

const port = 9377;

/** Firefox, by WebDriver BiDi: it is touched as a phone is. */
export async function openFirefox(program = "firefox-esr"): Promise<Driver> {
  const profile = mkdtempSync(join(tmpdir(), "firefox-"));
  // Else it draws no games without a graphics card.
  writeFileSync(join(profile, "user.js"), 'user_pref("webgl.force-enabled", true);');
  const words = ["--profile", profile, "--remote-debugging-port", `${port}`, "--no-remote"];
  const end = onScreen(program, ...words);
  const socket = await connect();
  const answers = new Map<number, (answer: { result: never; error?: string; message?: string }) => void>();
  socket.on("message", (data) => {
    const answer = JSON.parse(`${data}`);
    answers.get(answer.id)?.(answer);
  });
  let sent = 0;
  const ask = async <T>(method: string, params: object): Promise<T> => {
    const id = ++sent;
    const answer = new Promise<{ result: T; error?: string; message?: string }>((done) =>
      answers.set(id, done as never),
    );
    socket.send(JSON.stringify({ id, method, params }));
    const { result, error, message } = await answer;
    if (error) throw new Error(`${method}: ${message}`);
    return result;
  };
  await ask("session.new", { capabilities: {} });
  const { contexts } = await ask<{ contexts: { context: string }[] }>("browsingContext.getTree", {});
  const { context } = contexts[0];
  await ask("browsingContext.setViewport", { context, viewport: { width: 375, height: 667 } });
  return {
    open: async (url) => void (await ask("browsingContext.navigate", { context, url, wait: "none" })),
    async evaluate(expression) {
      const { result } = await ask<{ result: { value?: string } }>("script.evaluate", {
        expression: `JSON.stringify(${expression})`,
        target: { context },
        awaitPromise: true,
      });
      return result.value === undefined ? undefined : JSON.parse(result.value);
    },
    async act(...inputs) {
      await ask("input.performActions", { context, actions: inputs });
    },
    finger: "touch",
    async picture() {
      const { data } = await ask<{ data: string }>("browsingContext.captureScreenshot", { context });
      return Buffer.from(data, "base64");
    },
    async close() {
      socket.close();
      end();
    },
  };
}

async function connect(): Promise<WebSocket> {
  for (let tries = 0; tries < 100; tries++) {
    await new Promise((resolve) => setTimeout(resolve, 500));
    const socket = new WebSocket(`ws://127.0.0.1:${port}/session`);
    const isOpen = await new Promise((done) => {
      socket.once("open", () => done(true)).once("error", () => done(false));
    });
    if (isOpen) return socket;
  }
  throw new Error("Firefox did not start.");
}
