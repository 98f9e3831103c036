import { vi } from "vitest";

/** Silences what the game tells of itself. Errors still show. */
export function quiet(): void {
  for (const method of ["log", "info", "warn"] as const) vi.spyOn(console, method).mockReturnValue();
}
