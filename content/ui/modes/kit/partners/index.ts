/*
 * Lays out the pages for partners, for requests and for finding company, with the tabbed screen
 * around them. `modePartners` gathers everything under fixed keys, and the lists name their items
 * by these keys as strings, so a key and its `item` must change together. The pages use
 * coordinates of the whole 1280 by 720 screen, whose `pages` child starts as an empty component.
 * Between modes only the look of two plates and two column headings differ.
 */
import { button, check, field, label, panel, ribbon, richLabel, roundButton, screen } from '#content/ui/kit';
import { tabs as tabPlates } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import { component, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, Rect } from '@/engine/ui/schema';
import { BOARD, CARD, ROW } from './sizes';

export { type PartnerTheme, partnerPictures } from './art';

/** The partners of an event mode (`src/modes/shared/partners`). */

const WHOLE: Rect = [0, 0, 1280, 720];
const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
const left: NodeOptions = { relate: ['center', 'middle'] };
/**
 * The card ends at 320 and the board begins at 332, a gap of 12; the board ends at 1262.
 */
const [CARD_X, TOP, BOARD_X] = [20, 92, 332];
/**
 * Like `board`, one description that both the partners and the requests page place. It names no
 * picture, so that has to be set later.
 */
const card = loader([CARD_X, TOP, ...CARD], {}, passive);
const board = loader([BOARD_X, TOP, ...BOARD], {}, passive);

/**
 * Both plates lie in the same place and the `button` controller shows one of them, so the names in
 * `pages` must match the controller's two pages.
 */
const tab = component(
  [200, 60],
  {
    off: image(bleed([0, 0, 200, 60]), tabPlates.top, {}, { pages: { button: ['up'] } }),
    on: image(bleed([0, 0, 200, 60]), tabPlates.topOn, {}, { pages: { button: ['selected'] } }),
    title: label([12, 0, 176, 60], '', 'title', { size: 23, ...centred }),
  },
  { extension: 'button', button: { mode: 'radio', sound: 'ui1' }, controllers: { button: ['up', 'selected'] } },
);

/**
 * The common left part of both kinds of row. Text begins at 96, to the right of the medallion that
 * is painted into the row's picture.
 */
const who = {
  ground: loader([0, 0, ...ROW], {}, passive),
  name: label([96, 6, 250, 38], '', 'name', { autoSize: 'shrink' }),
  uid: label([96, 44, 250, 30], '', 'hint', { size: 20, autoSize: 'shrink' }),
};

const partner = component(ROW, {
  ...who,
  total: label([356, 12, 170, 60], '', 'gold', { size: 24, align: 'right', autoSize: 'shrink' }),
  share: richLabel([530, 12, 150, 60], '', 'name', { size: 22, autoSize: 'shrink' }),
  btn_remove: button([704, 12, 168, 60], '解除', 'red'),
});

/**
 * The last button ends at 872, as it does in `partner`, so both lists keep the same right margin
 * of 18.
 */
const request = component(ROW, {
  ...who,
  deeds: label([356, 12, 130, 60], '', 'gold', { ...centred, size: 24 }),
  btn_accept: button([508, 12, 175, 60], '同意', 'green'),
  btn_refuse: button([697, 12, 175, 60], '拒绝', 'dark'),
});

type Plate = 'inset' | 'note';

/**
 * `x` counts from the left edge of the list, as in a row: the heading at 340 with width 350
 * reaches 690 and so spans `total` and `share`, which lie between 356 and 680.
 */
const head = (x: number, width: number, text: string) =>
  label([BOARD_X + 20 + x, TOP + 14, width, 44], text, 'name', { size: 20, ...centred, wrap: true });

/**
 * Starts at 66, below the coloured band of 62 on the board. Five rows fit whole (5 × 84 + 4 × 6 =
 * 444); the sixth lacks 6 at the bottom and needs scrolling.
 */
const people = (item: string) =>
  list([BOARD_X + 20, TOP + 66, ROW[0], 528], { item, scroll: 'vertical', selection: 'none', lineGap: 6 });

/**
 * Picture and text are both centred on the board: 345 + 120 and 165 + 300 give 465, half of 930.
 * They share the list's area, so they suit an empty list only.
 */
const nobody = (text: string) => ({
  emptyPicture: loader([BOARD_X + 345, TOP + 150, 240, 240], {}, passive),
  empty: label([BOARD_X + 165, TOP + 400, 600, 60], text, 'body', { ...centred, wrap: true }),
});

