type Operation = (...args: unknown[]) => unknown;

/**
 * The publisher's SDK as the page of a mini-game offers it, under a global name. Each operation answers later with
 * success or failure, or never.
 */
export class HostSdk {
  constructor(private readonly sdk: object | undefined) {}

  has(name: string): boolean {
    return typeof this.operation(name) === "function";
  }

  /** What the host lacks fails. */
  async call<Answer = unknown>(name: string, ...args: unknown[]): Promise<Answer> {
    const operation = this.operation(name);
    if (!operation) throw new Error(`no ${name}`);
    return (await operation.apply(this.sdk, args)) as Answer;
  }

  private operation(name: string): Operation | undefined {
    return (this.sdk as Record<string, Operation | undefined> | undefined)?.[name];
  }
}
