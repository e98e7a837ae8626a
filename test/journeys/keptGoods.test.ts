/*
 * Plays short scenes through the client's windows and then checks what the server's record, or the
 * client's own choice, holds. The scenes in CASES run twice against one shared game, first with
 * answers at 0 ms and then at 300 ms, so what one scene changes is still there for the next.
 * Windows are closed after each test, but the player's record is not reset. The last test stands
 * apart: it logs the account in elsewhere and watches a purchase that is tapped before the client
 * has heard of it.
 */
import { afterAll, afterEach, beforeAll, describe, expect, test } from 'vitest';
import { endlessProgress } from '#server/modes/endless/progress';
import { teamsOf } from '#server/modes/stages/teams';
import type { Player } from '#server/Player';
import { towerProgress } from '#server/world/modes/tower';
import { runOf } from '#server/world/runs';
import { prizesOf } from '@/activities/autumn/CardBoardData';
import { use } from '@/core/registry';
import { startGame, type TestGame } from '../kit';
import { goHome, settled } from '../kit/dungeonHud';
import { enterNode, takeBlessing } from '../kit/endless';
import { latency } from '../kit/latency';
import { enterElsewhere } from '../kit/reconnect';
import { watch } from '../kit/requests';
import { given, loader, open, pass, tap, until } from '../kit/scenes';
import { find } from '../kit/screen';
import { enterTowerFloor } from '../kit/tower';

/** What a player has, has found or has chosen is there after the next step, however late the answers come. */

const [CARDS, PACKS] = [5, 6];
const STONES = 210002;

/**
 * The taps go one after another, since a later path may lie in a window that an earlier tap opens.
 */
const press = async (...paths: string[]) => {
  for (const path of paths) await tap(path);
};
const shows = (path: string) => until(() => find(path), `"${path}" shows`);

/**
 * The key is the test's title. A scene meets the same player again in the second round, so it has
 * to set up its own start or put things back.
 */
const CASES: Readonly<Record<string, (player: Player) => Promise<void>>> = {
  async 'a piece that is chosen for a preset gets into no team'(player) {
    await given('stages.reach', 18);
    await open('miwuqundao', 0);
    await press('side/btn_fight');
    await shows('kzzb');
    await pass(900);
    // A copy, because a live record would be compared with itself and could not differ.
    const before = structuredClone(teamsOf(player, 'fogIsland'));
    await press('kzzb/list/#0/n20', 'SelectCharacterTc/n0/btn_close', 'kzzb/list/#0/n16');
    await press('PresetTeamTc/list/#0/n27', '"替换"');
    await press('ReplaceEquipment/list/#1', '"选择"');
    await pass(1000);
    expect(teamsOf(player, 'fogIsland')).toEqual(before);
    loader().closePresetTeamTc();
  },
  async 'grand prizes that were chosen stay so while the player looks at the quests'() {
    const data = use('GqbbData').I;
    await open('guoqinghuodong', CARDS);
    const before = data.eraser_curSel();
    const pool = [...prizesOf(data.get_hd_xiaochu_pool_Data()).keys()];
    await press('lanmu8/btn_choose', 'lanmu8_ty1/slots/#0');
    // Takes the first prize that isn't chosen yet: with a pool of [a, b, c] and a chosen before,
    // that is index 1.
    await press(`lanmu8_ty1/pool/#${pool.findIndex((item) => !before.includes(item))}`, 'lanmu8_ty1/btn_ok');
    const chosen = data.eraser_curSel();
    await press('lanmu8/btn_tasks', 'lanmu8_ty/btn_close');
    // Without a real change here, the next check would pass even if the choice had been dropped.
    expect(chosen).not.toEqual(before);
    expect(data.eraser_curSel()).toEqual(chosen);
    data.eraser_setSel(before);
  },
  async 'who leaves a node of the endless mode unharmed pays with the lives of the party'(player) {
    await given('endless.reached', 10001, 9);
    await open('wujinmoshi');
    await pass(1500);
    await enterNode(1);
    await takeBlessing();
    // The ids are taken while the run is there; they look up the wounds after it has ended.
    const party = runOf(player)!.party.fighters.map(({ js_id }) => js_id);
    await press('BattleMainUI/btn_huicheng', 'GoBackPanel/n5', 'ModeQuestion/n1');
    await settled();
    await goHome();
    const { wounds, highest } = endlessProgress(player);
    expect([highest, party.map((id) => wounds[id]!.hp)]).toEqual([10001, party.map(() => 0)]);
  },
  async 'who leaves a floor of the tower unharmed pays with the lives of the party'(player) {
    await enterTowerFloor(5);
    const party = runOf(player)!.party.fighters.map(({ js_id }) => js_id);
    await press('BattleMainUI/btn_huicheng', 'GoBackPanel/n5', 'ModeQuestion/n1');
    await settled();
    await goHome();
    const { bars, level } = towerProgress(player);
    expect([level, party.map((id) => bars[id]!.hp)]).toEqual([4, party.map(() => 0)]);
  },
};

let game: TestGame;

beforeAll(async () => {
  game = await startGame({ content: true });
});
afterEach(() => game.closeWindows());
afterAll(() => game.stop());

describe.each([0, 300])('with answers %i ms late', (late) => {
  beforeAll(() => {
    // Set in a hook, because both describe bodies run before the first test; a plain assignment
    // would leave 300 for both rounds.
    latency.ms = late;
  });
  test.each(Object.entries(CASES))('%s', (_title, run) => game.play(() => run(game.player)));
});

test('who is thrown out spends nothing while the goodbye is on its way', async () => {
  const { player } = game;
  latency.ms = 300;
  await game.open('guoqinghuodong', PACKS);
  await game.advance(1000);
  const stones = player.count(STONES);
  await enterElsewhere(game.server, 'test');
  const sent = watch();
  await game.tap('packs/#1/btn_buy');
  await game.advance(2000);
  // One request did leave the client, so the unchanged count isn't owed to a tap that missed.
  expect([sent(12557).length, player.count(STONES)]).toEqual([1, stones]);
});
