import { Container, Graphics, Rectangle, Sprite, type Texture } from 'pixi.js';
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

/** What the engine's browser tests show: one sample of each effect, 100 × 100 each, 100 apart. */
export async function openScene(options: StageOptions): Promise<void> {
  await stage.init({ background: 0x0000ff, ...options });
  document.body.append(stage.canvas!);
  const red = new Graphics().rect(0, 0, 100, 100).fill(0xff0000);
  const square = new DrawTexture(100, 100);
  square.draw(red);
  const { texture } = square;
  const show = (column: number, picture: Texture) =>
    stage.root.addChild(new Sprite({ texture: picture, x: column * 100 }));

  show(0, texture).filters = [greyFilter()];
  show(1, texture).filters = [colorMatrixFilter([0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 128, 0, 0, 0, 1, 0])];
  show(2, texture).tint = 0x800000;

  // A hole in the left half only.
  const fog = new DrawTexture(100, 100);
  fog.draw(red);
  const brush = new Graphics({ x: 50, y: 50 }).circle(0, 0, 30).fill(0xffffff);
  fog.draw(brush, { blend: 'erase', clip: new Rectangle(0, 0, 50, 100) });
  show(3, fog.texture);

  const frame = { x: 0, y: 0, w: 20, h: 20, offX: 60, offY: 60, sourceW: 100, sourceH: 100 };
  show(4, new SpriteSheet(texture, { frames: { frame } }).getTexture('frame')!);

  // A copy of something that stands on the stage, which must still show afterwards.
  const place = stage.root.addChild(new Container({ x: 600 }));
  const original = place.addChild(new Container());
  original.addChild(new Sprite(texture));
  stage.render();
  const copy = new DrawTexture(100, 100);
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
    const button = new Container({ label, x, eventMode: 'static', hitArea: new Rectangle(0, 0, 200, 200) });
    stage.root.addChild(button);
    for (const type of [Ev.TOUCH_BEGIN, Ev.TOUCH_END, Ev.TAP]) {
      listen(button, type, (touch: TouchInfo) =>
        heard.push(`${label} ${type.slice(3)} ${Math.round(touch.stageX - x)}`),
      );
    }
  }
}
