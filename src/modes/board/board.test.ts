/*
 * Plays both board games through the interface of a running game and checks windows, sent
 * requests, kept answers and toasts. Scenes set with `put` shape the server's state, and taps
 * followed by `game.advance` drive the client through it. One game is shared from start to end, so
 * stamina, unlocked difficulties and the running event carry over from case to case, and their
 * order matters. The cases in `describe.each` run once for each board, and those after it start
 * with Sands still switched on.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { BOARD_ITEMS } from '#content/tables/kit/boardRuns';
import { mailbox } from '#server/features/mail/mail';
import { progressOn } from '#server/modes/board/progress';
import { takeShape } from '#test/audit/shapes';
import { startGame, type TestGame } from '#test/kit';
import { boardWindow, openBoards, setOut, switchToSands } from '#test/kit/boards';
import { arriveHome } from '#test/kit/dungeonHud';
import { latency } from '#test/kit/latency';
import { catchToasts, watch } from '#test/kit/requests';
import { given, open } from '#test/kit/scenes';
import { arriveOn } from '#test/kit/tower';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { UIRoot } from '@/engine/ui';
import { DragonAction } from '@/scene/objects/DragonAction';

/** Kinds of nodes. */
const [PLAIN, FIGHT, FINAL_BOSS, GIFT] = [1, 3, 5, 7];
/**
 * Milliseconds that the cases let pass for a roll before they add time for the walk.
 */
const ROLL = 2000;
const BOARD = 'BoardWindow';
/**
 * Finds in the form "item;count", joined by "|". The mail must carry this very string, so it is
 * compared as a whole.
 */
const LOOT = '210001;5000|210025;300';

let game: TestGame;
let toasts: string[];
/**
 * Called with a command's number, it gives the requests of that command sent since the case began.
 */
let requests: ReturnType<typeof watch>;

const put = (state: string, ...args: unknown[]) => game.play(() => given(state, ...args));
/**
 * Asks the registry anew at each call, since the board in play changes between the two rounds and
 * with it the store that holds the answers.
 */
const data = () => use('boardInPlay')().data();
/** Leaves everything open behind, and goes on with the run. */
async function comeBack(): Promise<void> {
  // The board has to be closed first, so that setting out opens it anew on the state that a scene
  // has just put.
  moduleLoader().closeAllWindow();
  await game.advance(500);
  await game.play(() => setOut());
}
/** Opens the fight that waits on the node, and the line-up for it. */
async function prepare(): Promise<void> {
  await game.tap(`${BOARD}/n14/n0`);
  await game.advance(700);
  await game.tap('FightWindow/btn_fight');
  await game.until(() => moduleLoader().getIsCurrWin('kzzb'), 'the line-up is open');
  await game.advance(1500);
}
/** Fights from the open line-up on, until the city shows. */
async function fight(): Promise<void> {
  await game.tap('PrepareForBattleWindow/n0/n3');
  // The arrival must match the board in play: 7006 for Sands, 7002 for the dice board. Only then
  // is there a dungeon to clear.
  await game.play(() => arriveOn(use('boardInPlay')().event === use('huodongRule').SANDS_ID ? 7006 : 7002));
  await put('dungeon.clear');
  await game.advance(1500);
  await game.tap('XhmtEndUI/n2');
  await game.until(() => names().includes('FightResult'), 'the result shows', 20_000);
  await game.play(arriveHome);
}
const position = () => Number(data().get12902()!.position);
/**
 * Gives class names of windows that are showing, so a window that is open but hidden doesn't
 * count.
 */
const names = () => UIRoot.inst.windows.filter(({ isShowing }) => isShowing).map((one) => one.constructor.name);
const board = () => boardWindow()!;
const player = () => game.player;

beforeAll(async () => {
  game = await startGame({ content: true });
});
afterAll(() => game.stop());

