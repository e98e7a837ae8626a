/*
 * Plays the line-up window and its presets by tapping, against a test server whose state the tests
 * can read and change directly. Requests are recorded in `sent` and tips in `toasts`; results are
 * read from `player` or from the screen. One game serves the whole file, so its state carries
 * over: `afterEach` puts back the line-up in `start`, and many tests end by undoing what they did
 * to presets or equipment. `latency.ms` delays the answers, and `answerWith` replaces them.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { gameHandlers } from '#server/api';
import { findGood, wear } from '#server/bag/equipment';
import { BAG, GEM_TYPES, gemsOf, isEquipment, typeOf, WORN } from '#server/bag/goods';
import { presets } from '#server/handlers/pets/presets';
import type { Player } from '#server/Player';
import { type LineUp, lineUp, lineUpRecord, storeLineUp } from '#server/roles/lineUp';
import { ownedRoles } from '#server/roles/roles';
import { Session } from '#server/Session';
import { startGame, type TestGame } from '#test/kit';
import { enterDirectly } from '#test/kit/direct';
import { leaveDungeon } from '#test/kit/dungeon';
import { latency } from '#test/kit/latency';
import { tapPoint } from '#test/kit/screen';
import { wounded } from '#test/states/lineUp';
import type { Preset } from '@/battle/service/battleMessages';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { wornKey } from '@/config/rules/equipment';
import { GConst } from '@/core/const/GConst';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { GEvent } from '@/core/events/GEvent';
import { CSSocket } from '@/core/net/CSSocket';
import type { Command } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import type { UIInput, UIList } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { wornPieces } from './presets/pieces';

const MAIN = 'PrepareForBattleWindow/n0';
const DUNGEON = { copYtype: 1, canshu: { id: 7, index: 2, tiao: 1 } };
const [WEAPON, EYE] = [1001, 1009];

let game: TestGame;
let player: Player;
let start: LineUp;
let toasts: string[];
let sent: [cmd: number, data: Record<string, unknown>][];

/**
 * Waits 300 ms of game time after each tap, so that a window opened by one is there for the next.
 * With a higher `latency.ms`, the next tap comes before the answer to the last.
 */
async function tap(...paths: string[]): Promise<void> {
  for (const path of paths) {
    await game.tap(path);
    await game.advance(300);
  }
}
const requests = (cmd: number) => sent.filter(([id]) => id === cmd).map(([, data]) => data);
const canEnter = () => game.find(`${MAIN}/n3`)!.enabled;
const nameOf = (id: number) => LocalConfig.mRole.getRoleById(id)!.name;
/**
 * An owned character outside the starting line-up; the test account has to own one more than it
 * fields.
 */
const benched = () => ownedRoles(player).find(({ js_id }) => !Object.values(start.js).includes(js_id))!.js_id;
const pickCharacter = (id: number) => tap(`SelectCharacterTc/n0/n4/"${nameOf(id)}"`, 'SelectCharacterTc/n0/n7');
/**
 * Puts a fixed answer in place of the server's handler, so the request changes nothing there.
 * `afterEach` brings the handler back.
 */
const answerWith = (cmd: number, answer: unknown) =>
  vi.spyOn(gameHandlers as Record<string, () => unknown>, String(cmd)).mockReturnValue(answer);

async function push(cmd: number, data: unknown): Promise<void> {
  player.push(cmd as Command, data);
  await game.advance(200);
}

/** What the login screen does after a lost connection; the test client has none. */
async function comeBack(): Promise<void> {
  await game.advance(200);
  await game.settle(enterDirectly('test', 0), 'the player is back');
  // Tells the client that it is connected, so the player has to be back on the server first.
  GameEventDispatcher.notify(GameEvent.SOCKET_CONNECT);
  // The bag follows the player's record.
  GameService.myDetail.reqMyDetail();
  await game.advance(300);
}

async function cutConnection(): Promise<void> {
  player.session!.close();
  await comeBack();
}

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.server.accounts.get('test')!.roles[0]!;
  await game.until(() => GameService.pet.petArr && GameService.battle._skillList, 'the start-up requests are answered');
  start = lineUp(player);
});

beforeEach(() => {
  toasts = [];
  sent = [];
  vi.spyOn(SystemAlert.prototype, 'showTip').mockImplementation((text) => void toasts.push(text));
  const socket = CSSocket.getInstance();
  // Taken before the spy replaces it; the recorder calls this one, so the requests still reach the
  // server.
  const sendData = socket.sendData.bind(socket);
  vi.spyOn(socket, 'sendData').mockImplementation((...request) => {
    // The body is copied, so later changes to the same object don't alter the record.
    sent.push([request[0], structuredClone(request[2]) as never]);
    return sendData(...request);
  });
});

