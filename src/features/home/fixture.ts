import { vi } from "vitest";
import { frames } from "../../ui/fixture";
import { HomeNews, News } from "./HomeNews";

/** For tests: whom news reaches from now on; in the garden everybody. */
export const hearNews = (audience: News | 0 = News.Guide) =>
  vi.spyOn(HomeNews, "audience", "get").mockReturnValue(audience);

/** For tests: long enough in the garden for the next news. */
export async function waitForNews(): Promise<void> {
  hearNews();
  await frames(50);
}