describe.each(['diceBoard', 'sands'] as const)('%s', (event) => {
  const isSands = event === 'sands';
  // Runs once for each board, after the game has started. Nothing switches back afterwards, so the
  // event stays as the last round left it.
  beforeAll(() => game.play(() => switchToSands(isSands)));
  beforeEach(() => {
    toasts = catchToasts();
    requests = watch();
  });
  afterEach(async () => {
    // Spies go first, so that closing the windows already runs on the real methods, such as the
    // `push` that one case replaces.
    vi.restoreAllMocks();
    await game.closeWindows();
  });

  it('the city leads over the difficulty to the board, once for the price of one run, and takes no picker along', async () => {
    await game.tap('com_function/n139');
    await game.until(() => names().includes('BoardLobby'), 'the lobby is open');
    await game.advance(700);
    expect(game.sees(isSands ? '时沙棋盘' : '命运棋盘')).toBe(true);
    // Each tap shows or hides the panel, whatever coin it is on.
    const shown: boolean[] = [];
    for (const coin of ['#0', '#1', '#1']) {
      await game.tap(`BoardLobby/n5/n2/${coin}`);
      await game.advance(500);
      shown.push(game.find('BoardLobby/n19')!.visible);
    }
    expect(shown).toEqual([true, false, true]);
    await game.tap('BoardLobby/n18/#0');
    await game.advance(700);
    const stamina = player().count(210005);
    const usual = latency.ms;
    // The slow answer leaves time to open the party picker after the run was asked for. The 700 ms
    // further down outlast two trips of 300 ms, after which the picker must be gone.
    latency.ms = 300;
    await game.tap('DifficultyWindow/n12');
    await game.tap('DifficultyWindow/n11/#1');
    expect(names()).toContain('CharacterPicker');
    await game.advance(700);
    latency.ms = usual;
    expect(names()).not.toContain('CharacterPicker');
    // The board already shows in place of the lobby, but takes no taps yet. It does so only after
    // the 3000 ms that follow.
    expect([names().includes(BOARD), names().includes('BoardLobby'), board().contentPane!.touchable]).toEqual([
      true,
      false,
      false,
    ]);
    await game.advance(3000);
    // The fall in stamina is exactly the price of one run, 20. Paying twice would give 40.
    expect([board().contentPane!.touchable, stamina - player().count(210005)]).toEqual([true, 20]);
  });

  it('the health stays above the piece when the screen changes its shape', async () => {
    takeShape('at 4:3');
    try {
      // Set out while the screen is 4:3, so that the health is first placed for that shape and
      // then has to keep its place through the change.
      await game.play(() => setOut());
      const health = game.find(`${BOARD}/n14`)!;
      const above = [health.x, health.y];
      takeShape(null);
      expect([health.x, health.y]).toEqual(above);
    } finally {
      // Also runs when the expectation fails, so the shared game doesn't keep the odd shape for
      // later cases.
      takeShape(null);
    }
  });

  it('the chosen die rolls in the middle of any screen and lands exactly; the ordinary one comes back by itself', async () => {
    await game.play(() => setOut());
    // Plain nodes on all three steps ahead keep fights and gifts from getting in the way of the
    // walk.
    for (const steps of [1, 2, 3]) await put('board.ahead', steps, PLAIN);
    const start = position();
    await game.tap(`${BOARD}/btn_switch`);
    await game.tap(`${BOARD}/btn_die`);
    expect(toasts).toEqual(['请选择所需前进步数']);
    // Places count from 0, so #1 chooses two steps, as the request's `step: 2` shows.
    await game.tap(`${BOARD}/n108/#1`);
    await game.tap(`${BOARD}/btn_die`);
    // A second tap while the die is rolling must send nothing: the list of requests below holds a
    // single entry.
    await game.tap(`${BOARD}/btn_die`);
    const pane = board().contentPane!;
    const die = pane.children.find((child) => child instanceof DragonAction && child.visible)!;
    takeShape('on a long screen');
    // Read before the shape is reset. The long screen is 1600 by 720, so its middle is 800, 360;
    // back on the usual width of 1280 the die must move to 640.
    const places = [die.x, die.y, pane.width / 2, pane.height / 2];
    takeShape(null);
    expect([...places, die.x]).toEqual([800, 360, 800, 360, 640]);
    await game.advance(ROLL + 800);
    expect([requests(12903), position()]).toEqual([[{ type: 2, step: 2 }], start + 2]);
    expect(board().contentPane!.getChild('n108')!.visible).toBe(false);
  });

  // The choice is kept in the board's own data until the client restarts. Each board has its own
  // store, so the tip shows in both rounds, but an earlier case that ticked it would spoil this
  // one.
  it('without dice the tip asks until it is told not to', async () => {
    await game.play(() => setOut());
    await put('board.at', PLAIN);
    await put('board.lose', 210030);
    await comeBack();
    await game.tap(`${BOARD}/btn_die`);
    expect([requests(12903), names().includes('DiceTip')]).toEqual([[], true]);
    await game.advance(500);
    await game.tap('DiceTip/check');
    await game.tap('DiceTip/btn_left');
    await game.tap(`${BOARD}/btn_die`);
    expect([names().includes('DiceTip'), requests(12903).length]).toEqual([false, 1]);
    // Lets the roll and the walk end before the windows are closed.
    await game.advance(ROLL + 1600);
  });

  it('who leaves in mid-walk comes back to the same place, where the gift still lies', async () => {
    await game.play(() => setOut());
    await put('board.at', PLAIN);
    await put('board.ahead', 4, GIFT);
    await comeBack();
    await game.tap(`${BOARD}/btn_switch`);
    // The fourth choice means four steps, which is where the gift lies.
    await game.tap(`${BOARD}/n108/#3`);
    await game.tap(`${BOARD}/btn_die`);
    await game.until(() => !game.find(`${BOARD}/n101`)!.touchable, 'the piece walks');
    await game.tap(`${BOARD}/btn_close`);
    await game.tap('QuestionPopUp/btn_right');
    // The gift hasn't been asked for when he leaves. Only the return sends 12910, and once.
    expect([requests(12910), names().includes(BOARD), names().includes('BoardLobby')]).toEqual([[], false, true]);
    await comeBack();
    expect([requests(12910).length, names().includes('GetItemList')]).toEqual([1, true]);
  });

  it('a won fight leads over the city back to the board, in the form that the lobby had', async () => {
    await game.play(() => setOut());
    await put('board.at', FIGHT);
    // Health is in ten-thousandths of the full value, not of the present highest: 8000 shows as
    // 80%, whereas 8000 of 9000 would be 89%.
    await put('board.set', { hp: 8000, maxhp: 9000 });
    await comeBack();
    await prepare();
    // Leaving the line-up without a fight must keep the node's fight open, so that it can be
    // prepared again.
    await game.tap('PrepareForBattleWindow/n0/btn_close');
    await game.until(() => names().includes(BOARD), 'the board is back');
    await game.advance(700);
    await prepare();
    expect(game.sees('80%')).toBe(true);
    await fight();
    await game.until(() => names().includes(BOARD), 'the board is back');
    await game.advance(500);
    expect([Number(data().get12904()!.msg), data().isWeekly]).toEqual([1, false]);
  });

  it('the last boss ends the run; its first clear unlocks the next difficulty', async () => {
    await game.play(() => setOut());
    await put('board.at', FINAL_BOSS);
    await comeBack();
    await prepare();
    await fight();
    await game.until(() => names().includes('RunResult'), 'the run is settled');
    await game.advance(1000);
    await game.tap('RunResult/btn_claim');
    await game.until(() => names().includes('BoardLobby'), 'the lobby is back');
    await game.advance(700);
    const { nandu_list, now } = data().get12900()!;
    // `now` 0 means that no difficulty is in play. Status 1 is open and 0 locked, so of five only
    // the second has joined the first.
    expect([now, nandu_list.map(({ status }) => status)]).toEqual([0, [1, 1, 0, 0, 0]]);
  });

  it('a state that comes before its roll leaves the way to the piece, and the fight at its end opens', async () => {
    // The run before was settled, so a new one has to be paid for: a key and 20 stamina.
    player().gain([
      [BOARD_ITEMS.key, 1],
      [210005, 20],
    ]);
    await game.play(() => setOut());
    await put('board.empty');
    await put('board.ahead', 2, FIGHT);
    await comeBack();
    const { session } = player();
    let roll: unknown;
    // Turns the order of the answers around: the roll is held back, and goes out right after the
    // map state of 12902. The other messages pass straight to the session.
    vi.spyOn(player(), 'push').mockImplementation((cmd, answer) => {
      if (cmd === 12903) roll = answer;
      else session!.push(cmd, answer);
      if (cmd === 12902) session!.push(12903, roll as never);
    });
    await game.tap(`${BOARD}/btn_switch`);
    await game.tap(`${BOARD}/n108/#1`);
    await game.tap(`${BOARD}/btn_die`);
    await game.advance(ROLL + 1200 + latency.ms);
    expect(names()).toContain('FightWindow');
  });
});

