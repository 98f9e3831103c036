import { type Driver, onScreen } from "./driver";

const port = 9378;
const browser = "/usr/lib/x86_64-linux-gnu/webkit2gtk-4.1/MiniBrowser";

/** WebKit as Debian has it, by WebDriver. It knows no touches: a mouse plays. */
export async function openWebKit(): Promise<Driver> {
  const end = onScreen("WebKitWebDriver", `--port=${port}`);
  const ask = async <T>(method: string, path: string, body?: object): Promise<T> => {
    const reply = await fetch(`http://127.0.0.1:${port}${path}`, {
      method,
      body: body && JSON.stringify(body),
    });
    const { value } = (await reply.json()) as { value: T & { error?: string; message?: string } };
    if (!reply.ok) throw new Error(`${path}: ${value.error} ${value.message}`);
    return value;
  };
  while (!(await ask("GET", "/status").catch(() => null)))
    await new Promise((resolve) => setTimeout(resolve, 300));
  const options = { "webkitgtk:browserOptions": { binary: browser, args: ["--automation"] } };
  const { sessionId } = await ask<{ sessionId: string }>("POST", "/session", {
    capabilities: { alwaysMatch: options },
  });
  const session = `/session/${sessionId}`;
  await ask("POST", `${session}/window/rect`, { width: 447, height: 860 });
  return {
    open: (url) => ask("POST", `${session}/url`, { url }),
    evaluate: (expression) =>
      ask("POST", `${session}/execute/sync`, { script: `return ${expression}`, args: [] }),
    act: (...inputs) => ask("POST", `${session}/actions`, { actions: inputs }),
    finger: "mouse",
    async picture() {
      return Buffer.from(await ask<string>("GET", `${session}/screenshot`), "base64");
    },
    async close() {
      await ask("DELETE", session);
      end();
    },
  };
}
