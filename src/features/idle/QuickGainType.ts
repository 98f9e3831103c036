/** What the quick-gain window is opened for. */
export enum QuickGainType {
  Minimg = 0,
  Hang = 1,
}
