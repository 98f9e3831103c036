import {
  Callback,
  FrameLoop,
  loader,
  Node2D,
  Sprite,
  stage,
  startEngine,
  type Texture,
  UiText,
} from "../src/engine";
import { type Draw, label, labelPlace, picture, spritePlace, spriteSize, sprites, texts } from "./scene";

export async function start(host: HTMLElement): Promise<Draw> {
  await startEngine(host);
  FrameLoop.stop();
  const texture = await new Promise<Texture>((loaded) => loader.load(picture, Callback.make(null, loaded)));
  const root = stage.addChild(new Node2D());
  const moving = Array.from({ length: sprites }, () => {
    const sprite = root.addChild(new Sprite());
    sprite.size(spriteSize, spriteSize).image = texture;
    return sprite;
  });
  for (let index = 0; index < texts; index++) {
    const text = new UiText();
    text.text = label(index);
    text.stroke = 4;
    const { x, y } = labelPlace(index);
    text.setXY(x, y);
    root.addChild(text.node);
  }
  return (frame) => {
    for (const [index, sprite] of moving.entries()) {
      const { x, y } = spritePlace(index, frame);
      sprite.pos(x, y);
    }
    FrameLoop.step();
  };
}
