const stepsOfCorner = 4;

/** A box with round corners about the middle of a bone, to cut light to. */
export function roundedBox(width: number, height: number, radius: number, y = 0): [x: number, y: number][] {
  return [0, 1, 2, 3].flatMap((corner) =>
    Array.from({ length: stepsOfCorner + 1 }, (_, step): [number, number] => {
      const angle = ((corner + step / stepsOfCorner) * Math.PI) / 2;
      const sideX = corner === 0 || corner === 3 ? 1 : -1;
      const sideY = corner < 2 ? 1 : -1;
      return [
        sideX * (width / 2 - radius) + Math.cos(angle) * radius,
        y + sideY * (height / 2 - radius) + Math.sin(angle) * radius,
      ];
    }),
  );
}
