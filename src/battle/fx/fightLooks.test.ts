/*
 * Checks what a player sees of a fight by sending server messages to a running game, moving its
 * clock and searching the scene for what was drawn. It covers hit numbers, health and anger bars,
 * skill stages and lasting effects, and dropped items. One arena serves the whole run and the map
 * is entered again before each test, while static state such as pools and flags in GConst outlives
 * a single test. Times are therefore counted from the message that a test sends, and several tests
 * wait at their end until their texts have flown off.
 */
import type { Container } from 'pixi.js';
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { FX } from '#content/tables/kit/fx';
import { Arena, START_X, START_Y } from '#test/kit/arena';
import { quiet } from '#test/kit/direct';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { BmpUtil } from '@/core/util/BmpUtil';
import { ParticleEmitter } from '@/engine/Particles';
import type { UIImage, UIProgress } from '@/engine/ui';
import { LP_ResVersion } from '@/res/loaders/LP_ResVersion';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { BmProBar } from './BmProBar';
import { EffectManager } from './EffectManager';
import { GLYPH_SETS, glyphNames } from './glyphSets';
import { RoundFly2 } from './RoundFly2';
import { SceneParticle } from './SceneParticle';
import { SceneSkill } from './SceneSkill';
import { SceneSkillEffect } from './SceneSkillEffect';

const ENEMY = 500;
let arena: Arena;

beforeAll(async () => {
  arena = await Arena.start();
});
beforeEach(() => arena.enter());
afterAll(() => arena.game.stop());

const advance = (ms: number) => arena.game.advance(ms);
const image = (name: string) => BmpUtil.getUIBitmapData('fightUI', name);
/**
 * Every descendant, parents before their children; the root itself is left out.
 */
const within = (root: Container): Container[] => root.children.flatMap((child) => [child, ...within(child)]);
const inScene = <T>(kind: new () => T) => within(GameSceneManager.assets).filter((one) => one instanceof kind) as T[];

