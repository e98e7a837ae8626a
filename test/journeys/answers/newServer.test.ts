/*
 * Puts claims of the new-server activities through a line that is cut before the request or before
 * its answer, and through two quick taps. Each table entry names a window, the taps that lead to
 * the claim and, where needed, a state in which there is something to claim. The runner parses the
 * number at the start of an entry's name as the command id, so it has to stay in front.
 */
import { claimTask, count } from '#server/activities/newServer';
import { Refusal, renew } from '#server/kit';
import type { Player } from '#server/Player';
import { completePurchase } from '#server/shop/products';
import { rows } from '#server/tables';
import type { TestGame } from '../../kit';
import { passMidnight } from '../../kit/time';
import { type Tapped, testLostAnswers } from './lostLine';

/**
 * A request with id 0 or without an id isn't counted as a claim: Number(undefined) is NaN, and NaN
 * > 0 is false.
 */
const byId = ({ id }: { id: unknown }) => Number(id) > 0;
const byType = ({ type }: { type: unknown }) => Number(type) > 0;
const DEEDS = ['win', 'kill', 'draw', 'roleLevel'] as const;
const TRIAL = ['OpenServerWin/caidan/#1', 'OpenServerWin/n12/#0'];
const GOALS = ['ThreeDayWindow/list/#2', 'ThreeDayDetailWindow/lanmu1'];

/**
 * The state is set up again before each send, when these tasks may already be claimed, so refusals
 * are passed over and other errors still fail the case.
 */
function finishTasks(player: Player): void {
  for (const { id } of rows('mXSHD.parse_xshd2').slice(0, 4)) {
    try {
      claimTask(player, Number(id));
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
    }
  }
}

const CASES: Record<string, Tapped> = {
  '12401 gift of the day': { at: ['newActive', 0], taps: ['OpenServerWin/list/#2'], claims: byId, once: true },
  '12402 tasks of the trial': {
    at: ['newActive', 0],
    taps: [...TRIAL, 'OpenServerWin/n13/#0/n10'],
    back: TRIAL,
    claims: byId,
  },
  '12413 its milestones': {
    at: ['newActive', 0],
    taps: [...TRIAL, 'OpenServerWin/n11/#0'],
    back: TRIAL,
    state: finishTasks,
    claims: byId,
    once: true,
  },
  '12404 its box': {
    at: ['newActive', 0],
    taps: [TRIAL[0]!, 'OpenServerWin/n14'],
    back: [TRIAL[0]!],
    // The renewal comes after the counting, as it couldn't reflect deeds counted later.
    state: (player) => {
      for (const deed of DEEDS) count(player, deed, 10_000);
      renew(player, 12402, { id: 0 });
    },
    once: true,
  },
  '12409 first recharge': {
    at: ['newActive', 3],
    taps: ['OpenServerWin/"领取"'],
    claims: byType,
    state: (player) => completePurchase(player, 1, 6),
    // Its page is gone once it was claimed.
    fleeting: true,
    once: true,
  },
  '12403 daily sign-in': {
    at: ['residentActive', 1],
    taps: ['ResidentWin/caidan/#0', 'ResidentWin/icon'],
    back: ['ResidentWin/caidan/#0'],
    claims: byId,
    show: 3000,
    once: true,
  },
  '2710 goals of the week': {
    at: ['threeday'],
    taps: [...GOALS, 'ThreeDayDetailWindow/list/#0/btn_get'],
    back: GOALS,
    claims: byId,
    once: true,
  },
};

/** Milliseconds until the window that opens after the login has claimed today's sign-in. */
const SIGNED_IN = 5000;
/**
 * The wait lets the sign-in of the current day finish before midnight passes, so the claim in case
 * 12403 belongs to a new day. It runs again for the second player, who does the once cases.
 */
const toNextDay = async (game: TestGame) => {
  await game.advance(SIGNED_IN);
  await game.play(passMidnight);
};

testLostAnswers(CASES, toNextDay, 'isles');