it('the lobby knows of a run whose difficulty was closed before the answer', async () => {
  await game.play(async () => {
    await given('boardNodes.none');
    await openBoards();
  });
  await game.tap('BoardLobby/n18/#0');
  await game.advance(700);
  const usual = latency.ms;
  latency.ms = 300;
  await game.tap('DifficultyWindow/n12');
  // Closes the difficulty while the answer is still on its way. The board must then stay shut, yet
  // the lobby has to mark the run as going on.
  await game.tap('DifficultyWindow/n21');
  await game.advance(1500);
  latency.ms = usual;
  expect([names().includes(BOARD), game.sees('进\n行\n中')]).toEqual([false, true]);
  moduleLoader().closeAllWindow();
  await game.advance(500);
});

it('after a difficulty that is still locked another one can be entered at once', async () => {
  const sent = watch();
  await game.play(async () => {
    await given('boardNodes.none');
    await openBoards();
  });
  // Tile 2 is difficulty 3, still locked, so its window stays open and is closed by hand. Tile 0
  // is difficulty 1 and leads to the board.
  for (const [tile, closes] of [
    [2, true],
    [0, false],
  ] as const) {
    await game.tap(`BoardLobby/n18/#${tile}`);
    await game.advance(700);
    await game.tap('DifficultyWindow/n12');
    await game.advance(2 * latency.ms);
    if (closes) await game.tap('DifficultyWindow/n21');
  }
  await game.until(() => names().includes(BOARD), 'the run begins', 1000);
  expect(sent(12901).map(({ nandu }) => nandu)).toEqual([3, 1]);
  // The hooks inside `describe.each` don't reach these cases, so each one clears up after itself.
  vi.restoreAllMocks();
  moduleLoader().closeAllWindow();
  await game.advance(500);
});

