import type { ImageProps } from "../../shared/layout/format";
import { UiPackage } from "./package";
import { UiPicture } from "./picture";

/** An image of a package, as large as it is drawn unless the layout says otherwise. */
export class UiImage extends UiPicture {
  override setup(props: ImageProps, home: UiPackage | null): void {
    const image = UiPackage.findImage(props.src, home);
    this.show(image);
    if (image) this.setSize(image.texture.sourceWidth, image.texture.sourceHeight);
    super.setup(props, home);
    if (props.flip) this.flip = props.flip;
    if (props.fill) this.fill = props.fill;
  }
}
