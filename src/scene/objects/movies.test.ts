/*
 * Checks the frame-by-frame movies and the units built on them: timing of frames, done callbacks,
 * facing, attached parts, name texts and what recycling releases. Most tests put a movie on a
 * shared layer, wait for its sheet and then move the game clock by hand, reading the current frame
 * from the label of the texture shown. The clock goes on from one test to the next, so times are
 * measured as differences.
 */
import { Container } from 'pixi.js';
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { recordOf } from '#test/kit/actors';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { FioLang } from '@/core/text/FioLang';
import { parseMarkup } from '@/engine/ui/markup';
import { AtlasRES } from '@/res/loaders/AtlasRES';
import { Info_Scene_Npc } from '../records/Info_Scene_Npc';
import type { Info_ScenePlayer } from '../records/Info_ScenePlayer';
import { SceneMonster } from './SceneMonster';
import { SceneMovie } from './SceneMovie';
import { SceneMovieMult } from './SceneMovieMult';
import { SceneNpc } from './SceneNpc';
import { ScenePlayer } from './ScenePlayer';

/** Eight frames each. */
const [UNIT, NPC] = [20001, 4001];
const layer = new Container();
let game: TestGame;

/**
 * Takes the number after the last underscore of the texture's label. A movie that shows no
 * labelled texture gives NaN, which equals no frame, so waits simply go on.
 */
const frameOf = (movie: { bmp: { texture: { label?: string } } }) => Number(movie.bmp.texture.label?.split('_').at(-1));

async function playing<T extends SceneMovie>(movie: T): Promise<T> {
  layer.addChild(movie).setStyle(UNIT);
  await game.until(() => movie.bmp.visible, 'the sheet is there');
  return movie;
}

beforeAll(async () => {
  game = await startGame({ content: true });
  // Gives the unit a cycle of 800 ms, thus 100 ms for each of its eight frames; the times in the
  // tests below rest on this.
  FioLang.configs[`st_${UNIT}`] = '800';
});
afterAll(() => game.stop());

describe('a frame movie', () => {
  test('spreads what a stall has left of the cycle over the frames left, and skips none', async () => {
    const movie = await playing(new SceneMovie());
    const done = vi.fn();
    movie.playAction('8', -1, true, done, {});
    const began = game.clock.now;
    const seen = new Set<number>();
    game.clock.advance(200);
    // One single tick of 300 ms plays the stall, where advance would run the frames in between.
    // With 500 of 800 ms gone, five frames share the remaining 300 ms, about 60 ms each, and the
    // cycle still ends near its planned time.
    game.clock.tick(game.clock.now + 300);
    while (!done.mock.calls.length) {
      seen.add(frameOf(movie));
      game.clock.advance(10);
    }
    expect([...seen].slice(-5)).toEqual([4, 5, 6, 7, 8]);
    expect(game.clock.now - began).toBeLessThan(880);
    // No argument was given for the callback, so it receives the movie itself.
    expect(done.mock.calls).toEqual([[movie]]);
    movie.recycle();
  });

  // The movie keeps action '4' for more than 500 ms after the attack has reported its end, showing
  // frame 1, and changes to the idle '1' before 600 ms. Code that waits for done therefore still
  // finds the attack as the action.
  test('rests on its first frame after a single attack, then idles', async () => {
    const movie = await playing(new SceneMovie());
    const done = vi.fn();
    movie.playAction('4', -1, true, done, {});
    await game.until(() => done.mock.calls.length, 'the attack ends');
    game.clock.advance(500);
    expect([movie.action, frameOf(movie)]).toEqual(['4', 1]);
    game.clock.advance(100);
    expect(movie.action).toBe('1');
    movie.playAction('7');
    game.clock.advance(1000);
    expect(frameOf(movie)).toBe(5);
    movie.recycle();
  });

  // The left-hand directions reuse the right-hand pictures, mirrored by a scale of -1. A monster
  // has only odd directions, so an even one falls to the number below: 2 becomes 1 and 6 becomes
  // 5.
  test.each([
    [false, 4, 4, 1],
    [false, 6, 6, -1],
    [true, 2, 1, 1],
    [true, 6, 5, -1],
  ])('monster %s told to face %i faces %i, scaled by %i', async (isMonster, told, faces, scale) => {
    const movie = await playing(Object.assign(new SceneMovie(), { isMonster }));
    movie.dir = told;
    expect([movie.dir, movie.body.scale.x]).toEqual([faces, scale]);
    movie.recycle();
  });

  // An array is spread into arguments and any other value is passed as one, hence [1, 2] and
  // ['one']. The third callback belongs to an action that recycling cuts off, and must not run
  // even when the clock moves on.
  test('runs each done callback once, and nothing after it was recycled', async () => {
    const before = game.clock.pending.frames;
    const movie = await playing(new SceneMovie());
    const calls: unknown[][] = [];
    const note = (...args: unknown[]) => calls.push(args);
    movie.setPlayDoneFun(note, {}, false, [1, 2]);
    movie.setPlayDoneFun(note, {}, false, 'one');
    movie.playAction('4', -1, true, note, {}, 500);
    movie.recycle();
    game.clock.advance(2000);
    expect(calls).toEqual([[1, 2], ['one']]);
    expect([movie.action, game.clock.pending.frames]).toEqual(['1', before]);
    // The sheet isn't dropped at once when its last user goes, so the clock has to pass that delay
    // before it is looked up.
    game.clock.advance(15_000);
    expect(AtlasRES.I.keyRes(UNIT)).toBeNull();
  });

  // Whoever waits for the action must not hang on a sheet that never comes: done is still open at
  // 9900 ms and has run by 10200 ms.
  test('gives a missing sheet up after ten seconds', async () => {
    const movie = layer.addChild(new SceneMovie());
    const done = vi.fn();
    movie.setStyle(999_999);
    movie.playAction('4', -1, true, done, {});
    await game.advance(9900);
    expect(done).not.toHaveBeenCalled();
    await game.advance(300);
    expect(done).toHaveBeenCalledOnce();
    movie.recycle();
    game.errors.length = 0;
  });
});

