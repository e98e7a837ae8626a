/*
 * Plays both stage events through their windows in one running game: test states prepare the
 * player, taps drive the interface, and the checks read texts, requests and the server's answers.
 * The tests share this game and its player, so progress carries over from one to the next, and a
 * test first sets the stages and curses it depends on. Slow answers come from latency.ms, which
 * each test that raises it puts back in a finally block. Windows, mocks and errors are cleared
 * after each test.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { lineUp } from '#server/roles/lineUp';
import { Session } from '#server/Session';
import { takeShape } from '#test/audit/shapes';
import { startGame, type TestGame } from '#test/kit';
import { arriveHome, goHome, hudShows, settled } from '#test/kit/dungeonHud';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { watch } from '#test/kit/requests';
import { given, tap } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { toNumber } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import type { UIButton, UIInput, UIList, UILoader, UIText } from '@/engine/ui';
import { Side } from './data/rows';

/** One of the adventure, and one of the first follower. */
const SKILLS = ['BattleMainUI/com_skill/skill1_1', 'BattleMainUI/com_skill/skill3_1'];

let game: TestGame;
const put = <T = unknown>(state: string, ...args: unknown[]) => game.play(() => given<T>(state, ...args));
/**
 * Gives undefined for a missing component, so a comparison fails with a readable difference
 * instead of an exception.
 */
const textOf = (path: string) => game.find<UIText>(path)?.text;
/**
 * Taps one path after the other, because a later one may lie in a window that an earlier tap has
 * opened.
 */
async function press(...paths: string[]): Promise<void> {
  for (const path of paths) await game.play(() => tap(path));
}
/**
 * Lets the clock run on after the window is found, so that the next tap doesn't meet it while it
 * is still coming in.
 */
const opens = async (name: string) => {
  await game.until(() => game.find(name), `"${name}" opens`);
  await game.advance(900);
};

// Two minutes for each test and hook, as Vitest counts in milliseconds; whole fights are played
// here.
vi.setConfig({ testTimeout: 120_000, hookTimeout: 120_000 });
beforeAll(async () => {
  game = await startGame({ content: true });
});
afterEach(async () => {
  vi.restoreAllMocks();
  // Windows left open would cover those of the next test. Most tests leave only some of them,
  // hence the optional call.
  for (const name of ['miwuqundao', 'RDomain', 'kzzb', 'mijing', 'Rank_Sub']) {
    game.find<UIButton & { closeWindow(): void }>(name)?.closeWindow();
  }
  await game.advance(1100);
  // Taking the errors out while comparing keeps those of one test from failing all that follow.
  expect(game.errors.splice(0)).toEqual([]);
});
afterAll(() => game.stop());

