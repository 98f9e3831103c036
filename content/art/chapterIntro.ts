import type { ArtFile } from "#layout";
import { landmarks, lands } from "./draw/landmarks";
import { all, at, box, numbered, picture, stroke, within } from "./draw/pen";
import * as scenery from "./draw/scenery";
import { ink, mix, plain } from "./palette";

const width = 620;
const height = 176;
const perLand = landmarks.length / lands.length;

/** The landmarks of a land's chapters, one behind the other. */
export default [
  {
    package: "resources/UI/Image/BigTexture",
    images: numbered(
      "land_",
      lands,
      ({ grass }, index) => {
        const frame = box(3, 3, width - 6, height - 6, 22);
        const far = mix(plain(grass), "#bfe6f5", 0.5);
        return picture(
          width,
          height,
          within(
            frame,
            all(
              scenery.sky("morning", width, height),
              scenery.cloud(420, 34, 0.4),
              scenery.hill(width, height, far, 76, 58, 80, 56, 74),
              scenery.hill(width, height, plain(grass), 100, 92, 98, 90, 102),
              ...landmarks
                .slice(index * perLand, (index + 1) * perLand)
                .map((landmark, place) => at(182 + place * 96, 106 + (place % 2) * 6, landmark, 0.38)),
            ),
          ),
          stroke(frame, ink, 5),
        );
      },
      1,
    ),
  },
] satisfies ArtFile;
