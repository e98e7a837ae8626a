/*
 * Drives skeletal actors through a running game and checks what they show: which animation plays,
 * how the body is built and scaled, which buff sprites and tints it wears, how units die and
 * revive, and what recycling gives back. Actors come from the test kit or the pool, pass through
 * built, which waits for their body and puts them on one shared layer, and are then driven
 * directly while the game clock is moved on. The cleanup after each test recycles whatever still
 * lies on that layer, so an actor kept elsewhere has to be recycled by its own test. The game, its
 * config tables and its list of errors are shared by all the tests here.
 */
import { Container, Texture } from 'pixi.js';
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { hero, monster, pooled } from '#test/kit/actors';
import { loadGroup } from '#test/kit/direct';
import { leftovers } from '#test/kit/leaks';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { stageRoot } from '@/engine/onStage';
import { res } from '@/engine/res';
import { skeletons } from '@/engine/skeleton';
import type { UIComponent } from '@/engine/ui';
import { DragonRES } from '@/res/loaders/DragonRES';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameEffectLayer } from '../GameEffectLayer';
import { VtyAstar } from '../map/VtyAstar';
import { Info_Scene_Dragon } from '../records/Info_Scene_Dragon';
import type { DragonAction } from './DragonAction';
import type { DragonEvent } from './DragonEvent';
import { DragonMonster } from './DragonMonster';

const layer = new Container();
const owner = {};
let game: TestGame;

const recycle = (actor: object) => PoolManager.getInstance().recycle(actor);
const playing = (actor: DragonMonster | DragonAction) => actor._player!.lastAnimationName;
const buffs = (actor: DragonMonster) => actor.mBuffLayer.children.map((child) => child.label);
/**
 * Compares texture sources, not textures, so two textures cut from one image count as the same
 * weapon. An empty texture in the slot gives null, which is how a test sees that no weapon is
 * held.
 */
const weaponOf = (actor: DragonMonster) => {
  const { texture } = actor._player!.getSlot('jian1')!.display as Container & { texture: Texture };
  return texture === Texture.EMPTY ? null : texture.source;
};

/**
 * The body arrives some time after the style is asked for, so nothing about an animation can be
 * read before this resolves. It may be called again on the same actor after a change of style, and
 * then leaves the parent as it is.
 */
async function built<T extends DragonMonster | DragonAction>(actor: T): Promise<T> {
  await game.until(() => actor._player, 'the body is built');
  return actor.parent ? actor : layer.addChild(actor);
}

beforeAll(async () => {
  game = await startGame({ content: true });
  await game.settle(loadGroup('dixiacheng_fuben'), 'the chat bubble is loaded');
});
afterEach(() => {
  // Iterates over a copy, because an actor that leaves the layer while it is recycled would shift
  // the live child list and make the loop skip its neighbour.
  for (const actor of [...layer.children]) recycle(actor);
  vi.restoreAllMocks();
});
afterAll(() => game.stop());

