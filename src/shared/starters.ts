/** The heroes with whom every player begins: two pairs that help each other from the first battle on. */
export const starters: readonly number[] = [1, 8, 4, 10];
