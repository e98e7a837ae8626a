/*
 * Lays out the story page and the voice page of a character: the figure on the left and a panel
 * with a scrolling list of folding rows on the right. Both kinds of row share one header and one
 * backing and differ in the body below. The lists name their row by string, so the row components
 * are exported along with the pages.
 */
import { label, panel, picture, richLabel, tabs } from '#content/ui/kit';
import { marks } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import { component, image, list, nest } from '@/engine/ui/author';
import { plaque, soundWave } from './art';
import * as part from './parts';

const { PARAGRAPH, STILL, slot } = part;

const foldHeader = component(
  [452, 52],
  {
    bg: panel([0, 0, 452, 52], 'plain'),
    lit: image([-3, -3, 458, 58], marks.chosen, {}, part.SELECTED),
    txt_title: richLabel([18, 4, 340, 44], '', 'name', { autoSize: 'shrink' }),
    suo: image([364, 10, 32, 32], marks.lock),
    icon_state: slot([404, 10, 32, 32]),
  },
  { ...part.RADIO, button: { mode: 'common', sound: 'ui1' } },
);

const storyBody = component([452, 295], {
  quill: { ...part.emblem(346, 190, 84, 'quill-ink', 'paper'), alpha: 0.35 },
  txt_sec: label([26, 22, 400, 254], '', 'paper', { ...PARAGRAPH, size: 23, lineSpacing: 10 }),
});
const voiceBody = component([452, 295], {
  txt_sec: label([30, 24, 392, 170], '', 'paperTitle', {
    ...PARAGRAPH,
    align: 'center',
    valign: 'middle',
    lineSpacing: 10,
  }),
  wave: image([26, 208, 400, 60], picture(soundWave())),
});

/**
 * Shared by both rows. The backing starts 8 below the header and ends at 339, 8 short of the end
 * of the body at 347.
 */
const fold = { imgbg: panel([8, 60, 436, 279], 'note'), n0: nest([0, 0, 452, 52], 'foldHeader', foldHeader) };
/**
 * The declared height of 52 is that of the closed header. The body hangs below it down to 347, the
 * height an unfolded row needs.
 */
const storyRow = component([452, 52], { ...fold, n1: nest([0, 52, 452, 295], 'storyBody', storyBody) });
/**
 * n3 has exactly the place of the header's padlock, (364, 10) at 32 pixels, and starts hidden so
 * that the two do not cover each other.
 */
const voiceRow = component([452, 52], {
  ...fold,
  n1: nest([0, 52, 452, 295], 'voiceBody', voiceBody),
  n3: { ...part.emblem(364, 10, 32, 'musical-notes', 'jade'), visible: false },
});

const board = image(bleed([0, 0, 500, 590]), picture(plaque(500, 590)));
/**
 * The height is worked out so that the list ends at y 570 wherever it starts: 80 gives 490 and 86
 * gives 484. Its width of 460 is the row's 452 plus a margin of 4 on either side.
 */
const rows = (item: string, y: number) =>
  list([20, y, 460, 570 - y], { item, scroll: 'vertical', selection: 'none', lineGap: 10, margin: [4, 4, 4, 4] });

const storyPanel = component([500, 590], {
  board,
  book: part.emblem(28, 22, 44, 'open-book', 'gold'),
  title: label([84, 20, 380, 48], '角色故事', 'title'),
  n13: rows('storyRow', 80),
});

/**
 * The tabs are bound by name to c1, so the panel that takes them has to declare that controller
 * with a page for each tab.
 */
const { tab0, tab1 } = tabs('top', [24, 20], 'c1', ['常规', '战斗'], 116);
const voicePanel = component(
  [500, 590],
  {
    board,
    btn_c1: tab0!,
    btn_c2: tab1!,
    txt_cv: label([272, 24, 202, 48], '', 'gold', { size: 20, align: 'right', autoSize: 'shrink' }),
    n20: rows('voiceRow', 86),
  },
  { controllers: { c1: ['0', '1'] } },
);

const figure = { comtx: part.glowAt(300), n11: slot([20, 20, 560, 560], STILL), com_role: part.portraitAt(300) };

export const storyComponents = {
  ...{ foldHeader, storyBody, voiceBody, storyRow, voiceRow, storyPanel, voicePanel },
  '4_gushi': component(part.PAGE_SIZE, { ...figure, n7: nest([578, 10, 500, 590], 'storyPanel', storyPanel) }),
  '5_yuying': component(part.PAGE_SIZE, { ...figure, n15: nest([578, 10, 500, 590], 'voicePanel', voicePanel) }),
};
