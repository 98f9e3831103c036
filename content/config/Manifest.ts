import { brand } from "../art/brand";

/** How the game stands on a phone's home screen. */
export default {
  name: brand.name,
  short_name: brand.name,
  start_url: "../..",
  display: "standalone",
  orientation: "portrait",
  theme_color: "#7fd0f2",
  background_color: "#7fd0f2",
  icons: [{ src: "../UI/Image/icon.png", sizes: "192x192", type: "image/webp" }],
};