afterEach(async () => {
  latency.ms = 0;
  vi.restoreAllMocks();
  moduleLoader().closeAllWindow();
  // Stored first and pushed afterwards, so that server and client start the next test with the
  // same line-up.
  storeLineUp(player, start);
  await push(1940, lineUpRecord(player));
});

afterAll(() => game.stop());

describe('the line-up window', () => {
  beforeEach(() => game.open('kzzb', DUNGEON));

  async function reopenWith(stored: LineUp): Promise<void> {
    moduleLoader().closeAllWindow();
    await game.advance(500);
    storeLineUp(player, stored);
    await game.open('kzzb', DUNGEON);
  }

  it('saves what the pickers changed and returns to the dungeon window', async () => {
    await tap(`${MAIN}/btn_11`);
    await pickCharacter(start.js[3]!);
    await tap(`${MAIN}/btn_22`, 'SelectPetTc/n0/n7');
    await tap(`${MAIN}/n34/btn_31`, 'SelectSkillTc/n0/n3/#3', 'SelectSkillTc/n0/n5', `${MAIN}/btn_close`);
    // A character picked from another slot swaps places, so slots 1 and 3 are exchanged.
    // Confirming the pet picker without a new choice empties slot 2, and the fourth skill, #3,
    // goes into slot 1.
    expect(lineUp(player)).toEqual({
      js: { 1: start.js[3], 2: start.js[2], 3: start.js[1] },
      pet: { 1: start.pet[1], 3: start.pet[3] },
      skill: { ...start.skill, 1: 4 },
    });
    await game.until(() => moduleLoader().getIsCurrWin('dungeons'), 'the dungeon window is back');
  });

  it('enters with a line-up that was still on its way when the button was tapped', async () => {
    answerWith(1941, { success: 0 });
    moduleLoader().closeAllWindow();
    await game.advance(500);
    // With answers 3 s late, the tap comes before the line-up is known: nothing may be warned of
    // or sent yet. Once the answer is in, the entry goes on by itself with the stored characters.
    latency.ms = 3000;
    await game.open('kzzb', DUNGEON);
    await tap(`${MAIN}/n3`);
    expect([toasts, requests(1941)]).toEqual([[], []]);
    await game.advance(3000);
    latency.ms = 0;
    expect(requests(1941)).toMatchObject([{ js: start.js, isOnlyUpdate: 1 }]);
  });

  it('neither enters nor saves without a leader', async () => {
    await tap(`${MAIN}/btn_11`, 'SelectCharacterTc/n0/n7', `${MAIN}/n3`);
    expect(toasts).toEqual(['请至少选择一名主战角色']);
    // Closing asks first, and after the yes the window goes without a 1941, so the server keeps
    // its leader.
    await tap(`${MAIN}/btn_close`, '"确定"');
    await game.until(() => moduleLoader().getIsCurrWin('dungeons'), 'the dungeon window is back');
    expect(requests(1941)).toEqual([]);
  });

  it('asks before entering without skills', async () => {
    // A refused 1941 ends the entry here, so no dungeon is opened.
    answerWith(1941, { success: 0 });
    await reopenWith({ js: start.js, pet: {}, skill: {} });
    await tap(`${MAIN}/n3`);
    expect(game.sees('冒险技能尚未全部配置，是否进入地下城？')).toBe(true);
    await tap('"确定"');
    expect(requests(1941)).toEqual([{ js: start.js, pet: {}, skill: {}, isOnlyUpdate: 1, playing: 0 }]);
  });

  // Each case breaks the entry at another point: the save is refused, the save is cut off
  // unanswered, or the entry itself brings nothing for 10 s. The button has to work again each
  // time, with no loading flag left.
  it.each<[string, () => unknown, () => Promise<void>]>([
    ['a refused line-up', () => answerWith(1941, { success: 0 }), async () => {}],
    ['a lost connection', () => answerWith(1941, undefined), cutConnection],
    ['an entry request without effect', () => answerWith(12310, undefined), () => game.advance(10_000)],
  ])('lets the player try again after %s', async (_, arrange, follow) => {
    arrange();
    await tap(`${MAIN}/n3`);
    await follow();
    expect([canEnter(), GConst.IS_LOADING, GConst.isSeltFace]).toEqual([true, false, false]);
    moduleLoader().closeAllWindow();
    await game.advance(6000);
    expect(GConst.hasOpenWin).not.toContain('dxcLoading');
  });

  it('filters the characters, and keeps the filter for the next opening', async () => {
    await tap(
      `${MAIN}/btn_12`,
      'SelectCharacterTc/n0/n12',
      '"四星"',
      'SelectCharacterTc/n0/btn_close',
      `${MAIN}/btn_12`,
    );
    // The picker was closed and opened again before this, so a list of four-star characters shows
    // that the filter was kept.
    const rows = ownedRoles(player).map(({ js_id }) => LocalConfig.mRole.getRoleById(js_id)!);
    const listed = rows.filter(({ name }) => game.find(`SelectCharacterTc/n0/n4/"${name}"`));
    expect(listed).toEqual(rows.filter(({ star }) => star === 4));
    // The filter outlives the picker, so it is set back for the tests that follow.
    await tap('SelectCharacterTc/n0/n12', '"全星级"');
  });

  it('lets the guided pick swap instead of doubling a character', async () => {
    await reopenWith({ ...start, js: { 1: start.js[1]!, 3: start.js[3]! } });
    await tap(`${MAIN}/btn_12`);
    GameService.guild.notify('get1001', 1001, 3);
    await tap('SelectCharacterTc/n0/n7', `${MAIN}/btn_close`);
    // Slot 2 was empty, and the guide picks a character who is already placed. The same two must
    // be sent, one of them now in slot 2.
    expect(Object.values(requests(1941)[0]!.js as object).sort()).toEqual([start.js[1], start.js[3]].sort());
    expect(requests(1941)[0]!.js).toHaveProperty('2');
  });

  it('switches the home plan, sending an empty layout as an object', async () => {
    await tap(`${MAIN}/n65`, `${MAIN}/n71/#2`);
    expect([requests(12502).at(-1), requests(12482)]).toEqual([
      { type: 1, list: {}, id: 3 },
      [{ type: 3, list: {}, id: 3 }],
    ]);
    expect(game.find(`${MAIN}/n65`)!.text).toBe('方案3');
  });

  it("covers a follower's leader skill, and folds the bonuses in and out", async () => {
    await tap(`${MAIN}/btn_12/n19`);
    const covers = [0, 1, 2, 3].map((i) => game.find(`SkillInfoTip/list/#${i}`)!.getChildByLabel('n21')!.visible);
    // Of the first four rows only the second is covered, and a tap on the icon inside the slot
    // must not open the slot's picker.
    expect([covers, moduleLoader().held.isShowing('SelectCharacterTc')]).toEqual([[false, true, false, false], false]);
    const { m_n9: bonuses } = game.find('SkillInfoTip')!.children[0] as never as { m_n9: { visible: boolean } };
    await tap('SkillInfoTip/list/#0/n37');
    expect(bonuses.visible).toBe(true);
    await tap('SkillInfoTip/list/#0/n37');
    expect(bonuses.visible).toBe(false);
  });

  it("gives a pet's skill one level more than the pet has evolved", async () => {
    const pet = GameService.pet.getItemByUid(start.pet[1]!)!;
    await tap(`${MAIN}/btn_21/n19`);
    expect(game.find('SkillInfoTip/list/#0/n11')!.text).toBe(String(pet.jinhua + 1));
  });
});

