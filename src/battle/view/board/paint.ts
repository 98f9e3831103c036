import { type Node3D, UiPackage } from "../../../engine";

/** Draws a picture of a UI package about the node's middle; tells its width, 0 when it is not there. */
export function paint(node: Node3D, image: string): number {
  const picture = UiPackage.findImage(image, null)?.texture;
  if (!picture) return 0;
  const { sourceWidth: width, sourceHeight: height } = picture;
  node.graphics.drawImage(picture, -width / 2, height / 2, width, -height);
  return width;
}