test('the light movie shows a frame at its own speed, around its anchor', async () => {
  // Keeps the real sheet loaded while its textures are lent to the light movie, which looks them
  // up under names that begin with the style number.
  const holder = await playing(new SceneMovie());
  const { textures } = AtlasRES.I.keyRes(UNIT)!;
  const named = Object.fromEntries(Object.entries(textures).map(([name, texture]) => [`${UNIT}_${name}`, texture]));
  const sheets = vi
    .spyOn(AtlasRES.I, 'keyRes')
    .mockReturnValue({ textures: named, getTexture: (name: string) => named[name] } as never);
  const movie = layer.addChild(new SceneMovieMult());
  const done = vi.fn();
  movie.setPlaySpeed(99);
  movie.setAnchoCenter();
  movie.setStyle(UNIT);
  movie.playAction('1', -1, true, done, {});
  game.clock.advance(4 * 99);
  expect([frameOf(movie), movie.getBmpPos()]).toEqual([4, { x: -60, y: -124 }]);
  game.clock.advance(2000);
  expect([done.mock.calls.length, movie.isPlaying]).toEqual([1, false]);
  sheets.mockRestore();
  for (const one of [movie, holder]) one.recycle();
});

test('a unit drives its parts, turns only by setdir, and a rider too lets go of everything', async () => {
  const unit = layer.addChild(new SceneMonster());
  const record = recordOf(GConst.AVATAR_TYPE_MONSTER, { clothtid: UNIT, weapon: UNIT, dir: 3, hp: 50 });
  unit.setIsMe(false);
  // The direction 3 in the record doesn't turn the unit, which stays at 7; only the call of setdir
  // below does, and it turns the weapon along with it.
  unit.setInfo(record);
  const weapon = unit.body.getChildByLabel('mWeapon') as SceneMovie;
  await game.until(() => frameOf(unit) === 3, 'it plays');
  expect([frameOf(weapon), unit.dir, unit.mHpBar!.visible]).toEqual([3, 7, true]);
  unit.setdir(2);
  expect([unit.dir, weapon.dir]).toEqual([1, 1]);
  // Changed after the unit was set up, so that recycling meets a rider's record. The weapon must
  // still be released and no longer count as a part, leaving only the four empty layers.
  record.horseid = 1;
  unit.recycle();
  expect([unit.getStyle(), weapon.getStyle(), weapon.isParts]).toEqual([0, 0, false]);
  expect(unit.children.map((child) => child.label)).toEqual(['mBottomBuffLayer', 'mBody', 'mBuffLayer', 'mSkillLayer']);
});

test('an NPC stands by the offsets of its record and loops in 1500 ms', async () => {
  const npc = layer.addChild(new SceneNpc());
  npc.setInfo(Object.assign(new Info_Scene_Npc(), { clothtid: NPC, py_x: 60, py_y: 124, py_title: 20, Name: '0' }));
  expect([npc.mNameText!.y, npc.mNameText!.text]).toEqual([-150, '']);
  // Returns the clock time at which the frame is first seen. If that frame is already showing it
  // returns at once, so frame 1 is awaited between the two readings of frame 4 to measure a whole
  // loop.
  const reaches = async (frame: number) => {
    await game.until(() => frameOf(npc) === frame, `frame ${frame}`);
    return game.clock.now;
  };
  const first = await reaches(4);
  await reaches(1);
  expect(Math.abs((await reaches(4)) - first - 1500)).toBeLessThan(150);
  expect(npc.getBmpPos()).toEqual({ x: -60, y: -124 });
  npc.recycle();
});

// The player's name itself contains markup, and the parsed runs must give it back as literal text.
// The guild prefix and the faction are separate coloured runs around it. With the same guild
// fields, scene 7201 also colours the name red.
test.each([
  [{}, 0, [['[b]X[/b]', undefined]]],
  [
    { gonghui_name: 'u', gonghui_id: 5 },
    0,
    [
      ['[u] ', '#00ff00'],
      ['[b]X[/b]', undefined],
    ],
  ],
  [
    { gonghui_name: 'A', gonghui_id: 5 },
    7201,
    [
      ['[A] ', '#00ff00'],
      ['[b]X[/b]', '#ff0000'],
    ],
  ],
  [
    { zhenying: 2, wf_zhiye: 1 },
    0,
    [
      ['《暮光》', '#b48cff'],
      ['[b]X[/b](统帅)', undefined],
    ],
  ],
])('the name of a player with %j on scene %i is never markup', (fields, sceneid, runs) => {
  GameService.scene.mySceneInfo!.sceneid = sceneid;
  const player = new ScenePlayer();
  player.setIsMe(false);
  player.setInfo(recordOf(GConst.AVATAR_TYPE_PLAYER, { name: '[b]X[/b]', ...fields }) as Info_ScenePlayer);
  // Colours are compared in lower case, since the markup may write them either way.
  expect(parseMarkup(player.mNameText!.text).map(({ text, style }) => [text, style.color?.toLowerCase()])).toEqual(
    runs,
  );
  player.recycle();
});
