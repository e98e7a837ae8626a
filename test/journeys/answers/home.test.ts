/*
 * Describes what a player collects, builds and assigns at home as cases for `testLostAnswers`.
 * Where an action needs time or goods, `state` supplies them on the server. What residents say is
 * set apart as chatter, since it changes by itself.
 */
import { home } from '#server/home/home';
import { renew } from '#server/kit';
import { type Tapped, testLostAnswers } from './lostLine';

const HOME = ['jiayuanxitong2'] as const;
const WOOD = 210014;
/** What residents say in the street. */
const SPOKEN = /[。！？…]$/;
const acts = ({ type }: { type: unknown }) => Number(type) === 1;

/**
 * Number keys are enumerated in ascending order, not as written: 12484 comes before 12488, though
 * it stands near the end.
 */
const CASES: Record<number, Tapped> = {
  12488: {
    at: HOME,
    taps: ['jiayuanWindow/wood', 'HouseWin_Wood/btn_get'],
    claims: acts,
    chatter: SPOKEN,
    once: true,
  },
  12494: {
    at: HOME,
    // Residents hand over their boxes before others move in.
    taps: [
      'jiayuanWindow/menuBottom/#1',
      'HouseWin_SetRole/slots/#5',
      'HouseWin_SetRole_Select/list/#5',
      'HouseWin_SetRole_Select/btn_confirm',
      'HouseWin_SetRole/btn_confirm',
    ],
    chatter: SPOKEN,
    claims: acts,
    state: (player) => {
      // Moves the start of the boxes back by 28,800,000 ms, so that eight hours seem to have
      // passed without any waiting. The answer to 12494 is renewed after that, not before, or it
      // would still show the earlier time.
      home(player).boxesSince -= 8 * 3_600_000;
      renew(player, 12494, { type: 0 });
    },
    show: 5000,
  },
  12496: {
    at: HOME,
    taps: ['jiayuanWindow/menuLeft/#2', 'HouseWin_Dormitory/btn_up'],
    back: ['jiayuanWindow/menuLeft/#2'],
    chatter: SPOKEN,
    claims: acts,
    state: (player) => player.gain([[WOOD, 50_000]]),
  },
  12642: {
    at: HOME,
    taps: ['jiayuanWindow/menuBottom/#0', 'HouseWin_BuildFactory/btn_ten'],
    back: ['jiayuanWindow/menuBottom/#0'],
    chatter: SPOKEN,
    show: 10_000,
  },
  12484: {
    at: ['jiayuanxitong'],
    taps: ['jiayuan_pqWin/n27', 'jiayuan_pq_rw/n19/#0', 'jiayuan_pq_rw/n37'],
    once: true,
  },
  12486: { at: ['jiayuanxitong'], taps: ['jiayuan_pqWin/n10'], once: true },
};

testLostAnswers(CASES);