describe('actions', () => {
  // Action 14 sets the skill flag in Actions.request. After that '4' is stored as the waiting
  // action, '21' overwrites it, and '2' is a walk, which is not kept. All three callbacks run
  // inside their own call, since no completion will ever be reported for them. When skill3
  // completes, playNext starts the one that waited, and the idle follows that.
  test('behind a big skill only the last attack waits, and every callback runs at once', async () => {
    const actor = await built(hero());
    const done = vi.fn();
    actor.playAction('14');
    for (const action of ['4', '21', '2']) actor.playAction(action, -1, false, done, owner, 0, 1, action);
    expect([playing(actor), done.mock.calls]).toEqual(['skill3', [['4'], ['21'], ['2']]]);
    await game.until(() => playing(actor) !== 'skill3', 'the skill ends');
    expect(playing(actor)).toBe('attack2');
    await game.until(() => playing(actor) === 'idle', 'it idles again');
  });

  // While 'skill' is the current animation, start refuses names outside its breaking list, so the
  // attack is dropped without a trace. Death is on that list. It is asked for here with play count
  // 0, which means endless, but dispatch turns the count into 1 for 'dead'; otherwise isCompleted
  // would not hold after three seconds.
  test('a skill is broken by death only, which plays once', async () => {
    const actor = await built(hero());
    actor.playAction('8');
    actor.playAction('4');
    expect(playing(actor)).toBe('skill');
    actor.playAction('7', -1, false, null, null, 0, 1, null, 0);
    await game.advance(3000);
    expect([playing(actor), actor._player!.isCompleted]).toEqual(['dead', true]);
  });

  // The old body will never report the end of its skill once the style changes, so the waiting
  // callback has to run during setStyle. The skill flag must be cleared too, or the new body would
  // go on holding back every action that doesn't break a big skill.
  test('a change of style in a big skill ends the wait for it', async () => {
    const actor = await built(hero());
    const done = vi.fn();
    actor.playAction('14', -1, true, done, owner);
    actor.setStyle(70002);
    expect(done).toHaveBeenCalledOnce();
    expect(playing(await built(actor))).toBe('idle');
  });

  // A repeated walk request returns early from dispatch while the walking loop is on, so the
  // animation state stays the same object and the steps don't jump back to the start. The
  // direction is set after dispatch and therefore still changes, here from 7 to 0. Action 15 is
  // another kind of walk and does start anew; its direction 3 is stored as 2.
  test('walking goes on through repeated requests, and the facing is left or right', async () => {
    const actor = await built(hero());
    actor.playAction('2', 7);
    const walk = actor._player!.lastState;
    await game.advance(200);
    actor.playAction('3', 0);
    expect(actor._player!.lastState).toBe(walk);
    expect([actor.dir, actor.curFace(), actor._player!.scale.x]).toEqual([0, -1, -1]);
    actor.playAction('15', 3);
    expect([playing(actor), actor.dir, actor._player!.scale.x]).toEqual(['walk2', 2, 1]);
  });

  test('a simplified follower completes within the call', async () => {
    // The setting is needed only while the actor is created, and is put back at once so that later
    // actors get a full body.
    GConst.HIDE_ENTOURAGE = true;
    const actor = hero({ owner_id: GConst.myId });
    GConst.HIDE_ENTOURAGE = false;
    const done = vi.fn();
    // With no clock to play the animation, start simulates its end: done runs inside playAction,
    // and playNext asks for the idle. That nested idle is not completed in turn, which is why done
    // is counted once and the action rests at 'idle'.
    (await built(actor)).playAction('4', -1, true, done, owner);
    expect([actor.noObjAsset, done.mock.calls.length, actor.action]).toEqual([true, 1, 'idle']);
  });
});

