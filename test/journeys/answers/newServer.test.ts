import { claimTask } from '#server/activities/newServer';
import { Refusal } from '#server/kit';
import type { Player } from '#server/Player';
import { rows } from '#server/tables';
import { type Tapped, testLostAnswers } from './lostLine';

const byId = ({ id }: { id: unknown }) => Number(id) > 0;
const TRIAL = ['OpenServerWin/caidan/#1', 'OpenServerWin/n12/#0'];
const GOALS = ['ThreeDayWindow/list/#2', 'ThreeDayDetailWindow/lanmu1'];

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
  '2710 goals of the week': {
    at: ['threeday'],
    taps: [...GOALS, 'ThreeDayDetailWindow/list/#0/btn_get'],
    back: GOALS,
    claims: byId,
    once: true,
  },
};

testLostAnswers(CASES, undefined, 'isles');
