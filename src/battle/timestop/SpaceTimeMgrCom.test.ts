/*
 * Tests the time-stop manager inside a running game. The tests send cues as message 1652 through
 * the arena, advance the game's time and then look at the actors, the sounds or the messages sent
 * to the server. One arena serves them all and is entered anew before each test. The times leave
 * some slack after an expected end, because a pause ends one timer step after the time stop
 * itself.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { FX, ultimateSound } from '#content/tables/kit/fx';
import { Arena, START_Y } from '#test/kit/arena';
import { quiet } from '#test/kit/direct';
import { ChannelItem } from '@/boot/sound/ChannelItem';
import { GConst } from '@/core/const/GConst';
import { stage } from '@/engine/stage';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { SkillManager } from '../SkillManager';
import { SpaceTimeMgr } from './SpaceTimeMgr';
import { Cue } from './SpaceTimeMgrCom';
import { spaceTimerN } from './spaceTimerN';

/**
 * Actor codes as getAvatar reads them: 2 is the character of line-up slot 1, 6 the first pet and 5
 * all pets.
 */
const [LEADER, FIRST_PET, PETS] = [2, 6, 5];
const PET = 600;
let arena: Arena;

beforeAll(async () => {
  arena = await Arena.start();
});
beforeEach(() => arena.enter());
afterAll(() => arena.game.stop());

const manager = () => SpaceTimeMgr.ins()!;
const advance = (ms: number) => arena.game.advance(ms);
const cues = (...all: (string | number)[][]) =>
  arena.tell(1652, ...all.map(([type, ...args]) => ({ type, args: args.map(String) })));
const addPet = () => arena.add(PET, { owner_id: GConst.myId, type2: 'chongwu' });
const plainEffect = () => SkillManager.getInstance().getEffSkill(0)!.r;
const actors = () => GameSceneManager.avatarLayer.children;
const effects = () => actors().filter((one) => one instanceof spaceTimerN);

it('holds touches and messages for its time, without missing the server', async () => {
  await cues([Cue.TIME_STOP, 8000]);
  await arena.tell(1643, { id: GConst.myId, hp: 7, maxhp: 10 });
  // At 7700 of 8000 ms the hp message has been sent but must not show yet; at 8100 it must.
  await advance(7700);
  expect([stage.root.interactiveChildren, arena.player.getInfo()!.hp === 7]).toEqual([false, false]);
  expect(arena.game.texts().filter((text) => text.includes('没有网络数据'))).toEqual([]);
  await advance(400);
  expect([stage.root.interactiveChildren, arena.player.getInfo()!.hp]).toEqual([true, 7]);
  expect(arena.sent(1423)).toEqual([
    { type: 1, name: 'IS_SPACE_TIME1' },
    { type: -1, name: 'IS_SPACE_TIME-1' },
  ]);
});

it('lets the game go on when the changes are cleaned during a time stop', async () => {
  await cues([Cue.ATTACK_ANIMATION, LEADER, 'attack2', 5000], [Cue.TIME_STOP, 3000]);
  expect(arena.player.getAttack()).toBe(true);
  // The attack mode has begun but its countdown still waits for the stop to end, so the clean has
  // to undo a change that is only stored.
  manager().cleanRoleBuff();
  expect([manager().battle_isPauseing(), stage.root.interactiveChildren, arena.player.getAttack()]).toEqual([
    false,
    true,
    false,
  ]);
  // Goes past the 3000 ms of the stop: a timer left pending would send a third message.
  await advance(3500);
  expect(arena.sent(1423)).toHaveLength(2);
});

it('keeps the shade under the chosen actors until the last highlight ends', async () => {
  await addPet();
  const aboveShade = () => actors().slice(actors().findIndex(({ label }) => label === 'shade') + 1);
  // Length 0 gives the default of 2500 ms. The codes are raised in reverse, pets first, so the
  // leader, named first, ends on top.
  await cues([Cue.HIGHLIGHT, `${LEADER}|${PETS}`, 0], [Cue.TIME_STOP, 900]);
  expect(aboveShade().map((one) => (one as { id?: number }).id)).toEqual([PET, GConst.myId]);
  await advance(950);
  // Runs from about 950 to 3450 ms. The check at 3250 comes after the first highlight's end at
  // 2500, the one at 3550 after both.
  await cues([Cue.HIGHLIGHT, LEADER, 2500]);
  await advance(2300);
  expect(GameSceneManager.avatarLayer.getChildByLabel('shade')).not.toBeNull();
  await advance(300);
  expect(GameSceneManager.avatarLayer.getChildByLabel('shade')).toBeNull();
});

