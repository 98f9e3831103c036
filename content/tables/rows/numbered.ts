/** Rows 1 to `count`. */
export const numbered = <Row>(count: number, row: (id: number) => Row): Record<number, Row> =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [index + 1, row(index + 1)]));
