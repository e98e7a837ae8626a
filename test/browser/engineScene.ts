/*
 * Builds what the engine's browser tests look at, and runs in the page, not in the test process.
 * One function lays out effects in columns for a screenshot, one sets up two buttons that write
 * into a shared list, and one compares pairs of pictures itself and answers names. All three start
 * the same shared stage, so the tests give each of them a fresh page.
 */
import { Container, Graphics, Rectangle, Sprite, Texture } from 'pixi.js';
import {
  clock,
  colorMatrixFilter,
  DrawTexture,
  Ev,
  greyFilter,
  listen,
  ParticleEmitter,
  SpriteSheet,
  type StageOptions,
  stage,
  type TouchInfo,
} from '@/engine';
import { FlatGroup } from '@/engine/batch/FlatGroup';
import { LightMesh } from '@/engine/batch/LightMesh';
import { LightSprite } from '@/engine/batch/LightSprite';
import { QuadStrip } from '@/engine/batch/QuadStrip';

/** What the engine's browser tests show: one sample of each effect, 100 × 100 each, 100 apart. */
export async function openScene(options: StageOptions): Promise<void> {
  // Blue is what shows through holes and transparent margins, so the samples can tell "nothing
  // drawn" from red. The options come last and can replace it.
  await stage.init({ background: 0x0000ff, ...options });
  document.body.append(stage.canvas!);
  const red = new Graphics().rect(0, 0, 100, 100).fill(0xff0000);
  const square = new DrawTexture(100, 100);
  square.draw(red);
  const { texture } = square;
  const show = (column: number, picture: Texture) =>
    stage.root.addChild(new Sprite({ texture: picture, x: column * 100 }));

  show(0, texture).filters = [greyFilter()];
  // Four rows of five, for red, green, blue and alpha; the fifth number of a row is added. Red
  // (255, 0, 0) gives no red, green from the old red, and 128 as blue: (0, 255, 128).
  show(1, texture).filters = [colorMatrixFilter([0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 128, 0, 0, 0, 1, 0])];
  show(2, texture).tint = 0x800000;

  // A hole in the left half only.
  const fog = new DrawTexture(100, 100);
  fog.draw(red);
  const brush = new Graphics({ x: 50, y: 50 }).circle(0, 0, 30).fill(0xffffff);
  // The circle spans 20 to 80 and the clip, which counts from the texture's corner and not from
  // the brush, ends at 50. So x = 35 is erased, while x = 65 lies in the circle but stays red.
  fog.draw(brush, { blend: 'erase', clip: new Rectangle(0, 0, 50, 100) });
  show(3, fog.texture);

  // A 20 × 20 cut that stands at 60, 60 in a picture of 100 × 100: in column 4 red may cover just
  // 460 to 480 across and 60 to 80 down.
  const frame = { x: 0, y: 0, w: 20, h: 20, offX: 60, offY: 60, sourceW: 100, sourceH: 100 };
  show(4, new SpriteSheet(texture, { frames: { frame } }).getTexture('frame')!);

  // A copy of something that stands on the stage, which must still show afterwards.
  const place = stage.root.addChild(new Container({ x: 600 }));
  const original = place.addChild(new Container());
  original.addChild(new Sprite(texture));
  // Drawn on the stage first, so that the copy is made from an object that the renderer already
  // knows in its place there.
  stage.render();
  const copy = new DrawTexture(100, 100);
  // The copy starts at the texture's corner although its source stands at 600 on the stage.
  // Halved, it covers 700 to 750, so 740, 40 is red and 760, 60 is blue.
  copy.draw(original, { scale: 0.5 });
  show(7, copy.texture);

  const still = {
    emitterVariance: { x: 0, y: 0 },
    gravity: { x: 0, y: 0 },
    lifeVariance: 0,
    speed: 0,
    speedVariance: 0,
  };
  const sizes = { startSize: 50, startSizeVariance: 0, endSize: 50, endSizeVariance: 0 };
  const looks = { startAlpha: 1, startAlphaVariance: 0, endAlpha: 1, endAlphaVariance: 0 };
  const turns = { startRotation: 0, startRotationVariance: 0, endRotation: 0, endRotationVariance: 0 };
  // With no speed, gravity or variance, the single particle stays centred on 550, 50. At size 50
  // it spans 525 to 575, which leaves 515 blue.
  const births = { maxParticles: 1, emissionRate: 1, life: 1e9, emitAngle: 0, emitAngleVariance: 0 };
  const emitter = { x: 550, y: 50 };
  const dust = new ParticleEmitter(texture, { emitter, ...still, ...sizes, ...looks, ...turns, ...births });
  stage.root.addChild(dust);
  dust.start();
  clock.tick(33);
}

