/*
 * Lays out the end of a boss fight. The left side has the boss, its name, stars and health; the
 * right column is built from X and W. Groups divide the right column into the states counting,
 * failed and sealed, plus an extra row of rewards. Failed and sealed use the same space under the
 * banner, so only one of them can be shown at a time. Decorations are made untouchable so that
 * they don't take taps.
 */
import { star } from '#content/art/controls';
import { graph, group, image, list, loader, nest } from '@/engine/ui/author';
import { BACKDROP, BEHIND, button, cellList, label, panel, picture, richLabel, screen } from '../kit';
import { bossHealth } from '../modes/kit/summon/health';

/** The end of a fight against a summoned boss: the boss at the left, what the fight has brought at the right. */

const passive = { touchable: false } as const;
const CENTRED = { align: 'center', autoSize: 'shrink', wrap: false } as const;
/**
 * The right column spans 560 to 1240. Most positions there derive from these two, but some widths,
 * such as the 500 of the sealed texts, are plain numbers and need a check when W changes.
 */
const [X, W] = [560, 680] as const;
const COUNTING = { group: 'counting' } as const;
/**
 * Besides the texts this holds the retry button with its cost, so hiding the group leaves n12 as
 * the single button.
 */
const FAILED = { group: 'failed' } as const;
const SEALED = { group: 'sealed' } as const;
const EXTRA = { group: 'extra' } as const;
/**
 * Carries passive already, whereas the other groups get it added where it is needed.
 */
const HEALTH = { group: 'health', ...passive } as const;
/**
 * Steps of 36 leave 6 between stars of 30; the five run from 216 to 390.
 */
const starAt = (i: number) => image([216 + 36 * i, 98, 30, 30], picture(star(true)), {}, passive);

/**
 * The width of 380 has to equal that of the nest hp. The same object is registered as
 * summonHealth, the name that hp refers to.
 */
const health = bossHealth(380);

/**
 * monster is a nest without size, so it serves as a point at 300, 270 to which a figure can be
 * attached. The party list is scaled by 0.82 around the middle of its top edge: it stays centred
 * on 900, the middle of the column, and its 130 shrink to about 107, which ends near 615 and
 * clears the buttons at 640.
 */
export const summonResult = {
  summonHealth: health,
  jiesuan_minghong: screen({
    ground: graph(BEHIND, { shape: 'rect', color: '#070b18' }, { relate: ['width', 'height'] }),
    bg_2: loader(BACKDROP, { fit: 'scaleFree' }, { alpha: 0.8 }),
    bj_y: loader([400, -121, 1094, 961], { fit: 'scaleFree' }, passive),
    light: loader([-10, 60, 620, 620], {}, { ...passive, alpha: 0.7 }),
    monster: nest([300, 270, 0, 0], 'ui://common/empty', undefined, passive),
    name1: loader([130, 28, 340, 60], { fit: 'scaleFree' }, passive),
    nd: loader([150, 32, 50, 50], { fit: 'scale' }, passive),
    name: label([206, 34, 180, 46], '', 'title', CENTRED, passive),
    level: label([388, 34, 74, 46], '', 'gold', CENTRED, passive),
    star0: starAt(0),
    star1: starAt(1),
    star2: starAt(2),
    star3: starAt(3),
    star4: starAt(4),
    health: group(),
    hp: nest([110, 646, 380, 34], 'summonHealth', health, HEALTH),
    counting: group(),
    settling: label([X, 230, W, 60], '正在结算...', 'headline', { ...CENTRED, size: 40 }, COUNTING),
    banner: loader([X + 20, 0, 640, 170], {}, passive),
    caption: label([X + 180, 112, 320, 46], '', 'title', { ...CENTRED, size: 30 }, passive),
    failed: group(),
    advice: label(
      [X + 40, 160, W - 80, 74],
      '',
      'body',
      { size: 24, align: 'center', wrap: true, autoSize: 'shrink' },
      FAILED,
    ),
    hurt0: richLabel([X + 40, 234, W - 80, 38], '', 'body', { ...CENTRED, size: 24 }, FAILED),
    sealed: group(),
    strip: panel([X, 168, W, 102], 'plain', SEALED),
    hurt1: richLabel([X + 24, 176, 500, 40], '', 'body', { size: 22, wrap: false, autoSize: 'shrink' }, SEALED),
    time: richLabel([X + 24, 220, 500, 40], '', 'body', { size: 22, wrap: false, autoSize: 'shrink' }, SEALED),
    grade: loader([X + 556, 166, 104, 104], { fit: 'scale' }, { ...SEALED, ...passive }),
    gains: label([X, 276, 320, 34], '战利品', 'gold', { autoSize: 'shrink' }),
    tray: panel([X, 312, W, 104], 'inset'),
    rewards: cellList([X + 16, 322, W - 32, 84], 'itemNew_84', {
      layout: 'row',
      scroll: 'horizontal',
      columnGap: 12,
      selection: 'none',
    }),
    extra: group(),
    extraHead: label([X, 418, 160, 84], '首次封印', 'gold', { autoSize: 'shrink' }, EXTRA),
    extras: cellList(
      [X + 170, 422, W - 186, 84],
      'itemNew_84',
      { layout: 'row', scroll: 'horizontal', columnGap: 12, selection: 'none' },
      EXTRA,
    ),
    party: list(
      [X - 6, 508, W + 12, 130],
      { item: 'boardFighter', layout: 'row', columnGap: 8, align: 'center', scroll: 'none', selection: 'none' },
      { ...passive, scale: 0.82, pivot: [0.5, 0] },
    ),
    n12: button([X + 20, 640, 250, 72], '返回活动', 'blue'),
    n13: button([X + 330, 640, 250, 72], '继续挑战', 'gold', FAILED),
    energy: loader([X + 588, 656, 40, 40], { fit: 'scale' }, { ...FAILED, ...passive }),
    n64: label([X + 630, 656, 60, 40], '', 'name', { autoSize: 'shrink', wrap: false }, FAILED),
  }),
};
