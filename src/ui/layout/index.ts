/** The pieces that every window is made of. */
export { Bar, MoneyChip } from "./bars";
export { Button, type ButtonKind, PriceButton, TwoLineButton } from "./button";
export { Card, Celebration, celebration, Frame, Middle, PopUp, TitleNode, Well } from "./frame";
export { CostItem, EquipIcon, ItemIcon, itemSize } from "./item";
export { Holder, Mask, RedDot, Toggle } from "./marks";
export { BottomNode, ListPanel, Tab, TabList, tabSize } from "./tabs";
export { Body, Bright, Heading, Note, On } from "./text";
