/*
 * Tests how pictures are loaded, fitted, animated and partly filled, with textures made in memory
 * and time moved by hand. Loads are answered through callbacks kept by address, movies advance
 * with the manual clock, and fills are measured by adding up triangles. Clock and package are set
 * again before each test, so no test inherits time that another has spent.
 */
import { Texture, TextureSource } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, setClock } from '../clock';
import { res } from '../res';
import { component, definePackage, movie } from './author';
import { FILL_POINTS, type FillMethod, fillShape } from './fillShape';
import { UIComponent } from './UIComponent';
import { UIList } from './UIList';
import { UILoader } from './UILoader';
import type { UIMovie } from './UIMovie';
import { UIPackage } from './UIPackage';

const picture = (width: number, height: number) => new Texture({ source: new TextureSource({ width, height }) });
const frame = (name: string) => [name, { file: name, size: [10, 10] }] as const;
const pack = definePackage(
  'pictures',
  { view: component([100, 100], { flame: movie([0, 0, 10, 10], { src: 'flame' }) }) },
  {
    pictures: Object.fromEntries(['a', 'b', 'c'].map(frame)),
    movies: { flame: { frames: ['a', 'b', 'c'], interval: 100 } },
  },
);

let clock: ManualClock;
beforeEach(() => {
  clock = setClock(new ManualClock());
  UIPackage.add(pack, () => picture(10, 10));
});

test('a loader never shows a late picture, and lets each one go once', () => {
  const asked: Record<string, (texture: Texture | null) => void> = {};
  class Slow extends UILoader {
    protected override loadExternal(address: string, done: (texture: Texture | null) => void): void {
      asked[address] = done;
    }
  }
  // These textures never came from `res`, so the stub keeps them away from the real `release`
  // while it records the calls.
  const release = vi.spyOn(res, 'release').mockImplementation(() => {});
  const loader = new Slow();
  const told: unknown[] = [];
  loader.onLoaded((what, address) => told.push([what !== null, address]));
  const [first, second, third, fourth] = [picture(5, 5), picture(40, 20), picture(5, 5), picture(5, 5)];
  loader.url = 'first.png';
  loader.url = 'second.png';
  asked['second.png']!(second);
  // The answer for an address that has been replaced arrives last and must not push out the newer
  // picture.
  asked['first.png']!(first);
  expect(loader.texture).toBe(second);
  loader.url = 'missing.png';
  asked['missing.png']!(null);
  expect(loader.texture).toBeNull();
  loader.url = 'third.png';
  asked['third.png']!(third);
  loader.url = 'fourth.png';
  loader.dispose();
  asked['fourth.png']!(fourth);
  // Flattening the argument lists gives one entry a call, so a texture released twice would show
  // up as an extra one. `first` leads because it came too late to be shown, and `fourth` is given
  // back although it arrives after the disposal.
  expect(release.mock.calls.flat()).toEqual([first, second, third, fourth]);
  // Overtaken loads and those that end after disposal are not told; a failed one is, with null in
  // place of the texture.
  expect(told).toEqual([
    [true, 'second.png'],
    [false, 'missing.png'],
    [true, 'third.png'],
  ]);
  release.mockRestore();
});

test.each([
  ['the row of a list', true, null],
  ['anything else', false, 'first'],
])('while the next picture loads, %s shows the right one or none', (_, isRow, shown) => {
  const asked: Record<string, (texture: Texture | null) => void> = {};
  class Slow extends UILoader {
    protected override loadExternal(address: string, done: (texture: Texture | null) => void): void {
      asked[address] = done;
    }
  }
  const loader = new Slow();
  loader.setUISize(10, 10);
  const parent = isRow ? new UIList() : new UIComponent();
  parent.addChild(loader);
  const [first, second] = [picture(5, 5), picture(5, 5)];
  loader.url = 'first.png';
  asked['first.png']!(first);
  loader.url = 'second.png';
  // For the row `shown && first` is null, so the old picture must be gone at once; elsewhere it is
  // `first`, which stays until the next one arrives.
  expect(loader.texture).toBe(shown && first);
  asked['second.png']!(second);
  expect(loader.texture).toBe(second);
});

// The picture is 40 by 20 in a box of 100 by 100. `scale` takes the smaller factor, 2.5, which
// gives 100 by 50 and leaves 25 above. `matchHeight` takes 5 and sticks out by 50 on either side,
// while `scaleNoBorder` is cut to the box.
test.each([
  ['scale', 100, 50, 0, 25],
  ['none', 40, 20, 30, 40],
  ['scaleFree', 100, 100, 0, 0],
  ['scaleNoBorder', 100, 100, 0, 0],
  ['matchHeight', 200, 100, -50, 0],
] as const)('a picture that is fitted with %s', (fit, width, height, x, y) => {
  const loader = new UILoader();
  loader.setUISize(100, 100);
  loader.fit = fit;
  loader.texture = picture(40, 20);
  const { content } = loader;
  const bounds = content!.getLocalBounds();
  expect([bounds.width, bounds.height, content!.x, content!.y].map(Math.round)).toEqual([width, height, x, y]);
});

test('a movie runs on the clock, rests where it is told to, and tells its end once', () => {
  const view = UIPackage.createObject('pictures', 'view') as UIComponent;
  const flame = view.getChild<UIMovie>('flame')!;
  clock.advance(250);
  expect(flame.frame).toBe(2);
  const ends: string[] = [];
  // Frames 1, 2, 1, 2 take 100 ms each: after 350 ms the fourth is still showing, after 450 ms the
  // run is over and the movie rests on frame 0.
  flame.play(1, 2, 2, 0, () => ends.push('played'));
  clock.advance(350);
  expect([flame.frame, flame.playing]).toEqual([2, true]);
  clock.advance(100);
  expect([flame.frame, flame.playing, ends]).toEqual([0, false, ['played']]);
  // Five runs can't finish in the 100 ms that follow, so `gone` comes from the disposal, which
  // must also leave no frame callback on the clock.
  flame.play(0, -1, 5, 0, () => ends.push('gone'));
  view.dispose();
  clock.advance(100);
  expect([ends, clock.pending.frames]).toEqual([['played', 'gone'], 0]);
});

/** The part of the unit square that a fill covers, added up from its triangles. */
function area(method: FillMethod, part: number, clockwise: boolean): number {
  const points = new Float32Array(FILL_POINTS * 2);
  fillShape(method, part, clockwise, 80, 80, points);
  let sum = 0;
  // Points that a shape doesn't need repeat its last one, and their triangles add nothing. The
  // absolute value makes the sum independent of the direction of the turn.
  for (let i = 2; i < FILL_POINTS; i++) {
    const [ax, ay, bx, by, cx, cy] = [0, i - 1, i].flatMap((at) => [points[at * 2]!, points[at * 2 + 1]!]) as number[];
    sum += Math.abs((bx! - ax!) * (cy! - ay!) - (cx! - ax!) * (by! - ay!)) / 2;
  }
  return sum;
}

test.each(['horizontal', 'vertical', 'radial360', 'radial180', 'radial90'] as const)('%s fills its share', (method) => {
  for (const clockwise of [true, false]) {
    // On a square, half a turn covers half the area, but other shares of an angle don't match the
    // area: `radial90` at 0.3 covers tan(27°) / 2 = 0.25. In between, only growth is checked.
    for (const part of [0, 0.5, 1]) expect(area(method, part, clockwise)).toBeCloseTo(part, 4);
    expect(area(method, 0.3, clockwise)).toBeLessThan(area(method, 0.4, clockwise));
  }
});