// The place is the slot of the stage that is played, so the slot after it holds the next stage:
// for stage 7 on slot2 that is slot3, which must open through the win.
test.each([
  { key: 'miwuqundao', event: 'fogIsland', stage: 7, place: 2, layers: 2 },
  { key: 'miwuqundao', event: 'fogIsland', stage: 17, place: 2, layers: 3 },
  { key: 'RDomain', event: 'ruinedDomain', stage: 6, place: 1, layers: 2 },
  { key: 'RDomain', event: 'ruinedDomain', stage: 16, place: 1, layers: 3 },
] as const)(
  '$event: curses, $layers layers with a team each, two stars, the next stage and the first gifts',
  async ({ key, event, stage, place, layers }) => {
    await put('stages.reach', stage, event);
    await put('stages.curses', 0, event);
    // The states change the server's side; the question brings the empty choice of curses to the
    // client before the map opens.
    await game.ask(event === 'fogIsland' ? 13203 : 13403);
    await game.open(key, 0);
    expect(textOf(`${key}/slot${place + 1}/condition`)).toContain('2星');

    // Without a curse the fight button first asks, and this answer leads to the picker.
    await press('side/btn_fight', '"选择诅咒"');
    for (const row of [0, 1, 2, 3]) await press(`own/#${row}/toggle`, `enemy/#${row}/toggle`);
    await press('buff_ty/btn_close');
    await press('side/btn_fight');
    await opens('kzzb');
    // Collects the leader of each layer, to show in the end that no team has fought twice.
    const leaders: unknown[] = [];
    await press('kzzb/btn_fight');
    for (let layer = 1; layer <= layers; layer++) {
      await game.play(hudShows);
      // The configuration of the running battle counts the places from 1: the leader, then the
      // first follower.
      const { 1: leader, 2: follower } = GameService.battle.battleConfig!.js;
      leaders.push(leader);
      // Kept to tell later that the scene has changed; the next layer has another scene id.
      const map = GameService.scene.mySceneInfo!.sceneid;
      // The skill bar is that of the team.
      expect(game.sees(LocalConfig.mRole.getRoleById(follower!)!.name)).toBe(true);
      expect(game.find('SettlementWindow')).toBeNull();
      // Both skills must be ready at the start of every layer, also after they were spent in the
      // layer before.
      expect(SKILLS.filter((skill) => game.find(skill)!.grayed)).toEqual([]);
      await put('dungeon.toughen', 50);
      await put('dungeon.fight', 'boss');
      await put('dungeon.fillEnergy');
      await press(...SKILLS);
      // Now the opposite: both are gray, so the taps have really set them off.
      expect(SKILLS.filter((skill) => !game.find(skill)!.grayed)).toEqual([]);
      await put('dungeon.win');
      await opens('MiWuEndUI');
      // It takes no taps until it has come in.
      for (let taps = 0; game.find('MiWuEndUI') && taps < 5; taps++) await press('MiWuEndUI');
      // After the last layer no other map comes, and waiting for one would run into the timeout.
      if (layer < layers)
        await game.until(() => GameService.scene.mySceneInfo!.sceneid !== map, 'the next layer shows');
    }
    // Three layers need three different leaders; a team that was used again would make the set
    // smaller.
    expect(new Set(leaders).size).toBe(layers);
    await game.play(settled);
    await press('SettlementWindow');
    await game.play(arriveHome);
    await opens(key);
    // The condition asked for two stars on the stage just played, so its absence proves both the
    // stars and the opening of the next stage.
    expect(game.find(`${key}/slot${place + 1}/condition`)!.visible).toBe(false);
    // Claims the gift of the second star and leaves that of the first, which shows that each is
    // claimed by itself. The third row may say anything, since a third star isn't part of this
    // test.
    await press('side/firstClears/#1/claim');
    expect([0, 1, 2].map((row) => textOf(`side/firstClears/#${row}/claim/title`))).toEqual([
      '领取',
      '已领取',
      expect.any(String),
    ]);
  },
);

test.each([
  { event: 'fogIsland', state: 13200, ranking: 13210 },
  { event: 'ruinedDomain', state: 13400, ranking: 13410 },
])('$event: the ranking tells the last stage that was won', async ({ event, state, ranking }) => {
  await put('stages.reach', 9, event);
  const { list } = await game.ask<{ list: { id: number; fenshu: number }[] }>(state);
  const { myrank } = await game.ask<{ myrank: { level: number; rank: number } }>(ranking);
  // The list also holds stages that were reached but not won; their score is 0, so the last one
  // above 0 is the stage to expect.
  expect(myrank.level).toBe(list.findLast(({ fenshu }) => fenshu > 0)!.id);
  expect(myrank.rank).toBeGreaterThan(0);
});

