/*
 * Plays battle messages into a running game and checks what comes of them: notices passed on by
 * the battle service, calls to spied methods, and the actors, effects and drops in the scene. One
 * arena serves the whole file and is entered anew before each test, so ids such as 7 can be used
 * again. A test adds its objects, tells the arena messages, lets game time pass and then compares.
 * What a test replaces goes onto a shared undo list, which is worked off after the test, before
 * the game's error list is checked.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { FX } from '#content/tables/kit/fx';
import { Arena, START_X, START_Y } from '#test/kit/arena';
import { quiet } from '#test/kit/direct';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import type { Command } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { monsterMove } from '@/scene/move/monsterMove';
import { GroundDrops } from './appear/GroundDrops';
import { SceneEffect } from './fx/SceneEffect';
import { SceneSkillEffect } from './fx/SceneSkillEffect';
import { ObjectManager } from './ObjectManager';
import { SkillManager } from './SkillManager';
import { L_Skill } from './skills/L_Skill';

const SPARK = 8100;
const POOL = 8603;
const POTION = 200002;
/**
 * In cells, like the coordinates in the messages; the monsters that arena.add puts down without a
 * position stand here.
 */
const X = START_X + 40;

let arena: Arena;
const undo: (() => void)[] = [];
const pass = (ms: number) => arena.game.advance(ms);
/**
 * The centre of a cell in scene pixels: cells are 8 wide, so cell 10 begins at 80 and its centre
 * is 84.
 */
const pixel = (cell: number) => cell * 8 + 4;

/**
 * Hands out the spy's own list of calls, which goes on growing, so a test can take it before the
 * action and compare it afterwards. Without `instead` the real method still runs; with it the
 * method is silenced.
 */
function watch<T extends object>(object: T, method: keyof T & string, instead?: () => void): unknown[][] {
  const spy = vi.spyOn(object as Record<string, () => void>, method);
  if (instead) spy.mockImplementation(instead);
  undo.push(() => spy.mockRestore());
  return spy.mock.calls;
}

/** The arguments that the battle service passes on under an id, from now on. */
function notices(cmd: Command): unknown[][] {
  // The listener keeps filling this list after the return, so it has to be taken before the
  // message is told.
  const heard: unknown[][] = [];
  const listener = (...args: unknown[]) => heard.push(args);
  GameService.battle.registCommand(cmd, listener, null);
  undo.push(() => GameService.battle.removeRegist(cmd, listener));
  return heard;
}

beforeAll(async () => {
  arena = await Arena.start();
});
beforeEach(() => arena.enter());
afterEach(() => {
  // The splice empties the list as it starts, so no step can run again after the next test.
  for (const step of undo.splice(0)) step();
  // Comes after the undo steps: if this check fails, the spies and listeners are already gone. The
  // splice also keeps one test's errors from failing the next.
  expect(arena.game.errors.splice(0)).toEqual([]);
});
afterAll(() => arena.game.stop());

