/*
 * Moves and draws 1,000 sprites in two ways. `ours` ticks the engine's clock, which drives looping
 * tweens on the stage; `bare` sets the positions by hand and renders a scene of its own with a
 * second renderer. Both scenes are set up once, as the module loads.
 */
import { autoDetectRenderer, Container, type Renderer, Sprite, Texture } from 'pixi.js';
import { Clock, setClock, stage, Tween } from '@/engine';

export const title = '20 frames of 1,000 moving sprites drawn by the engine, beside the bare drawing package';
export const limit = 1.3;

const FRAMES = 20;

function fill(scene: Container): Sprite[] {
  return Array.from({ length: 1000 }, (_, i) =>
    scene.addChild(new Sprite({ texture: Texture.WHITE, x: i, y: i % 700, width: 20, height: 20, tint: i * 16000 })),
  );
}

/** Waits for the picture: drawing goes on after the call that asked for it. */
function finish(renderer: Renderer): void {
  const { gl } = renderer as unknown as { gl: WebGLRenderingContext };
  // Reading back a single pixel makes WebGL complete the drawing asked for before, so the time
  // includes it.
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

const clock = setClock(new Clock());
await stage.init({ width: 1280, height: 720 });
for (const sprite of fill(stage.root)) Tween.get(sprite, { loop: true }).to({ x: 640 }, 500).to({ x: 0 }, 500);

const renderer = await autoDetectRenderer({ preference: 'webgl', width: 1280, height: 720, antialias: true });
const scene = new Container();
const sprites = fill(scene);

export function ours(): void {
  // Each tick is given a time 33 past the clock's own, however long the frame really took.
  for (let frame = 0; frame < FRAMES; frame++) clock.tick(clock.now + 33);
  finish(stage.renderer!);
}

export function bare(): void {
  for (let frame = 0; frame < FRAMES; frame++) {
    // The sprites share one x, from 0 in the first frame to 19 * 33 / 500 = 1.254 in the last, so
    // they move between frames.
    for (const sprite of sprites) sprite.x = (frame * 33) / 500;
    renderer.render(scene);
  }
  finish(renderer);
}