describe('the body', () => {
  // Without a body the request is only remembered, and its callback runs at once. It is played
  // late because it named both a direction, 6, and a play count, 1; if either were -1,
  // playRemembered would drop it. The later style 70005 has to win over 70003, which was already
  // asked for.
  test('is the style asked for last, and plays a full request that came too early', async () => {
    const actor = hero({ clothtid: 70003 });
    const done = vi.fn();
    actor.setStyle(70005);
    actor.playAction('13', 6, false, done, owner, 0, 1, null, 1);
    expect(done).toHaveBeenCalledOnce();
    await built(actor);
    expect([actor._player!.skeletonName, playing(actor), actor.curFace()]).toEqual(['70005', 'win', -1]);
  });

  test('that cannot be built leaves the placeholder, and its callback waiting', async () => {
    const actor = layer.addChild(hero());
    const loaded = vi.fn();
    actor.setDStyle('999999', loaded, owner);
    await game.until(() => game.errors.some((error) => error.includes('player is error')), 'the load fails', 30_000);
    await game.advance(1200);
    expect(actor.getChildByLabel('pro_loading')!.alpha).toBeCloseTo(1);
    expect(loaded).not.toHaveBeenCalled();
    // The error list is shared, and the next test waits for the same message. Left in place, this
    // entry would end that wait before its own load had failed.
    game.errors.length = 0;
  });

  test('whose files were lost is built when it is next asked for', async () => {
    // Replaced by plain assignment, which restoring the mocks doesn't undo, so the original is
    // kept here and put back by hand before the second request. Only addresses that contain 70009
    // fail; the rest load as usual.
    const { fetch } = res;
    res.fetch = async (address, ...rest) => {
      if (address.includes('70009')) throw new Error('status 404');
      return fetch(address, ...rest);
    };
    const actor = layer.addChild(hero());
    actor.setDStyle('70009');
    await game.until(() => game.errors.some((error) => error.includes('player is error')), 'the load fails', 30_000);
    game.errors.length = 0;
    res.fetch = fetch;
    // The same style is asked for a second time on purpose: a failed load must not count as a
    // style that is already set, or this call would do nothing.
    actor.setDStyle('70009');
    expect((await built(actor))._player!.skeletonName).toBe('70009');
  });

  // The mark fields work differently by unit. The ordinary monster grows to 2 with the first mark
  // and to 3 when the second is added, while wj_jingying_1 gives 2 on a monster but only 1.1 on a
  // boss. Of the two units with an owner, one takes the pet scale and the summoned one stays at 1.
  test.each([
    [{ baseid: 101 }, 1],
    [{ baseid: 101, jingying_1: 1 }, 2],
    [{ baseid: 101, jingying_1: 1, jingying_2: 2 }, 3],
    [{ baseid: 101, jingying_2: 2, wj_jingying_1: 1 }, 2],
    [{ baseid: 101, type2: 'boss', wj_jingying_1: 1 }, 1.1],
    [{ baseid: 91101, owner_id: 5 }, GConst.PET_SCALE],
    [{ baseid: 90301, type2: 'zhaohuan', owner_id: 5 }, 1],
  ])('of %j is scaled by %d', async (fields, scale) => {
    // The vertical scale is compared, because the horizontal one also carries the facing and turns
    // negative when the actor looks left.
    expect((await built(monster(fields)))._player!.scale.y).toBeCloseTo(scale);
  });

  // The weapon is set before there is a body to hold it, so it has to be remembered until the slot
  // exists. The wait for 71007 makes sure that weaponOf reads the given weapon and not the one
  // that the body brings along.
  test('takes a weapon that was given first, puts it aside, and leaves none to the next actor', async () => {
    const actor = pooled<DragonMonster>(PoolManager.CDBPLAYER);
    actor.setStatic();
    actor.setWeapon(71007);
    actor.setStyle(70007);
    await game.until(() => DragonRES.hasSkeletonData('71007'), 'the weapon is loaded');
    const weapon = weaponOf(await built(actor));
    actor.markWeaponCache();
    // The second call finds an empty slot. It must not store that emptiness over the weapon
    // already put aside, or useWeaponCache would have nothing to bring back.
    actor.markWeaponCache();
    expect(weaponOf(actor)).toBeNull();
    actor.useWeaponCache();
    await game.advance(100);
    expect(weaponOf(actor)).toBe(weapon);
    recycle(actor);
    // Uses the same body style, so a slot left changed by the first actor would show here. The new
    // actor must have neither an empty slot nor the earlier weapon.
    const next = await built(monster({ clothtid: 70007 }));
    expect([null, weapon]).not.toContain(weaponOf(next));
  });
});