describe('messages', () => {
  // biome-ignore format: a table
  test.each([
    [1630, { id: 7, skillid: 1, x: 2, y: 3, list: [] }, [[7, 1, 2, 3, 0, -1, -1, 0]]],
    [1630, { id: '7', skillid: 1, x: 2, y: 3, list: [[8, 4, 5], ['9', 6, 7]] }, [[7, 1, 2, 3, 8, 4, 5, 0], [7, 1, 2, 3, 9, 6, 7, 0]]],
    [1633, { skillid: '4' }, [[4, 0, 0]]],
    [12319, { entry: POTION, cd: 2500, add: '30' }, [[POTION, 2.5, 30]]],
    [1641, { id: 7, type: 1, list: { 1: { num: 1 }, 99999: { num: 1 } } }, [[7, { 1: { num: 1 } }, 1]]],
    [1621, { id: 7, targetid: 8, value: -1, curhp: 5, maxhp: 9 }, []],
    [1643, { id: 404, hp: 1 }, []],
    [1647, { effectid: SPARK }, []],
  ])('%i %j is passed on as %j', async (cmd, message, expected) => {
    // The rows show how fields are brought into shape: a cd of 2500 arrives as 2.5 and the text
    // '30' as a number. A cast with two targets gives two notices, while one without targets still
    // gives a single notice, with 0, -1, -1 in the target's place. An empty expectation means that
    // nothing is passed on.
    const heard = notices(cmd as Command);
    await arena.tell(cmd, message);
    expect(heard).toEqual(expected);
  });

  test('a short fight ends twice, unless the next has begun', async () => {
    const ends = notices(1681);
    await arena.tell(1680, { r: 1 });
    await arena.tell(1681, { r: 0 });
    await pass(1000);
    // A single end message yields two notices within the second.
    expect(ends).toHaveLength(2);
    await arena.tell(1680, { r: 1 });
    await arena.tell(1681, { r: 0 });
    await arena.tell(1680, { r: 1 });
    await pass(1000);
    // Three, not four: the new fight began before the second notice of the previous end was due,
    // and that notice would have switched off a fight already under way.
    expect([ends.length, GConst.isAutoFight]).toEqual([3, true]);
  });

  test('only a shield that rises from nothing is announced', async () => {
    await arena.add(7);
    const shown = watch(ObjectManager.getInstance(), 'addS_DunFlyOne');
    // The first value rises from nothing and is cut from 50.9 to 50; the second rises from a
    // shield that already stands, so it stays silent.
    await arena.tell(1643, ...[50.9, 80].map((shield) => ({ id: 7, hp: 9, maxhp: 9, shield })));
    await pass(100);
    expect(shown).toEqual([[50, 7]]);
  });

  test('passive levels and the bosses of a map are merged; another map replaces them', async () => {
    const { battle } = GameService;
    await arena.tell(12350, { 1: 2, 2: 3 }, { 2: 4 });
    // The second message overwrites level 3 of skill 2 with 4 and leaves skill 1 alone.
    expect(battle.bdSkill).toMatchObject({ 1: 2, 2: 4 });
    await arena.tell(1685, { mapid: 5, list: { a: { baseid: 1 } } }, { mapid: 5, list: { b: { baseid: 2 } } });
    // The id comes as text although baseid is a number, and the negative time ends up as state 0
    // on boss 2 only.
    battle.changeBossTime('2', -5);
    expect(battle.mapBoss.list).toEqual({ a: { baseid: 1 }, b: { baseid: 2, state: 0 } });
    // An empty list for another map must still clear the bosses of map 5.
    await arena.tell(1685, { mapid: 6, list: {} });
    expect(battle.mapBoss).toEqual({ mapid: 6, list: {} });
  });

  // The messages are functions because the table is built while the tests are collected, before
  // the arena has started and given the player an id and a map.
  test.each([
    [1513, () => ({ id: GConst.myId, state: 0 })],
    [1651, () => ({ mapid: GameService.scene.mapID, x: START_X, y: START_Y })],
    [1500, () => ({ ...GameService.scene.mySceneInfo, roleid: GConst.myId, state: 0 })],
  ])('a leader whose revival was lost lives by message %i, too', async (cmd, message) => {
    await arena.tell(1406, {});
    await arena.tell(1513, { id: GConst.myId, state: 2 });
    // Waiting for the offer makes the last check meaningful; otherwise it would pass simply
    // because the prompt had not opened yet.
    await arena.game.until(() => moduleLoader().isFuhuoTipAct(), 'the revive is offered');
    await arena.tell(cmd, message());
    expect([arena.player.isDead, GameService.battle.isDead, moduleLoader().isFuhuoTipAct()]).toEqual([
      false,
      false,
      false,
    ]);
  });

  test("the campaign's boss speaks at half health: after a pause, once, and again after healing", async () => {
    await arena.add(7, { bl: 'boss1' });
    const campaign = use('ZYEvent');
    const scripted = vi.spyOn(WebParamInfo, 'VERTYPE_XINSHOU', 'get').mockReturnValue(0);
    campaign.IS_XINSHOU = true;
    // Registered before the first check, so a failing expectation cannot leave the campaign
    // switched on for later tests.
    undo.push(() => {
      scripted.mockRestore();
      campaign.IS_XINSHOU = false;
    });
    // Replaced by an empty function: only the request to open counts, and no module is loaded.
    const opened = watch(moduleLoader(), 'loadModuleRes', () => {});
    const hits = (...lives: number[]) =>
      arena.tell(1621, ...lives.map((curhp) => ({ id: 7, value: 1, curhp, maxhp: 100 })));
    GConst.CC_1423_FLAG = false;
    // Half health is reached here, yet nothing may open while the flag is off.
    await hits(50);
    expect(opened).toEqual([]);
    GConst.CC_1423_FLAG = true;
    // 49 and 48 open the plot once between them, 60 lifts the boss above half again, and 40 opens
    // it a second time.
    await hits(49, 48, 60, 40);
    expect(opened.map(([, plot]) => plot)).toEqual([11001, 11001]);
  });
});

