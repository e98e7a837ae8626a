/*
 * Describes actions on the board as cases for `testLostAnswers`. In each, `state` first puts the
 * player's run on the server into the shape that the action needs, and the taps then lead from the
 * opened page to the action. Cases that roll the die turn nearly the whole grid into one kind of
 * node; the others put the piece on a node that waits for a choice.
 */
import { BOARD_ITEMS, FOUND_GIFTS } from '#content/tables/kit/boardRuns';
import { NodeKind } from '#server/modes/board/BoardRun';
import { boardOf, progressOn } from '#server/modes/board/progress';
import type { Player } from '#server/Player';
import { none, wait } from '#test/states/boardNodes';
import { use } from '@/core/registry';
import { loader, open } from '../../kit/scenes';
import { type Tapped, testLostAnswers } from './lostLine';

/** The page of the hub that leads straight to the board. */
const BOARD = ['dafuweng', 1] as const;
const EVENT_BUTTON = 'BoardWindow/n14/n0';
const STAMINA = 210005;

/** A state: the piece stands on a node of that kind. */
const on =
  (kind: keyof typeof NodeKind, more: object = {}) =>
  (player: Player): void => {
    // A new node is set up only where there is no run, the piece stands on another kind, or its
    // node is settled. A settled fight is replaced, a settled plain node stays. When nothing is
    // set up, `more` has no effect.
    const { run } = progressOn(player, boardOf(player));
    if (run?.kind !== NodeKind[kind] || (run.isSettled && kind !== 'plain')) wait(player, kind, 'some', more);
    use('boardInPlay')().data().isEff = true;
  };
/** The same lies on all nodes but that of the final boss. */
const everywhere =
  (kind: keyof typeof NodeKind, gift = 0) =>
  (player: Player): void => {
    // Comes first because the loop below takes it for granted that there is a run.
    on('plain')(player);
    // The roll is random, so the nodes have to be alike: wherever the piece lands, short of the
    // final boss, it meets the wanted kind.
    for (const node of Object.values(progressOn(player, boardOf(player)).run!.grid)) {
      if (node.id !== NodeKind.finalBoss) Object.assign(node, { id: NodeKind[kind], type: 0, gift });
    }
  };
const KEEPER = /[。！？]$/;
/**
 * Tells actions apart that share one request id: for 12906, type 2 takes a blessing and type 4
 * gives it up. Numbers and text both fit, so `as(2)` accepts '2'; a missing type becomes NaN and
 * fits nothing.
 */
const as =
  (kind: number) =>
  ({ type }: { type: unknown }) =>
    Number(type) === kind;

/**
 * Keys begin with the request id because `coverage.test.ts` reads it from the source text. The
 * words after it keep cases of the same id apart, such as the three of 12906.
 */
const CASES: Record<string, Tapped> = {
  '12901 setting out': {
    at: ['dafuweng', 0],
    taps: ['n18/#0', 'n12'],
    back: ['n18/#0'],
    state: (player) => {
      none(player);
      player.gain([
        [BOARD_ITEMS.key, 1],
        [STAMINA, 30],
      ]);
    },
  },
  '12903 a roll': { at: BOARD, taps: ['BoardWindow/btn_die'], state: everywhere('plain'), show: 6000 },
  '12906 other blessings': {
    at: BOARD,
    taps: [EVENT_BUTTON, 'BlessingWindow/btn_refresh', 'QuestionPopUp/btn_right'],
    back: [EVENT_BUTTON],
    state: on('blessing'),
  },
  '12906 a blessing': {
    at: BOARD,
    taps: [EVENT_BUTTON, 'BlessingWindow/offers/#0', 'BlessingWindow/btn_take'],
    state: on('blessing'),
    claims: as(2),
    once: true,
  },
  '12906 no blessing': {
    at: BOARD,
    taps: [EVENT_BUTTON, 'BlessingWindow/btn_giveUp'],
    state: on('blessing'),
    claims: as(4),
    once: true,
  },
  '12908 goods': {
    at: BOARD,
    taps: [EVENT_BUTTON, 'WayShop/list/#0', 'DealDialog/btn_ok'],
    back: [EVENT_BUTTON],
    chatter: KEEPER,
    state: on('shop', { goods: [{ id: 1, buynum: 0 }] }),
  },
  '12907 other goods': {
    at: BOARD,
    taps: [EVENT_BUTTON, 'WayShop/btn_refresh', 'QuestionPopUp/btn_right'],
    back: [EVENT_BUTTON],
    chatter: KEEPER,
    state: on('shop'),
    claims: as(1),
  },
  '12911 an escape': {
    at: BOARD,
    taps: [EVENT_BUTTON, 'FightWindow/btn_escape'],
    state: on('fight'),
    claims: as(2),
    once: true,
  },
  '12911 a fight': {
    at: BOARD,
    taps: [EVENT_BUTTON, 'FightWindow/btn_fight', 'PrepareForBattleWindow/n0/n3'],
    state: on('fight'),
    claims: as(1),
    enters: true,
  },
  '12910 a gift': {
    at: BOARD,
    taps: ['BoardWindow/btn_die'],
    state: everywhere('gift', FOUND_GIFTS[0]),
    repeats: true,
    // The counts of the gifts: the board still shows those that it was built with.
    chatter: /^×/,
    show: 6000,
  },
  '12914 rewards of the run': {
    // The first page is opened to learn whether a run is going on. If `now` is 0 or missing, that
    // page stays open; otherwise all windows are closed before the board opens.
    at: async () => {
      await open('dafuweng', 0);
      if (!Number(use('boardInPlay')().data().get12900()?.now)) return;
      loader().closeAllWindow();
      await open(...BOARD);
    },
    taps: ['BoardWindow/btn_close', 'QuestionPopUp/btn_left', 'RunResult/btn_claim'],
    state: on('plain'),
    claims: as(2),
    once: true,
  },
};

testLostAnswers(CASES);
