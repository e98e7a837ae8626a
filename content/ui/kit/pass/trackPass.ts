/*
 * Lays out the page, the task rows and the two dialogs of a pass with two or three tracks.
 * `passPage` builds the names of its list items and its preview from the number of tracks, so a
 * package that shows `passPage(3)` has to take in `threeTracks` and `passParts` as well.
 * `progress` places the same medal, level and bar on the page and in the task dialog. Both dialogs
 * get their frame from `dialogOf` and place their contents from its corner.
 */
import { component, image, list, loader, nest } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';
import { bar, button, cellList, label, panel, picture, popup, richLabel, roundButton, screen } from '..';
import { medallion, sign } from './art';
import { prize, RUNG, RUNG_HEAD, rung } from './ladder';

/**
 * The components of a pass whose tracks are sold one by one (`src/activities/shared/trackPass`): a page of 1036 × 616, its
 * tasks and its offer. The pictures that code sets are in `./art`, in these sizes:
 *
 *     ground 1036 × 616, heads 144 × 424 (`headColumn`), rung (`column`), preview (`grandColumn`), lock 40 × 40,
 *     tasks and offer: `dialog(920, 560)`, task 852 × 108 with a margin of 8
 */

const centred = { align: 'center', autoSize: 'shrink' } as const;
const passive = { touchable: false } as const;
const HEADS = 16;
const LADDER_Y = 100;

/**
 * Made once as the module loads, which also registers the drawing; the page and the task dialog
 * then use the same name.
 */
const levelMedal = picture(medallion('laurel-crown', 'sapphire'));

/** How far the player has come: medal, level and experience. */
const progress = (x: number, y: number, width: number) => ({
  medal: image([x, y, 76, 76], levelMedal),
  level: label([x + 82, y + 8, 110, 60], '', 'title', { size: 30, ...centred }),
  exp: bar([x + 200, y + 25, width - 200, 26], 'exp', { value: 0 }),
});

function trackHead(tracks: 2 | 3) {
  // The same division as in `rung` and `bands`, so heads, cells and stripes stay level.
  const height = (RUNG[1] - RUNG_HEAD) / tracks;
  // Name and hint are stacked below the icon by this size: with 92 the hint ends at 92 + 34 + 28 =
  // 154 of 188 pixels, with 56 at 118 of about 125.
  const size = tracks === 2 ? 92 : 56;
  return component(
    [144, height],
    {
      icon: loader([72 - size / 2, 4, size, size], { fit: 'scale' }, passive),
      name: label([6, size + 4, 132, 30], '', 'name', centred),
      lock: loader([102, 2, 36, 36], { fit: 'scale' }, passive),
      hint: label([4, size + 34, 136, 28], '[点击激活]', 'gold', { size: 18, ...centred }),
    },
    { extension: 'button', button: { downScale: 0.97 } },
  );
}

/**
 * A rung takes 108 + 2 pixels, so the 702 of `levels` show six and 42 pixels of a seventh.
 * `preview` gets both a name and a definition, which have to agree with `preview2` and `preview3`
 * below.
 */
export const passPage = (tracks: 2 | 3) =>
  component([1036, 616], {
    bg: loader([0, 0, 1036, 616], {}, passive),
    plate: panel([52, 24, 966, 56], 'plain'),
    ...progress(14, 12, 480),
    time: label([512, 24, 420, 56], '', 'body', { size: 20, align: 'right', autoSize: 'shrink', wrap: false }),
    btn_help: roundButton(946, 20, 'help'),
    heads: loader([HEADS, LADDER_Y, 144, RUNG[1]], {}, passive),
    head: label([HEADS + 6, LADDER_Y + 4, 132, 40], '等级', 'body', centred),
    tracks: list([HEADS, LADDER_Y + RUNG_HEAD, 144, RUNG[1] - RUNG_HEAD], {
      item: `trackHead${tracks}`,
      scroll: 'none',
      selection: 'none',
    }),
    levels: list([170, LADDER_Y, 702, RUNG[1]], {
      item: `rung${tracks}`,
      layout: 'row',
      columnGap: 2,
      selection: 'none',
    }),
    preview: nest([884, LADDER_Y, 136, RUNG[1]], `preview${tracks}`, rung(tracks, 136)),
    advice: label([24, 536, 640, 64], '完成任务获得战令经验，提升等级领取奖励', 'name', {
      size: 20,
      autoSize: 'shrink',
    }),
    btn_tasks: button([770, 534, 250, 72], ''),
  });