test('cooldowns start when the server accepts a skill', async () => {
  const skills = SkillManager.getInstance();
  const [slow, other] = [501, 502];
  // Entered straight into the shared manager and not taken out again, which is why the next test
  // uses other ids. The cd is text, as in a table row.
  for (const id of [slow, other]) skills.configs[id] = Object.assign(new L_Skill(), { id, cd: '3000' });
  // Any result but 0 is a refusal here, so neither skill may start to cool down. 503 has no entry
  // and cannot be used at all.
  await arena.tell(1620, { result: 1, skillid: slow });
  expect([slow, other, 503].map((id) => skills.canUse(id))).toEqual([true, true, false]);
  await arena.tell(1620, { result: 0, skillid: slow });
  // Moves the clock to a moment counted from curPCD, not from the previous call, so the waits do
  // not add up. The calls must come with rising values, as the clock only goes forward.
  const ready = async (ms: number) => {
    await pass(skills.curPCD + ms - clock.now);
    return [slow, other].map((id) => skills.canUseByCD(id));
  };
  // Accepting one skill holds the other for 550 ms as well, while the used one stays blocked for
  // 3010, a little longer than its cd of 3000.
  expect([await ready(549), await ready(550), await ready(3009), await ready(3010)]).toEqual([
    [false, false],
    [false, true],
    [false, true],
    [true, true],
  ]);
  expect([skills.getSkillById(0), skills.getSkillById('2')?.id, skills.getBdSkillMaxLevel(1)]).toEqual([null, 2, 20]);
  expect(skills.getBdSkillUpNeedItem(GConst.JINENG_SUIPIAN)).toBe(true);
});

test('a skill is owned by the list of levels, waits for its answer, and cools down even on a young clock', async () => {
  const skills = SkillManager.getInstance();
  const [owned, locked] = [511, 512];
  // Longer than the clock has run so far. A skill that was never used must not look as if it had
  // been used at time zero and were still cooling down.
  const cd = String(2 * clock.now);
  for (const id of [owned, locked]) skills.configs[id] = Object.assign(new L_Skill(), { id, cd, a: 5, d: 10 });
  // Level 0 means listed but not owned.
  await arena.tell(12355, { type: 1, list: { [owned]: 3, [locked]: 0 } });
  expect([skills.hasSkill(owned), skills.hasSkill(locked), skills.getSkill(owned)!.getCostMp()]).toEqual([
    true,
    false,
    20,
  ]);
  GameService.battle.sendSkillAttack(owned, 0, 0, 0, X, START_Y);
  // Until the server answers, the sent skill is marked and the other one is blocked too.
  expect([skills.canUse(locked), skills.skillSendDic[owned]]).toEqual([false, true]);
  await arena.tell(1620, { result: 0, skillid: owned });
  // Past the 550 ms that hold back other skills, but far from the end of the used one's own
  // cooldown.
  await pass(600);
  expect([skills.canUseByCD(owned), skills.canUseByCD(locked), skills.skillSendDic[owned]]).toEqual([
    false,
    true,
    false,
  ]);
});