test.each([
  ['miwuqundao', 'fogIsland', 13203],
  ['RDomain', 'ruinedDomain', 13403],
])('%s: the chosen stage and multiplier stay after gifts and a lost connection', async (key, event, curses) => {
  // Clears what earlier tests have claimed, so that the chapter's gift can be due again.
  await put('stages.fresh', event);
  await put('stages.reach', 6, event);
  await put('stages.curses', 3, event);
  await game.ask(curses);
  await game.open(key, 0);
  // Stage 6 is the first of the second difficulty, and the map opens there by itself.
  expect([textOf('side/difficulty'), textOf('side/number')]).toEqual(['普通', '1']);
  // Picks stage 3 of the first difficulty and raises the multiplier twice, from 1 to 3. The gift
  // is claimed after that, because its answer refreshes the map.
  await press('difficulties/#0', 'slot3', 'side/btn_add', 'side/btn_add', 'btn_chapter', 'nandu_ty/btn_get');
  expect(textOf('nandu_ty/btn_get/title')).toBe('已领取');
  await press('nandu_ty/btn_close');
  await reconnect(game);
  // The cost of 10 for a single run, times 3, gives -30; a lost multiplier would show -10.
  expect([textOf('side/difficulty'), textOf('side/number'), textOf('side/cost')]).toEqual(['入门', '3', '-30']);
  // Holds the fight back, since only what the map hands over is of interest.
  const prepare = vi.spyOn(use('LoadModuleManager'), 'toPrepareForBattle').mockImplementation(() => {});
  await press('side/btn_fight');
  expect(prepare).toHaveBeenCalledWith(expect.anything(), { nandu: 1, lvID: 3, beishu: 3 });
});

// Sets one event due while the other has everything claimed, then the other way round, and reads
// both each time.
test('what is due in one event lights its own red points, and none of the other', async () => {
  const fogIsland = {
    key: 'miwuqundao',
    data: use('FogIslandData').I,
    asks: [13200, 13120, 13122],
    points: [DefConst.RP_FOGISLAND_1, DefConst.RP_FOGISLAND_3_ZHANLING, DefConst.RP_FOGISLAND_4_ZHANLING_RENWU],
  };
  const ruinedDomain = {
    key: 'RDomain',
    data: use('RuinedDomainData').I,
    asks: [13400, 13320, 13322],
    points: [DefConst.RP_RDOMAIN_1, DefConst.RP_RDOMAIN_3_ZHANLING, DefConst.RP_RDOMAIN_4_ZHANLING_RENWU],
  };
  const lit = async ({ key, data, asks, points }: typeof fogIsland | typeof ruinedDomain) => {
    for (const cmd of asks) await game.ask(cmd);
    // Comes after the three answers, because the points are judged by what they have brought.
    data.judgeRedPoint_level();
    await game.open(key, 0);
    const dot = game.find(`${key}/btn_pass/red_p`)?.visible ?? false;
    // A point that was never set has no entry and counts as 0, the same as one that is off.
    return [...points.map((point) => Number(GameService.myDetail.redP.redp_dic?.[point] ?? 0)), dot];
  };
  // The events are read one after the other, as each reading opens a window of its own.
  const look = async () => [await lit(fogIsland), await lit(ruinedDomain)];
  // The three red points of an event, and last the dot on the pass button of its map.
  const [off, on] = [
    [0, 0, 0, false],
    [1, 1, 1, true],
  ];
  // Runs the fog island's event for this test; the last line ends it again for those that follow.
  await put('calendar.begins', 'fogIsland');
  for (const event of ['fogIsland', 'ruinedDomain']) await put('stages.claimed', event);
  expect(await look()).toEqual([off, off]);
  await put('stages.due', 'fogIsland');
  expect(await look()).toEqual([on, off]);
  await put('stages.claimed', 'fogIsland');
  await put('stages.due', 'ruinedDomain');
  expect(await look()).toEqual([off, on]);
  await put('calendar.ends', 'fogIsland');
});

