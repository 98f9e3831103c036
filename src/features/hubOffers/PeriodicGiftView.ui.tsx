/*
 * Lays out a list page of offer rows, with a picture and a note centred above the dock.
 * `PeriodicGiftView` finds that part by the name `WayNode` to show or hide it.
 */
import { inPackage } from "#layout";
import { Note, OfferRow, page } from "../../ui/layout";
import { ListPage } from "../activity/pieces";

/**
 * Sets the component's size, its centring and the note's width, so the three stay in step.
 */
const picture = { width: 560, height: 260 };

export default inPackage("PeriodicGift", {
  PeriodicGiftView: (
    <ListPage item="PeriodicGiftListItem">
      <component
        name="WayNode"
        {...picture}
        x={(page.width - picture.width) / 2}
        bottom={page.dock + 16}
        touchThrough
      >
        <image src="shelf_way" />
        <Note text="新篮子正在路上" size={24} y={-8} width={picture.width} height={36} align="center" />
      </component>
    </ListPage>
  ),
  PeriodicGiftListItem: <OfferRow />,
});