describe('numbers', () => {
  // There is no default for `value`, so each case has to name it.
  const hit = (fields: object) => ({
    id: ENEMY,
    targetid: 0,
    curhp: 50,
    maxhp: 100,
    flag: 0,
    skillid: 0,
    gank: 0,
    extra: 0,
    ...fields,
  });

  it('has an image for every glyph', () => {
    const names = Object.values(GLYPH_SETS).flatMap((set) => Object.values(glyphNames(set!)));
    // Filtering for the missing names, instead of counting, makes a failure list the exact images
    // that are absent.
    expect(names.filter((name) => !image(name))).toEqual([]);
  });

  // The first row shows the shortening: 123456789 is drawn as 1.23 with the unit A, so the
  // remaining digits are cut. Headers and marks count as textures too, such as l17 in front of a
  // skill's 7 and img_bkz behind the critical hit.
  it.each([
    [{ value: 123_456_789 }, false, 'hit1 hit_point hit2 hit3 hit_A'],
    [{ value: 7, flag: 1, gank: -1 }, false, 'critflag hit7 img_bkz'],
    [{ value: 7, skillid: 3 }, false, 'l17 l7'],
    [{ value: 0, flag: 32 }, false, 'shan'],
    [{ value: 7 }, true, 'hurt7'],
    [{ value: 7, flag: 1 }, true, ''],
    [{ value: 7, skillid: 3 }, true, ''],
  ])('draws the hit %o (on the player: %s)', async (fields, onPlayer, names) => {
    await arena.add(ENEMY);
    await arena.tell(1621, hit({ ...fields, id: onPlayer ? GConst.myId : ENEMY }));
    // One step is enough, because the queue gives a text that follows a pause a head start of 160
    // ms, well over its gap of 50.
    await advance(33);
    const [fly] = inScene(RoundFly2);
    const drawn = fly!.textures.map(({ uid }) => uid);
    // Textures are compared by uid and in drawing order. A name without an image yields an empty
    // array, which flatMap drops from the expected list.
    expect(drawn).toEqual(names.split(' ').flatMap((name) => image(name)?.uid ?? []));
    await advance(800);
    expect(inScene(RoundFly2)).toEqual([]);
  });

  it('asks again for pictures that failed to load', async () => {
    // Only the first load is swallowed; later calls reach the real loader again.
    vi.spyOn(LP_ResVersion, 'loadGroup').mockImplementationOnce(() => {});
    RoundFly2.init();
    await arena.add(ENEMY);
    const shown = async () => {
      await arena.tell(1621, hit({ value: 7 }));
      await advance(33);
      return inScene(RoundFly2).length;
    };
    // Array elements are evaluated left to right, so the first hit finds no pictures and draws
    // nothing, and the second finds them loaded.
    expect([await shown(), await shown()]).toEqual([0, 1]);
    await advance(800);
  });

  it('shows the numbers of one moment above each other', async () => {
    await arena.add(ENEMY);
    // One call delivers all three, so they leave the queue in the same batch and get rows 0, 1 and
    // 2.
    await arena.tell(1621, ...[1, 2, 3].map((value) => hit({ value, id: ENEMY })));
    await advance(200);
    const heights = inScene(RoundFly2).map(({ y }) => y);
    // The texts rise together, so subtracting from the first leaves just the row height of 44.
    // Screen y grows downwards, which makes a higher text a positive difference.
    expect(heights.map((y) => heights[0]! - y)).toEqual([0, 44, 88]);
    await advance(800);
  });

  it('keeps at most 50 in the air, and sweeps those up that never started', async () => {
    for (let i = 0; i < 60; i++) {
      // These texts are never added to a container, and 60 of them go past the limit by ten.
      const fly = PoolManager.getInstance().create<RoundFly2>(PoolManager.CRoundFly2)!;
      fly.setFlyDoneRecycle(true);
      fly.startText('1', 0, 1, 0, 'hit');
    }
    expect(RoundFly2.runFlyPool).toHaveLength(50);
    await advance(1100);
    expect(RoundFly2.runFlyPool).toEqual([]);
  });

  it('shows the name of a skill for five seconds', async () => {
    const enemy = await arena.add(ENEMY);
    await arena.tell(1646, { id: ENEMY, type: 1, value: 'Quake' }, { id: ENEMY, type: 2, value: 'crit' });
    // Counted right after the messages: seven children here against six at 4.8 s, so one of them
    // ends before the name does.
    const layers = GameSceneManager.assets.children.length;
    await advance(4800);
    expect([enemy.getChildByLabel('txt_font', true), GameSceneManager.assets.children.length]).toMatchObject([
      { text: 'Quake' },
      6,
    ]);
    await advance(300);
    // By now 5.1 s have passed. Without the deep flag the search covers direct children of the
    // enemy only.
    expect([layers, enemy.getChildByLabel('skill_f1')]).toEqual([7, null]);
  });
});

