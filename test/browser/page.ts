import { type Browser, type BrowserContext, type CDPSession, chromium, type Page } from "playwright-core";
import { afterAll, beforeAll, inject } from "vitest";
import type { Inspected } from "../../src/engine";
import { knowTheGame } from "../../tools/browser";

let browser: Browser;
beforeAll(async () => {
  browser = await chromium.connect(inject("browser"));
});
afterAll(() => browser.close());

interface Point {
  x: number;
  y: number;
}

/** One open page of the game, used as a player with one finger would. Nodes are named as by the page's `inspect`. */
export class GamePage {
  /** What the page has written as errors. */
  readonly errors: string[] = [];

  private constructor(
    readonly page: Page,
    private readonly context: BrowserContext,
    private readonly input: CDPSession,
  ) {}

  /**
   * Each opened page has a device of its own: storage and cache start empty. A stranger meets the opening film, the
   * first battle and the guides; everybody else has seen them.
   */
  static async open(path = "", size = { width: 375, height: 667 }, isStranger = false): Promise<GamePage> {
    const context = await browser.newContext({ viewport: size, hasTouch: true });
    if (!isStranger) await knowTheGame(context);
    // As long as a busy machine needs.
    context.setDefaultTimeout(120_000);
    const page = await context.newPage();
    const game = new GamePage(page, context, await context.newCDPSession(page));
    page.on("console", (line) => line.type() === "error" && game.errors.push(line.text()));
    page.on("pageerror", (error) => game.errors.push(String(error)));
    await page.goto(inject("game") + path);
    return game;
  }

  close(): Promise<void> {
    return this.context.close();
  }

  /** Waits until the node can be seen; with a text, until it shows that. */
  async find(node: string, text?: string): Promise<Inspected> {
    const found = await this.page.waitForFunction(
      ([node, text]) => {
        const { inspect } = globalThis as unknown as { inspect?: (path: string) => Inspected | null };
        const seen = inspect?.(node!);
        return seen?.visible && (text === undefined || seen.text === text) ? seen : null;
      },
      [node, text],
    );
    return (await found.jsonValue())!;
  }

  async tap(node: string): Promise<void> {
    const at = await this.middle(node);
    await this.touch("touchStart", at);
    await this.touch("touchEnd");
  }

  /** Taps there until it has gone: good news and questions take no tap at first. */
  async tapAway(node: string): Promise<void> {
    const isThere = (node: string) =>
      (globalThis as unknown as { inspect(path: string): Inspected | null }).inspect(node)?.visible ?? false;
    const { x, y } = await this.middle(node, false);
    while (await this.page.evaluate(isThere, node)) {
      await this.page.touchscreen.tap(x, y);
      await this.page.waitForTimeout(700);
    }
  }

  /** Presses on the node and pulls the finger away, in steps as a hand does. */
  async drag(node: string, x: number, y: number, steps = 10): Promise<void> {
    await this.dragFrom(await this.middle(node), x, y, steps);
  }

  /** At once, whatever lies there. */
  async dragFrom(start: Point, x: number, y: number, steps = 10): Promise<void> {
    await this.touch("touchStart", start);
    for (let step = 1; step <= steps; step++) {
      await this.touch("touchMove", { x: start.x + (x * step) / steps, y: start.y + (y * step) / steps });
      await this.frame();
    }
    await this.touch("touchEnd");
  }

  /** Taps the input and types. */
  async type(node: string, text: string): Promise<void> {
    await this.tap(node);
    await this.page.waitForSelector("input:focus, textarea:focus");
    await this.page.keyboard.type(text);
  }

  /** From the login window to the home screen. */
  async signIn(account: string): Promise<void> {
    await this.type("AccinputLabel", account);
    await this.page.keyboard.press("Enter");
    await this.tap("EnterGame");
    await this.find("MainView");
  }

  /** Lets the game draw. */
  async frame(count = 1): Promise<void> {
    await this.page.evaluate(async (count) => {
      for (let i = 0; i < count; i++) await new Promise(requestAnimationFrame);
    }, count);
  }

  /** Where to touch the node, once it has come to rest and takes taps. */
  private async middle(node: string, isButton = true): Promise<Point> {
    let before: Point = { x: Number.NaN, y: Number.NaN };
    for (;;) {
      const { x, y, width, height, reached } = await this.find(node);
      const now = { x: x + width / 2, y: y + height / 2 };
      if ((reached || !isButton) && Math.hypot(now.x - before.x, now.y - before.y) < 0.5) return now;
      before = now;
      // The end of a scroll is slow.
      await this.frame(4);
    }
  }

  private touch(type: "touchStart" | "touchMove" | "touchEnd", point?: Point): Promise<unknown> {
    return this.input.send("Input.dispatchTouchEvent", { type, touchPoints: point ? [point] : [] });
  }
}
