/*
 * Sets three paths of the engine beside plain counterparts: file lookups beside a map, touches
 * beside the hit test of PixiJS, and tweened frames beside easing by hand. Scene and clock are
 * made once and shared by the benches. The clock is set before the tweens are created, and the
 * third bench ticks that same clock.
 */
import { Container, EventBoundary, Sprite, Texture } from 'pixi.js';
import { Clock, ResourceManager, setClock, stage, Tween } from '@/engine';
import type { Bench } from '../bench';

const names = Array.from({ length: 500 }, (_, i) => `icon${i}_json`);
const files = new Map(names.map((name) => [name, { name }]));
const res = new ResourceManager();
// Hands over the map's own object at once, without reading anything.
res.registerProcessor('made', { load: (item, _address, done) => done(files.get(item.name)) });
res.addConfig(
  {
    resources: names.map((name) => ({ name, url: `${name}.json`, type: 'made' })),
    groups: [{ name: 'all', keys: names.join() }],
  },
  'resource/',
);
res.loadGroup('all');

/** 1,000 pictures in groups of 20, as monsters on a map are. */
const sprites: Sprite[] = [];
const scene = stage.root.addChild(new Container());
for (let i = 0; i < 1000; i++) {
  // Index 0 opens the first group, so the line that adds to the last child has one to add to;
  // 1,000 sprites make 50 groups.
  if (i % 20 === 0) scene.addChild(new Container({ x: i }));
  const sprite = new Sprite({ texture: Texture.WHITE, x: i % 640, y: i % 360, eventMode: 'static' });
  sprites.push((scene.children.at(-1) as Container).addChild(sprite));
}
const boundary = new EventBoundary(stage.root);

function times(count: number, run: (i: number) => void): void {
  for (let i = 0; i < count; i++) run(i);
}

function lookUp(find: (name: string) => unknown): void {
  let found = 0;
  times(1000, () => {
    for (const name of names) if (find(name)) found++;
  });
  // All 500,000 lookups have to succeed, or the bench would be timing misses.
  if (found !== 1000 * names.length) throw new Error(`${found} files were found`);
}

const clock = setClock(new Clock());
for (const sprite of sprites)
  Tween.get(sprite, { loop: true }).to({ x: 640, y: 360 }, 700, 'quadOut').to({ x: 0 }, 500);

const list: Bench[] = [
  {
    title: '500 cached files looked up 1,000 times, beside a map',
    ours: () => lookUp((name) => res.getRes(name)),
    bare: () => lookUp((name) => files.get(name)),
    limit: 5,
  },
  {
    title: '100 touches on a scene of 1,000 sprites, beside the hit test of the drawing package',
    ours: () => times(100, (i) => stage.hitTest(i * 12, 700)),
    bare: () => times(100, (i) => boundary.hitTest(i * 12, 700)),
    limit: 1.5,
  },
  {
    title: '100 frames of 1,000 sprites on tweens, beside working out and setting their places',
    ours: () => times(100, () => clock.tick(clock.now + 33)),
    bare: () =>
      times(100, (frame) => {
        for (const sprite of sprites) {
          // The share of a 700 ms tween that has passed: frame 30 stands at 990 ms, so 290 / 700 =
          // 0.414, eased to 0.657, which puts x near 420.
          const part = ((frame * 33) % 700) / 700;
          const eased = 1 - (1 - part) * (1 - part);
          sprite.x = 640 * eased;
          sprite.y = 360 * eased;
        }
      }),
    limit: 15,
  },
];
export default list;