test('a character that changes teams is there when the teams are opened again, and joins the first team of the ruined domain', async () => {
  // The teams of the ruined domain before the change, to compare with at the end.
  const before = await game.ask<Record<number, { js: Record<number, number> }>>(13405);
  await put('stages.reach', 18);
  await put('stages.curses', 3);
  await game.open('miwuqundao', 0);
  await press('side/btn_fight');
  await opens('kzzb');
  const { 1: first, 2: second } = await game.ask<typeof before>(13205);
  // The third character of the second team, who is going to join the first.
  const moved = second!.js[3]!;
  await press('kzzb/list/#0/n20', `SelectCharacterTc/n0/n4/"${LocalConfig.mRole.getRoleById(moved)!.name}"`);
  await press('SelectCharacterTc/n0/n7');
  await press('kzzb/btn_close');
  await opens('miwuqundao');
  // Closing and opening again makes the window draw from what was stored, not from what it still
  // had on show.
  await press('side/btn_fight');
  await opens('kzzb');
  const teams = await game.ask<typeof before>(13205);
  expect(teams[1]!.js).toEqual({ ...first!.js, 3: moved });
  // The place is gone from the team and not set to 0, so the object must have exactly two keys.
  expect(teams[2]!.js).toEqual({ 1: second!.js[1], 2: second!.js[2] });
  expect(game.find<UILoader>('kzzb/list/#0/n20/picture')!.url).toContain(`renwut${moved}`);
  expect(game.find<UILoader>('kzzb/list/#1/n20/picture')!.url).toBe('');
  // The first team is the same in both events and has the moved character in the ruined domain
  // too, while the third team there stays as it was.
  expect(await game.ask(13405)).toMatchObject({ 1: { js: teams[1]!.js }, 3: before[3]! });
});

test('with slow answers every change of the teams arrives, and a lost connection costs none that was sent', async () => {
  // From here each answer is late, so a change is made while the one before is still under way.
  latency.ms = 400;
  try {
    await put('stages.reach', 18);
    await game.open('miwuqundao', 0);
    await game.advance(1000);
    await press('side/btn_fight');
    await opens('kzzb');
    await game.advance(1000);
    const { 3: third } = use('FogIslandData').I.get_Teams();
    // Both come from the third team and go to two different teams, so that two requests touch the
    // same source.
    const [leader, follower] = [third!.js[1]!, third!.js[2]!];
    const pick = (place: string, id: number) =>
      press(
        `kzzb/list/${place}`,
        `SelectCharacterTc/n0/n4/"${LocalConfig.mRole.getRoleById(id)!.name}"`,
        'SelectCharacterTc/n0/n7',
      );
    await pick('#0/n19', leader);
    await pick('#1/n19', follower);
    await press('kzzb/list/#1/n38');
    const field = game.find<UIInput>('kzzb/list/#1/n38')!;
    field.enter('水系');
    // An answer with the teams arrives while the name is still being typed. It must not overwrite
    // the field.
    await game.ask(13205);
    // Appends to what the field holds now: had the answer put the old name back, the result would
    // not be 水系300.
    field.enter(`${field.text}300`);
    field.blur();
    // Chooses the third plan of the home base for the first team, which the check below expects as
    // 3.
    await press('kzzb/list/#0/n52', 'kzzb/list/#0/n57/#2');
    // Gives all requests time to arrive, as the promise covers only those that were sent before
    // the line broke.
    await game.advance(3000);
    await reconnect(game);
    await game.advance(3000);
    const teams = use('FogIslandData').I.get_Teams();
    expect([teams[1]!.js[2], teams[1]!.jiayuan_jz_id, teams[2]!.js[2]]).toEqual([leader, 3, follower]);
    expect(teams[2]!.name).toBe('水系300');
    // A character belongs to one team at a time, so the third must have lost its leader.
    expect(Object.values(teams[3]!.js)).not.toContain(leader);
  } finally {
    latency.ms = 0;
  }
});

