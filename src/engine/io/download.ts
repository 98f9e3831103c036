import { engineTimer } from "../core/clock";
import { page } from "../page";

/** Brings a file. Rejects with `Missing` when asking again is of no use, with anything else when it may be. */
export type Fetcher = (fullUrl: string) => Promise<Uint8Array<ArrayBuffer>>;

/** The file is not there. */
export class Missing extends Error {}

/** The download was taken back before it began. */
export class Cancelled extends Error {}

/** Milliseconds without a byte after which a download counts as failed. */
const silence = 10_000;

/** A file that has been asked for, and the line on which it comes. */
interface Asked {
  reply: Promise<Response>;
  line: AbortController;
}

/** The page has asked for some files while the scripts loaded; each answer can be read once. */
function ask(fullUrl: string): Asked {
  const early = page.global<Map<string, Asked>>("earlyFiles");
  const asked = early?.get(fullUrl);
  early?.delete(fullUrl);
  if (asked) return asked;
  const line = new AbortController();
  return { reply: fetch(fullUrl, { signal: line.signal }), line };
}

async function fetchFile(fullUrl: string): Promise<Uint8Array<ArrayBuffer>> {
  const asked = ask(fullUrl);
  const hangUp = () => asked.line.abort(new Error("nothing came"));
  let timer = setTimeout(hangUp, silence);
  try {
    const reply = await asked.reply;
    if (reply.status === 404 || reply.status === 410) throw new Missing(`${reply.status}`);
    if (!reply.ok) throw new Error(`${reply.status} ${reply.statusText}`);
    const parts: Uint8Array<ArrayBuffer>[] = [];
    const reader = reply.body!.getReader();
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      parts.push(part.value);
      clearTimeout(timer);
      timer = setTimeout(hangUp, silence);
    }
    return join(parts);
  } finally {
    clearTimeout(timer);
  }
}

/** Most files come in one piece. */
function join(parts: Uint8Array<ArrayBuffer>[]): Uint8Array<ArrayBuffer> {
  if (parts.length === 1) return parts[0];
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let end = 0;
  for (const part of parts) {
    whole.set(part, end);
    end += part.length;
  }
  return whole;
}

let fetcher: Fetcher = fetchFile;

/** Tests bring files their own way; null: by HTTP again. */
export function setFetcher(replacement: Fetcher | null): void {
  fetcher = replacement ?? fetchFile;
}

interface Download {
  fullUrl: string;
  /** Asked anew at each choice: a later caller may be in a greater hurry. */
  priority: () => number;
  failures: number;
  resolve: (bytes: Uint8Array<ArrayBuffer>) => void;
  reject: (reason: unknown) => void;
}

/** The first pause before a further try; each one doubles. */
const pauseMs = 200;

const queue: Download[] = [];
/** Failed ones that wait for their next try. */
const pausing = new Set<Download>();
let running = 0;
let limit = 5;

export const downloads = {
  retries: 1,

  get queued(): number {
    return queue.length;
  },

  get running(): number {
    return running;
  },

  /** Parallel downloads; 0 stops. */
  get limit(): number {
    return limit;
  },

  set limit(parallel: number) {
    limit = parallel;
    fill();
  },

  /** Larger priorities first. */
  add(fullUrl: string, priority: () => number): Promise<Uint8Array<ArrayBuffer>> {
    return new Promise((resolve, reject) => {
      queue.push({ fullUrl, priority, failures: 0, resolve, reject });
      fill();
    });
  },

  /** Starts the first queued download, whatever the limit. */
  next(): void {
    const first = takeFirst();
    if (first) void run(first);
  },

  /** Takes back what has not begun; without an address all of it. */
  cancel(fullUrl?: string): void {
    const matches = (download: Download) => fullUrl === undefined || download.fullUrl === fullUrl;
    for (const download of [...queue, ...pausing].filter(matches)) {
      const index = queue.indexOf(download);
      if (index >= 0) queue.splice(index, 1);
      pausing.delete(download);
      engineTimer.clearAll(download);
      download.reject(new Cancelled());
    }
  },
};

function fill(): void {
  while (running < limit && queue.length > 0) downloads.next();
}

function takeFirst(): Download | undefined {
  let first = 0;
  for (let i = 1; i < queue.length; i++) if (queue[i].priority() > queue[first].priority()) first = i;
  return queue.splice(first, 1)[0];
}

async function run(download: Download): Promise<void> {
  running++;
  try {
    download.resolve(await fetcher(download.fullUrl));
  } catch (error) {
    if (error instanceof Missing || download.failures >= downloads.retries) download.reject(error);
    else pause(download);
  }
  running--;
  fill();
}

function pause(download: Download): void {
  pausing.add(download);
  engineTimer.once(pauseMs * 2 ** download.failures++, download, () => {
    pausing.delete(download);
    queue.push(download);
    fill();
  });
}
