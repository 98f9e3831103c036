/** What both sides draw. */
export const sprites = 1000;
export const texts = 200;
export const picture = "resources/UI/Image/Hero/hero_maxmodel_1_1.png";
export const spriteSize = 64;
export const width = 750;
export const height = 1334;

export const label = (index: number) => `第${index}位英雄`;
export const labelPlace = (index: number) => ({ x: (index % 8) * 90, y: Math.floor(index / 8) * 50 });

/** Where the n-th picture is in a frame. */
export const spritePlace = (index: number, frame: number) => ({
  x: ((index * 37 + frame * 3) % width) - 20,
  y: ((index * 91 + frame * 2) % height) - 20,
});

/** Draws one frame. */
export type Draw = (frame: number) => void;
