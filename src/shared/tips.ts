/** What the server tells the player in words of its own. */
export enum TipType {
  TT_TIPS = 1,
  TT_SRV_ERR = 8,
}
