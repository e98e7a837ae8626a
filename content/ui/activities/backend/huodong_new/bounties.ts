/*
 * Builds the bounty page and its rows so that windows with different corners can share them.
 * `bountyPage` returns plain entries to spread into a screen; that screen also needs `tracks` for
 * the tabs, and its package needs `bountyParts` for the rows named in the lists. The claim button
 * `action` is a part of its own, and other rows use it as well.
 */
import * as kit from '#content/ui/kit';
import { buttons } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import { component, graph, image, list, loader, nest, text } from '@/engine/ui/author';
import type { Rect, TextStyle } from '@/engine/ui/schema';
import { SIGNS } from './art';

/** The bounties, which the activity window and that of the permanent activities show. */

const { bar, label, panel } = kit;
const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;

/** A button whose colour says what it does: claim for free, pay or claim, go, or nothing any more. */
const face = (look: keyof typeof buttons, page: string) =>
  image(bleed([0, 0, 176, 60]), buttons[look][60], {}, { pages: { look: [page] } });
/**
 * The four faces fill the same rectangle, one for each page of `look`, so code sets the controller
 * and not the pictures. Title and note overlap and belong to no page: a short caption goes into
 * the first, a longer one that wraps into the second.
 */
export const action = component(
  [176, 60],
  {
    free: face('green', 'free'),
    price: face('gold', 'price'),
    go: face('blue', 'go'),
    done: face('dark', 'done'),
    title: text([14, 0, 148, 58], '', {
      size: 24,
      bold: true,
      color: '#fffbe6',
      stroke: '#2b1405',
      strokeWidth: 4,
      valign: 'middle',
      keepsLine: true,
      ...centred,
    }),
    note: text([14, 0, 148, 58], '', {
      size: 18,
      bold: true,
      color: '#fffbe6',
      valign: 'middle',
      wrap: true,
      ...centred,
    }),
  },
  { extension: 'button', button: { downScale: 0.95 }, controllers: { look: ['free', 'price', 'go', 'done'] } },
);
/**
 * The size has to equal that of `action`, and the name its key in `bountyParts`.
 */
export const actionAt = (x: number, y: number) => nest([x, y, 176, 60], 'action', action);

/**
 * Count and tick come after the item and so lie over it; the tick is centred, 16 + 56 + 16 = 88.
 */
const bountyReward = component([88, 88], {
  item: nest([2, 2, 84, 84], 'ui://common/itemNew_84', undefined, passive),
  glow: nest([0, 0, 0, 0], 'ui://common/empty', undefined, passive),
  count: label([4, 58, 78, 26], '', 'number', { size: 18, autoSize: 'shrink' }),
  tick: image([16, 16, 56, 56], kit.picture(SIGNS.tick), {}, passive),
});
/**
 * Number and realm take the same place on the plate, so a row is meant to show one of them. The
 * button ends at 418 + 176 = 594, within the ground's 608.
 */
const bounty = component([612, 138], {
  ground: loader([0, 0, 608, 132], {}, passive),
  plate: panel([18, 12, 146, 36], 'inset'),
  number: label([20, 12, 142, 36], '', 'gold', { size: 20, ...centred }),
  realm: label([16, 12, 150, 36], '全服悬赏', 'gold', { size: 20, ...centred }),
  skull: image([26, 54, 40, 40], kit.picture(SIGNS.skull)),
  need: label([72, 52, 92, 44], '', 'title', { size: 26, autoSize: 'shrink' }),
  progress: bar([16, 98, 150, 22], 'exp', { value: 0 }),
  rewards: list([178, 22, 236, 88], {
    item: 'bountyReward',
    layout: 'row',
    columnGap: 6,
    scroll: 'none',
    selection: 'none',
  }),
  btn_get: actionAt(418, 36),
});

export const bountyParts = { action, bountyReward, bounty };

type Text = readonly [rect: Rect, style?: TextStyle];

/** The parts of the page, whose corner lies there on the screen. Its title and figure stand elsewhere in each window. */
export function bountyPage(
  corner: readonly [x: number, y: number],
  { emblem, title, time, figureY = 0 }: { emblem: Rect; title: Text; time: Text; figureY?: number },
) {
  // Turns stage coordinates into those of the page by taking off its corner: with the corner [100,
  // 50], a part at 220, 96 would go to 120, 46. The rectangles of emblem, title and time skip this
  // step, so callers give them in the page's own coordinates.
  const at = (x: number, y: number, w: number, h: number): Rect => [x - corner[0], y - corner[1], w, h];
  // The portrait takes no touches itself; the `touch` rectangle over it receives them. The styles
  // of title and time are spread last and override the defaults. The tabs subtract the corner by
  // hand, because they take a point and not a rectangle.
  return {
    halo: loader(at(220, 96, 480, 600), { fit: 'scaleFree' }, passive),
    portrait: nest(at(0, figureY, 0, 0), 'ui://common/empty', undefined, passive),
    touch: graph(at(290, 130, 290, 510), { shape: 'rect' }),
    plate: loader(at(262, 636, 336, 68), { fit: 'scaleFree' }, passive),
    name: label(at(290, 640, 280, 60), '', 'title', { size: 22, ...centred }),
    emblem: loader(emblem, { fit: 'scale' }, passive),
    title: label(title[0], '', 'headline', { size: 30, autoSize: 'shrink', ...title[1] }),
    time: label(time[0], '', 'name', { size: 20, autoSize: 'shrink', ...time[1] }),
    board: loader(at(612, 148, 656, 556), { fit: 'scaleFree' }, passive),
    ...kit.tabs('top', [640 - corner[0], 98 - corner[1]], 'track', ['个人悬赏', '全服悬赏'], 170),
    text: label(at(1000, 98, 250, 54), '', 'name', { size: 18, align: 'right', wrap: true, autoSize: 'shrink' }),
    tasks: list(at(634, 172, 616, 470), { item: 'bounty', selection: 'none' }),
    tip: label(at(640, 650, 600, 36), '*全服击败进度每整点更新', 'hint', centred),
  };
}
/**
 * The pages stand in the order of the two tab captions, own bounties first. The controller's name
 * has to match the 'track' that the tabs are given.
 */
export const tracks = { controllers: { track: ['own', 'all'] } } as const;
