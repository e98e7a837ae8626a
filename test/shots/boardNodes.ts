/*
 * Shows the windows that belong to the nodes of the board and those at the end of a run. Most
 * scenes come from one factory, which prepares a waiting node, opens the board, shows the window,
 * lets it settle and then taps on. Its clean-up works from the top down: the window's own closer
 * if there is one, then the settlement, then the board. Scenes that do not need the board window
 * are written out by hand.
 */
import { openBoards } from '#test/kit/boards';
import { given, loader, open, pass, type Scene, tap } from '#test/kit/scenes';
import type { AnswerOf } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';

/**
 * A function rather than a constant: the board in play is asked for at each use, not once on
 * import.
 */
const board = () => use('boardInPlay')();
const windows = () => board().com();
type Kind = 'fight' | 'boss' | 'finalBoss' | 'gift' | 'shop' | 'blessing';
/** The page of the lobby that leads straight to the board. */
const TO_BOARD = 1;

/** The window of a node over the board. */
const onNode =
  (kind: Kind | readonly [Kind, ...unknown[]], show: () => unknown, ...taps: readonly string[]): Scene =>
  async () => {
    // Both forms of kind become one argument list: 'fight' turns into ['fight'], while
    // ['finalBoss', 'many', {...}] is passed on entry by entry. The wrapping array is flattened by
    // one level only, so the objects inside stay whole.
    await given('boardNodes.wait', ...[kind].flat());
    board().data().isEff = true;
    await open('dafuweng', TO_BOARD);
    // The result may be a promise, a closing function or nothing of use. showCarried gives a
    // closer and endRun a promise without a value, so the result is awaited here and called later
    // only if it is a function.
    const close = await show();
    await pass(1600);
    for (const path of taps) await tap(path);
    return () => {
      if (typeof close === 'function') close();
      windows().hideSettlement();
      loader().closeWindowHandler('dafuweng');
    };
  };

/**
 * onNode awaits this before its own pause of 1600, so a tap such as btn_giveUp comes after both
 * waits.
 */
async function endRun(): Promise<void> {
  GameService.party.req12914(0);
  await pass(200);
}

/** Only a scene opens it. */
function showCarried(): () => void {
  // The panel is built directly and not through windows(), so the returned function is what takes
  // it down; onNode calls it before it closes the board.
  const panel = new (use('DafuwengBagBuffSub'))();
  panel.initEvent();
  panel.show();
  return () => panel.destroy();
}

/**
 * Makes the answer for a settlement from defaults, which the fields of more override because they
 * are spread last: fightLost turns status 2 into 1 and keeps the rest. The three rewards get
 * falling amounts, 60, 45 and 30 for the indexes 0, 1 and 2.
 */
const fight = (more: Partial<AnswerOf<12913>>): AnswerOf<12913> => ({
  ...{ status: 2, type: 3, nandu: 3, bossid: 1003, pingjia: 1, time: 61_500 },
  jiangli: [210025, 210027, 210026].map((id, i) => ({ id, num: 60 - 15 * i })),
  ...more,
});

export const scenes = {
  fight: onNode('fight', () => windows().showDaFuWengFightSub(1)),
  raisedFight: onNode(
    ['fight', 'some', { fight: { type: 3, is_up: 1, task: 1 }, hp: 4500, maxhp: 8200 }],
    () => windows().showDaFuWengFightSub(1),
    'btn_raised',
  ),
  boss: onNode('boss', () => windows().showDaFuWengFightSub(2)),
  finalBoss: onNode('finalBoss', () => windows().showDaFuWengFightSub(3)),
  // Prepares the node itself, as this scene opens a window of its own in place of the board. It
  // returns no closing function.
  finalLineUp: async () => {
    await given('boardNodes.wait', 'finalBoss', 'some', { hp: 4500, maxhp: 8200 });
    await open('kzzb', { copYtype: 7 });
    await pass(900);
  },
  bossCurses: onNode('finalBoss', () => windows().showFuWengCurse(8, 1)),
  curses: async () => {
    const close = await openBoards();
    await tap('n9');
    return close;
  },
  blessings: onNode('blessing', () => windows().showDaFuWengBuffSub(), 'offers/#1'),
  renewBlessings: onNode('blessing', () => windows().showDaFuWengPopSub('', '', '', 1)),
  wayShop: onNode('shop', () => windows().showFuwengShopSub()),
  wayDeal: onNode('shop', () => windows().showFuwengShopSub(), 'list/#0'),
  runBag: onNode('shop', () => windows().showDafuwengBagSub()),
  runBlessings: onNode('shop', () => windows().showDafuwengBagSub(), 'tabs/#1'),
  dropBlessing: onNode('shop', () => windows().showDafuwengBagSub(), 'tabs/#1', 'blessings/list/#0/btn_drop'),
  carriedOnly: onNode('shop', showCarried),
  runResult: onNode('gift', endRun),
  clearedRun: onNode(['finalBoss', 'many', { isCleared: true, isChallengeWon: true }], endRun),
  giveUp: onNode('gift', endRun, 'btn_giveUp'),
  fightWon: onNode('finalBoss', () => windows().showSettlement(fight({ type: 5 }))),
  fightLost: onNode('fight', () => windows().showSettlement(fight({ status: 1 }))),
  boardParty: onNode('gift', () => windows().openCharacter(2, { 1: 1 })),
  invitation: onNode('gift', () =>
    windows().showMessage_1sel([
      gettext('玩家名：{0}', ['Aria']),
      gettext('uid：{0}', [10001]),
      gettext('等级：{0}', [42]),
      `${gettext('累计通关地图次数：')}7`,
      gettext('同契者数量：{0}', [3]),
    ]),
  ),
  removal: onNode('gift', () => windows().showMessage_2sel(gettext('确认是否删除同契者？'))),
} satisfies Record<string, Scene>;

export default scenes;

/**
 * The land scrolls beneath the buttons of the board. The loot keeps its taps from closing the result. A blessing on sale
 * has no tip.
 */
export const intended = {
  '*': [/dafuweng_ui\/n101\/a\d/, /loot\/list does nothing/, /7hechengzhuangtai\/item does nothing/],
};
