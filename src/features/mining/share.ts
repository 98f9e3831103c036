/** Ten-thousandths as the player reads them, with as few digits as they need. */
export const share = (rate: number): string => `${rate / 100}%`;

export const plus = (rate: number): string => `+${share(rate)}`;
