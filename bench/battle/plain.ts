import { Container, ImageSource, Rectangle, Sprite, Texture, WebGLRenderer } from "pixi.js";
import type { Draw } from "../scene";
import * as art from "./art";
import { counts, kinds } from "./art";

/** One page for everything: the best case. */
function drawPage() {
  const page = art.canvas(1024, 1024, (c) => {
    for (let i = 0; i < 12; i++) c.drawImage(art.heroPicture(i), (i % 10) * 100, Math.floor(i / 10) * 100);
    for (let i = 0; i < 4; i++) c.drawImage(art.bookPage(i), i * 256, 400);
    c.drawImage(art.digitsPage(), 0, 600);
    for (let i = 0; i < kinds; i++) c.drawImage(art.bugPage(i), i * 128, 700);
  });
  const source = new ImageSource({ resource: page });
  return (x: number, y: number, width: number, height: number) =>
    new Texture({ source, frame: new Rectangle(x, y, width, height) });
}
type Cut = ReturnType<typeof drawPage>;

const each = <T>(count: number, make: (index: number) => T) =>
  Array.from({ length: count }, (_, i) => make(i));

function addTo(scene: Container, texture: Texture, anchorY = 0.5): Sprite {
  const sprite = scene.addChild(new Sprite(texture));
  sprite.anchor.set(0.5, anchorY);
  return sprite;
}

function pieces(scene: Container, cut: Cut): Draw[] {
  const heroes = each(12, (i) => cut((i % 10) * 100, Math.floor(i / 10) * 100, 100, 100));
  for (let i = 0; i < counts.pieces; i++) {
    const { x, y } = art.piecePlace(i);
    addTo(scene, heroes[i % 12]).position.set(x, -y);
  }
  return [];
}

function bugs(scene: Container, cut: Cut): Draw[] {
  const looks = each(kinds, (kind) => ({
    body: cut(kind * 128, 700, 64, 48),
    head: cut(kind * 128 + 64, 700, 32, 32),
    leg: cut(kind * 128 + 64, 764, 8, 28),
    eye: cut(kind * 128 + 96, 764, 12, 12),
  }));
  return each(counts.monsters, (i) => {
    const look = looks[i % kinds];
    const bug = scene.addChild(new Container());
    const part = (texture: Texture, x: number, y: number, anchorY?: number) => {
      const sprite = addTo(bug, texture, anchorY);
      sprite.position.set(x, y);
      return sprite;
    };
    const legs = each(6, (leg) => part(look.leg, -20 + (leg % 3) * 20, leg < 3 ? -14 : -46, 0.1));
    const body = part(look.body, 0, -30);
    const head = [part(look.head, 34, -30), part(look.eye, 40, -38), part(look.eye, 40, -22)];
    return (frame) => {
      const { x, y } = art.monsterPlace(i, frame);
      bug.position.set(x, -y);
      const swing = Math.sin((frame + (i % kinds) * 5) / 8);
      for (const [l, leg] of legs.entries())
        leg.rotation = (l < 3 ? 0 : Math.PI) + (l % 2 ? 0.5 : -0.5) * swing;
      body.y = -30 + 4 * swing;
      for (const sprite of head) sprite.x = 34 + swing;
    };
  });
}

function effects(scene: Container, cut: Cut): Draw[] {
  const books = each(4, (book) =>
    each(8, (cell) => cut(book * 256 + (cell % 4) * 64, 400 + Math.floor(cell / 4) * 64, 64, 64)),
  );
  return each(counts.effects, (i) => {
    const sprite = addTo(scene, books[i % 4][0]);
    if (i % 2) sprite.blendMode = "add";
    return (frame) => {
      const { x, y } = art.effectPlace(i, frame);
      sprite.position.set(x, -y);
      sprite.texture = books[i % 4][Math.floor((frame + i) / 3) % 8];
    };
  });
}

function numbers(root: Container, cut: Cut): Draw[] {
  const digits = each(10, (i) => cut(i * 32, 600, 32, 40));
  return each(counts.numbers, (i) => {
    const node = root.addChild(new Container());
    const glyphs = each(4, (digit) => {
      const glyph = node.addChild(new Sprite());
      glyph.position.set(digit * 32 - 64, -40);
      return glyph;
    });
    const at = art.numberPlace(i);
    return (frame) => {
      const step = frame + i;
      if (step % 50 === 0 || glyphs[0].texture === Texture.EMPTY) {
        const text = art.numberText(i, step);
        for (const [digit, glyph] of glyphs.entries()) glyph.texture = digits[Number(text[digit])];
      }
      const [x, y, scale, alpha] = art.fly((step % 50) / 50);
      node.position.set(at.x + x, at.y + y);
      node.scale.set(scale);
      node.alpha = alpha;
    };
  });
}

export async function start(host: HTMLElement): Promise<Draw> {
  const renderer = new WebGLRenderer();
  await renderer.init({
    width: art.width,
    height: art.height,
    resolution: 0.5,
    antialias: false,
    skipExtensionImports: true,
  });
  renderer.limits.maxBatchableTextures = 4;
  host.append(renderer.canvas);
  const cut = drawPage();
  const root = new Container();
  const scene = root.addChild(new Container());
  scene.position.set(art.width / 2, art.height / 2);
  const draws = [...pieces(scene, cut), ...bugs(scene, cut), ...effects(scene, cut), ...numbers(root, cut)];
  return (frame) => {
    for (const draw of draws) draw(frame);
    renderer.render(root);
  };
}
