/*
 * Tries lost answers in the summon event `lingJian` and in its workshop, where treasures are
 * appraised or recycled. The summon cases come from `summons`; the two of the workshop share one
 * request id and differ in tab and type.
 */
import { treasuresOf } from '#server/modes/summon/treasures';
import { treasures } from '#test/states/summon';
import { use } from '@/core/registry';
import { type Tapped, testLostAnswers } from './lostLine';
import { as, summons } from './summons';

const MAIN = 'lingjianmingtan_ui';
const FEE = 210001;
const APPRAISE = 2;
const RECYCLE = 3;

/**
 * Without a tab the workshop is used as it opens. A given tab is tapped on the way in and again on
 * the way back, as `back` repeats it.
 */
const workshop = (...tab: string[]): Tapped => ({
  at: ['lingjian'],
  taps: [
    `${MAIN}/n68`,
    ...tab,
    'jianding_ty/btn_batch',
    ...['list/#0', 'btn_close', 'btn_ok'].map((part) => `UI_equip_replace_1/${part}`),
    'jianding_ty/btn_one',
  ],
  back: [`${MAIN}/n68`, ...tab],
  // New treasures come only when no unopened one is left: one unopened among three is enough,
  // while an empty list calls for more.
  state: (player) => {
    const rest = Object.values(treasuresOf(player).list);
    if (!rest.some(({ open }) => !open)) treasures(player, 9);
    player.gain([[FEE, 5000]]);
  },
});

testLostAnswers(
  {
    ...summons({
      ...{
        event: 'lingJian',
        key: 'lingjian',
        main: MAIN,
        ids: { gift: 12770, summon: 12771, traits: 12772, fight: 12773 },
        show: 14_000,
      },
      // While the wheels turn, nothing of the next summon shows.
      chatter: /^(转盘停下后点击屏幕继续|选择难度|lv\.35|战场之灵)$/,
      close: () => use('LingJianData').I.state_playCalling(),
    }),
    '12777 appraising': { ...workshop(), claims: as(APPRAISE), fleeting: true },
    '12777 recycling': { ...workshop('jianding_ty/tabs/#1'), claims: as(RECYCLE) },
  },
  undefined,
  'gods',
);
