/** The pieces that every window is made of. */
export { Bar, MoneyChip } from "./bars";
export { Button, type ButtonKind, PriceButton, TwoLineButton } from "./button";
export { Filter } from "./filter";
export {
  Card,
  Celebration,
  CloseButton,
  celebration,
  Frame,
  Middle,
  PopUp,
  TitleNode,
  TitlePlate,
  Well,
} from "./frame";
export { CostItem, EquipIcon, ItemIcon, itemSize } from "./item";
export { LadderRows, LadderStep, ladder, ReadyIcon } from "./ladder";
export { Holder, Mask, RedDot, Toggle } from "./marks";
export {
  BalanceBar,
  cardsWidth,
  dockAction,
  Footer,
  Ground,
  HeadPicture,
  HelpButton,
  HubPage,
  Page,
  PageTitle,
  page,
  rowsAboveFooter,
  TimeChip,
  Tray,
  trayRows,
} from "./page";
export { PointBar, PointChest } from "./points";
export {
  AwardList,
  Empty,
  GoalRow,
  GoodsCell,
  OfferRow,
  RankRow,
  RowCard,
  SectionBody,
  SectionHead,
} from "./rows";
export { BottomNode, ListPanel, Tab, TabList, TabPanel, tabSize } from "./tabs";
export { Body, Bright, Heading, Note, On } from "./text";