describe('bars', () => {
  it('lets the drain strip follow, and shares the bar with a shield', async () => {
    const bar = (await arena.add(ENEMY, { hp: 1000, maxhp: 1000 })).children.find(
      (child) => child instanceof BmProBar,
    )!;
    const report = async (hp: number, shield: number) => {
      await arena.tell(1643, { id: ENEMY, hp, maxhp: 1000, shield });
      await advance(350);
      const { visible, scale } = bar.getChild('hdbar')!;
      // A hidden `hdbar` counts as 0, whatever scale it still holds.
      return [(bar.getChild('bar') as UIImage).fillAmount, visible ? scale.x : 0, bar.getChild('n7')!.width];
    };
    expect(await report(500, 0)).toEqual([0.5, 0, 29]);
    // The shield widens the whole to 1000 + 400 = 1400. Health fills 800 of that, and the strip
    // for the shield reaches to 800 + 400 = 1200.
    expect(await report(800, 400)).toEqual([expect.closeTo(800 / 1400), expect.closeTo(1200 / 1400), 29]);
    expect(await report(800, 0)).toEqual([0.8, 0, 29]);
  });

  it('draws a child that is shown late', () => {
    const bar = BmProBar.create(false);
    const title = bar.getChild('title')!;
    const drawn = vi.spyOn(title, 'collectRenderables').mockImplementation(() => {});
    title.visible = true;
    // Just the batch pipe is stubbed, so drawing that reaches for another part of the renderer
    // fails here.
    const renderer = { renderPipes: { batch: { addToBatch: vi.fn() } } };
    bar.collectRenderablesSimple({} as never, renderer as never, null as never);
    expect(drawn).toHaveBeenCalledOnce();
    bar.dispose();
  });

  it("shows the hero's anger and counts its super mode down", async () => {
    const [bar, followerBar] = [BmProBar.create(true), BmProBar.create(true)];
    const heard = vi.fn();
    // Gives the value of each anger bar, or false for one that is hidden, so a bar showing 0
    // differs from one not shown.
    const shown = (one = bar) =>
      [1, 2].map((no) => one.getChild(`angerbar${no}`) as UIProgress | null).map((part) => part?.visible && part.value);
    GEvent.event.regist(GEvent.POWER_ANGLE, heard, null);
    bar.angreListerAdd(35, GConst.myId);
    followerBar.angreListerAdd(35, ENEMY);
    followerBar.toStatic();
    await arena.tell(1641, { id: GConst.myId, type: 0, list: { 69: { num: 40, time: -1 } } });
    expect([shown(), heard.mock.lastCall]).toEqual([[40, false], [[0, 0, 40]]]);
    await arena.tell(1641, {
      id: GConst.myId,
      type: 0,
      list: { 70: { num: 1, time: GameService.getServerTime() + 3500 } },
    });
    await advance(1100);
    // Of the 3500 ms about 2400 are left, which the second bar shows as 2 whole seconds. The first
    // bar is hidden meanwhile.
    expect(shown()).toEqual([false, 2]);
    await advance(3200);
    // 4300 ms have passed in all, more than the mode's 3500, so the first bar is back and empty.
    expect(shown()).toEqual([0, false]);
    bar.dispose();
    followerBar.dispose();
  });
});

describe('skills', () => {
  it('shows a cast of the skill document stage by stage', async () => {
    await arena.add(ENEMY, { x: START_X + 12 });
    await arena.tell(1630, {
      id: ENEMY,
      skillid: 9002,
      x: START_X + 12,
      y: START_Y,
      list: [[GConst.myId, START_X, START_Y]],
    });
    await arena.game.until(
      () => inScene(SceneSkill).some((one) => one.getStyle() === FX.bolt(1) && one.visible),
      'the bolt flies',
    );
    // Collected while the bolt flies: the parts of all three stages must be in the scene by then,
    // visible or not.
    const parts = inScene(SceneSkill).filter((one) => [FX.cast(1), FX.bolt(1), FX.strike(1)].includes(one.getStyle()));
    expect(parts).toHaveLength(3);
    // A precision of -1 allows up to 5 degrees either way.
    expect(parts.find((one) => one.getStyle() === FX.bolt(1))!.angle).toBeCloseTo(-47, -1);
    await arena.game.until(() => parts.every((one) => !one.parent), 'all stages have ended', 3000);
  });

  it.each([
    { type: 1, time: 500, dir: 0, lasts: 500, moves: [0, 0] },
    { type: 4, time: 300, dir: 0, lasts: 300, moves: [40, -90] },
    { type: 6, time: 1, dir: 5, lasts: 1750, moves: [-20, 12] },
    { type: 7, time: 0, dir: 2, lasts: 1100, moves: [4, -20] },
    { type: 7, time: 0, dir: 1, lasts: 0, moves: [0, 0] },
  ])('moves an effect of type $type facing $dir', async ({ type, time, dir, lasts, moves }) => {
    const effect = PoolManager.getInstance().create<SceneSkillEffect>(PoolManager.CSceneSkillEffect)!;
    let last = [0, 0];
    let spent = 0;
    effect.position.set(404, 404);
    GameSceneManager.assets.addToEffect(effect);
    // Read at the moment of removal, since a pooled object may be moved afterwards.
    effect.once('removed', () => (last = [effect.x - 404, effect.y - 404]));
    effect.showSkill(null, FX.poison, dir, 0, 0, 444, 404, null, 0, time, type);
    // Counts whole frames of 33 ms: an effect of 500 ms ends in the 16th. One that is gone as soon
    // as it is shown gives 0, and 5000 ms bounds one that never ends.
    for (; effect.parent && spent < 5000; spent += 33) await advance(33);
    expect([Math.ceil(lasts / 33), last]).toEqual([spent / 33, moves]);
  });

  it('ends a lasting effect with its map, and places it again on the next', async () => {
    const place = (time: number) =>
      arena.tell(1647, {
        effectid: FX.poison,
        layer: 0,
        time,
        type: 1,
        uid: 9,
        attacker: 1,
        t: [{ id: GConst.myId, x: 0, y: 0 }],
      });
    await place(-3);
    await arena.enter();
    // Two would mean that the effect of the old map had survived beside the new one.
    expect(inScene(SceneSkillEffect)).toHaveLength(1);
    // The same uid with -999 leaves nothing to place on the next map.
    await place(-999);
    await arena.enter();
    expect(inScene(SceneSkillEffect)).toEqual([]);
  });

  it('starts particles that were asked for while they loaded', async () => {
    const particles = GameSceneManager.assets.mEffectLayer.addChild(new SceneParticle());
    particles.loadParticle('embers');
    particles.setXY(5, 6);
    // Position and start are both requested before the files arrive; the emitter must take them
    // over once it exists.
    particles.play();
    await arena.game.play(quiet);
    const [emitter] = particles.children.filter((child) => child instanceof ParticleEmitter);
    expect([emitter!.emitterX, emitter!.alive > 0]).toEqual([5, true]);
    particles.destroy();
  });
});