describe('buffs', () => {
  // Bits 1, 2 and 21 together leave a single purple tint, not a stack of filters. Bits 14 and 15
  // each add a sprite whose label starts with the bit number; the one for bit 14 is created on a
  // monster as well, but stays hidden.
  test('flags give one tint and their sprites; the shield shows on the hero only', async () => {
    const actor = await built(monster());
    actor.updateBuffer((1 << 1) | (1 << 2) | (1 << 21) | (1 << 14) | (1 << 15));
    expect(actor.body.filters).toEqual(GConst.FILTER_PURPLE);
    expect(actor.mBuffLayer.children.map(({ label, visible }) => [label, visible])).toEqual([
      ['14_250037', false],
      ['15_250030', true],
    ]);
    actor.updateBuffer(0);
    expect([actor.body.filters, buffs(actor)]).toEqual([[], []]);
  });

  // From the first map to the second, 2 disappears, 7 stays without being doubled, and 9 is new.
  // The key 999 is in both maps and gets no sprite.
  test('a buff has one sprite for as long as the maps name it', async () => {
    const actor = await built(monster());
    for (const map of [
      { 2: {}, 7: {}, 999: {} },
      { 7: {}, 9: {}, 999: {} },
    ])
      actor.setBuffList(map);
    expect(buffs(actor)).toEqual(['7', '9']);
  });

  // Petrifying has two sources, the flag in bit 13 and buff 3006. When the buff goes, the tint and
  // isMabi end, but the unit stays executing until the flag is cleared as well; that step frees it
  // and notifies that the attack is done.
  test('the flag frees a petrified unit, also after the buff has gone', async () => {
    const actor = await built(hero({ owner_id: GConst.myId }));
    const events = vi.spyOn(GEvent.event, 'notifyEvent');
    actor.updateBuffer(1 << 13);
    actor.setBuffList({ 3006: {} });
    expect(actor.body.filters).toEqual(GConst.FILTER_MABI);
    actor.setBuffList({});
    expect([actor.isMabi, actor.getExecuting(), actor.body.filters]).toEqual([false, true, []]);
    actor.updateBuffer(0);
    expect(actor.getExecuting()).toBe(false);
    expect(events).toHaveBeenCalledWith(GEvent.EVENT_ATTACK_DONE);
    // The flag is already clear, so this update changes nothing and must not end an execution that
    // an ordinary attack has begun.
    actor.setExecuting(true, 'attack');
    actor.updateBuffer(0);
    expect(actor.getExecuting()).toBe(true);
  });
});

describe('life', () => {
  // The boss appears at 20, 30 and is moved to 50, 50 before it dies. The call that frees the
  // ground must still name 20, 30, with the radius 3 taken from hazards, since the ground was
  // blocked at the place of appearance. After 500 ms the boss is dead and invisible, yet nothing
  // is freed so far.
  test('a boss frees the ground where it appeared, once its death has been played', async () => {
    const ground = vi.spyOn(VtyAstar, 'setDynamicByCircleCenter');
    LocalConfig.mBoss.getMonsterByid(110)!.hazards = 3;
    const boss = await built(monster({ baseid: 110, x: 20, y: 30 }));
    boss.setTo(50, 50);
    boss.logicPoint.set(50, 50);
    boss.updateState(1);
    await game.advance(500);
    expect([boss.alpha, boss.isDead, ground.mock.calls]).toEqual([0, true, []]);
    await game.until(() => ground.mock.calls.length, 'the ground is freed');
    expect(ground.mock.calls).toEqual([[20, 30, 3, false]]);
  });

  // The spy sees the line-up that is handed out in state 1. State 4 is the counterexample: the
  // same monster in it must make no call at all.
  test.each([
    [1, [[{}, {}, { 2: 2 }]]],
    [4, []],
  ])('state %i of a tutorial monster hands out %j', async (state, calls) => {
    const lineUp = vi.spyOn(GameService.zhanyi, 'updateChuzhan');
    (await built(monster({ bl: 'guai2' }))).updateState(state);
    expect(lineUp.mock.calls).toEqual(calls);
  });

  // Only the hero's state is changed, and the two units that he owns have to follow through the
  // scene, which is why all three are added to it first. The offer and the request are mocked, so
  // the test itself decides when revival happens.
  test('the party falls with the hero, is offered revival once, and stands up with him', async () => {
    const scene = use('GameSceneManager');
    const offer = vi
      .spyOn(use('LoadModuleManager').getInstance(), 'showFuhuo')
      .mockImplementation(() => undefined as never);
    const asked = vi.spyOn(GameService.copy, 'req12405').mockImplementation(() => {});
    const party = [hero({ id: GConst.myId }), hero({ owner_id: GConst.myId }), monster({ owner_id: GConst.myId })];
    const [me, follower] = party as [DragonMonster, DragonMonster];
    GameService.myDetail.myDetail.zhiyuan_robot_id_2 = follower.id;
    for (const one of party) scene.addObj(one, ObjTypeCons.OBJTYPE_SERVER);
    for (const one of party) await built(one);

    me.updateState(2);
    expect([party.map(playing), follower.isDead, offer.mock.calls]).toEqual([['dead', 'dead', 'dead'], true, []]);
    await game.until(() => asked.mock.calls.length, 'revival is asked for');
    // Marks the coming change of state as a revival. The rise has to use the mark up, so that it
    // reads false again afterwards.
    GConst.IS_FUHUO = true;
    me.updateState(0);
    expect([party.map(playing), follower.isDead, GConst.IS_FUHUO]).toEqual([['win', 'win', 'attack'], false, false]);

    // Revived before the fall has ended: no offer follows.
    me.updateState(2);
    me.updateState(0);
    // Long enough for a late offer from the second fall to show up. The count must stay at the one
    // call that the first fall made.
    await game.advance(4000);
    expect([party.map(playing), offer.mock.calls.length]).toEqual([['idle', 'idle', 'idle'], 1]);
    for (const one of party) scene.removeObj(one.id, ObjTypeCons.OBJTYPE_SERVER);
  });

  test('who appears dead lies down', async () => {
    expect(playing(await built(hero({ state: 2 })))).toBe('dead');
  });
});

