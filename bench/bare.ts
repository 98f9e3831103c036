import "pixi.js/text";
import { Container, ImageSource, Sprite, Text, Texture, WebGLRenderer } from "pixi.js";
import {
  type Draw,
  height,
  label,
  labelPlace,
  picture,
  spritePlace,
  spriteSize,
  sprites,
  texts,
  width,
} from "./scene";

export async function start(host: HTMLElement): Promise<Draw> {
  const renderer = new WebGLRenderer();
  const resolution = host.clientWidth / width;
  await renderer.init({ width, height, resolution, antialias: false, skipExtensionImports: true });
  host.append(renderer.canvas);

  const file = await fetch(picture);
  const resource = await createImageBitmap(await file.blob());
  const texture = new Texture({ source: new ImageSource({ resource }) });
  const root = new Container();
  const moving = Array.from({ length: sprites }, () => {
    const sprite = root.addChild(new Sprite(texture));
    sprite.setSize(spriteSize);
    return sprite;
  });
  const style = { fontSize: 24, fill: "#ffffff", stroke: { color: "#000000", width: 4 } };
  for (let index = 0; index < texts; index++) {
    root.addChild(new Text({ text: label(index), style })).position.copyFrom(labelPlace(index));
  }
  return (frame) => {
    for (const [index, sprite] of moving.entries()) sprite.position.copyFrom(spritePlace(index, frame));
    renderer.render(root);
  };
}