describe('drops', () => {
  const LIT_ITEM = 320401;
  const drop = (id: number, fields: object = {}) => ({
    id,
    goodsid: LIT_ITEM,
    num: 1,
    x: 20,
    y: 20,
    make_x: 10,
    make_y: 10,
    quality: 5,
    isShow: 1,
    is_drop: 1,
    is_num: 5,
    ...fields,
  });
  const lying = () => GameSceneManager.assets.mItemLayer.children;
  const lights = () => [...EffectManager.playingDic.keys()].filter((key) => key.startsWith('dropeff'));

  it('throws the copies of a pile into a ring, each with its own light, and takes them away with it', async () => {
    // A global setting, so it is put back to 1 below for the tests that follow.
    GConst.DROP_MODE = 0;
    await arena.tell(1515, drop(1), drop(2, { is_num: 3, x: 40 }));
    await advance(2200);
    GConst.DROP_MODE = 1;
    // Turns pixels back into columns of 8 with their centre at 4, so x 164 is column 20. The
    // default sort compares text, which suits numbers that all have two digits. Four copies lie
    // around column 20 and two at 40 and 43.
    expect(
      lying()
        .map(({ x }) => (x - 4) / 8)
        .sort(),
    ).toEqual([17, 20, 20, 23, 40, 43]);
    expect(lights()).toHaveLength(6);
    await arena.tell(1515, drop(1, { isShow: 0 }));
    await advance(1500);
    // Just the two copies of the second pile remain, with their lights.
    expect([lying().length, lights().length]).toEqual([2, 2]);
    await arena.enter();
    expect(lights()).toEqual([]);
  });

  it('gives a divine drop the great light, and an unknown item none', async () => {
    await arena.tell(1515, drop(1, { quality: 7 }), drop(2, { goodsid: 1 }));
    await advance(200);
    expect(lights().map(EffectManager.loopEffectStyle)).toEqual([258003]);
    // `splice` empties the error list while reading it, so the expected error doesn't stay behind.
    expect(arena.game.errors.splice(0)).toEqual([expect.stringContaining('goods表没有这个物品')]);
  });
});