describe('objects', () => {
  // Neither value can serve as a divisor for the step's duration: 0 would give an endless step and
  // 'fast' NaN.
  test.each([0, 'fast'])('a step at speed %j ends', async (speed) => {
    const monster = await arena.add(7, { speed });
    await arena.tell(1503, { id: 7, x: X + 2, y: START_Y, type: 4 });
    await pass(500);
    expect([monster.x, monster.action]).toEqual([pixel(X + 2), 'idle']);
  });

  test('casts are drawn one a frame, the newest first, and a flood is dropped', async () => {
    const casters = [await arena.add(7), await arena.add(8)];
    const cast = (id: number) => ({ id, skillid: 9001, x: X, y: START_Y, list: [[GConst.myId, START_X, START_Y]] });
    const order: number[] = [];
    // Both actors write into one list, because separate call lists would not show which of them
    // came first.
    for (const one of casters) watch(one, 'playAction', () => void order.push(one.id));
    // If this flood were kept, 7 would turn up in the order many more times than the single cast
    // told after it.
    await arena.tell(1630, ...Array.from({ length: 61 }, () => cast(7)));
    await arena.tell(1630, cast(7), cast(8));
    await pass(100);
    expect(order).toEqual([8, 7]);
  });

  test('the teleport skill moves its target at once, and for good', async () => {
    const monster = await arena.add(7);
    // The test adds no caster 404: the target moves even though nobody in the scene cast the
    // skill.
    await arena.tell(1630, { id: 404, skillid: 6, x: 0, y: 0, list: [[7, X - 9, START_Y]] });
    // Time enough for a leftover movement track to pull the monster back, which would show in its
    // pixel but not in its cell.
    await pass(600);
    expect([monster.logicPoint.x, monster.x]).toEqual([X - 9, pixel(X - 9)]);
  });

  test('a shield that shrinks says by how much, unless its object has gone in between', async () => {
    const shields = (id: number, ...values: number[]) =>
      arena.tell(1643, ...values.map((shield) => ({ id, hp: 9, maxhp: 9, shield })));
    await arena.add(7);
    const shown = watch(ObjectManager.getInstance(), 'addS_DunFlyOne');
    await shields(7, 80, 30);
    // The object leaves with a shield of 30. The one added later under the same id must not
    // inherit it, or the 0 would be shown as a loss of 30.
    await arena.tell(1502, { id: 7 });
    await shields(GConst.myId, 0);
    await arena.add(7);
    await shields(7, 0);
    // The first value, 80, is a rise and may be announced as well, so only losses are compared.
    expect(shown.filter(([value]) => Number(value) < 0)).toEqual([[-50, 7]]);
  });

  test('a title and a companion come and go with their fields', async () => {
    const ornaments = () => arena.player.children.filter((one) => one instanceof SceneEffect && one.isPlaying);
    await arena.tell(1513, { id: GConst.myId, titleid: FX.title, csid: 1 });
    await arena.game.play(quiet);
    expect(ornaments()).toHaveLength(2);
    await arena.tell(1513, { id: GConst.myId, titleid: 0, csid: 0 });
    expect(ornaments()).toEqual([]);
  });

  test('a second appearance updates the actor; one that has gone starts no fight', async () => {
    const monster = await arena.add(7, { attackrange: 20 });
    // The same object is required, not an equal one: a second appearance must not build a new
    // actor.
    expect(await arena.add(7, { hp: 40, attackrange: 20 })).toBe(monster);
    expect(monsterMove.I().nearAtk(monster.x, monster.y)).toBe(7);
    // The speed arrives as text and is stored as a number, setHp leaves the health at 40, and a
    // field the record does not know is not added.
    await arena.tell(1513, { id: 7, speed: '5', setHp: 1, unknown: 1 });
    expect(monster.getInfo()).toMatchObject({ hp: 40, speed: 5 });
    expect(monster.getInfo()).not.toHaveProperty('unknown');
    await arena.tell(1502, { id: 7 });
    // The movement track has to go together with the actor; otherwise the search would still offer
    // 7 as an opponent. 0 stands for nobody near.
    expect([GameSceneManager.getMonster(7), monsterMove.I().nearAtk(pixel(X), pixel(START_Y))]).toEqual([null, 0]);
  });

  test('members that appear one after another arrive together', async () => {
    const arrivals = watch(GameSceneManager.I.mCollecter, 'delayTimePlayAlpha');
    const member = { type: GConst.AVATAR_TYPE_MONSTER, owner_id: GConst.myId, x: X, y: START_Y, clothtid: 0, state: 0 };
    // Told one at a time, so the collecting has to work across messages.
    for (const id of [11, 12, 13]) await arena.tell(1501, { ...member, id });
    await pass(200);
    // Still waiting after 200 ms; by 400 ms the three have led to one call, not three.
    expect(arrivals).toHaveLength(0);
    await pass(200);
    expect(arrivals).toHaveLength(1);
  });

  test('a step is walked, a long one is a jump, and the next step goes on from there', async () => {
    const monster = await arena.add(7, { speed: 4 });
    await arena.tell(1503, { id: 7, x: X + 2, y: START_Y, type: 1 });
    // At speed 4 a cell takes 500 ms and the two cells 1000, so the monster is caught on its way.
    await pass(400);
    expect([monster.x > pixel(X), monster.x < pixel(X + 2), monster.action]).toEqual([true, true, 'walk']);
    // Eight cells from X + 2, the cell it already counts as its own, and so too long for a step.
    await arena.tell(1503, { id: 7, x: X + 10, y: START_Y, type: 1 });
    await pass(1000);
    expect(monster.x).toBe(pixel(X + 10));
    await arena.tell(1503, { id: 7, x: X + 11, y: START_Y, type: 4 });
    // Had the track kept its old pixel, the monster would now be drawn back towards the place
    // where it was before the jump.
    expect(monster.x).toBeGreaterThanOrEqual(pixel(X + 10));
    await pass(700);
    expect([monster.x, monster.action]).toEqual([pixel(X + 11), 'idle']);
  });

  test("the player's attack swings the weapon and ends on guard", async () => {
    await arena.tell(1680, { r: 1 });
    await arena.tell(1601, { id: GConst.myId, skillid: 0, dir: 6, x: START_X, y: START_Y, is_crit: 0 });
    // The attack is drawn at random from three, so any of them will do.
    expect(arena.player.action).toMatch(/^attack[123]$/);
    // The second child beside the player belongs to the attack and has gone again once it is over.
    expect(GameSceneManager.avatarLayer.children).toHaveLength(2);
    await pass(2500);
    expect([arena.player.action, arena.player.dir]).toEqual(['attack_idle', 6]);
    expect(GameSceneManager.avatarLayer.children).toHaveLength(1);
  });

  test('an own attack from a cell far away takes the figure there', async () => {
    const own = GameSceneManager.getPlayer()!;
    // Nine cells away and back again, both beyond the drift that is tolerated. Setting the cell
    // alone would leave the picture behind, so both are compared.
    for (const x of [START_X + 9, START_X]) {
      await arena.tell(1601, { id: GConst.myId, skillid: 0, dir: 6, x, y: START_Y, is_crit: 0 });
      await pass(3500);
      expect([own.logicPoint.x, own.x]).toEqual([x, pixel(x)]);
    }
  });
});

