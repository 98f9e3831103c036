import { guard, keepReporting } from "../core/guard";

interface Request {
  method?: "get" | "post";
  data?: string;
  headers?: Record<string, string>;
  /** Milliseconds after which there is an answer or an error. */
  limit?: number;
}

/** One request; exactly one of "complete" (text) and "error" (description) comes, later. */
export function httpRequest(
  url: string,
  options: Request,
  complete: (text: string) => void,
  error: (description: string) => void,
): void {
  const succeed = keepReporting((text: string) => void guard(null, complete, [text]));
  const fail = keepReporting((reason: unknown) => void guard(null, error, [String(reason)]));
  ask(url, options).then(succeed, fail);
}

async function ask(url: string, { method = "get", data, headers, limit }: Request): Promise<string> {
  const body = method === "post" ? data : undefined;
  const line = new AbortController();
  const hangUp = () => line.abort(new Error(`no answer: ${url}`));
  const timer = limit === undefined ? undefined : setTimeout(hangUp, limit);
  try {
    const reply = await fetch(url, { method: method.toUpperCase(), body, headers, signal: line.signal });
    if (!reply.ok) throw new Error(`${reply.status} ${reply.statusText}: ${url}`);
    return await reply.text();
  } finally {
    clearTimeout(timer);
  }
}
