// The fullest moment of a fight: what both sides draw, and where it is in each frame.
import type { SkeletonFile } from "../../src/engine/spine/format";

export const kinds = 8;
export const counts = { pieces: 42, monsters: 100, effects: 60, numbers: 50 };
export const width = 750;
export const height = 1334;

export function canvas(
  width: number,
  height: number,
  paint: (c: CanvasRenderingContext2D) => void,
): HTMLCanvasElement {
  const element = document.createElement("canvas");
  element.width = width;
  element.height = height;
  paint(element.getContext("2d")!);
  return element;
}
const blob = (c: CanvasRenderingContext2D, x: number, y: number, w: number, h: number, color: string) => {
  c.fillStyle = color;
  c.beginPath();
  c.ellipse(x + w / 2, y + h / 2, w / 2 - 1, h / 2 - 1, 0, 0, 7);
  c.fill();
};
export const colorOf = (i: number) => `hsl(${i * 45} 70% 55%)`;
/** Parts of a bug: 0 body, 1 head, 2 leg, 3 eye. */
export const bugPage = (kind: number) =>
  canvas(128, 128, (c) => {
    blob(c, 0, 0, 64, 48, colorOf(kind));
    blob(c, 64, 0, 32, 32, colorOf(kind + 1));
    blob(c, 64, 64, 8, 28, "#333");
    blob(c, 96, 64, 12, 12, "#fff");
  });
export const heroPicture = (i: number) =>
  canvas(100, 100, (c) => {
    blob(c, 10, 10, 80, 80, colorOf(i));
    c.fillStyle = "#000";
    c.fillText(String(i), 45, 50);
  });
/** 4 x 2 frames of a spark. */
export const bookPage = (kind: number) =>
  canvas(256, 128, (c) => {
    for (let i = 0; i < 8; i++)
      blob(
        c,
        (i % 4) * 64 + 28 - i * 4,
        Math.floor(i / 4) * 64 + 28 - i * 4,
        8 + i * 7,
        8 + i * 7,
        colorOf(kind + i),
      );
  });
export const digitsPage = () =>
  canvas(320, 40, (c) => {
    c.font = "bold 36px sans-serif";
    c.fillStyle = "#fff";
    for (let i = 0; i < 10; i++) c.fillText(String(i), i * 32 + 4, 34);
  });

const leg = (i: number) => ({
  name: `leg${i}`,
  parent: "body",
  x: -20 + (i % 3) * 20,
  y: i < 3 ? -16 : 16,
  rotation: i < 3 ? 0 : 180,
});
export const bug: SkeletonFile = {
  bones: [
    { name: "root" },
    { name: "body", parent: "root", y: 30 },
    { name: "head", parent: "body", x: 34 },
    ...[0, 1, 2, 3, 4, 5].map(leg),
  ],
  slots: [
    ...[0, 1, 2, 3, 4, 5].map((i) => ({ name: `leg${i}`, bone: `leg${i}`, attachment: "leg" })),
    { name: "body", bone: "body", attachment: "body" },
    { name: "head", bone: "head", attachment: "head" },
    { name: "eye0", bone: "head", attachment: "eye" },
    { name: "eye1", bone: "head", attachment: "eye" },
  ],
  skins: [
    {
      name: "default",
      attachments: {
        ...Object.fromEntries(
          [0, 1, 2, 3, 4, 5].map((i) => [`leg${i}`, { leg: { width: 8, height: 28, y: -10 } }]),
        ),
        body: { body: { width: 64, height: 48 } },
        head: { head: { width: 32, height: 32 } },
        eye0: { eye: { width: 12, height: 12, x: 6, y: 8 } },
        eye1: { eye: { width: 12, height: 12, x: 6, y: -8 } },
      },
    },
  ],
  animations: {
    walk: {
      bones: {
        ...Object.fromEntries(
          [0, 1, 2, 3, 4, 5].map((i) => [
            `leg${i}`,
            {
              rotate: [
                { angle: 0 },
                { time: 0.2, angle: i % 2 ? 30 : -30 },
                { time: 0.6, angle: i % 2 ? -30 : 30 },
                { time: 0.8, angle: 0 },
              ],
            },
          ]),
        ),
        body: { translate: [{}, { time: 0.4, y: 4 }, { time: 0.8 }] },
      },
    },
  },
  atlas: {
    pages: [{ name: "page", width: 128, height: 128 }],
    regions: {
      body: { page: 0, x: 0, y: 0, width: 64, height: 48 },
      head: { page: 0, x: 64, y: 0, width: 32, height: 32 },
      leg: { page: 0, x: 64, y: 64, width: 8, height: 28 },
      eye: { page: 0, x: 96, y: 64, width: 12, height: 12 },
    },
  },
};

/** Places in the scene, y up, from the board's centre. */
export const piecePlace = (i: number) => ({ x: (i % 7) * 100 - 300, y: 250 - Math.floor(i / 7) * 100 });
export const monsterPlace = (i: number, frame: number) => ({
  x: ((i * 73) % 700) - 350 + 20 * Math.sin((frame + i * 9) / 30),
  y: 900 - ((i * 131 + frame * 1.5) % 1300),
});
export const effectPlace = (i: number, frame: number) => ({
  x: ((i * 97) % 700) - 350,
  y: ((i * 57 + frame * 4) % 1200) - 500,
});
export const numberPlace = (i: number) => ({ x: 40 + ((i * 61) % 640), y: 200 + ((i * 157) % 900) });
/** x, y, scale and alpha of a flying number. */
export const fly = (t: number) =>
  [
    10 * t,
    -80 * t,
    t < 0.2 ? 0.6 + 3 * t : 1.2 - (t - 0.2) * 0.4,
    t < 0.7 ? 1 : 1 - (t - 0.7) / 0.3,
  ] as const;
export const numberText = (i: number, round: number) => String(1000 + ((i * 7919 + round * 613) % 9000));
