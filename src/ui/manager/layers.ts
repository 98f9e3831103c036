/** The layers in which windows stand, from the back to the front. */
export enum ViewCell {
  /** Pages of the home screen, login and server choice. */
  UIBottom = 1,
  /** The home screen itself. */
  UIBottom1,
  UIBottom2,
  /** The currency bar. */
  Money,
  /** Full-screen pages of features. */
  FullBottom,
  FullBottom1,
  /** Pop-ups over the current page. */
  UIBottom3,
  UIBottomTab,
  InGameTop,
  /** Activity pop-ups, one at a time. */
  UIActivePop,
  /** Results and rewards, one at a time. */
  UIBottomPop,
  UIBottomMax,
  View_3d,
  UITop,
  /** The tutorial's overlay. */
  UIGuide,
  /** Notices, tips and dialogs. */
  UITips,
  OpenAnim,
  /** No windows: the answer to each tap is drawn here. */
  UIPlayerClick,
  /** No windows: effects that others copy play here. */
  UICloneEffNode,
  /** One past the last. */
  Max,
}

/** Names of the layers' containers, by layer. */
export const ViewCellName: Readonly<Record<number, string>> = ViewCell;

/** Layers whose windows open at full size and close at once. */
export const ViewCellNoAnim: Readonly<Record<number, true | undefined>> = {
  [ViewCell.UIBottom2]: true,
  [ViewCell.Money]: true,
  [ViewCell.FullBottom]: true,
};
