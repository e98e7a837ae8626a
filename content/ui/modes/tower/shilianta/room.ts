/*
 * Lays out a curse row above a reward row, each with a title on its left and placeholder pictures
 * where its contents would lie. The titles belong to group n20 and the placeholders to group
 * unknown, so each set is tied to one node. The placeholder pictures start at the same points as
 * the two lists.
 */
import { unknownSign } from '#content/art/dream';
import { label, picture } from '#content/ui/kit';
import { group, image, list } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';

/** What the floor detail and the door window share. */

export const BOARD: Rect = [190, 100, 900, 530];
/** The left edge of the texts. */
export const TEXT_X = 560;
export const centred = { align: 'center', autoSize: 'shrink' } as const;

const unknown = picture(unknownSign(110));
const plainRow = { layout: 'row', scroll: 'none', selection: 'none', columnGap: 10 } as const;

/**
 * The left edge is 560 + 130 = 690, so the row ends at 1040, inside the board's right edge of 190
 * + 900 = 1090.
 */
export const curseList = list([TEXT_X + 130, 300, 350, 76], { item: 'ui://common/buffCell', ...plainRow });
export const rewardList = list([TEXT_X + 130, 392, 360, 110], { item: 'ui://common/giftCell', ...plainRow });

export const roomParts = {
  n20: group(),
  cursesTitle: label([TEXT_X, 300, 120, 76], '梦境效果', 'gold', { autoSize: 'shrink' }, { group: 'n20' }),
  rewardsTitle: label([TEXT_X, 410, 120, 76], '通关奖励', 'gold', { autoSize: 'shrink' }, { group: 'n20' }),
  noCurses: label([TEXT_X + 134, 300, 340, 76], '这里的梦很安静', 'hint', { size: 20 }, { visible: false }),
  unknown: group(),
  n12: image([TEXT_X + 130, 300, 76, 76], unknown, {}, { group: 'unknown' }),
  unknownReward: image([TEXT_X + 130, 392, 110, 110], unknown, {}, { group: 'unknown' }),
};