// Only 'a' is said from 'a;b|c'. The bubble is still up 5500 ms later, so 'd' is ignored; at 6100
// ms it has gone and the same call succeeds. Recycling takes the line away at once and sets
// sj_type back to 0.
test('an event says its first line, again only after the bubble has gone', async () => {
  const event = pooled<DragonEvent>(PoolManager.CDDragonEvent);
  event.setInit(Object.assign(new Info_Scene_Dragon(), { id: 1, clothtid: 60001, sj_type: 9 }));
  const line = () => (GameEffectLayer.I.getChildByLabel('n2', true) as { text?: string } | null)?.text;
  (await built(event)).showEventChat('a;b|c');
  await game.advance(5500);
  event.showEventChat('d');
  expect(line()).toBe('a');
  await game.advance(600);
  event.showEventChat('d');
  expect(line()).toBe('d');
  recycle(event);
  expect([line(), event.sj_type]).toEqual([undefined, 0]);
});

test('a bubble is whole wherever its speaker is, and goes with it', async () => {
  // The speaker has to be on the stage for its place and visibility there to count. The layer is
  // taken off again at the end, because the other tests use it detached.
  stageRoot.addChild(layer);
  const speaker = await built(hero());
  speaker.showChat(true, 'a');
  const bubble = GameEffectLayer.I.children[0] as UIComponent;
  // Walks the speaker through 42 places, many of them far outside the allowed area. The bubble has
  // to stay visible within 0 to 1024 across and 0 to 592 down, for example also when the speaker
  // is at -300, -100.
  for (const x of [-300, 0, 200, 640, 1270, 1600]) {
    for (const y of [-100, 20, 180, 260, 400, 720, 1000]) {
      speaker.position.set(x, y);
      await game.advance(33);
      expect([bubble.visible, bubble.x >= 0, bubble.y >= 0, bubble.x <= 1024, bubble.y <= 592]).toEqual(
        Array(5).fill(true),
      );
    }
  }
  speaker.visible = false;
  await game.advance(33);
  expect(bubble.visible).toBe(false);
  recycle(speaker);
  expect(bubble.disposed).toBe(true);
  layer.removeFromParent();
});

describe('the light view', () => {
  // The callback chooses 'walk' with direction 6 while the load finishes, and the default idle
  // must not replace it afterwards. Then the style comes as a string instead of a number and must
  // still count as the same one, so its callback runs inside the call with its argument.
  test('keeps what its load-done callback has chosen, and answers at once for the same style', async () => {
    const view = pooled<DragonAction>(PoolManager.CDragonAction);
    view.setDStyle(50120, () => view.playAction('walk', 6), owner);
    expect([playing(await built(view)), view.curFace()]).toEqual(['walk', -1]);
    const again = vi.fn();
    view.setDStyle('50120', again, owner, 'argument');
    expect(again.mock.calls).toEqual([['argument']]);
  });

  // Style 50121 is given up for 50122 before it has loaded, and is later used properly. If the
  // abandoned load kept a hold on its skeleton, the data would outlive both recycles and the
  // cleaning of the pool.
  test('holds no style that it gave up while loading', async () => {
    const view = pooled<DragonAction>(PoolManager.CDragonAction);
    view.setStyle(50121);
    view.setStyle(50122);
    (await built(view)).recycle();
    view.setStyle(50121);
    recycle(await built(view));
    DragonRES.poolCleanFree();
    expect(['50121', '50122'].map(DragonRES.hasSkeletonData)).toEqual([false, false]);
  });
});