test.each([
  { key: 'miwuqundao', event: 'fogIsland', claims: 13202, chapters: 13201, curses: 13203 },
  { key: 'RDomain', event: 'ruinedDomain', claims: 13402, chapters: 13401, curses: 13403 },
] as const)(
  '$event: gifts are claimed one after the other, and chosen curses count, before the answers come',
  async (of) => {
    const { key, event, claims, chapters, curses } = of;
    await put('stages.fresh', event);
    await put('stages.reach', 18, event);
    await game.ask(curses);
    await game.open(key, 0);
    // Records the requests from here on, so the checks see what was sent and not only what came of
    // it.
    const sent = watch();
    latency.ms = 400;
    try {
      await game.tap(`${key}/slot1`);
      for (const row of [0, 1, 2]) await game.tap(`side/firstClears/#${row}/claim`);
      // All three claims went out before the first answer, in the order of the taps.
      expect(sent(claims).map(({ type }) => type)).toEqual([1, 2, 3]);
      await game.advance(1000);
      await game.tap(`${key}/btn_chapter`);
      await game.advance(1000);
      // The picker opens at the fourth difficulty, so the taps claim the third and then the
      // second, both without waiting.
      for (const button of ['btn_left', 'btn_get', 'btn_left', 'btn_get']) await game.tap(`nandu_ty/${button}`);
      expect(sent(chapters)).toEqual([{ nandu: 3 }, { nandu: 2 }]);
      await game.tap('nandu_ty/btn_close');
      await game.tap(`${key}/btn_curse`);
      await game.advance(1000);
      for (const path of ['own/#0/toggle', 'buff_ty/btn_close', 'side/btn_fight']) await game.tap(path);
      // The question about missing curses doesn't come, though the answer is still out: the picker
      // has already taken the choice over into the client's data.
      expect(game.sees('选择诅咒')).toBe(false);
      await opens('kzzb');
    } finally {
      latency.ms = 0;
    }
    await game.advance(1000);
    const chosen = () => use(event === 'fogIsland' ? 'FogIslandData' : 'RuinedDomainData').I.S_Curses_num_buff_sel();
    expect(chosen()).toBe(1);
    // Empties the choice on the server only. After the reconnect the client must follow it and
    // drop what it held.
    await put('stages.curses', 0, event);
    await reconnect(game);
    expect(chosen()).toBe(0);
  },
);

test('who takes on all curses has chosen as many as there are, with those for both sides on each', async () => {
  await game.ask(13203);
  const data = use('FogIslandData').I;
  // A curse for both sides is in each of the two lists, so its id appears twice here.
  const offered = [...data.S_Curses_buff_my(), ...data.S_Curses_buff_they()].map(({ id }) => id);
  // Makes sure that there is such a curse; without one this test would prove nothing.
  expect(new Set(offered).size).toBeLessThan(offered.length);
  GameService.party.req13204(offered);
  await game.open('miwuqundao', 0);
  await press('btn_curse');
  // The brackets belong to the color tags around the count, so the text must match the numbers
  // exactly.
  expect(textOf('buff_ty/count')).toContain(`]${offered.length}/${offered.length}[`);
  await press('buff_ty/btn_close');
});

test('a choice of curses that nobody has touched is saved as it stands, and ticks outlast a lost connection', async () => {
  const { list } = await game.ask<{ list: number[] }>(13203);
  const data = use('FogIslandData').I;
  // A curse that is offered on both sides, because it is the one whose single tick shows twice.
  const both = list.find((id) => toNumber(data.stage_buff[id]!.type) === Side.both)!;
  GameService.party.req13204([both]);
  await game.open('miwuqundao', 0);
  const sent = watch();
  await press('btn_curse');
  const count = () => textOf('buff_ty/count');
  // One chosen id, but two ticks, one on each side.
  expect(count()).toContain(']2/');
  // The first own curse that isn't ticked yet; its index is also that of its row.
  const ticked = data.S_Curses_buff_my().findIndex(({ sel }) => !sel);
  const { id } = data.S_Curses_buff_my()[ticked]!;
  // The first close happens without a tap and must save the choice as it is. Then the picker is
  // opened again and one more curse ticked.
  await press('buff_ty/btn_close', 'btn_curse', `own/#${ticked}/toggle`);
  await reconnect(game);
  expect(count()).toContain(']3/');
  // The server no longer receives anything, so the second choice is lost on its way.
  const line = vi.spyOn(Session.prototype, 'receive').mockReturnValue();
  await press('buff_ty/btn_close');
  // The untouched choice went out with the id once, not once for each side.
  expect(sent(13204)[0]).toEqual({ set: [both] });
  // The mock is taken away during the reconnect, after which the choice must be sent again.
  await reconnect(game, 'test', () => line.mockRestore());
  // Once something was tapped, the ticks themselves are saved: the curse for both sides counts
  // twice, and the new one once.
  expect((await game.ask<{ mylist: number[] }>(13203)).mylist.toSorted()).toEqual([both, both, id].toSorted());
});