describe('placed effects', () => {
  // By default an effect in the air that stands alone, lasts until it is removed and is held by 7.
  const placed = (fields: object) => ({
    effectid: POOL,
    layer: 0,
    time: -1,
    type: 1,
    uid: 1,
    attacker: 0,
    t: [{ id: 7 }],
    ...fields,
  });
  // The labels are the effects' keys, the uid followed by the holder: uid 9 on holder 7 reads
  // '97'.
  const inAir = () => GameSceneManager.assets.mEffectLayer.children.map(({ label }) => label);

  test('accompanying effects wait for their leader, and other kinds are dropped', async () => {
    await arena.add(7);
    // The array index serves as uid, so 0 and 2 wait for a leader, and 1, of the unknown type 4,
    // is thrown away.
    await arena.tell(1647, ...[3, 4, 3].map((type, uid) => placed({ type, uid })));
    await pass(200);
    expect(inAir()).toEqual([]);
    await arena.tell(1647, placed({ type: 2, uid: 9 }));
    // The leader comes first, then those that waited, in the order of their arrival.
    expect(inAir()).toEqual(['97', '07', '27']);
  });

  test.each([
    [2, 20],
    [6, -20],
  ])('facing %i puts an effect %i pixels beside its holder', async (dir, offset) => {
    (await arena.add(7)).setdir(dir);
    // Attacker 0 finds nobody, so the holder's own direction decides whether the offset is
    // mirrored.
    await arena.tell(1647, placed({ effectid: FX.slashes[0] }));
    expect(GameSceneManager.assets.mEffectLayer.children[0]!.x).toBe(pixel(X) + offset);
  });

  test('keys keep all their digits, and a removal survives a flood and its holder', async () => {
    await arena.add(7);
    await arena.add(8);
    // The largest integer that a number holds exactly. Adding the holder's digit by arithmetic
    // would round it; joined as text, it keeps every digit.
    const long = 2 ** 53 - 1;
    // 8 is named twice, but both have the same key, so the later one replaces the earlier.
    await arena.tell(1647, placed({ uid: long, t: [{ id: 7 }, { id: 8 }, { id: 8 }] }));
    await pass(200);
    expect(inAir()).toEqual([`${long}7`, `${long}8`]);
    await arena.tell(1502, { id: 7 });
    const flood = placed({ effectid: SPARK, time: 0, t: Array.from({ length: 70 }, () => ({ id: 8 })) });
    // Together 71 placements, more than the queue of 60 allows. The flood is dropped, yet the
    // removal at its head is carried out, although its holder 7 has left.
    await arena.tell(1647, placed({ uid: long, time: -999 }), flood);
    expect(inAir()).toEqual([`${long}8`]);
  });

  test.each([1, 2])('one that lasts on layer %i of its holder ends with its removal', async (layer) => {
    const monster = await arena.add(7);
    const count = () => monster.mSkillLayer.children.length + monster.mBottomBuffLayer.children.length;
    // The second has the same key and takes the first one's place, so one remains, not two.
    await arena.tell(1647, placed({ layer }), placed({ layer }));
    await pass(5000);
    expect(count()).toBe(1);
    await arena.tell(1647, placed({ layer, time: -999 }));
    expect(count()).toBe(0);
  });

  test('a group begins when it is complete, and each member follows by its kind', async () => {
    await arena.add(7);
    const rows = [1, 2, 3].map((index) => [index, { id: index, group_id: -1, index, length: 3, skill_id: SPARK }]);
    const { skill_group } = LocalConfig;
    LocalConfig.skill_group = Object.fromEntries(rows);
    undo.push(() => Object.assign(LocalConfig, { skill_group }));
    const shown = watch(SceneSkillEffect.prototype, 'showSkill');
    // The index doubles as effect id, by which the row is found, and as uid. A time of 0 is needed
    // because lasting placements do not join groups.
    const member = (index: number, type: number) => placed({ effectid: index, uid: index, time: 0, type });
    await arena.tell(1647, member(2, 3), member(3, 2));
    await pass(200);
    expect(inAir()).toEqual([]);
    await arena.tell(1647, member(1, 1));
    // The second member accompanies the first and starts with it. It is placed before its leader,
    // hence the sorting.
    expect(inAir().sort()).toEqual(['17', '27']);
    await pass(7000);
    // The third, a leading one, starts only when the second has ended; after that nothing is left
    // in the air.
    expect([shown.length, inAir()]).toEqual([3, []]);
  });

  test('nothing that lasts is left ticking on the next map', async () => {
    await arena.add(7);
    await arena.tell(1647, placed({}));
    // Taken before the map changes, as the layer will no longer lead to it afterwards.
    const [effect] = GameSceneManager.assets.mEffectLayer.children as SceneSkillEffect[];
    await arena.enter();
    expect([effect!.isPlaying, effect!.getStyle()]).toEqual([false, 0]);
  });
});

