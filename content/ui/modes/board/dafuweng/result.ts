/*
 * Builds the window that ends a run, with its rewards, an optional bonus block and the buttons to
 * give up or claim. The controller `part` has two states: in `whole` the reward area grows over
 * the place of the bonus, in `bonus` it shrinks to leave room. The bonus parts share a group,
 * which must be hidden in `whole`.
 */
import { button, cellList, divider, floor, label, panel, richLabel, roundButton, screen, shade } from '#content/ui/kit';
import { group, loader } from '@/engine/ui/author';
import { RESULT } from './sizes';

/** The end of a run: what it has brought. */

const passive = { touchable: false } as const;
const CENTRED = { align: 'center', autoSize: 'shrink', wrap: false } as const;
/**
 * Centred across, (1280 - 1000) / 2 = 140, and 6 below the middle in height, which would be 60.
 */
const [X, Y] = [140, 66] as const;
const BONUS = { group: 'bonus' } as const;

/** Without a bonus the rewards take its room. */
const taller = (height: number) => ({ states: { part: { whole: { height: height + 172 }, bonus: { height } } } });

/**
 * The 172 added by `taller` is the bonus ground's 158 plus the gap of 14. So the well grows from
 * 118 to 290 and ends at 566, just where the bonus ground ends.
 */
export const resultParts = {
  dafuweng_js_ty: screen(
    {
      mask: shade(),
      floor: floor([X, Y, ...RESULT]),
      ty_08: loader([X, Y, ...RESULT], { fit: 'scaleFree' }, passive),
      title: label([440, 90, 400, 60], '探险结算', 'headline', { ...CENTRED, size: 40 }),
      points: richLabel([290, 162, 700, 44], '', 'body', { ...CENTRED, size: 24 }),
      line: divider([440, 212, 400]),
      rewardHead: label([196, 236, 300, 36], '探险奖励', 'gold', { size: 24, autoSize: 'shrink' }),
      well: panel([184, 276, 912, 118], 'inset', taller(118)),
      rewards: cellList([202, 290, 876, 90], 'itemNew_84', { columnGap: 14, selection: 'none' }, taller(90)),
      bonus: group(),
      ty_08_1: loader([184, 408, 912, 158], { fit: 'scaleFree' }, { ...BONUS, ...passive }),
      bonusHead: label([206, 418, 500, 36], '神灵考验额外加成：', 'gold', { size: 22, autoSize: 'shrink' }, BONUS),
      bonuses: cellList(
        [202, 460, 876, 90],
        'itemNew_84',
        { layout: 'row', scroll: 'horizontal', selection: 'none' },
        BONUS,
      ),
      btn_giveUp: button([300, 580, 250, 72], '放弃奖励', 'red'),
      btn_claim: button([640, 580, 250, 72], '领取奖励', 'gold'),
      keyIcon: loader([904, 594, 44, 44], {}, passive),
      keyText: label([950, 594, 90, 44], '', 'number', { align: 'left', size: 24, autoSize: 'shrink' }),
      btn_close: roundButton(X + RESULT[0] - 38, Y - 22, 'close'),
    },
    { controllers: { part: ['whole', 'bonus'] } },
  ),
};
