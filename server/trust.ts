import type { IncomingMessage } from "node:http";
import { isIP } from "node:net";

const Loopback = /^(127\.|::1$|::ffff:127\.)/;

/**
 * Whether a request comes from this machine (`open`: or from another one) and names the server as we expect it.
 * A strange host name is a web site that had its name point here, to be let in as this game's own page.
 */
export function isExpected({ headers, socket }: IncomingMessage, open: boolean): boolean {
  const host = hostName(headers.host);
  const isKnownName = host === "localhost" || isIP(host) !== 0;
  return isKnownName && (open || Loopback.test(socket.remoteAddress ?? ""));
}

/** Whether the page that opens the socket was loaded from here. */
export function isOwnPage({ headers }: IncomingMessage): boolean {
  return URL.canParse(headers.origin ?? "") && new URL(headers.origin!).host === headers.host;
}

function hostName(host = ""): string {
  return URL.canParse(`http://${host}`) ? new URL(`http://${host}`).hostname.replace(/[[\]]/g, "") : "";
}
