import { format } from "../../shared/text";

const music = [1, 2, 3, 4, 5, 6, 7].map((part) => format("resources/Music/bgm_kaichang{0}.mp3", part));

/** Everything that the opening film needs: the film, its closing bubble, the white flash and the music. */
export const openAnimAsset: readonly string[] = [
  "resources/animation/AnimFolder/OpenAnim1/OpenAnim.lh",
  "resources/animation/085-heji3-dabao/085-heji3_QiPao.lh",
  "resources/animation/083-heji1-dabao/083-heji_White.lh",
  ...music,
];
