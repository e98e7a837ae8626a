/*
 * Lays out the map window of a stage event and the parts it is made of. `stageMap` builds the
 * screen: five place slots over the ground and the way, a row of medal buttons, the difficulties
 * and chapter button below, and the side panel with rewards and the fight button. `stageParts`
 * holds the components that this screen and the pickers nest or list by name. A package needs
 * both, and a key there can't change without the string that refers to it.
 */
import { mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { cellList, label, panel, picture, richLabel, roundButton, screen } from '#content/ui/kit';
import { marks } from '#content/ui/kit/pictures';
import { medal } from '#content/ui/modes/tower/shilianta/medal';
import { component, group, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, Rect } from '@/engine/ui/schema';
import { pickers } from './pickers';
import { CHAPTER, FIGHT, FIRST_CLEAR, SIDE, SLOT, SLOTS } from './sizes';

export { outfitCard, route, ruinIsle, type StageTheme, seaIsle, stagePictures } from './art';

/** The windows of a stage event (`src/modes/stages`): its map, the curses, and the rewards of its chapters. */

const WHOLE: Rect = [0, 0, 1280, 720];
const hidden = { visible: false } as const;
const passive = { touchable: false } as const;
/**
 * Ties the four medal buttons to the `medals` group of the screen. They start 104 apart: 424, 528,
 * 632, 736.
 */
const MEDAL = { group: 'medals' } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
const oneLine = { ...centred, wrap: false } as const;
const left = { align: 'left', autoSize: 'shrink', wrap: false } as const;
const row = { layout: 'row', scroll: 'none', selection: 'none' } as const;
/**
 * One picture for both the cost of a fight and the energy at the top, so the two signs can't drift
 * apart.
 */
const stamina = picture(mark('power-lightning', 36, RAMPS.amber));

const [W, H] = SLOT;
/**
 * The children take no touch, so the slot answers as one button. The stars sit 32 apart, from 47
 * left of the middle to 47 right of it. `h1` and `h2` have the sizes of the chain and condition
 * pictures, and the text of `condition` starts 4 below the top of `h2`, where its plate begins.
 * The marker dips from -12 to 0 and back within a second; as it ends where it began, a repeat
 * doesn't jump.
 */
const stageSlot = component(
  SLOT,
  {
    frame: loader([0, 0, W, H], {}, passive),
    picture: loader([0, 0, W, H], {}, passive),
    star1: image([W / 2 - 47, H - 78, 30, 30], marks.star, {}, passive),
    star2: image([W / 2 - 15, H - 78, 30, 30], marks.star, {}, passive),
    star3: image([W / 2 + 17, H - 78, 30, 30], marks.star, {}, passive),
    plate: panel([W / 2 - 88, H - 48, 176, 40], 'plain', passive),
    number: label([W / 2 - 84, H - 48, 32, 40], '', 'gold', centred, passive),
    name: label([W / 2 - 52, H - 48, 134, 40], '', 'name', { ...oneLine, size: 20 }, passive),
    h1: loader([0, 30, W, 60], {}, passive),
    h2: loader([0, 88, W, 58], {}, passive),
    condition: richLabel([12, 92, W - 24, 50], '', 'body', { ...centred, size: 18, wrap: true }, passive),
    marker: image([W / 2 - 18, -6, 36, 36], picture(mark('plain-arrow', 36, RAMPS.gold)), {}, passive),
  },
  {
    extension: 'button',
    button: { downScale: 0.97 },
    transitions: {
      t0: {
        autoPlay: true,
        times: 0,
        steps: [
          { target: 'marker', at: 0, ms: 500, prop: 'y', from: -12, to: 0, ease: 'quadOut' },
          { target: 'marker', at: 500, ms: 500, prop: 'y', from: 0, to: -12, ease: 'quadIn' },
        ],
      },
    },
  },
);
/**
 * Counts from 0 while the names on the screen count from 1, so `slot1` is `slot(0)`. `SLOTS` gives
 * only the corner; the size is the same for all.
 */
const slot = (i: number) => nest([...SLOTS[i]!, W, H], 'stageSlot', stageSlot);

/**
 * Five of these with gaps of 6 take 5 * 92 + 4 * 6 = 484 of the list's 488. `frame4` is 98
 * narrower than `frame5`, which is one badge and one gap, so it fits a row of four. The `chosen`
 * frame starts hidden and reaches 2 beyond the button on each side.
 */
const difficulty = component(
  [92, 92],
  { chosen: image([-2, -2, 96, 96], marks.chosen, {}, hidden), icon: loader([4, 4, 84, 84]) },
  { extension: 'button', button: { downScale: 0.94 } },
);

const bossElement = component([98, 44], {
  icon: loader([0, 5, 32, 34]),
  title: label([32, 0, 66, 44], '', 'name', { ...left, size: 18, strokeWidth: 3 }),
});

const [claimWidth, claimHeight] = FIRST_CLEAR;
/**
 * The plate is a loader and not a fixed picture, so the button can show different plates at the
 * same size. The title wraps, unlike that of the fight button.
 */
const claimButton = component(
  FIRST_CLEAR,
  {
    icon: loader([0, 0, claimWidth, claimHeight], {}, passive),
    title: label([12, 4, claimWidth - 24, claimHeight - 8], '', 'name', { ...centred, wrap: true }),
  },
  { extension: 'button', button: { downScale: 0.96 } },
);
/**
 * The button is centred on the height of the row. The side panel gives its list 252, exactly three
 * rows of 84, and doesn't let it scroll, so a fourth row would have no room.
 */
const firstClear = component([354, 84], {
  claim: nest([0, (84 - claimHeight) / 2, ...FIRST_CLEAR], 'claimButton', claimButton),
  items: cellList([claimWidth + 14, 0, 180, 84], 'itemNew_84', { ...row, columnGap: 8 }),
});

/**
 * The title box starts 4 down but is 12 shorter than the plate, which lifts its middle 2 above
 * that of the button.
 */
const fightButton = component(
  FIGHT,
  {
    icon: loader([0, 0, ...FIGHT], {}, passive),
    title: label([24, 4, FIGHT[0] - 48, FIGHT[1] - 12], '', 'headline', { ...oneLine, size: 30 }),
  },
  { extension: 'button', button: { downScale: 0.96 } },
);

/**
 * Title and count both end 10 before the right edge, because their widths are taken from `CHAPTER`
 * less their own start.
 */
const chapterButton = component(
  CHAPTER,
  {
    bg: panel([0, 0, ...CHAPTER], 'plain'),
    chest: image([8, 8, 76, 76], picture(mark('open-treasure-chest', 76, RAMPS.bronze, RAMPS.gold))),
    title: label([90, 8, CHAPTER[0] - 100, 42], '章节奖励', 'gold', { ...left, size: 22 }),
    star: image([90, 52, 30, 30], marks.star),
    count: label([124, 50, CHAPTER[0] - 134, 34], '', 'name', left),
  },
  { extension: 'button', button: { downScale: 0.96 } },
);

/** What the event offers for a time: it is in the pass. */
const outfit = component([150, 190], {
  icon: loader([0, 0, 150, 190]),
  title: label([10, 148, 130, 34], '限时皮肤', 'gold', { ...oneLine, size: 20 }),
});

const [sideWidth, sideHeight] = SIDE;
/**
 * The ground starts at -8 and is 16 larger than `SIDE`, which cancels the margin painted into
 * `bgj2`: the panel itself starts at x 0 and y 76. The parts are stacked by fixed heights: the
 * first-clear rows end at 552, where `double` begins, and the fight button follows at 636. A
 * taller part means moving those below it.
 */
const side = component([sideWidth, 720], {
  bgj2: loader([-8, 68, sideWidth + 16, sideHeight + 16], {}, passive),
  difficulty: label([20, 86, 106, 44], '', 'gold', left),
  name: label([128, 86, 214, 44], '', 'headline', { ...oneLine, size: 28 }),
  number: label([346, 86, 38, 44], '', 'gold', { align: 'right' }),
  bossTitle: label([18, 136, 84, 44], '首领属性', 'hint', left),
  elements: list([102, 136, 296, 44], { ...row, item: 'bossElement' }),
  rewardTitle: label([18, 182, 92, 84], '基础奖励', 'hint', left),
  rewards: cellList([112, 182, 276, 84], 'itemNew_84', { ...row, columnGap: 8 }),
  firstTitle: label([18, 274, sideWidth - 36, 26], '首通奖励', 'hint', oneLine),
  firstClears: list([26, 300, 354, 252], { item: 'firstClear', scroll: 'none', selection: 'none' }),
  double: label([18, 552, sideWidth - 36, 26], '', 'hint', oneLine),
  btn_reduce: roundButton(16, 576, 'minus'),
  beishu: label([80, 576, 150, 60], '', 'gold', oneLine),
  btn_add: roundButton(234, 576, 'plus'),
  costSign: image([306, 588, 36, 36], stamina),
  cost: label([342, 576, 56, 60], '', 'name', left),
  btn_fight: nest([(sideWidth - FIGHT[0]) / 2, 636, ...FIGHT], 'fightButton', fightButton),
});

/**
 * Short for options that only tie a part to edges of the screen; spread it where `passive` is
 * needed as well.
 */
const pin = (...relate: NonNullable<NodeOptions['relate']>): NodeOptions => ({ relate });

/** A package with such a map spreads it under its own name for the map, and `stagePictures` into its skins. */
export const stageMap = (title: string) =>
  screen(
    {
      bgj1: loader(WHOLE, { fit: 'scaleNoBorder' }, { ...pin('width', 'height'), ...passive }),
      lights: nest(WHOLE, 'ui://common/empty', undefined, passive),
      xian: loader([0, 60, 860, 560], {}, passive),
      slot1: slot(0),
      slot2: slot(1),
      slot3: slot(2),
      slot4: slot(3),
      slot5: slot(4),
      bgj3: loader([0, 500, 1280, 220], { fit: 'scaleFree' }, { ...pin('width', 'bottom'), ...passive }),
      outfit: nest([14, 84, 150, 190], 'outfit', outfit, passive),
      btn_back: roundButton(14, 12, 'back', pin('left', 'top')),
      heading: label([84, 12, 250, 60], title, 'headline', left, pin('left', 'top')),
      btn_explain: roundButton(336, 12, 'help', pin('left', 'top')),
      medals: group(),
      btn_pass: nest([424, 4, 100, 112], 'passButton', passButton, MEDAL),
      // Without an exchange the curses move to its place: the row has no gap then either.
      btn_exchange: nest([528, 4, 100, 112], 'exchangeButton', exchangeButton, MEDAL),
      btn_rank: nest([632, 4, 100, 112], 'rankButton', rankButton, MEDAL),
      btn_curse: nest([736, 4, 100, 112], 'curseButton', curseButton, MEDAL),
      btn_left: roundButton(20, 520, 'previous'),
      btn_right: roundButton(796, 520, 'next'),
      frame5: panel([22, 593, 506, 104], 'plain'),
      frame4: panel([22, 593, 408, 104], 'plain'),
      difficulties: list([34, 599, 488, 92], { ...row, item: 'difficulty', columnGap: 6 }),
      btn_chapter: nest([572, 599, ...CHAPTER], 'chapterButton', chapterButton),
      side: nest([866, 0, sideWidth, 720], 'side', side),
      energySign: image([960, 24, 36, 36], stamina),
      energy: label([1000, 20, 190, 44], '', 'name', left),
      btn_close: roundButton(1206, 12, 'close', pin('right', 'top')),
    },
    { opaque: true },
  );

/**
 * These come after `stageMap`, which uses them. That works because its body runs only when it is
 * called; a call made above this line while the module loads would throw.
 */
const passButton = medal('laurel-crown', 'sapphire', '战令');
const rankButton = medal('podium', 'gold', '排行');
const curseButton = medal('voodoo-doll', 'violet', '诅咒');
const exchangeButton = medal('swap-bag', 'jade', '兑换');

/**
 * The keys are the names by which `nest` and the lists ask for a part, such as `bossElement` in
 * `elements`. The entries of `pickers` join last and would replace a part of the same name.
 */
export const stageParts = {
  stageSlot,
  difficulty,
  bossElement,
  claimButton,
  firstClear,
  fightButton,
  chapterButton,
  outfit,
  side,
  passButton,
  rankButton,
  curseButton,
  exchangeButton,
  ...pickers,
};