test('a recycled actor is as new and holds nothing', async () => {
  // Gathers the state that a previous user could leave behind, down to the label, scale and child
  // count of each layer, so that a recycled actor can be compared with one just constructed.
  const looks = (actor: DragonMonster) => [
    [actor.id, actor.mInfo, actor._state, actor.mdStyle, actor.action, actor.dir, actor.curFace(), actor.weaponid],
    [actor.alpha, actor.eventMode, actor.misMy, actor.isMabi, actor.getExecuting(), actor.getAttack(), actor.shield],
    [actor.hasPlayDoneFun(), actor.mHpBar, actor.actionLists, actor.actionState, actor.body.filters?.length ?? 0],
    actor.children.map((child) => [child.label, child.scale.x, child.visible, child.children.length]),
  ];
  // Loads an actor with everything that it can hold, recycles it and counts what the game still
  // has. With wait false the actor is recycled while its body is still loading, so requests that
  // are under way must not attach anything later.
  const round = async (wait: boolean) => {
    const actor = layer.addChild(hero({ owner_id: GConst.myId, clothtid: 70040, swordid: 71040, level: 1 }));
    if (wait) await built(actor);
    actor.setHdbar(5);
    actor.showHp(true);
    actor.updatePetTalk();
    actor.showTalk();
    actor.setReward({ list: [] });
    actor.setTitle(7133);
    actor.updateBuffer((1 << 13) | (1 << 15));
    actor.setBuffList({ 2: {} });
    actor.setFangJuBuff(250013);
    actor.setEffectPortalPlayer();
    use('EffectManager').playOneEffect(actor, 259001, 0, 0);
    actor.showYanWu(8701, 0, 0);
    actor.showChat(true, '…');
    actor.showTanhao(true);
    actor.setAttack(1);
    actor.playAction('14', 6, true, () => {}, owner);
    if (wait) await game.advance(300);
    recycle(actor);
    expect(looks(actor)).toEqual(looks(new DragonMonster()));
    await game.advance(1000);
    // Lets delayed releases fall due before the pool is cleaned; only then must the data of the
    // body and the weapon be gone.
    game.clock.advance(15_000);
    DragonRES.poolCleanFree();
    expect([actor._player, ...['70040', '71040'].map(DragonRES.hasSkeletonData)]).toEqual([null, false, false]);
    const { frames, timers, tweens, callbacks, ...rest } = leftovers(['hpBar', 'dixiacheng_fuben', 'common']);
    const objects = Object.entries(rest).filter(([name]) => name.startsWith('objects'));
    return { frames, timers, tweens, callbacks, objects, skeletons: skeletons.live, tasks: App.timer.count };
  };
  // The first round is the measure, because it also leaves behind things that are loaded once and
  // kept. Later rounds, with and without a body, must add nothing to that.
  const first = await round(true);
  for (const wait of [false, true]) expect(await round(wait)).toEqual(first);
});

// All 40 units exist before the first one is recycled, so they come back in one rush and overfill
// the pool. The first crowd only fills it; the next two must then leave equally many bars, which
// fails if each surplus actor keeps its own.
test('actors that the pool has no room for give their bars up', () => {
  const bars = () => leftovers(['hpBar'])['objects of hpBar'];
  const crowd = () => {
    for (const actor of Array.from({ length: 40 }, () => monster())) recycle(actor);
    return bars();
  };
  crowd();
  expect(crowd()).toBe(crowd());
});
