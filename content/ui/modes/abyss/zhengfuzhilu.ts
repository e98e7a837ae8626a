/*
 * Defines a sideways gallery of milestone cards and draws the podium picture for them. CARD sizes
 * both the rankCard children and the podium art, so the two stay in step.
 */
import { RAMPS } from '#content/art/palette';
import { cellList, label, roundButton, screen } from '#content/ui/kit';
import { component, definePackage, list, loader } from '@/engine/ui/author';
import { podiumArt, rankCard } from '../kit/ranks';

/** The milestones of the abyss: a gallery of those who got there first. */

const CARD = [340, 490] as const;

/**
 * A milestone is 90 higher than CARD to hold the reward row at y 494, whose cells must follow the
 * order in the legend: the first to clear, all who cleared, the whole server. The list is 660
 * high, and its margins of 42 and 38 leave exactly the 580 of a milestone.
 */
const zhengfuzhilu = definePackage('zhengfuzhilu', {
  milestone: component([340, 580], {
    ...rankCard(CARD),
    n7: cellList([34, 494, 272, 84], 'itemNew_84', { layout: 'row', scroll: 'none', selection: 'none' }),
  }),
  zhengfuzhilu: screen(
    {
      n0: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
      n19: list([70, 56, 1140, 660], {
        item: 'milestone',
        layout: 'row',
        scroll: 'horizontal',
        selection: 'none',
        columnGap: 50,
        margin: [42, 10, 38, 10],
      }),
      heading: label([24, 4, 340, 52], '征服之路', 'headline', { autoSize: 'shrink' }),
      legend: label([380, 12, 800, 36], '奖励依次属于：首位通关者、所有通关者、全服玩家', 'name', {
        size: 20,
        align: 'right',
        autoSize: 'shrink',
      }),
      n8: roundButton(8, 330, 'previous'),
      n6: roundButton(1212, 330, 'next'),
      n23: roundButton(1212, 8, 'close'),
    },
    { opaque: true },
  ),
});
export default zhengfuzhilu;

export const skins = { 'bg_dkk2.png': podiumArt(CARD, RAMPS.violet, RAMPS.gold) };

declare module '@/engine/ui/view' {
  interface UIPackages {
    zhengfuzhilu: typeof zhengfuzhilu;
  }
}