test('who closes the teams or fights before a change is saved has made it all the same', async () => {
  await put('stages.fresh', 'fogIsland');
  await put('stages.reach', 8);
  await put('stages.curses', 3);
  await game.ask(13203);
  await game.open('miwuqundao', 0);
  latency.ms = 400;
  try {
    const chosen: number[] = [];
    // The same change is made twice, and left once by closing and once by fighting.
    for (const then of ['btn_close', 'btn_fight']) {
      // Fills the second place of the third team, which the first round has emptied.
      await put('stages.member', 3, 2);
      await press('side/btn_fight');
      await opens('kzzb');
      await game.advance(1000);
      const moved = use('FogIslandData').I.get_Teams()[3]!.js[2]!;
      chosen.push(moved);
      await press('kzzb/list/#0/n19', `SelectCharacterTc/n0/n4/"${LocalConfig.mRole.getRoleById(moved)!.name}"`);
      // Confirms and leaves at once, while the answer to the change is still 400 away.
      await game.tap('SelectCharacterTc/n0/n7');
      await game.tap(`kzzb/${then}`);
      if (then === 'btn_fight') break;
      await opens('miwuqundao');
      await game.advance(1000);
      const teams = await game.ask<Record<number, { js: Record<number, number> }>>(13205);
      // The character has arrived in the first team, and its old place has no entry any more.
      expect([teams[1]!.js[2], teams[3]!.js[2]]).toEqual([moved, undefined]);
    }
    await game.play(hudShows);
    // The second round is read from the battle itself: the first team fights with the character
    // that was moved just before.
    expect(GameService.battle.battleConfig!.js[2]).toBe(chosen[1]);
  } finally {
    latency.ms = 0;
  }
  await game.play(goHome);
});

test.each(['stays', 'leaves'])(
  'an exchange between teams that a dead line has swallowed is made for who %s',
  async (what) => {
    await put('stages.reach', 8);
    await put('stages.curses', 3);
    await put('stages.member', 3, 2);
    await game.ask(13203);
    await game.open('miwuqundao', 0);
    await press('side/btn_fight');
    await opens('kzzb');
    const moved = use('FogIslandData').I.get_Teams()[3]!.js[2]!;
    await press('kzzb/list/#0/n19', `SelectCharacterTc/n0/n4/"${LocalConfig.mRole.getRoleById(moved)!.name}"`);
    // From here the server drops what it is sent, so the exchange is made on a dead line.
    const line = vi.spyOn(Session.prototype, 'receive').mockReturnValue();
    await press('SelectCharacterTc/n0/n7');
    // Who leaves has no window left that could send the change again; it must come through all the
    // same.
    if (what === 'leaves') await press('kzzb/btn_close');
    // The line works again only with the new connection.
    await reconnect(game, 'test', () => line.mockRestore());
    await game.advance(1000);
    const teams = await game.ask<Record<number, { js: Record<number, number> }>>(13205);
    expect([teams[1]!.js[2], teams[3]!.js[2]]).toEqual([moved, undefined]);
    // The first team is also the ordinary line-up.
    if (what === 'leaves') expect(lineUp(game.player).js[2]).toBe(moved);
  },
);

