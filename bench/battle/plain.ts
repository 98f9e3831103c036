import { Container, ImageSource, Rectangle, Sprite, Texture, WebGLRenderer } from "pixi.js";
import {
  bookPage,
  bugPage,
  canvas,
  counts,
  type Draw,
  digitsPage,
  effectPlace,
  fly,
  H,
  heroPicture,
  kinds,
  monsterPlace,
  numberPlace,
  numberText,
  type Part,
  piecePlace,
  W,
} from "./art";

export async function start(host: HTMLElement, parts: Part[], options: string[] = []): Promise<Draw> {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: W, height: H, resolution: 0.5, antialias: false, skipExtensionImports: true });
  renderer.limits.maxBatchableTextures = 4;
  host.append(renderer.canvas);
  // One page for everything: the best case.
  const page = canvas(1024, 2048, (c) => {
    for (let i = 0; i < 12; i++) c.drawImage(heroPicture(i), (i % 10) * 100, Math.floor(i / 10) * 100);
    for (let i = 0; i < kinds; i++) c.drawImage(bugPage(i), 0, 0, 64, 48, i * 64, 300, 64, 48);
    for (let i = 0; i < 4; i++) c.drawImage(bookPage(i), i * 256, 400);
    c.drawImage(digitsPage(), 0, 600);
    for (let i = 0; i < kinds; i++) c.drawImage(bugPage(i), i * 128, 700);
  });
  const source = new ImageSource({ resource: page });
  const cut = (x: number, y: number, w: number, h: number) =>
    new Texture({ source, frame: new Rectangle(x, y, w, h) });
  const heroes = Array.from({ length: 12 }, (_, i) =>
    cut((i % 10) * 100, Math.floor(i / 10) * 100, 100, 100),
  );
  const bugs = Array.from({ length: kinds }, (_, i) => cut(i * 64, 300, 64, 48));
  const sparks = Array.from({ length: 4 }, (_, k) =>
    Array.from({ length: 8 }, (_, i) => cut(k * 256 + (i % 4) * 64, 400 + Math.floor(i / 4) * 64, 64, 64)),
  );
  const digits = Array.from({ length: 10 }, (_, i) => cut(i * 32, 600, 32, 40));

  const root = new Container();
  const scene = root.addChild(new Container());
  scene.position.set(W / 2, H / 2);
  const add = (texture: Texture) => {
    const sprite = scene.addChild(new Sprite(texture));
    sprite.anchor.set(0.5);
    return sprite;
  };
  const draws: Draw[] = [];
  if (parts.includes("pieces"))
    for (let i = 0; i < counts.pieces; i++) {
      const { x, y } = piecePlace(i);
      add(heroes[i % 12]).position.set(x, -y);
    }
  if (parts.includes("monsters") && options.includes("posed")) {
    const piece = (kind: number, x: number, y: number, w: number, h: number) =>
      cut(kind * 128 + x, 700 + y, w, h);
    const looks = Array.from({ length: kinds }, (_, k) => [
      piece(k, 0, 0, 64, 48),
      piece(k, 64, 0, 32, 32),
      piece(k, 64, 64, 8, 28),
      piece(k, 96, 64, 12, 12),
    ]);
    for (let i = 0; i < counts.monsters; i++) {
      const node = scene.addChild(new Container());
      const part = (look: number, x: number, y: number) => {
        const sprite = node.addChild(new Sprite(looks[i % kinds][look]));
        sprite.anchor.set(0.5, look === 2 ? 0.1 : 0.5);
        sprite.position.set(x, y);
        return sprite;
      };
      const legs = [0, 1, 2, 3, 4, 5].map((l) => part(2, -20 + (l % 3) * 20, l < 3 ? -14 : -46));
      const body = part(0, 0, -30);
      const head = [part(1, 34, -30), part(3, 40, -38), part(3, 40, -22)];
      draws.push((frame) => {
        const { x, y } = monsterPlace(i, frame);
        node.position.set(x, -y);
        const swing = Math.sin((frame + (i % kinds) * 5) / 8);
        legs.forEach((leg, l) => {
          leg.rotation = (l < 3 ? 0 : Math.PI) + (l % 2 ? 0.5 : -0.5) * swing;
        });
        body.y = -30 + 4 * swing;
        for (const each of head) each.x = 34 + swing;
      });
    }
  } else if (parts.includes("monsters"))
    for (let i = 0; i < counts.monsters; i++) {
      const sprite = add(bugs[i % kinds]);
      draws.push((frame) => {
        const { x, y } = monsterPlace(i, frame);
        sprite.position.set(x, -y);
      });
    }
  if (parts.includes("effects"))
    for (let i = 0; i < counts.effects; i++) {
      const sprite = add(sparks[i % 4][0]);
      if (options.includes("add") && i % 2) sprite.blendMode = "add";
      draws.push((frame) => {
        const { x, y } = effectPlace(i, frame);
        sprite.position.set(x, -y);
        sprite.texture = sparks[i % 4][Math.floor((frame + i) / 3) % 8];
      });
    }
  if (parts.includes("numbers"))
    for (let i = 0; i < counts.numbers; i++) {
      const node = root.addChild(new Container());
      const glyphs = Array.from({ length: 4 }, (_, d) => {
        const glyph = node.addChild(new Sprite());
        glyph.position.set(d * 32 - 64, -40);
        return glyph;
      });
      const at = numberPlace(i);
      draws.push((frame) => {
        const step = frame + i;
        if (step % 50 === 0 || glyphs[0].texture === Texture.EMPTY) {
          const text = numberText(i, step);
          glyphs.forEach((glyph, d) => {
            glyph.texture = digits[Number(text[d])];
          });
        }
        const [x, y, scale, alpha] = fly((step % 50) / 50);
        node.position.set(at.x + x, at.y + y);
        node.scale.set(scale);
        node.alpha = alpha;
      });
    }
  return (frame) => {
    for (const draw of draws) draw(frame);
    renderer.render(root);
  };
}