describe('modes', () => {
  // Health comes as a share of `maxhp_per`: 6789 of 10,000 is 67.89%, which the window shows as
  // 67%.
  const board = () => ({ role_list: { 1: start.js[2] }, hp_per: 6789, maxhp_per: 10_000 });

  // In mode 1 a `tiao` of 4 goes out as a `beishu` of 5, one more, while mode 2 sends its `type`
  // of 3 unchanged. `playing` selects the stored line-up: 9 for modes 6 and 7, 0 for the others
  // here.
  it.each([
    [1, { id: 7, index: 2, tiao: 4 }, 12310, { zhangjie: 7, guanqia: 2, beishu: 5 }, 0],
    [2, { floor: 4, type: 3 }, 12381, { id: 4, beishu: 3 }, 0],
    [3, null, 12432, {}, 0],
    [4, null, 12452, {}, 0],
    [5, null, 12573, {}, 0],
    [6, null, 12911, { type: 1 }, 9],
    [7, null, 12911, { type: 1 }, 9],
    [10, null, 12773, {}, 0],
  ])('mode %i enters with its own request', async (copYtype, canshu, cmd, request, playing) => {
    answerWith(cmd, undefined);
    await game.open('kzzb', { copYtype, canshu });
    await tap(`${MAIN}/n3`);
    expect([requests(cmd).at(-1), requests(1940)[0], requests(1941)[0]]).toMatchObject([
      request,
      { playing },
      { playing },
    ]);
    // Waits until the unanswered entry is given up, so that it doesn't reach into the next mode.
    await game.advance(10_000);
  });

  it.each([
    [1, 0],
    [6, 9],
  ])('mode %i has its own line-up, and keeps what was chosen through a lost connection', async (mode, playing) => {
    const chosen = benched();
    storeLineUp(player, { ...start, js: { 1: start.js[2]! } }, playing);
    // Just before the window opens, the other line-up is asked for: 9 in mode 1, 0 in mode 6. Its
    // late answer must not be taken for the window's own.
    latency.ms = 300;
    // As other screens do.
    GameService.battle.req1940(9 - playing);
    await game.open('kzzb', { ...DUNGEON, copYtype: mode });
    latency.ms = 0;
    // Puts `chosen` on the board's list, as mode 6 offers only the characters named there.
    await push(12911, { ...board(), role_list: { 1: chosen } });
    await tap(`${MAIN}/btn_12`);
    await pickCharacter(chosen);
    await cutConnection();
    // The server still has the old line-up and sends it again; the pick in slot 2 has to survive
    // that.
    await push(1940, lineUpRecord(player, playing));
    await tap(`${MAIN}/btn_close`);
    expect(requests(1941)).toMatchObject([{ js: { 1: start.js[2], 2: chosen }, playing }]);
    // `afterEach` names no `playing`, so the line-up of this mode is put back here.
    storeLineUp(player, start, playing);
  });

  it('the tower sells one potion at a time', async () => {
    await game.open('kzzb', { copYtype: 3 });
    await push(12430, { id: -2, js: {}, carry: { 171001: 3, 190002: 1, 190003: 0 } });
    latency.ms = 1000;
    // With 1 s of latency, the first purchase is unanswered at the last tap, which must not open
    // another question.
    await tap(`${MAIN}/n44/#2/n1`, 'ModeQuestion/n1', `${MAIN}/n44/#2/n1`);
    latency.ms = 0;
    expect([requests(12436).length, game.find('ModeQuestion')]).toEqual([1, null]);
    await game.advance(3000);
  });

  it('the tower keeps the fallen out until a potion revives them', async () => {
    await game.open('kzzb', { copYtype: 3 });
    wounded(player, 12430, 2);
    await game.advance(200);
    await tap(`${MAIN}/n3`, `${MAIN}/btn_11`);
    await pickCharacter(start.js[3]!);
    // Entering is refused because of the fallen follower, and so is placing a fallen character in
    // slot 1.
    expect(toasts).toEqual(['随从角色已阵亡，无法进入月神梦境', '当前角色已阵亡，请复活后在上阵！']);
    await tap('SelectCharacterTc/n0/btn_close');

    const usePotion = () => tap(`${MAIN}/n44/#2/n1`, 'ModeQuestion/n1');
    // At first the potion has no effect; a second later the entry button has to work again.
    const answer = answerWith(12436, undefined);
    await usePotion();
    await game.advance(1000);
    expect([requests(12436).length, canEnter()]).toEqual([1, true]);

    const js = Object.fromEntries(ownedRoles(player).map(({ js_id }) => [js_id, { hp: 100, mp: 100 }]));
    // Now the handler pushes a tower in which everyone has health. For a while '62%' shows, the
    // button is off and no further potion is offered; 2.5 s later that has passed.
    answer.mockImplementation(() => player.push(12430, { id: -2, js, carry: { 171001: 3, 190002: 1, 190003: 1 } }));
    await usePotion();
    await tap(`${MAIN}/n44/#2/n1`);
    expect([game.sees('62%'), canEnter(), game.find('ModeQuestion')]).toEqual([true, false, null]);
    await game.advance(2500);
    expect([game.sees('62%'), canEnter()]).toEqual([false, true]);

    await push(12430, { id: -3 });
    expect([toasts.at(-1), moduleLoader().getIsCurrWin('kzzb')]).toEqual(['本赛季已结束！', false]);
  });

  it('the board shows its health and offers only the allowed characters', async () => {
    await game.open('kzzb', { copYtype: 7 });
    await push(12911, board());
    expect(['67%', '神灵考验', '预设阵容'].map((text) => game.sees(text))).toEqual([true, true, false]);
    await tap(`${MAIN}/btn_11`);
    // The board allows only the character of slot 2, so the one of slot 1 is missing from the
    // picker.
    expect([1, 2].map((slot) => !!game.find(`SelectCharacterTc/n0/n4/"${nameOf(start.js[slot]!)}"`))).toEqual([
      false,
      true,
    ]);
  });

  it('a boss event shows its challenge only after the first boss', async () => {
    await game.open('kzzb', { copYtype: 10 });
    const isTold = () => game.texts().some((text) => text.startsWith('在天亮之前让神灵归位'));
    // A 1 means that the first boss still stands and hides the challenge; 0 shows it.
    await push(12770, { ljzc_boss_frist: 1 });
    expect(isTold()).toBe(false);
    await push(12770, { ljzc_boss_frist: 0 });
    expect(isTold()).toBe(true);
  });
});