it('restores the effect of the plain attack after overlapping replacements', async () => {
  await addPet();
  const base = plainEffect();
  // Both replacements start at about 200 ms. At 1300 the first is over but the second still holds
  // 22; at 2300 both are over and the base returns.
  await cues([Cue.ATTACK_EFFECT, LEADER, 11, 1000], [Cue.ATTACK_EFFECT, FIRST_PET, 22, 2000], [Cue.TIME_STOP, 200]);
  const seen = [plainEffect()];
  for (const ms of [300, 1000, 1000]) {
    await advance(ms);
    seen.push(plainEffect());
  }
  expect(seen).toEqual([base, 22, 22, base]);
});

it('counts a weapon-off only while the battle runs, and gives the first weapon back after two', async () => {
  const { player } = arena;
  player.setWeapon(71001);
  for (let i = 0; i < 2; i++) {
    // The second round begins with the weapon already off, so it must not make 0 the weapon to
    // give back. The length 'abc' counts as 0 ms.
    await cues([Cue.WEAPON_OFF, LEADER, 0, 1000], [Cue.TIME_STOP, 'abc']);
    await advance(300);
  }
  // The countdown loses time only while this flag is set, so these 2000 ms use up none of the
  // 1000.
  GConst.CC_1423_FLAG = false;
  await advance(2000);
  expect(player.weaponid).toBe(0);
  GConst.CC_1423_FLAG = true;
  await advance(1100);
  expect(player.weaponid).toBe(71001);
});

// Mode 0 ends after one play and 3000 by time; -2 is removed through its mode, -1 by a cue with
// the same key and mode -999, and -3 by entering the arena again.
it.each([
  { mode: 0, end: () => advance(1900) },
  { mode: 3000, end: () => advance(3000) },
  { mode: -2, end: () => manager().deleteSkillEff5(-2) },
  { mode: -1, end: () => cues([Cue.SKELETAL_EFFECT, LEADER, FX.sigil(1), 'idle', 1, -999]) },
  { mode: -3, end: () => arena.enter() },
])('shows a skeletal effect of mode $mode below its actor until its end', async ({ mode, end }) => {
  await cues([Cue.SKELETAL_EFFECT, LEADER, FX.sigil(1), 'idle', 1, mode]);
  await arena.game.play(quiet);
  const [effect] = effects();
  expect([effect!.getStyle(), effect!.x]).toEqual([FX.sigil(1), arena.player.x]);
  await end();
  expect(effects()).toEqual([]);
});

it.each([
  { layer: -1, order: ['effect', 1, 2] },
  { layer: 0, order: [1, 2, 'effect'] },
])('keeps a skeletal effect in layer $layer while the actors go by depth', async ({ layer, order }) => {
  await arena.add(2, { y: START_Y + 9 });
  await arena.add(1, { y: START_Y - 9 });
  await cues([Cue.SKELETAL_EFFECT, LEADER, FX.sigil(1), 'idle', layer, 3000]);
  await advance(300);
  const others = actors().filter((one) => one !== arena.player);
  expect(others.map((one) => (one instanceof spaceTimerN ? 'effect' : (one as { id?: number }).id))).toEqual(order);
});

it('plays an action at once, and changes the attack idle from the end of the time stop', async () => {
  const { player } = arena;
  const idle = vi.spyOn(player, 'setAttackIdle');
  // The action does not wait for the stop to end, but the attack idle does: it is set at about 500
  // ms and undone 1000 ms later.
  await cues([Cue.ACTION, LEADER, 0, 'win'], [Cue.ATTACK_IDLE, LEADER, 0, 1000], [Cue.TIME_STOP, 500]);
  expect([player.action, idle.mock.calls]).toEqual(['win', []]);
  await advance(600);
  expect(idle.mock.calls).toEqual([[1]]);
  await advance(1000);
  expect(idle.mock.calls).toEqual([[1], [0]]);
  idle.mockRestore();
});

it('plays a sound once at its first cast, when it still has to load, and once at the next', async () => {
  const started = vi.spyOn(ChannelItem.prototype, 'play');
  const plays = () => started.mock.calls.filter(([{ id }]) => id === ultimateSound(40)).length;
  for (const times of [1, 2]) {
    await cues([Cue.SOUND, ultimateSound(40), 1, 0, 1]);
    await arena.game.until(() => plays() === times, 'the sound plays');
    await advance(6000);
    expect(plays()).toBe(times);
  }
  started.mockRestore();
});

it("names a pet's skill over it for two seconds", async () => {
  const pet = await addPet();
  const names = () => pet.children.filter((child) => (child as { text?: string }).text?.endsWith('!!!'));
  await cues([Cue.PET_SKILL_NAME, FIRST_PET, 10]);
  expect(names()).toHaveLength(1);
  await advance(2000);
  expect(names()).toEqual([]);
});
