/*
 * Lays out the two purchase windows of the battle pass. The track offer fills a standard popup
 * with a banner, its privileges and two sets of rewards; the experience offer is composed by hand,
 * with a slider between minus and plus buttons to choose an amount and the cost below. Both are
 * spread into the pass's package, which is where the item name `privilege` is found.
 */
import * as kit from '#content/ui/kit';
import { component, image, list, loader } from '@/engine/ui/author';
import { sign } from './art';

const { button, cellList, label, panel, picture, popup, richLabel, roundButton, screen } = kit;
const centred = { align: 'center', autoSize: 'shrink' } as const;

/**
 * Its width of 288 equals that of the list in the track offer, and three rows of 60 take 180 of
 * that list's 186. The text wraps and shrinks, so a long privilege stays within its row.
 */
const privilege = component([288, 60], {
  star: image([0, 16, 28, 28], picture(sign('round-star', 'gold', 28))),
  text: label([36, 0, 252, 60], '', 'body', { size: 20, autoSize: 'shrink', wrap: true }),
});

/** What a pass sells: a track for money (`src/ui/pass/TrackOffer`), and experience (`src/ui/pass/PurchaseExpTip`). */
export const passOffers = {
  privilege,
  tc: screen({
    ...popup([1000, 560], '解锁战令', {}, 'ink'),
    banner: loader([168, 126, 320, 500]),
    privileges: list([186, 426, 288, 186], { item: 'privilege', selection: 'none' }),
    txt_atOnce: label([520, 120, 580, 36], '购买立得', 'gold'),
    atOnce: cellList([520, 156, 590, 84], 'itemNew_84', { layout: 'row', scroll: 'horizontal' }),
    txt_totals: label([520, 244, 580, 36], '解锁以下等级奖励', 'gold'),
    // Three whole rows, as some passes have more than twelve rewards.
    totals: cellList([520, 280, 590, 264], 'itemNew_84', { lineGap: 6 }),
    btn_buy: button([660, 552, 300, 72], ''),
  }),
  tc_1_com: screen({
    mask: kit.shade(),
    floor: kit.floor([240, 110, 800, 520]),
    new_ty: loader([232, 102, 816, 536]),
    ribbon: kit.ribbon([440, 72, 400]),
    title: label([500, 82, 280, 48], '购买战令经验', 'title', centred),
    btn_close: roundButton(1002, 86, 'close'),
    levels: richLabel([270, 158, 740, 40], '', 'body', centred),
    tray: panel([280, 208, 720, 124], 'inset'),
    rewards: cellList([296, 228, 688, 84], 'itemNew_84', { layout: 'row', scroll: 'horizontal', align: 'center' }),
    amount: richLabel([440, 346, 400, 40], '', 'name', { size: 24, ...centred }),
    btn_minus: roundButton(330, 394, 'minus'),
    slider: kit.slider([424, 394, 432, 60]),
    btn_plus: roundButton(890, 394, 'plus'),
    currency: loader([570, 472, 44, 44]),
    cost: label([620, 472, 160, 44], '', 'gold', { size: 26 }),
    btn_ok: button([510, 530, 260, 72], '确定'),
  }),
};