const onCard = (y: number, height: number, text: string, style: 'hint' | 'title' | 'body' | 'gold' = 'hint') =>
  label([CARD_X + 20, TOP + y, CARD[0] - 40, height], text, style, { ...centred, wrap: true });

/** The colours of the events' figures want a ground of their own. */
const plate = (y: number, height: number, look: Plate) => panel([CARD_X + 30, TOP + y, CARD[0] - 60, height], look);

/**
 * The plates come before the texts that lie on them, so the texts are drawn on top. `look` also
 * picks the text styles, since 'note' needs the paper ones. The first text starts at 232, below
 * the 222 from which one of the card pictures is dark.
 */
const partners = (points: string, look: Plate) =>
  component([1280, 720], {
    card,
    board,
    ...nobody('还没有同契者，去邀请一位并肩作战的朋友吧'),
    uidHead: onCard(232, 34, '我的ID'),
    uid: onCard(264, 44, '', 'title'),
    shareHead: onCard(336, 34, '同契所得'),
    sharePlate: plate(368, 48, look),
    limitPlate: plate(504, 52, look),
    share: richLabel([CARD_X + 20, TOP + 370, CARD[0] - 40, 44], '', look === 'note' ? 'paperTitle' : 'title', centred),
    btn_shares: roundButton(CARD_X + 228, TOP + 322, 'help'),
    limit: richLabel([CARD_X + 16, TOP + 500, CARD[0] - 32, 60], '', look === 'note' ? 'paper' : 'body', {
      ...centred,
      size: 20,
    }),
    nameHead: head(70, 260, '同契者'),
    pointsHead: head(340, 350, points),
    btn_partners: roundButton(BOARD_X + BOARD[0] - 78, TOP + 6, 'help'),
    list: people('partner'),
  });

/**
 * Text begins at 214 here, under the `foot` of 206 used for the other card picture. The field
 * takes digits only, 12 at most.
 */
const requests = (deeds: string) =>
  component([1280, 720], {
    card,
    board,
    ...nobody('还没有收到结契请求'),
    findHead: onCard(214, 50, '输入玩家ID，邀请对方结契', 'body'),
    ...field('input', [CARD_X + 24, TOP + 270, CARD[0] - 48, 60], {
      restrict: '0-9',
      maxLength: 12,
      keyboard: 'number',
    }),
    btn_find: button([CARD_X + 40, TOP + 342, CARD[0] - 80, 66], '查找玩家'),
    switch: check([CARD_X + 40, TOP + 444, 230, 60], '拒绝所有邀请'),
    btn_clear: button([CARD_X + 40, TOP + 520, CARD[0] - 80, 60], '清空请求', 'dark'),
    nameHead: head(70, 260, '玩家'),
    deedsHead: head(300, 250, deeds),
    list: people('partnerRequest'),
  });

/**
 * The dark panel within the picture covers 570 to 1120 across and 202 to 592 down on the screen,
 * and text and button are centred on its middle at 845. Moving the panel in the picture means
 * moving these too.
 */
const community = component([1280, 720], {
  picture: loader([140, TOP, 1000, 610], {}, passive),
  title: label([605, 250, 480, 60], '寻找同好', 'headline', centred),
  link: label([605, 320, 480, 120], '', 'body', { ...centred, size: 24, wrap: true }),
  btn_copy: button([735, 470, 220, 72], '复制'),
});

/** A package with partners spreads it, and `partnerPictures` into its skins. */
export const modePartners = (look: Plate, points = '', deeds = '') => ({
  partnerTab: tab,
  partner,
  partnerRequest: request,
  tqz_1: partners(points, look),
  tqz_2: requests(deeds),
  tqz_3: community,
  partnerWindow: screen(
    {
      bg: loader(WHOLE, { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
      pages: nest(WHOLE, 'ui://common/empty'),
      plate: ribbon([12, 10, 316], left),
      title: label([66, 18, 208, 48], '同契者', 'title', centred, left),
      tabs: list([350, 14, 640, 60], { item: 'partnerTab', layout: 'row', columnGap: 8, scroll: 'none' }, left),
      btn_close: roundButton(1206, 12, 'back', { relate: ['right', 'top'] }),
    },
    { opaque: true },
  ),
});