describe('presets', () => {
  const inRow = (index: number, child: string) => `PresetTeamTc/list/#${index}/${child}`;
  // The `type` of 1942 decides what it does: 0 reads the table, 1 stores a preset and 2 deletes
  // one.
  const stored = () => game.ask<Record<number, Preset>>(1942, { type: 0, id: 0 });
  // The remainder by 10,000 leaves the slot: an index of 21001 gives 1001, the weapon.
  const wornIds = () =>
    Object.fromEntries(Object.values(player.page(WORN)).map(({ index, id }) => [index! % 10_000, id]));
  const wornAt = (slot: number) => player.page(WORN)[wornKey(slot)]!;

  /** Every piece by uid and every gem by kind, wherever it is. */
  function possessions() {
    const goods = [...Object.values(player.page(WORN)), ...Object.values(player.page(BAG))];
    const loose = goods.filter(({ entry }) => GEM_TYPES.includes(typeOf(entry)));
    const pieces = goods.filter(({ entry }) => isEquipment(entry));
    // Stacks are spread out, so three loose gems of a kind give three entries, and set gems are
    // added from their pieces. The sorted lists are therefore equal only if nothing was lost or
    // doubled, wherever it went.
    const gems = [...loose.flatMap(({ entry, num }) => Array<number>(num).fill(entry)), ...pieces.flatMap(gemsOf)];
    return { pieces: pieces.map(({ id }) => id).sort(), gems: gems.sort() };
  }

  // Sends the stored preset in full with the changes on top. A changed field replaces the old one
  // as a whole, so a new `equip` is not merged with the former.
  async function store(id: number, changes: Partial<Preset>): Promise<void> {
    await game.ask(1942, { type: 1, id, ...(await stored())[id], ...changes });
    await game.advance(100);
  }

  beforeEach(async () => {
    await game.open('kzzb', DUNGEON);
    await tap(`${MAIN}/n43`);
  });

  it('are renamed, reordered and deleted, with the refusals of each', async () => {
    // The first name has 7 characters, one too many. The second has 6 once the space and the sign
    // are dropped, as the stored name shows.
    for (const name of ['一二三四五六七', '一二三 四五^六']) {
      await tap(inRow(0, 'n38'));
      const field = game.find<UIInput>(inRow(0, 'n38'))!;
      field.enter(name);
      field.blur();
      await game.advance(200);
    }
    // n14 moves a row up and n15 moves it down. The first two taps are refused at the ends of the
    // list; the third swaps the rows.
    await tap(inRow(0, 'n14'), inRow(1, 'n15'), inRow(0, 'n15'));
    expect(toasts).toEqual(['阵容名字数最多为6个', '阵容已在第一位', '阵容已在最后一位']);
    expect(Object.values(await stored()).map(({ name }) => name)).toEqual(['首领攻坚', '一二三四五六']);
    await tap(inRow(1, 'n14'), 'PresetTeamTc/n4', inRow(2, 'n17'), '"确定"');
    expect(Object.keys(await stored())).toEqual(['1', '2']);
  });

  it('are saved beside one that another device has made while the connection was lost', async () => {
    player.session!.close();
    const theirs = { ...presets(player)[1]!, name: '平板上的' };
    // Written straight to the server, so the client doesn't know yet that id 3 is taken.
    presets(player)[3] = theirs;
    // Makes the server's line-up differ from the one on screen, to tell which of them is saved.
    storeLineUp(player, { ...start, js: { 1: benched() } });
    await comeBack();
    await tap('PresetTeamTc/n3');
    const saved = await stored();
    expect([Object.keys(saved), saved[3]!.name]).toEqual([['1', '2', '3', '4'], theirs.name]);
    // What the screen shows.
    expect(saved[4]!.js).toEqual(start.js);
    for (const id of [3, 4]) await game.ask(1942, { type: 2, id });
  });

  describe('while answers are on their way', () => {
    const names = async () => Object.values(await stored()).map(({ name }) => name);
    // Touches a fixed point and takes only 120 ms, so a second touch can come before the first is
    // answered, and lands on whatever is there by then.
    const touch = async ({ x, y }: { x: number; y: number }) => {
      stage.touch('begin', 1, x, y);
      await game.advance(60);
      stage.touch('end', 1, x, y);
      await game.advance(60);
    };
    beforeEach(() => game.advance(400));

    it.each([
      ['a finger taps twice', 'n14', 0],
      ['it is to be deleted at once', 'n17', 300],
      ['it gets another pet at once', 'n21', 300],
    ])('one moves a single place, and nothing happens to the other, when %s', async (_, next, ms) => {
      const before = await names();
      // Both points are taken before anything moves. Once the rows have swapped, the second lies
      // on the other preset, which must not be moved, deleted or changed.
      const places = [inRow(1, 'n14'), inRow(1, next)].map(tapPoint);
      latency.ms = ms;
      for (const place of places) await touch(place);
      await game.advance(2000);
      latency.ms = 0;
      expect([await names(), game.sees('确认删除该阵容配置？'), game.find('SelectPetTc')?.isShown ?? false]).toEqual([
        before.toReversed(),
        false,
        false,
      ]);
      await tap(inRow(1, 'n14'));
    });

    it('a copy and a new one are both kept', async () => {
      latency.ms = 300;
      // The second touch repeats the save and is dropped, so the copy gets id 3, the new one id 4,
      // and 5 stays free. The new one has a leader only.
      for (const button of ['n3', 'n3', 'n4']) await touch(tapPoint(`PresetTeamTc/${button}`));
      await game.advance(2000);
      latency.ms = 0;
      const { 3: copy, 4: blank, 5: more } = await stored();
      expect([copy!.js, Object.keys(blank!.js), more]).toEqual([start.js, ['1'], undefined]);
      for (const id of [3, 4]) await game.ask(1942, { type: 2, id });
    });

    it('all that is chosen for one is saved', async () => {
      const before = (await stored())[1]!;
      // At 800 ms several choices are made before the first is confirmed, and none may overwrite
      // another.
      latency.ms = 800;
      await tap(inRow(0, 'n21'), 'SelectPetTc/n0/n7', inRow(0, 'n22'), 'SelectPetTc/n0/n7');
      await tap(inRow(0, 'n24'), 'SelectSkillTc/n0/n5', inRow(0, 'n52'), inRow(0, 'n57/#1'));
      await game.advance(2000);
      latency.ms = 0;
      // Confirming a picker without a new choice empties its slot, so pets 1 and 2 and skill 1 are
      // expected to be gone.
      const { 1: _pet, 2: _other, ...pet } = before.pet;
      const { 1: _skill, ...skill } = before.skill;
      expect((await stored())[1]).toEqual({ ...before, pet, skill, jiayuan_jz_id: 2 });
      await store(1, before);
    });

    it('one that is used is the party that enters', async () => {
      answerWith(12310, undefined);
      const { js } = (await stored())[2]!;
      latency.ms = 1500;
      await tap(inRow(1, 'n16'), 'PresetTeamTc/n1', `${MAIN}/n3`);
      await game.advance(4000);
      // One 1941 comes from using the preset and one from entering. Both have to carry the
      // preset's party, though nothing had been answered when the button was tapped, and only one
      // entry goes out.
      expect([requests(1941).map((party) => party.js), requests(12310).length]).toEqual([[js, js], 1]);
      latency.ms = 0;
      await game.advance(10_000);
    });

    it('a pet that is gone keeps nobody from entering', async () => {
      answerWith(12310, undefined);
      const table = await stored();
      // Only the client hears of pet 999, which the player doesn't own; the server's preset stays
      // as it is.
      await push(1942, { ...table, 2: { ...table[2], pet: { 1: 999 } } });
      await tap(inRow(1, 'n16'), 'PresetTeamTc/n1', `${MAIN}/n3`);
      expect(requests(12310)).toHaveLength(1);
      await game.advance(10_000);
    });

    it('names go to those for which they are typed', async () => {
      // Letters come 200 ms apart and reach the field only while it has the focus. Answers take
      // 500 ms and so arrive in the middle of a word, which must not cost a letter.
      const type = async (index: number, name: string) => {
        const field = game.find<UIInput>(inRow(index, 'n38'))!;
        await touch(places[index]!);
        for (const letter of name) {
          if (field.isFocused) field.enter(field.text + letter);
          await game.advance(200);
        }
      };
      const before = await stored();
      await store(3, before[2]!);
      game.find<UIList>('PresetTeamTc/list')!.scrollToView(0);
      const places = [0, 1].map((index) => tapPoint(inRow(index, 'n38')));
      latency.ms = 500;
      await type(0, '火系队伍');
      await type(1, '水系队伍');
      await tap(inRow(0, 'n17'), '"确定"');
      // The deletion is answered while this name is being typed, and row 1 then belongs to the
      // third preset. That one must keep its own name.
      await type(1, '风系队伍');
      game.find<UIInput>(inRow(1, 'n38'))!.blur();
      await game.advance(1000);
      latency.ms = 0;
      expect(await names()).toEqual(['水系队伍', before[2]!.name]);
      await game.ask(1942, { type: 2, id: 3 });
      for (const id of [1, 2]) await store(id, before[id]!);
    });

    it('a new name takes no tap from the buttons', async () => {
      const button = tapPoint(inRow(1, 'n17'));
      await tap(inRow(1, 'n38'));
      game.find<UIInput>(inRow(1, 'n38'))!.enter('新名字');
      latency.ms = 30;
      // The press ends the typing and so saves the name. The answer comes after 30 ms, between
      // press and release, which are 60 ms apart, and the tap must still count.
      await touch(button);
      await game.advance(500);
      expect([(await names())[1], game.sees('确认删除该阵容配置？')]).toEqual(['新名字', true]);
    });
  });

  it('are limited to ten', async () => {
    // Two presets exist already, so the ninth tap asks for an eleventh and is refused.
    for (let i = 0; i < 9; i++) await tap('PresetTeamTc/n4');
    expect([Object.keys(await stored()).length, toasts]).toEqual([10, ['预设阵容已达上限']]);
    for (let id = 3; id <= 10; id++) await game.ask(1942, { type: 2, id });
  });

  it('keep a leader, and each piece in one slot', async () => {
    const before = (await stored())[1]!;
    await tap(inRow(0, 'n18'), 'SelectCharacterTc/n0/n7');
    // Offers the piece of the first eye slot for the second one, which is refused as a piece can
    // fill one slot only.
    GEvent.event.notifyEvent(GEvent.SELECTED_PRESET_EQUIP, [{ id: Number(before.equip[EYE]) }, EYE + 1, 1]);
    expect(toasts).toEqual(['至少选择一名主战角色', '更改失败 , 需要先卸载在其他位置的这个款装备']);
    await tap(inRow(0, 'n21'), 'SelectPetTc/n0/n7', inRow(0, 'n52'), inRow(0, 'n57/#2'));
    const { 1: _, ...pet } = before.pet;
    expect((await stored())[1]).toEqual({ ...before, pet, jiayuan_jz_id: 3 });
  });

  it('give up a piece through its tip, but never the last one', async () => {
    const { equip } = (await stored())[1]!;
    const weaponOnly = { [WEAPON]: equip[WEAPON] };
    await store(1, { equip: { ...weaponOnly, [WEAPON + 1]: equip[WEAPON + 1] } });
    // The first removal goes through; the second would leave the preset without equipment, so the
    // weapon stays.
    await tap(inRow(0, 'n28'), '"卸下"', inRow(0, 'n27'), '"卸下"');
    expect((await stored())[1]!.equip).toEqual(weaponOnly);
    await store(1, { equip });
  });

  it('keep their equipment through a save while the bag is unknown', async () => {
    const { equip } = (await stored())[1]!;
    // The client can no longer look up the pieces, yet a save made for the plan must not drop
    // them.
    vi.spyOn(GameService.bag, 'getContainer').mockReturnValue(undefined);
    await stored();
    await tap(inRow(0, 'n52'), inRow(0, 'n57/#0'));
    expect((await stored())[1]).toMatchObject({ equip, jiayuan_jz_id: 1 });
  });

  it('change only the line-up where equipment cannot be put on', async () => {
    vi.spyOn(GameService.bag, 'canUse').mockReturnValue(false);
    await tap(inRow(1, 'n16'));
    expect([1941, 1731, 12292, 1728].map((cmd) => requests(cmd).length)).toEqual([1, 0, 0, 0]);
  });

  it('move a piece between paired slots even when its new slot is taken', async () => {
    const first = wornAt(EYE).id;
    const spare = Object.values(player.page(BAG)).find(({ entry }) => typeOf(entry) === EYE)!;
    wear(player, findGood(player, spare.id)!, EYE + 1);
    const { equip } = (await stored())[1]!;
    await store(1, { equip: { ...equip, [EYE]: spare.id } });
    await tap(inRow(0, 'n16'));
    // The spare was worn in the second slot, while the preset wants it in the first, where another
    // piece was. It has to move over and leave the second slot empty.
    expect([wornIds()[EYE], wornIds()[EYE + 1]]).toEqual([spare.id, undefined]);
    wear(player, findGood(player, first)!, EYE);
    await store(1, { equip });
  });

  // `last` is the row that has to be worn in the end, and `delay` the time before the second tap.
  // Answers take 300 ms, so at 100 ms nothing is answered yet, while at 350 ms the next step is
  // already under way.
  it.each([
    ['the window closes at once', 1, 100, 'PresetTeamTc/n1'],
    ['another is used at once', 0, 100, inRow(0, 'n16')],
    ['another is used while the gems are on their way', 0, 350, inRow(0, 'n16')],
  ])('put on their equipment with its gems, also when %s', async (_, last, delay, next) => {
    const owned = possessions();
    const { equip: before } = (await stored())[1]!;
    // Preset 1 takes what is worn now, so that using it at the end brings back the start.
    await store(1, { equip: wornIds() });
    const wanted = Object.values(await stored())[last]!.equip;
    const gems = gemsOf(wornAt(WEAPON));
    latency.ms = 300;
    await game.tap(inRow(1, 'n16'));
    await game.advance(delay);
    await game.tap(next);
    await game.advance(5000);
    latency.ms = 0;
    // Gems stay with the slot and not with the piece: the weapon now worn has to hold those of the
    // former one.
    expect([wornIds(), gemsOf(wornAt(WEAPON)), possessions()]).toEqual([wanted, gems, owned]);
    // Without gems at the start, the check above would prove nothing.
    expect(gems.length).toBeGreaterThan(0);
    if (!game.find('PresetTeamTc')) await tap(`${MAIN}/n43`);
    await tap(inRow(0, 'n16'));
    await store(1, { equip: before });
  });

  it('are on in the end when one is used again after another', async () => {
    const wanted = Object.values(await stored())[1]!.equip;
    for (const row of [1, 0, 1]) await tap(inRow(row, 'n16'));
    await game.advance(4000);
    expect(wornIds()).toEqual(wanted);
    await tap(inRow(0, 'n16'));
  });

  it('lose nothing when the connection is cut at any step, and are on in the end', async () => {
    const owned = possessions();
    const { 1: home, 2: other } = await stored();
    const { [EYE]: eye, ...rest } = other!.equip;
    // The worn eye changes slots, so that the take-off chain is among the steps.
    await store(2, { equip: { ...rest, [EYE + 1]: home!.equip[EYE] } });
    const wanted = (await stored())[2]!.equip;
    // Each round starts from a copy of these pages, so each cut hits the same chain of requests.
    const pages = structuredClone({ [WORN]: player.page(WORN), [BAG]: player.page(BAG) });
    const { receive } = Session.prototype;

    // Round n cuts the connection at the nth request of the chain. The first round without a cut
    // has got past the end of the chain and stops the loop.
    for (let step = 1, wasCut = true; wasCut; step++) {
      let heard = 0;
      wasCut = false;
      const cutter = vi.spyOn(Session.prototype, 'receive').mockImplementation(function (this: Session, text) {
        // The server carries out the request before the session closes, so the step is done
        // although the client may not hear of it.
        receive.call(this, text);
        // Only these commands count as steps; `++heard` stands behind the test so that other
        // requests don't move the count.
        if (!/"cmdid":"?(1941|1731|1728|1229[12])\b/.test(text) || ++heard !== step) return;
        wasCut = true;
        this.close();
      });
      await tap(inRow(1, 'n16'));
      cutter.mockRestore();
      if (wasCut) await comeBack();
      // What was taken off an empty slot has no answer.
      await game.advance(1000);
      expect([wornIds(), possessions()], `cut after request ${step}`).toEqual([wanted, owned]);
      expect(wornPieces(), `what the client shows after request ${step}`).toEqual(wornIds());
      // A loop that caught no requests would end at step 1; a step above 15 means that at least 15
      // cuts were made.
      if (!wasCut) expect(step).toBeGreaterThan(15);

      for (const page of [WORN, BAG] as const) {
        // The page is emptied and refilled in place, so the server goes on with the same object,
        // and 1732 then lets the client read it again.
        const goods = player.page(page) as Record<string, unknown>;
        for (const key of Object.keys(goods)) delete goods[key];
        Object.assign(goods, structuredClone(pages[page]));
        await game.ask(1732, { page });
      }
    }
    await store(2, { equip: { ...rest, [EYE]: eye } });
  });

  it('bring a saved party with its equipment and gems onto the map', async () => {
    const leader = benched();
    const [equipment, gems] = [wornIds(), gemsOf(wornAt(WEAPON))];
    await tap('PresetTeamTc/n1', `${MAIN}/btn_11`);
    await pickCharacter(leader);
    await tap(`${MAIN}/n43`, 'PresetTeamTc/n3', 'PresetTeamTc/n1', `${MAIN}/n43`, inRow(1, 'n16'));
    expect(wornIds()[WEAPON]).not.toBe(equipment[WEAPON]);
    expect([gemsOf(wornAt(WEAPON)), use('HouseData').I.UsingPlan]).toEqual([gems, 2]);

    // Row 2 is the party saved above, and the one from n4 comes after it. Using row 2 brings back
    // the former pieces, and the gems return to their weapon.
    await tap('PresetTeamTc/n4', inRow(2, 'n16'), 'PresetTeamTc/n1');
    expect([wornIds(), gemsOf(wornAt(WEAPON))]).toEqual([equipment, gems]);
    expect(toasts).toEqual(['阵容替换成功', '阵容替换成功']);
    await tap(`${MAIN}/n3`);
    await game.until(() => Number(GameService.scene.mySceneInfo?.sceneid) > GConst.ID_MAP_CITY, 'the map is entered');
    await game.until(() => !GConst.IS_LOADING, 'the loading screen is gone', 20_000);
    expect(moduleLoader().getIsCurrWin('kzzb')).toBe(false);
    expect(Number(GameService.scene.mySceneInfo?.js_id)).toBe(leader);
    expect(GameService.battle.battleConfig).toMatchObject({ js: { ...start.js, 1: leader }, pet: start.pet });
    await game.play(leaveDungeon);
  });
});