describe('drops', () => {
  const drop = (id: number, fields: object = {}) => ({
    ...{ id, goodsid: POTION, num: 3, x: X, y: START_Y, make_x: X - 4, make_y: START_Y },
    ...{ quality: 2, isShow: 1, is_drop: 1, disappear: 0, is_num: 1, ...fields },
  });
  const lying = () => GameSceneManager.assets.getObjByGroup(ObjTypeCons.OBJTYPE_DROPITEMEVENT);

  test('one that is gone before its turn to appear does not appear', async () => {
    // The removal of 2 arrives while its appearance is still queued and has to cancel it.
    await arena.tell(1515, drop(1), drop(2), drop(2, { isShow: 0, is_drop: 0 }));
    await arena.game.advance(100);
    expect(lying()).toEqual(['6_1']);
  });

  test('common drops expire by the time of the server, precious ones stay', async () => {
    // Measured on the server's clock, 15 seconds ahead: at 12 both still lie there, at 17 the
    // common one has gone.
    const disappear = GameService.myDetail.myDetail.getServerTime().getTime() + 15_000;
    await arena.tell(1515, drop(1, { disappear }), drop(2, { disappear, quality: 5 }));
    await pass(12_000);
    expect(lying()).toEqual(['6_1', '6_2']);
    // Spied on only now, so that earlier sign-offs do not count. The drops must stay on the clock
    // at 13 seconds and leave it once nothing can expire any more.
    const stopped = watch(clock, 'offFrame');
    const isIdle = () => stopped.some(([, owner]) => owner instanceof GroundDrops);
    await pass(1000);
    expect(isIdle()).toBe(false);
    await pass(4000);
    expect([lying(), isIdle()]).toEqual([['6_2'], true]);
  });

  test('a burst sounds once, for its best drop; a pick-up says what it was', async () => {
    const sounds = watch(use('GameSoundManager').I, 'playSND', () => {});
    await arena.tell(1515, drop(1, { quality: 7 }), drop(2, { quality: 6 }), drop(3, { goodsid: GConst.ITEM_COIN_FN }));
    await pass(500);
    await arena.tell(1515, drop(1, { isShow: 2 }));
    // Three drops but one sound, that of quality 7; the second sound belongs to the pick-up.
    expect(sounds.map(([id]) => id)).toEqual(['baozb_7', 'dz13']);
    // The coins, drop 3, are no longer on the ground either, though nobody reported them picked
    // up.
    expect(lying()).toEqual(['6_2']);
    expect(arena.player.children.at(-1)).toMatchObject({ text: `${LocalConfig.getItemLInfo(POTION)!.name}X3` });
  });
});