test('while teams change places nothing is chosen for them, and who leaves too early loses none', async () => {
  await put('stages.reach', 8);
  await put('stages.curses', 3);
  await game.ask(13203);
  await game.open('miwuqundao', 0);
  await press('side/btn_fight');
  await opens('kzzb');
  const slot = 'kzzb/list/#0/n20';
  await press('kzzb/list/#0/n38');
  const field = game.find<UIInput>('kzzb/list/#0/n38')!;
  latency.ms = 400;
  try {
    // The name marks the first team, so that the exchange of places can be recognized by it.
    field.enter('先锋');
    field.blur();
    const teams = () => use('FogIslandData').I.get_Teams();
    const { 1: first, 2: second } = teams();
    await game.tap('kzzb/list/#0/n15');
    // The attempt to leave comes before the answer to the move.
    await game.tap('kzzb/btn_close');
    // Until the name appears on the second team the places must be covered, so a tap can't choose
    // a character for the wrong team.
    for (; teams()[2]!.name !== '先锋'; await game.advance(33)) expect(() => tapPoint(slot)).toThrow('covered');
    await game.advance(1000);
    // Both teams have changed places whole, and neither has lost a member.
    expect([teams()[1]!.js, teams()[2]!.js]).toEqual([second!.js, first!.js]);
    // The window is still there after the early tap on close, and its places work again.
    await press(slot);
    await opens('SelectCharacterTc');
  } finally {
    latency.ms = 0;
  }
  await press('SelectCharacterTc/n0/n7');
});

test('without stamina the party stays, and may try again', async () => {
  await put('stages.reach', 7);
  await put('stages.curses', 3);
  await put('player.has', { dxc_tili: 0 });
  await game.open('miwuqundao', 0);
  await press('side/btn_fight');
  await opens('kzzb');
  await press('kzzb/btn_fight');
  const { enabled } = game.find<UIButton>('kzzb/btn_fight')!;
  // The refusal must leave the button usable and no loading state behind, or a second try would be
  // impossible.
  expect([enabled, GConst.IS_LOADING, game.sees('体力不足')]).toEqual([true, false, true]);
  await put('player.has', { dxc_tili: 120 });
  // The same window and button are used again, without opening the teams anew.
  await press('kzzb/btn_fight');
  await game.play(hudShows);
  await game.play(goHome);
});

test('the form that outlasts the event keeps over the ways back, and the chapter pays its gift once', async () => {
  await put('stages.reach', 11);
  // The way over the secret realms leads to the lasting form, since the event itself isn't running
  // here.
  await press('NewMainCity/bglist/com_function/btn_mijing');
  game.find<UIList>('mijing/list')!.scrollToView(5);
  await press('mijing/list/"迷雾群岛"');
  await opens('miwuqundao');
  // The lasting form has four difficulties instead of five and hides the outfit.
  const form = () => [game.find<UIList>('miwuqundao/difficulties')!.numItems, game.find('miwuqundao/outfit')!.visible];
  expect(form()).toEqual([4, false]);
  await press('miwuqundao/btn_rank');
  await opens('Rank_Sub');
  await press('Rank_Sub/n1/btn_close');
  await opens('miwuqundao');
  // The ranking leads back to the map, which must not turn into the event's form on the way.
  expect(form()).toEqual([4, false]);

  // Stage 11 belongs to the third difficulty. The first tap leads to the second, and the next is
  // refused, because the lasting form has no first.
  await press('miwuqundao/btn_chapter', 'nandu_ty/btn_left', 'nandu_ty/btn_left');
  expect(game.sees('已经是最小难度')).toBe(true);
  await press('nandu_ty/btn_get');
  expect(textOf('nandu_ty/btn_get/title')).toBe('已领取');
  // The tap on the claimed gift still arrives, but brings only a tip.
  await press('nandu_ty/btn_get');
  expect(game.sees('已领取奖励')).toBe(true);
  await press('nandu_ty/btn_close');

  // From this form the back button leads to the secret realms it was opened from.
  await press('miwuqundao/btn_back');
  await opens('mijing');
  game.find<UIList>('mijing/list')!.scrollToView(5);
  await press('mijing/list/"迷雾群岛"');
  await opens('miwuqundao');
});

