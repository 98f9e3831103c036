/** One request; exactly one of "complete" (text) and "error" (description) comes, later. */
export declare function httpRequest(
  url: string,
  options: { method?: "get" | "post"; data?: string; headers?: Record<string, string> },
  complete: (text: string) => void,
  error: (description: string) => void,
): void;