const done = (at: Rect) => image(at, picture(sign('check-mark', 'jade', 48)));
/**
 * `ground` reaches 8 pixels past the row on each side, the margin of its picture. `done` lies
 * within the area of `btn_go` (728 to 776 inside 670 to 820), so the two overlap while both are
 * visible.
 */
const task = component([836, 92], {
  ground: loader([-8, -8, 852, 108], {}, passive),
  reward: cellList([14, 4, 84, 84], 'itemNew_84', { scroll: 'none' }),
  text: label([116, 10, 520, 38], '', 'name', { size: 24, autoSize: 'shrink' }),
  status: richLabel([116, 50, 520, 32], '', 'name', { size: 20, autoSize: 'shrink' }),
  done: done([728, 22, 48, 48]),
  btn_go: button([670, 16, 150, 60], '前往', 'blue'),
});

const [DIALOG_X, DIALOG_Y] = [180, 90];
/** A dialog whose panel is a picture of its own. */
function dialogOf(title: string) {
  // Keeps the parts of the popup but puts a loader in place of its panel: 936 × 576 is the dialog
  // of 920 × 560 with a margin of 8 all round.
  const { mask, floor, ribbon, title: name, btn_close } = popup([920, 560], title);
  return {
    mask,
    floor,
    panel: loader([DIALOG_X - 8, DIALOG_Y - 8, 936, 576], {}, passive),
    ribbon,
    title: name,
    btn_close,
  };
}

/**
 * `tasks` holds exactly four rows, 4 × 92 + 3 × 6 = 386, so its height depends on that of `task`
 * and on the gap.
 */
export const passTasks = screen({
  ...dialogOf('每日任务'),
  caption: label([DIALOG_X + 26, DIALOG_Y + 34, 150, 56], '当前等级进度：', 'body', { size: 20, autoSize: 'shrink' }),
  ...progress(DIALOG_X + 180, DIALOG_Y + 24, 380),
  time: label([DIALOG_X + 574, DIALOG_Y + 34, 260, 56], '', 'hint', {
    align: 'right',
    autoSize: 'shrink',
    wrap: false,
  }),
  btn_help: roundButton(DIALOG_X + 840, DIALOG_Y + 34, 'help'),
  tasks: list([DIALOG_X + 42, DIALOG_Y + 112, 836, 386], { item: 'task', lineGap: 6, selection: 'none' }),
  note: label([DIALOG_X + 260, DIALOG_Y + 504, 400, 40], '每日0点重置', 'hint', centred),
});

export const passOffer = screen({
  ...dialogOf('建造令购买'),
  icon: loader([DIALOG_X + 60, DIALOG_Y + 90, 180, 180], { fit: 'scale' }),
  lock: loader([DIALOG_X + 190, DIALOG_Y + 220, 52, 52], { fit: 'scale' }),
  name: label([DIALOG_X + 30, DIALOG_Y + 290, 240, 48], '', 'title', { size: 28, ...centred }),
  btn_buy: button([DIALOG_X + 30, DIALOG_Y + 440, 240, 72], '购买'),
  txt_atOnce: label([DIALOG_X + 310, DIALOG_Y + 50, 560, 36], '购买立得', 'gold'),
  atOnce: cellList([DIALOG_X + 310, DIALOG_Y + 92, 558, 84], 'itemNew_84', { layout: 'row', scroll: 'horizontal' }),
  txt_totals: label([DIALOG_X + 310, DIALOG_Y + 200, 560, 36], '解锁后可获得奖励统计', 'gold'),
  totals: cellList([DIALOG_X + 310, DIALOG_Y + 242, 566, 272], 'itemNew_84'),
});

/**
 * What a package needs besides the windows, which it names itself; `passPage` looks for these names. A package may have
 * passes of both kinds.
 */
export const passParts = { prize, task };
/**
 * The digit in these keys is the `tracks` value that `passPage` puts into the names. The preview
 * is a rung 136 pixels wide instead of 108.
 */
export const threeTracks = { rung3: rung(3), preview3: rung(3, 136), trackHead3: trackHead(3) };
export const twoTracks = { rung2: rung(2), preview2: rung(2, 136), trackHead2: trackHead(2) };