test('the multiplier needs a cleared stage, and the pages of the last difficulty select what is nearest', async () => {
  await put('stages.reach', 32);
  await game.open('miwuqundao', 0);
  const shown = () => textOf('side/number');
  // The number counts within the last difficulty, so stage 32 is shown as its twelfth.
  expect(shown()).toBe('12');
  await press('side/btn_add');
  // Stage 32 is reached but not cleared, so its multiplier can't be raised.
  expect(game.sees('通关迷雾群岛当前关卡后开启')).toBe(true);
  await press('btn_left');
  // The highest stage lies beyond the page to the left, so the end of that page is selected.
  expect(shown()).toBe('10');
  // The multipliers go 1, 2, 3, 5 at 10 each; the fourth tap finds no higher one and stays at -50.
  for (const cost of ['-20', '-30', '-50', '-50']) {
    await press('side/btn_add');
    expect(textOf('side/cost')).toBe(cost);
  }
  await press('btn_right', 'btn_right');
  // Two pages on, everything lies behind the highest stage, so the first of the page is selected.
  // The multiplier outlasts the turning of pages.
  expect([shown(), textOf('side/cost')]).toEqual(['16', '-50']);
  expect(game.find('btn_right')).toBeNull();
  // Another difficulty sets the multiplier back to 1. The highest stage is beyond this one too, so
  // its last stage is selected.
  await press('difficulties/#2');
  expect([shown(), textOf('side/cost')]).toEqual(['5', '-10']);
});

test('a picker that is closed before the curses are known leaves the stored choice alone', async () => {
  await put('stages.curses', 4);
  await game.open('miwuqundao', 0);
  const data = use('FogIslandData').I;
  // Long enough for the picker to be closed before the curses arrive.
  latency.ms = 3000;
  try {
    // Puts the client back to where it doesn't know the curses yet; the picker must then save
    // nothing.
    data.dataS_Curses = null;
    use('FogIslandCom').I.show_buffSel();
    await game.advance(100);
    await press('buff_ty/btn_close');
  } finally {
    latency.ms = 0;
  }
  // Waits well past the delay, so that a wrongly sent empty choice would have reached the server.
  await game.advance(7000);
  expect((await game.ask<{ mylist: number[] }>(13203)).mylist).toHaveLength(4);
});

test('the light over the map keeps to its place when the screen changes its shape', async () => {
  await game.open('miwuqundao', 0);
  const light = () => use('EffectManager').getEffMsg('eff_8019')?.x;
  const before = light();
  stage.scaleMode = 'fixedNarrow';
  stage.resize(1600, 720);
  const after = light();
  takeShape(null);
  // The wider stage moves the light by a quarter, from 490 to 612.5, and the old shape brings it
  // back exactly.
  expect([before, after, light()]).toEqual([490, 612.5, 490]);
});

test('the rule of the teams ends before the close button, which stands aside for a notch', async () => {
  // Pretends that the screen has a notch, which moves the close button inwards.
  vi.spyOn(GConst, 'iconOffset').mockReturnValue(true);
  await put('stages.reach', 7, 'fogIsland');
  await put('stages.curses', 5, 'fogIsland');
  await game.open('miwuqundao', 0);
  await press('side/btn_fight');
  await opens('kzzb');
  const [rule, button] = ['text', 'btn_close'].map((name) => game.find<UIText>(`kzzb/${name}`)!) as [UIText, UIText];
  // The right edge of the text has to end before the button's left one.
  expect(rule.x + rule.width).toBeLessThan(button.x);
});

test('who has won nothing yet sets out from the secret realms while the event runs', async () => {
  await put('calendar.begins', 'fogIsland');
  // Nothing is won, so the map has to offer a first fight without any progress.
  await put('stages.fresh', 'fogIsland');
  await game.ask(13203);
  await game.open('mijing', 0);
  game.find<UIList>('mijing/list')!.scrollToView(5);
  await press('mijing/list/"迷雾群岛"');
  await opens('miwuqundao');
  // No curse is chosen, so the button asks first; this answer goes on without one.
  await press('side/btn_fight', '"继续挑战"');
  await opens('kzzb');
  await press('kzzb/btn_fight');
  await game.play(hudShows);
  await game.play(goHome);
  await put('calendar.ends', 'fogIsland');
});
