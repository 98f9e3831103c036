import { inPackage } from "#layout";

export default inPackage("ResourcesAnime", {
  /** Empty: what flies is made when it is needed. */
  ResourcesAnimeView: <component width={750} height={1334} touchThrough touchable={false} />,
});
