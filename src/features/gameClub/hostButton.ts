import { Address, page, type UiObject } from "../../engine";

/** The button into the club, which the host draws over the game: only that one may lead there. */
export interface HostButton {
  onTap(handler: () => void): void;
  show(): void;
  hide(): void;
  destroy(): void;
}

type Place = (x: number, y: number) => { leftPos: number; topPos: number };
type Size = (width: number, height: number) => { w: number; h: number };
type Create = (options: object) => HostButton;

const picture = "resources/UI/Image/BigTexture/yxq_btn_01.png";

/** Over the game's own button; null on pages without a club. */
export function createHostButton(under: UiObject): HostButton | null {
  const place = page.global<Place>("GetWxPos");
  const size = page.global<Size>("GetWxSize");
  const create = page.global<Create>("pqCreateGameClubButton");
  if (!place || !size || !create) return null;
  const { x, y } = under.localToGlobal();
  const { leftPos: left, topPos: top } = place(x, y);
  const { w: width, h: height } = size(under.width, under.height);
  const image = Address.format(picture);
  return create({ type: "image", icon: "green", image, style: { left, top, width, height } });
}