/** What the two buttons of `openButtons` heard. */
export const heard: string[] = [];

export async function openButtons(options: StageOptions): Promise<void> {
  await stage.init(options);
  document.body.append(stage.canvas!);
  for (const [label, x] of [
    ['left', 0],
    ['right', stage.stageWidth - 200],
  ] as const) {
    // The container draws nothing, so the hit area is what a finger can meet.
    const button = new Container({ label, x, eventMode: 'static', hitArea: new Rectangle(0, 0, 200, 200) });
    stage.root.addChild(button);
    for (const type of [Ev.TOUCH_BEGIN, Ev.TOUCH_END, Ev.TAP]) {
      // Places are noted relative to the button's left edge, which keeps the numbers free of the
      // stage's width.
      listen(button, type, (touch: TouchInfo) =>
        heard.push(`${label} ${type.slice(3)} ${Math.round(touch.stageX - x)}`),
      );
    }
  }
}

/**
 * Draws the engine's light objects beside the package's sprites that they stand for, through changes that keep the draw
 * list and changes that build it anew. Answers the changes after which the two pictures differ.
 */
export async function compareLightObjects(): Promise<string[]> {
  await stage.init({});
  const [red, green] = [0xff0000, 0x00ff00].map((color) => {
    const square = new DrawTexture(32, 32);
    // The white patch in the upper right corner makes a flipped, turned or wrongly cut texture
    // visible; a plain square would hide it.
    square.draw(new Graphics().rect(0, 0, 32, 32).fill(color).rect(16, 0, 16, 8).fill(0xffffff));
    return square.texture;
  }) as [Texture, Texture];
  const frame = { x: 16, y: 0, w: 16, h: 16, offX: 4, offY: 8, sourceW: 32, sourceH: 32 };
  const trimmed = new SpriteSheet(red, { frames: { frame } }).getTexture('frame')!;
  const corner = new Texture({ source: red.source, frame: new Rectangle(16, 0, 16, 16) });

  const mesh = new LightMesh();
  mesh.setShape(Float32Array.of(0, 0, 1, 0, 1, 1, 0, 1), Uint32Array.of(0, 1, 2, 0, 2, 3));
  // Keeps the mesh and its sprite the same size. A sprite works out its scale from the texture it
  // has at that moment, so a change of texture must come before this call: width 16 is scale 1 for
  // `corner` but 0.5 for `red`.
  const stretch = (width: number) => {
    mesh.positions.set([40, 0, 40 + width, 0, 40 + width, 32, 40, 32]);
    mesh.moved();
    asMesh.setSize(width, 32);
  };
  const [sprite, asSprite, asMesh] = [new LightSprite(red), new Sprite(red), new Sprite({ x: 40 })];
  const [strip, asStrip] = [new QuadStrip([]), new Container()];
  const write = (...textures: Texture[]) => {
    strip.clear();
    asStrip.removeChildren();
    for (const [i, texture] of textures.entries()) {
      // The last argument puts the quad beneath the others, which the sprites copy by inserting at
      // 0: three textures end up in the order 1, 0, 2. Quads are 16 apart and up to 32 wide, so a
      // wrong order shows where they overlap.
      strip.addQuad(texture, i * 16, 40, 0.5, i === 1);
      asStrip.addChildAt(new Sprite({ texture, x: i * 16, y: 40, scale: { x: 1, y: 0.5 } }), i === 1 ? 0 : i);
    }
  };
  const inner = [new FlatGroup({ children: [sprite, mesh] }), new Container({ children: [asSprite, asMesh] })] as const;
  const sides = [new FlatGroup({ children: [inner[0], strip] }), new Container({ children: [inner[1], asStrip] })];
  const inBoth = (change: (group: Container) => unknown) => () => inner.map(change);
  // The sides hang below the extracted roots, so that their own position, alpha and tint count as
  // those of a child in the picture.
  const roots = sides.map((side) => new Container({ children: [side] }));
  const both = (change: object, objects: object[] = sides) => objects.map((one) => Object.assign(one, change));
  // The order matters, since each change works on what the earlier ones left. For example,
  // `joined` gives sprite, mesh, plain; `swapped` plain, mesh, sprite; `raised` mesh, sprite,
  // plain; so `left` takes the plain sprite away again.
  const changes: Record<string, () => unknown> = {
    first: () => [both({ texture: red }, [mesh, asMesh]), stretch(32), write(red, trimmed)],
    moved: () => both({ x: 8, alpha: 0.5, tint: 0xff8080 }),
    bent: () => stretch(16),
    frame: () => [
      both({ texture: trimmed }, [sprite, asSprite]),
      both({ texture: corner }, [mesh, asMesh]),
      stretch(16),
    ],
    source: () => [both({ texture: green }, [sprite, asSprite, mesh, asMesh]), stretch(32)],
    rewritten: () => write(green, red, trimmed),
    hidden: () => both({ visible: false, texture: red }, [sprite, asSprite]),
    shown: () => both({ visible: true }, [sprite, asSprite]),
    groupHidden: () => both({ visible: false }, [...inner]),
    // Made while the group is hidden; whether the change was kept shows in the picture after
    // `groupShown`.
    changedUnseen: () => [both({ texture: red }, [mesh, asMesh]), stretch(24)],
    groupShown: () => both({ visible: true }, [...inner]),
    masked: inBoth((group) => (group.mask = group.parent!.addChild(new Graphics().rect(0, 0, 50, 20).fill()))),
    unmasked: inBoth((group) => {
      const mask = group.mask as Graphics;
      // Let go before it is destroyed, or the group would still refer to a dead mask.
      group.mask = null;
      mask.destroy();
    }),
    joined: inBoth((group) => group.addChild(new Sprite({ texture: green, x: 20 }))),
    swapped: inBoth((group) => group.swapChildren(group.children[0]!, group.children[2]!)),
    raised: inBoth((group) => group.setChildIndex(group.children[0]!, 2)),
    groupFiltered: () => both({ filters: [greyFilter()] }, [...inner]),
    groupPlain: () => both({ filters: [] }, [...inner]),
    left: inBoth((group) => group.children[2]!.removeFromParent()),
    filtered: () => both({ filters: [greyFilter()] }, [sprite, asSprite, mesh, asMesh]),
    added: () => both({ blendMode: 'add' }, [strip, asStrip]),
    emptied: inBoth((group) => group.removeChildren()),
  };
  const pixelsOf = (root: Container) =>
    stage.renderer!.extract.pixels({ target: root, frame: new Rectangle(0, 0, 96, 64), resolution: 1 }).pixels;
  return Object.keys(changes).filter((name) => {
    changes[name]!();
    const [ours, theirs] = roots.map(pixelsOf);
    // An empty picture counts as a failure, because two blank ones would agree. The strip is never
    // hidden or emptied, so there is something to see even after `emptied`. Channels may differ by
    // 2 of 255 for rounding.
    return !ours!.some(Boolean) || ours!.some((value, i) => Math.abs(value - theirs![i]!) > 2);
  });
}