it('whoever is on a board is asked before he gives it up, also for a difficulty that is still locked', async () => {
  player().set({ dxc_tili: 100 });
  await game.play(async () => {
    await given('boardNodes.none');
    await setOut();
  });
  const usual = latency.ms;
  // The lobby's question is answered later than he enters.
  latency.ms = 3000;
  await game.tap(`${BOARD}/btn_close`);
  await game.tap('QuestionPopUp/btn_right');
  // Starts watching only now, so the request that began the present run isn't counted.
  const sent = watch();
  await game.tap('BoardLobby/n18/#2');
  await game.tap('DifficultyWindow/n12');
  await game.advance(500);
  // The question must come before any request; 12901 goes out only once he agrees.
  expect([names().includes('QuestionPopUp'), sent(12901)]).toEqual([true, []]);
  latency.ms = usual;
  await game.tap('QuestionPopUp/btn_right');
  expect(sent(12901).map(({ nandu }) => nandu)).toEqual([3]);
  vi.restoreAllMocks();
  moduleLoader().closeAllWindow();
  await game.advance(500);
});

it('the way back from a fight ends at the lobby when the event of the run is over', async () => {
  await game.play(async () => {
    await given('boardNodes.none');
    await open('dafuweng', 4);
  });
  await game.until(() => names().includes('BoardLobby'), 'the lobby is open');
  expect(names().includes(BOARD)).toBe(false);
  moduleLoader().closeAllWindow();
  await game.advance(500);
});

it('with the end of its event Sands gives way; the weekly board stays', async () => {
  player().gain([
    [BOARD_ITEMS.key, 1],
    [210005, 50],
  ]);
  await game.play(() => setOut());
  // Puts the finds straight into the run on the server, without playing for them.
  progressOn(player(), 'sands').run!.find(LOOT);
  const toasts = catchToasts();
  await game.play(() => switchToSands(false));
  await game.advance(500 + latency.ms);
  expect([names().includes(BOARD), names().includes('BoardLobby')]).toEqual([false, false]);
  // What the run has found isn't lost with it.
  expect([mailbox(player())[0]!.reward, toasts]).toEqual([LOOT, ['活动已经结束，棋盘上的收获已寄到邮箱']]);
  vi.restoreAllMocks();
  await game.play(() => switchToSands(true));
  // The same end of the event must also close the lobby, not just the board.
  await game.play(() => openBoards());
  await game.play(() => switchToSands(false));
  await game.advance(500);
  expect(names().includes('BoardLobby')).toBe(false);
  // The event begins while its door is opening.
  await game.tap('com_function/n139');
  await game.play(() => switchToSands(true));
  await game.advance(1000);
  expect(game.sees('命运棋盘')).toBe(false);
  moduleLoader().closeAllWindow();
  await game.play(() => switchToSands(false));
  await put('calendar.ends', 'diceBoard');
  const rules = use('huodongRule');
  await game.until(() => rules.I.isEnd_hd(rules.HUANGHUN_ID), 'the event is over');
  await game.play(() => openBoards());
  // The weekly total remains, while partners are no longer offered: `canFriAd` holds only up to
  // the end of the event.
  expect([game.sees('命运棋盘'), /本周累计/.test(game.texts().join()), game.sees('同契者')]).toEqual([
    true,
    true,
    false,
  ]);
  // Sets the calendar back, since the game is shared.
  await put('calendar.begins', 'diceBoard');
});
