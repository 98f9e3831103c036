import type { TableText } from "./texts";

/** The quality ladder 0 to 14, shared by items, equipment and skills. */

/** Text key of the name. */
export const QualityName: readonly TableText[] = [
  "l156",
  "l157",
  "l158",
  "l159",
  "l160",
  "l161",
  "l162",
  "l163",
  "l164",
  "l165",
  "l166",
  "l166",
  "l166",
  "l166",
  "l166",
];

/** Text colours for bright grounds. */
export const QualityColor: readonly string[] = [
  "#737373",
  "#00BC1F",
  "#0094D1",
  "#B744D0",
  "#B744D0",
  "#B744D0",
  "#E57B14",
  "#E57B14",
  "#E57B14",
  "#E57B14",
  "#FF4D5A",
  "#FF4D5A",
  "#FF4D5A",
  "#FF4D5A",
  "#FF4D5A",
];

/** Text colours for dark grounds; the usual set. */
export const QualityColorDim: readonly string[] = [
  "#D3D3D3",
  "#A0FF37",
  "#70DFFF",
  "#E66FFF",
  "#E66FFF",
  "#E66FFF",
  "#FF8726",
  "#FF8726",
  "#FF8726",
  "#FF8726",
  "#FF4D5A",
  "#FF4D5A",
  "#FF4D5A",
  "#FF4D5A",
  "#FF4D5A",
];

/** Skin of skeletal effects that take the quality's colour. */
export const QualityPyList: readonly string[] = [
  "bai",
  "lv",
  "lan",
  "zi",
  "zi",
  "zi",
  "cheng",
  "cheng",
  "cheng",
  "cheng",
  "hong",
  "hong",
  "hong",
  "hong",
  "hong",
];
